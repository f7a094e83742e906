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
   * Lets the person choose a photo, and gives it as a JPEG that is no wider and no taller than `maxSize`.
   * Undefined when they cancel; fails when the file is no picture. `quality` is 0 to 1.
   */
  pickPhoto(options: { maxSize: number; quality: number }): Promise<PickedFile | undefined>;
  /** Undefined when the person cancels. */
  pickVideo(): Promise<PickedFile | undefined>;
  /** Writes a picture anew as a JPEG of this width, in its proportions, and gives the new file's address. */
  resize(uri: string, options: { width: number; quality: number }): Promise<string>;
}
