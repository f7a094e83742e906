export interface Links {
  /** The link that launched the app, if one did. */
  getLaunching(): Promise<string | undefined>;
  /** Tells each link that is opened while the app runs; gives back the way to stop listening. */
  listen(listener: (link: string) => void): () => void;
}
