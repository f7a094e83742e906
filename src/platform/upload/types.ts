export interface FormText {
  name: string;
  text: string;
}

export interface FormFile {
  name: string;
  /** The name that the back end gets with the file. It need not be the file's name on the device. */
  filename: string;
  /** Its content type. */
  type: string;
  /** The path of the file on a phone, or its address in a browser. */
  file: string;
}

export type FormPart = FormText | FormFile;
