/*
 * Runs on the Android setup and checks what reaches the photo library when a card or a workout is
 * saved. The library's `save` is replaced by a spy, so each test compares the file path and album
 * passed to it with the alerts that were shown.
 */
import '@/testing/asAndroid';
import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { DateTime } from '@/core/time';
import { photoLibrary } from '@/platform/photoLibrary';
import { interceptUploads } from '@/testing/foodUploads';
import { advanceTime } from '@/testing/openApp';
import { viewShot } from '@/testing/phone';
import { alertTitles, open, resetBeforeEach, tap, VIEWER_ID } from '@/testing/screens';

const PHOTO = 'https://photos.example/me.jpg';

resetBeforeEach();
const save = jest.spyOn(photoLibrary, 'save').mockResolvedValue('content://picture');
// Clears the recorded calls but keeps the mocked result, so calls from one test don't count in the
// next.
beforeEach(() => save.mockClear());

/**
 * Advances in steps of 100 ms, so that work started by one timer can set the next: 800 ms takes
 * eight steps.
 */
async function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) await advanceTime(100);
}

test('a card that shows a photo is saved', async () => {
  interceptUploads();
  const slug = `${VIEWER_ID}_2026-11-03_day_fitness`;
  const image = { id: 'photo', processed_uri: PHOTO };
  // Months count from 0 here, so 10 is November and the date matches the slug's 2026-11-03.
  const day = { section: 'overview', period: 'day', date: DateTime.local(2026, 10, 3), title: 'yesterday' };
  await open('Details', { ...day, layout: 'steps_photo' }, { [`image/stat/${slug}/`]: { stats: { slug, image } } });
  await wait(800);
  expect(screen.UNSAFE_getAllByType(Image).some(({ props }) => props.source.uri === PHOTO)).toBe(true);
  await tap('Share this card!');
  // Sharing waits 64 ms after the press and another 32 ms before taking the picture, so 300 ms is
  // enough.
  await wait(300);
  expect([save.mock.calls, alertTitles()]).toEqual([[['/mock/cache/picture.jpg', 'Quorvel']], []]);
});

test.each([
  ['is saved', viewShot.bytes, ['/mock/cache/picture.jpg'], 'Photo saved'],
  ['is not saved if the device was too full to write it', [], [], 'There was a problem saving your image.'],
])('a workout over a photo %s', async (_, bytes, paths, title) => {
  jest.replaceProperty(viewShot, 'bytes', bytes);
  // Ten minutes into the run below, which lasts from 15:00 to 15:30.
  const time = new Date('2026-11-03T15:10:00Z').getTime();
  const assets = [{ id: 'photo', uri: 'content://photo', creationTime: time, mediaSubtypes: [] }];
  jest.spyOn(photoLibrary, 'list').mockResolvedValue({ assets, endCursor: '1', hasNextPage: false });
  const run = { id: 'run1', start_time: '2026-11-03T15:00:00Z', end_time: '2026-11-03T15:30:00Z', meters: 5000 };
  await open('Dodedodez', { ownerId: VIEWER_ID, type: 'run', id: 'run1' }, { 'data/run/run1/': { run } });
  fireEvent.press(screen.getByLabelText(/^Photo of/));
  await tap('Save');
  await wait(100);
  expect([save.mock.calls, alertTitles()]).toEqual([paths.map((path) => [path, 'Quorvel']), [title]]);
});
