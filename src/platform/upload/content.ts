import { File } from 'expo-file-system';
import type { FormFile } from './types';

/**
 * `fetch` accepts any object that has `bytes()`. An object of our own lets us choose the name that the file is sent under.
 */
export async function contentOf({ file, filename, type }: FormFile): Promise<Blob> {
  const source = new File(file.startsWith('/') ? `file://${file}` : file);
  return { name: filename, type, size: source.size, bytes: () => source.bytes() } as unknown as Blob;
}
