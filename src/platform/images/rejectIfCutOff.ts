import { File } from 'expo-file-system';
import { isIos } from '../os';

/**
 * Deletes a JPEG without an end marker, and rejects. On Android, the libraries that write photos report success even if the
 * storage was full and the file is cut off or empty.
 */
export async function rejectIfCutOff(uri: string): Promise<void> {
  if (isIos) return;
  const file = new File(uri);
  const bytes = await file.bytes();
  // Other data may follow the marker, such as the second image of an HDR photo.
  for (let end = bytes.length - 1; end > 0; end--) if (bytes[end] === 0xd9 && bytes[end - 1] === 0xff) return;
  file.delete();
  throw new Error('The photo could not be written completely');
}
