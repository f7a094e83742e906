import { Directory, Paths } from 'expo-file-system';

/** The folders of the camera, the image picker and the image manipulator. None of them deletes its files. */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator'];

/**
 * Deletes the temporary files of photos that were taken or picked before this launch, because nothing refers to them any
 * more. Call this before the user can take or choose a new photo.
 */
export function removeTemporaryPhotos(): void {
  for (const name of FOLDERS) {
    try {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    } catch (error) {
      console.log('Used photos stay until the next start:', name, error);
    }
  }
}
