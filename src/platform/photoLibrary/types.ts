export interface PhotoAsset {
  id: string;
  /** For `RemoteImage` and for resizing. It is no file: resize a photo before it is uploaded. */
  uri: string;
  /** Milliseconds since the epoch. */
  creationTime: number;
  /** A first entry "screenshot" marks one. */
  mediaSubtypes: string[];
}

export interface PhotoQuery {
  /** Milliseconds since the epoch. */
  createdAfter: number;
  createdBefore: number;
  /** The size of a page. */
  first: number;
  /** The `endCursor` of the page before. */
  after?: string;
}

export interface PhotoPage {
  assets: PhotoAsset[];
  endCursor: string;
  hasNextPage: boolean;
}

export interface PhotoLibrary {
  /** Photos, no videos, the newest first. Fails without the permission "photo". */
  list(query: PhotoQuery): Promise<PhotoPage>;
  /** Where a photo was taken, if it tells. */
  locationOf(id: string): Promise<{ latitude: number; longitude: number } | undefined>;
  /** Adds a picture to an album, which is made when there is none. Gives the picture's address in the library. */
  save(path: string, album: string): Promise<string>;
}
