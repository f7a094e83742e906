/** Responses of the back end, cached by address until they expire. */
export interface ResponseCache {
  get(address: string): Promise<string | null>;
  /** `expires` is an ISO 8601 time in UTC, without milliseconds. */
  set(address: string, text: string, expires: string): Promise<void>;
  remove(address: string): Promise<void>;
  /** Removes all responses. Never rejects. */
  clearAll(): Promise<void>;
}
