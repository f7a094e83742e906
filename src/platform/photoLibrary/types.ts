export interface PhotoAsset {
  id: string;
  /**
   * The address of the photo, for `RemoteImage` and for `images.resize`. It is not the address of a file. To upload the
   * photo, pass this address to `images.resize`, which writes a file.
   */
  uri: string;
  /** Milliseconds since the epoch. */
  creationTime: number;
  /** The first entry is "screenshot" if the photo is one. */
  mediaSubtypes: string[];
}

export interface PhotoQuery {
  /** Milliseconds since the epoch. */
  createdAfter: number;
  createdBefore: number;
  /** The number of photos on a page. */
  first: number;
  /** To get the next page, pass the `endCursor` of the previous one. */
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
