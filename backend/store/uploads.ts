import type { Backend } from '../backend';
import { deleteStoredResponses } from './responses';
import type { Store, Table } from './store';

export interface Upload {
  type: string;
  bytes: ArrayBuffer;
}

/** The id of the image: its file name without the extension. */
const nameIn = (path: string): string => /[^/]+(?=\.\w+$)/.exec(path)?.[0] ?? path;

/** Files that users have uploaded, by their path on the media storage: "image/orig/<user>/<image>.png". */
export class Uploads {
  private readonly types: Table<string>;

  constructor(private readonly store: Store) {
    this.types = store.table('uploads');
  }

  has(path: string): boolean {
    return this.types.has(path);
  }
  get(path: string): Upload | undefined {
    const type = this.types.get(path);
    const bytes = type === undefined ? undefined : this.types.bytes(path);
    return type !== undefined && bytes ? { type, bytes } : undefined;
  }
  set(path: string, { type, bytes }: Upload): void {
    this.types.set(path, type, bytes);
    this.store.added.add(nameIn(path));
  }
  delete(path: string): void {
    this.types.delete(path);
    deleteStoredResponses(this.store, nameIn(path));
  }
}

/** Deletes an uploaded file, unless another record of its owner still uses it. Delete the record first. */
export function deleteUnusedFile({ written, uploads }: Backend, owner: { id: string }, address: string): void {
  const path = address.replace(/^storage\//, '');
  const name = nameIn(path);
  const isShown = () => written.all(owner).some((record) => JSON.stringify(record).includes(name));
  if (uploads.has(path) && !isShown()) uploads.delete(path);
}

/**
 * Adds the host to a path of this back end. Records are stored without it, since clients may reach the back end under
 * different hosts.
 */
export const absoluteUrl = (address: string, origin: string): string =>
  /^(storage|media)\//.test(address) ? origin + address : address;
