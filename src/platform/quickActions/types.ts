export interface QuickAction {
  type?: string;
}

export interface QuickActionService {
  /** Sets the actions that a long press on the app's icon shows. */
  offer(actions: { type: string; title: string; icon: string }[]): void;
  /** Resolves to the action that launched the app, if there is one. */
  getLaunching(): Promise<QuickAction | undefined>;
  /** Calls the listener when the user chooses an action while the app runs. Returns an unsubscribe function. */
  listen(listener: (action: QuickAction) => void): () => void;
}
