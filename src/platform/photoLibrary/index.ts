import type { PhotoLibrary } from './types';

export const photoLibrary: PhotoLibrary = {
  async save(path, albumName) {
    const { Album, Asset, requestPermissionsAsync } = await import('expo-media-library');
    const { accessPrivileges } = await requestPermissionsAsync(false, ['photo']);
    const file = `file://${path}`;
    // Albums are for apps that may see all photos. Others may still add one, or hear here that they may not.
    if (accessPrivileges !== 'all') return (await Asset.create(file)).getUri();
    const album = await Album.get(albumName);
    // Put there at once: moving a picture later makes some phones ask the person.
    const asset = album
      ? await Asset.create(file, album)
      : (await (await Album.create(albumName, [file])).getAssets())[0];
    if (!asset) throw new Error('The photo library did not keep the picture');
    return asset.getUri();
  },
};
