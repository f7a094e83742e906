export interface QuickAction {
  type?: string;
}

export interface QuickActionService {
  /** What a long press on the app's icon offers. */
  offer(actions: { type: string; title: string; icon: string }[]): void;
  /** The action that launched the app, if one did. */
  getLaunching(): Promise<QuickAction | undefined>;
  /** Gives back the way to stop listening. */
  listen(listener: (action: QuickAction) => void): () => void;
}
