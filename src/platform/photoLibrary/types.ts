export interface PhotoAsset {
  id: string;
  /** For `RemoteImage` and for resizing. This is not a file: resize a photo before you upload it. */
  uri: string;
  /** Milliseconds since the epoch. */
  creationTime: number;
  /** For a screenshot, the first entry is "screenshot". */
  mediaSubtypes: string[];
}

export interface PhotoQuery {
  /** Milliseconds since the epoch. */
  createdAfter: number;
  createdBefore: number;
  /** The size of a page. */
  first: number;
  /** The `endCursor` of the previous page. */
  after?: string;
}

export interface PhotoPage {
  assets: PhotoAsset[];
  endCursor: string;
  hasNextPage: boolean;
}

export interface PhotoLibrary {
  /** Resolves to photos without videos, the newest first. Rejects without the permission "photo". */
  list(query: PhotoQuery): Promise<PhotoPage>;
  /** Resolves to the place where a photo was taken, if the photo contains it. */
  locationOf(id: string): Promise<{ latitude: number; longitude: number } | undefined>;
  /** Adds a picture to an album, which is created if there is none. Resolves to the picture's address in the library. */
  save(path: string, album: string): Promise<string>;
}
