import { photoLibrary } from './index';

const mockPhone = { asked: 0, access: '', albums: [] as string[] };
const mockAsset = (where: string) => ({ getUri: async () => where });
jest.mock('expo-media-library', () => {
  // Throws unless the user has given one of these kinds of access. As on iOS, an app that has never asked has no access.
  const only = (...access: string[]) => {
    if (!mockPhone.asked || !access.includes(mockPhone.access)) throw new Error('Unable to grant permissions');
  };
  const getPermissionsAsync = async () => {
    const accessPrivileges = mockPhone.asked ? mockPhone.access : 'none';
    return { accessPrivileges, granted: accessPrivileges !== 'none' };
  };
  return {
    getPermissionsAsync,
    async requestPermissionsAsync() {
      mockPhone.asked += 1;
      return getPermissionsAsync();
    },
    Album: {
      async get(name: string) {
        only('all');
        return mockPhone.albums.includes(name) ? { name } : null;
      },
      async create(name: string, [file]: string[]) {
        only('all');
        return { getAssets: async () => [mockAsset(`new ${name}: ${file}`)] };
      },
    },
    Asset: {
      async create(file: string, album?: { name: string }) {
        only('all', 'limited');
        return mockAsset(`${album?.name ?? 'library'}: ${file}`);
      },
    },
  };
});

test.each([
  ['all', [], 'new Quorvel: file:///a.jpg'],
  ['all', ['Quorvel'], 'Quorvel: file:///a.jpg'],
  ['limited', ['Quorvel'], 'library: file:///a.jpg'],
])('with access to %s photos and the albums %j a picture is saved in %s', async (access, albums, where) => {
  Object.assign(mockPhone, { asked: 0, access, albums });
  expect(await photoLibrary.save('/a.jpg', 'Quorvel')).toBe(where);
  // The second picture must not lead to another request. On Android, the user would have to select the allowed photos
  // again.
  expect(await photoLibrary.save('/a.jpg', 'Quorvel')).toBe(where);
  expect(mockPhone.asked).toBe(1);
});

test('saving a picture fails without access to the photo library', async () => {
  mockPhone.access = 'none';
  await expect(photoLibrary.save('/a.jpg', 'Quorvel')).rejects.toThrow();
});
