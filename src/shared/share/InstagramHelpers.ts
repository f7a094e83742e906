import { permissions } from '@/platform/permissions';
import { ShareNative } from '@/platform/sharing';

export const InstagramHelpers = {
  /** Asks for the photo library and then for the camera, whatever the first answer is. */
  async checkImageLibraryPermissionsAsync(): Promise<boolean> {
    const photo = await permissions.request('photo');
    const camera = await permissions.request('camera');
    return photo === 'granted' && camera === 'granted';
  },
  /** Takes the address of a picture in the photo library. */
  shareToInstagram: (address: string): Promise<unknown> => ShareNative.ShareToInstagram(address),
};
