export interface PhotoLibrary {
  /** Adds a picture to an album, which is made when there is none. Gives the picture's address in the library. */
  save(path: string, album: string): Promise<string>;
}
