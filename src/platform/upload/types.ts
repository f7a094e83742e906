export interface FormText {
  name: string;
  text: string;
}

export interface FormFile {
  name: string;
  /** The name that the file is sent under, whatever it is called on the device. */
  filename: string;
  /** Its content type. */
  type: string;
  /** Where it is: a path on a phone, an address in a browser. */
  file: string;
}

export type FormPart = FormText | FormFile;
