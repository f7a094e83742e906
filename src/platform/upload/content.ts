import { File } from 'expo-file-system';
import type { FormFile } from './types';

/** `fetch` takes anything that has bytes, and this way the file keeps the name that it is given here. */
export async function contentOf({ file, filename, type }: FormFile): Promise<Blob> {
  const source = new File(file.startsWith('/') ? `file://${file}` : file);
  return { name: filename, type, size: source.size, bytes: () => source.bytes() } as unknown as Blob;
}
