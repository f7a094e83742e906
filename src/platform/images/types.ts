export interface PickedFile {
  /** "file://…" on a phone, "blob:…" in a browser. */
  uri: string;
  fileName: string;
  /** Its content type. */
  type: string;
  /** In bytes, where it is known. */
  fileSize?: number;
}

export interface Images {
  /**
   * Lets the user choose a photo, and resolves to a JPEG that is no wider and no taller than `maxSize`. Resolves to
   * undefined if they cancel, and rejects if the file is no image or the storage is full. `quality` is 0 to 1.
   */
  pickPhoto(options: { maxSize: number; quality: number }): Promise<PickedFile | undefined>;
  /** Resolves to undefined if the user cancels. */
  pickVideo(): Promise<PickedFile | undefined>;
  /** Writes a copy of an image as a JPEG of this width, in its proportions, and resolves to the address of the copy. */
  resize(uri: string, options: { width: number; quality: number }): Promise<string>;
}
