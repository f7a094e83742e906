export interface DeepLinks {
  /** The link that launched the app, if one did. */
  getLaunching(): Promise<string | undefined>;
  /** Calls the listener with each link that is opened while the app runs. Returns an unsubscribe function. */
  listen(listener: (link: string) => void): () => void;
}
