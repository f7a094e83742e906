import { samplePhotos } from './samplePhotos.web';
import type { PhotoLibrary } from './types';

export type { PhotoAsset, PhotoPage, PhotoQuery } from './types';

/** A browser has no library of photos: it lists samples, and saves where its downloads go, under the album's name. */
export const photoLibrary: PhotoLibrary = {
  ...samplePhotos,
  async save(path, album) {
    const link = document.createElement('a');
    link.href = path;
    link.download = `${album} ${new Date().toISOString().slice(0, 19).replace(/[T:]/g, '-')}.jpg`;
    link.click();
    return path;
  },
};
