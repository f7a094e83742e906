import type { Backend } from '../backend';
import type { ChatItem } from '../coach/conversation';
import { deleteUnusedFile } from '../store/uploads';
import type { Person } from './person';

/** Deletes an account with everything stored under it, and the photos that others have sent into its chat. */
export function deleteAccount(backend: Backend, person: Person): void {
  const photos = backend.written.all<ChatItem>(person, 'chat').flatMap(({ author_id, message }) => {
    const [path] = /image\/orig\/[^/]+\/[^/]+\.png/.exec(message) ?? [];
    // A message may contain the URL of anybody's image. Only images that the message's author has uploaded may be deleted.
    // Their paths contain the author's id.
    return path?.startsWith(`image/orig/${author_id}/`) ? [{ author_id, path }] : [];
  });
  backend.people.remove(person);
  for (const { author_id, path } of photos) deleteUnusedFile(backend, { id: author_id }, path);
}
