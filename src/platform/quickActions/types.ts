export interface QuickAction {
  type?: string;
}

export interface QuickActionService {
  /** Sets the actions that a long press on the app's icon shows. */
  offer(actions: { type: string; title: string; icon: string }[]): void;
  /** The action that launched the app, if one did. */
  getLaunching(): Promise<QuickAction | undefined>;
  /** Returns an unsubscribe function. */
  listen(listener: (action: QuickAction) => void): () => void;
}
