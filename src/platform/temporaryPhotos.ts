import { Directory, Paths } from 'expo-file-system';

/** Where the camera, the picker and the resizing put their files, which none of them removes. */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator'];

/**
 * Frees the room of photos from before this start: nothing that outlasts a start speaks of their files. Call it before
 * anybody can take or choose a new one.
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
