import { Directory, File, Paths } from 'expo-file-system';
import { isIos } from '../os';
import type { ResponseCache } from './types';

interface Kept {
  address: string;
  expires: string;
  text: string;
}

const folder = () => new Directory(Paths.cache, 'responses');

/** Addresses are longer than file names may be: a short hash names the file, the file names its address. */
function fileOf(address: string): File {
  let a = 5381;
  let b = 52711;
  for (let i = 0; i < address.length; i++) {
    const code = address.charCodeAt(i);
    a = (a * 33) ^ code;
    b = (b * 33) ^ code;
  }
  return new File(folder(), `${(a >>> 0).toString(36)}${(b >>> 0).toString(36)}.json`);
}

const files: ResponseCache = {
  async get(address) {
    const file = fileOf(address);
    if (!file.exists) return null;
    const kept = JSON.parse(await file.text()) as Kept;
    return kept.address === address && Date.parse(kept.expires) > Date.now() ? kept.text : null;
  },
  async set(address, text, expires) {
    folder().create({ intermediates: true, idempotent: true });
    const file = fileOf(address);
    file.create({ overwrite: true });
    file.write(JSON.stringify({ address, expires, text } satisfies Kept));
  },
  async clearAll() {
    if (folder().exists) folder().delete();
  },
};

/** Only iPhones keep answers; elsewhere there is none. */
export const responseCache: ResponseCache | undefined = isIos ? files : undefined;
