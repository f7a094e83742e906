import { samplePhotos } from './samplePhotos.web';
import type { PhotoLibrary } from './types';

export type { PhotoAsset, PhotoPage, PhotoQuery } from './types';

/**
 * Browsers have no photo library. So this lists sample photos, and saves a picture as a download that is named after the
 * album.
 */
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
