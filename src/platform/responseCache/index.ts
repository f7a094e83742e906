import { Directory, File, Paths } from 'expo-file-system';
import { isIos } from '../os';
import type { ResponseCache } from './types';

const folder = () => new Directory(Paths.cache, 'responses');

/**
 * An address may be too long for a file name. So the file is named by a short hash of the address, and the address is
 * stored in the file.
 */
function fileOf(address: string): File {
  let hash = 5381;
  for (let i = 0; i < address.length; i++) hash = (hash * 33) ^ address.charCodeAt(i);
  return new File(folder(), `${(hash >>> 0).toString(36)}.txt`);
}

/** The first line of a file has the expiry time and the address, the rest is the response as it was received. */
const files: ResponseCache = {
  async get(address) {
    const file = fileOf(address);
    if (!file.exists) return null;
    const cached = await file.text();
    const end = cached.indexOf('\n');
    const [expires = '', cachedAddress] = cached.slice(0, end).split(' ');
    return cachedAddress === address && Date.parse(expires) > Date.now() ? cached.slice(end + 1) : null;
  },
  async set(address, text, expires) {
    folder().create({ intermediates: true, idempotent: true });
    const file = fileOf(address);
    file.create({ overwrite: true });
    file.write(`${expires} ${address}\n${text}`);
  },
  async remove(address) {
    const file = fileOf(address);
    if (file.exists) file.delete();
  },
  async clearAll() {
    try {
      if (folder().exists) folder().delete();
    } catch (error) {
      console.warn('Clearing the kept answers failed', error);
    }
  },
};

/** Responses are only cached on iOS. */
export const responseCache: ResponseCache | undefined = isIos ? files : undefined;
