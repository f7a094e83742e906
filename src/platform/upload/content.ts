import { File } from 'expo-file-system';
import type { FormFile } from './types';

/**
 * `fetch` accepts any object that has a method `bytes()`. Such an object can have any name, and the back end gets this name
 * with the file.
 */
export async function contentOf({ file, filename, type }: FormFile): Promise<Blob> {
  const source = new File(file.startsWith('/') ? `file://${file}` : file);
  return { name: filename, type, size: source.size, bytes: () => source.bytes() } as unknown as Blob;
}
