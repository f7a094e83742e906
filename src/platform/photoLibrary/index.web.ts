import type { PhotoLibrary } from './types';

/** A browser has no library of photos: they go where its downloads go, under the album's name. */
export const photoLibrary: PhotoLibrary = {
  async save(path, album) {
    const link = document.createElement('a');
    link.href = path;
    link.download = `${album} ${new Date().toISOString().slice(0, 19).replace(/[T:]/g, '-')}.jpg`;
    link.click();
    return path;
  },
};
