import { permissions } from '@/platform/permissions';
import { ShareNative } from '@/platform/sharing';

export const InstagramHelpers = {
  /** Requests access to the photo library, then to the camera, even if the first was denied. */
  async checkImageLibraryPermissionsAsync(): Promise<boolean> {
    const photo = await permissions.request('photo');
    const camera = await permissions.request('camera');
    return photo === 'granted' && camera === 'granted';
  },
  /** Takes the URI of a picture in the photo library. */
  shareToInstagram: (address: string): Promise<unknown> => ShareNative.ShareToInstagram(address),
};
