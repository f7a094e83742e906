import type { Store, Table } from './store';

const HOUR = 3_600_000;
const MAX_AGE = 24 * HOUR;

interface StoredResponse {
  text: string;
  /** Milliseconds since 1970. */
  time: number;
  /** Ids of the records and files that the request has added. */
  added: string[];
}

const tableOf = (store: Store): Table<StoredResponse> => store.table('answers');

/** The responses to writes, by user and idempotency key. */
export class StoredResponses {
  private readonly responses: Table<StoredResponse>;
  private cleanedAt = 0;

  constructor(
    private readonly store: Store,
    private readonly now: () => number,
  ) {
    this.responses = tableOf(store);
  }

  get(person: { id: string }, key: string): string | undefined {
    return this.responses.get(`${person.id} ${key}`)?.text;
  }

  /**
   * Call it at the end of the request. A request that has added nothing can safely run again, so its response is not
   * stored.
   */
  set(person: { id: string }, key: string, text: string): void {
    const added = [...this.store.added];
    if (!added.length) return;
    const time = this.now();
    if (time - this.cleanedAt > HOUR) {
      this.cleanedAt = time;
      for (const [old, response] of this.responses.entries())
        if (time - response.time > MAX_AGE) this.responses.delete(old);
    }
    this.responses.set(`${person.id} ${key}`, { text, time, added });
  }
}

/**
 * Deletes the stored responses of the requests that have added the record with this id. Without an id, deletes all stored
 * responses. Call it when a record is changed or deleted: if the same request is sent again, it then runs again.
 */
export function deleteStoredResponses(store: Store, id?: string): void {
  const responses = tableOf(store);
  for (const [key, { added }] of responses.entries()) if (!id || added.includes(id)) responses.delete(key);
}
