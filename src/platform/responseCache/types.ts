/** Answers of the back end, kept by address until they expire. */
export interface ResponseCache {
  get(address: string): Promise<string | null>;
  /** `expires` is a UTC text to the second. */
  set(address: string, text: string, expires: string): Promise<void>;
  remove(address: string): Promise<void>;
  /** Never fails. */
  clearAll(): Promise<void>;
}
