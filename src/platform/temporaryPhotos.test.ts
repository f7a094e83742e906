import { removeTemporaryPhotos } from './temporaryPhotos';

const mockDisk = new Set(['cache/Camera', 'cache/ImageManipulator', 'cache/responses']);
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  Directory: class {
    private readonly path: string;
    constructor(...parts: string[]) {
      this.path = parts.join('/');
    }
    get exists() {
      return mockDisk.has(this.path);
    }
    delete() {
      if (this.path === 'cache/Camera') throw new Error('Busy');
      if (!mockDisk.delete(this.path)) throw new Error('There is no such folder');
    }
  },
}));

test('temporary photos are deleted, and a folder that cannot be deleted stops neither the others nor the launch', () => {
  removeTemporaryPhotos();
  expect([...mockDisk]).toEqual(['cache/Camera', 'cache/responses']);
});
