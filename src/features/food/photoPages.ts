import { type PhotoAsset, type PhotoQuery, photoLibrary } from '@/platform/photoLibrary';

export interface LoadedPhotos {
  assets: readonly PhotoAsset[];
  cursor?: string;
  hasNextPage: boolean;
  /** Another page is being loaded. */
  isLoading: boolean;
}

export const NO_PHOTOS_YET: LoadedPhotos = { assets: [], hasNextPage: false, isLoading: true };

/**
 * Reads the library's photos page by page, without duplicates. Yields all photos loaded so far after each page. Continues
 * from `before` by at least one page, and stops once `most` photos are loaded.
 */
export async function* loadPhotoPages(
  query: Omit<PhotoQuery, 'after'>,
  most: number,
  before = NO_PHOTOS_YET,
): AsyncGenerator<LoadedPhotos> {
  const seen = new Map(before.assets.map((asset) => [asset.id, asset]));
  let loaded = before;
  do {
    const { assets, endCursor, hasNextPage } = await photoLibrary.list({ ...query, after: loaded.cursor });
    for (const asset of assets) seen.set(asset.id, asset);
    loaded = { assets: [...seen.values()], cursor: endCursor, hasNextPage, isLoading: hasNextPage && seen.size < most };
    yield loaded;
  } while (loaded.isLoading);
}
