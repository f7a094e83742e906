/*
 * Runs `images.resize` on a file with given bytes, which the mocked `saveAsync` reports as saved,
 * to check that photos without an end marker are refused and deleted.
 */
import '@/testing/asAndroid';
import { File } from 'expo-file-system';
import { imageManipulator } from '@/testing/phone';
import { images } from './index';

// The cut-off photo ends with the marker's two bytes in reverse order, so finding both isn't
// enough: 0xff must come directly before 0xd9.
test.each([
  ['a whole photo is returned', [0xff, 0xd8, 1, 0xff, 0xd9], true],
  ['an HDR photo with data after its end is returned', [0xff, 0xd8, 1, 0xff, 0xd9, 0xff, 0xd8, 2], true],
  ['a photo that was cut off because the storage is full is refused and deleted', [0xff, 0xd8, 1, 0xd9, 0xff], false],
  ['an empty file is refused and deleted', [], false],
])('%s', async (_, bytes, isWhole) => {
  const file = new File('file:///mock/cache/resized.jpg');
  file.write(new Uint8Array(bytes));
  const scaled = await imageManipulator.ImageManipulator.manipulate().renderAsync();
  jest.spyOn(scaled, 'saveAsync').mockResolvedValueOnce({ uri: file.uri });
  const outcome = await images.resize('file:///camera.jpg', { width: 900, quality: 0.8 }).catch(() => 'refused');
  expect([outcome, file.exists]).toEqual(isWhole ? [file.uri, true] : ['refused', false]);
});
