/*
 * Tests the composer at two levels: the pure functions for designs and titles with tables of
 * cases, and the whole screen opened on a run with mocked answers. The screen tests go through the
 * labels and test IDs that a user action would reach, and replace the photo library and the
 * capture where they need to control the result. Several of them advance the clock, because saving
 * and the check for a missing workout wait for timers.
 */
import { act, screen } from '@testing-library/react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import * as capture from '@/platform/capture';
import { photoLibrary } from '@/platform/photoLibrary';
import { WebView } from '@/platform/webview';
import type { SportName } from '@/shared/activities';
import { advanceTime } from '@/testing/openApp';
import { alert, alertTitles, open, resetBeforeEach, tap, VIEWER_ID } from '@/testing/screens';
import {
  type Background,
  BLANK_DESIGN,
  type Design,
  type ElementSlug,
  placePendingElement,
  withBackground,
} from './design';
import { dodedodezTitles } from './titles';

const points = [
  { lat: 60.39, lon: 5.32 },
  { lat: 60.4, lon: 5.33 },
];
const run = { id: 'run1', start_time: '2026-11-03T15:00:00Z', end_time: '2026-11-03T15:30:00Z', meters: 5000, points };
/**
 * Opens the screen on the run above. Passing an empty object instead gives an answer without a
 * workout.
 */
const openRun = (answer: object = { run }) =>
  open('Dodedodez', { ownerId: VIEWER_ID, type: 'run', id: 'run1' }, { 'data/run/run1/': answer });

resetBeforeEach();
beforeEach(() => alert.mockClear());

/**
 * Builds a design the way the screen does, by making each slug pending and placing it. The result
 * has one item more than there are slugs, because of the watermark, and nothing pending.
 */
function designOf(background: Background | undefined, ...slugs: ElementSlug[]): Design {
  let design: Design = { ...BLANK_DESIGN, background };
  for (const pending of slugs) design = placePendingElement({ ...design, pending }, { x: 0, y: 0 });
  return design;
}

// The columns are the design before, the new background, the number of heart rates, the number of
// items kept and the suggested first element. With `basics` and `pace` there are 3 items, so going
// from a map to a photo leaves only the watermark; `city` makes it 4, and all are kept. Two maps
// are the same kind, so even 2 items stay.
test.each<[Design, Background, number, number, ElementSlug | undefined]>([
  [designOf(undefined), 'photo', 0, 1, 'mapline'],
  [designOf(undefined), 'cookie', 5, 1, undefined],
  [designOf(undefined), 'cookie', 6, 1, 'heart'],
  [designOf('dark_map', 'basics', 'pace'), 'photo', 0, 1, 'mapline'],
  [designOf('photo', 'basics'), 'donut', 6, 1, 'heart'],
  [designOf('dark_map', 'basics', 'pace', 'city'), 'photo', 0, 4, undefined],
  [designOf('dark_map', 'basics'), 'satellite', 0, 2, undefined],
])('a new background keeps or clears the design, case %#', (design, background, heartrates, kept, starter) => {
  // Two points are the fewest for which a photo suggests `mapline`.
  const next = withBackground(design, background, undefined, { points: 2, heartrates });
  expect([next.items.length, next.starter]).toEqual([kept, starter]);
});

test.each<[SportName, Partial<Sport>, string | undefined, string[]]>([
  ['run', { meters: 8369, duration: 2700 }, 'Bergen', ['Ran 5.2 miles', 'Bergen', 'Ran 5.2 miles']],
  ['bike', { meters: 1000, duration: 300 }, undefined, ['Cycled 5 minutes', 'Cycling', '0.6 miles']],
  ['gym', { workoutType: 'Other', duration: 2700 }, undefined, ['Worked out for 45 minutes', 'Workout', '45 minutes']],
  [
    'gym',
    { workoutType: 'Yoga', duration: 2700, name: 'Om' },
    undefined,
    ['Yoga for 45 minutes', 'Yoga', '45 minutes'],
  ],
])('the titles of a %s, case %#', (type, sport, city, titles) => {
  // Relies on the order of the keys in the returned object: `shortTitle`, `title`, `subtitle`.
  const told = Object.values(dodedodezTitles(sport, type, city, {}));
  // The titles hold non-breaking spaces, which look like ordinary ones in a failure message, so
  // they are replaced before comparing.
  expect(told.map((text) => text.replaceAll('\u00A0', ' '))).toEqual(titles);
});

/** One finger, as the responder system reports it. */
const fingerAt = (x: number, before: number, time: number) => ({
  nativeEvent: {},
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    touchBank: [
      {
        touchActive: true,
        currentTimeStamp: time,
        currentPageX: x,
        previousPageX: before,
        currentPageY: 0,
        previousPageY: 0,
      },
    ],
  },
});

test('an element is dragged without a re-render, stays where it is added, and is saved without controls', async () => {
  const controls: unknown[] = [];
  // The first save is rejected and later ones succeed, which matches the two rounds of the loop
  // below.
  jest.spyOn(photoLibrary, 'save').mockRejectedValueOnce(new Error('No room')).mockResolvedValue('library://run');
  jest.spyOn(capture, 'captureView').mockImplementation(async () => {
    // Notes which controls are on the screen at the moment of the capture; the list must still be
    // empty at the end.
    controls.push(...screen.queryAllByLabelText(/^(Add|Remove|Add an element)$/));
    return '/tmp/run.jpg';
  });
  await openRun();
  // Pressed while the background tab is open, which leads to the first of the expected alerts.
  await tap('Save');
  await tap('Dark');

  const left = () => screen.getByTestId('basics').props.style.transform[0].translateX;
  const began = left();
  // The date line calls `serviceName` whenever the elements render.
  const drawn = jest.spyOn(TextUtils, 'serviceName');
  const layer = screen.getByTestId('elements').props;
  // Calls the responder handlers directly. The finger goes from 10 to 70, so the drag sees a `dx`
  // of 60.
  act(() => {
    layer.onResponderGrant(fingerAt(10, 10, 1));
    layer.onResponderMove(fingerAt(70, 10, 2));
  });
  expect(drawn).not.toHaveBeenCalled();
  // `basics` is still pending here, so this press places it at its dragged position and opens the
  // menu.
  await tap('Add an element');
  expect(left()).toBe(began + 60);

  // The menu refuses this one because it has just been placed, and stays open for the next choice.
  await tap('Basics');
  await tap('Pace');
  // Each wait of 50 ms is longer than the screen's redraw delay. The first one lets the snapshot
  // happen, and the second brings the controls back, without which the second press on Save would
  // have no effect.
  for (const _ of ['fails', 'works']) {
    await tap('Save');
    await advanceTime(50);
    await advanceTime(50);
  }
  expect(controls).toEqual([]);
  expect(alertTitles()).toEqual([
    'Set up your design before saving!',
    'Already added!',
    'There was a problem saving your image.',
    'Photo saved',
  ]);
});

test('the picture begins with its map, and another element can take the place of one that is removed', async () => {
  await openRun();
  await tap('Dark');
  expect(screen.UNSAFE_getByType(WebView).props.source.uri).toContain('map_webview/run1/');
  screen.getByTestId('basics');
  // Removing drops the pending element without placing it, so the next press on the add button
  // just opens the menu.
  await tap('Remove');
  expect(screen.queryByTestId('basics')).toBeNull();
  await tap('Add an element');
  await tap('Pace');
  await tap('Add');
  screen.getByTestId('pace');
  expect(screen.queryByLabelText('Remove')).toBeNull();
});

test('the gallery stops at 200 photos', async () => {
  // Every page claims that there is another one, so only the hook's own limit can end the loading.
  // The cursor grows by a "+" per page, which keeps the IDs of different pages apart.
  const list = jest.spyOn(photoLibrary, 'list').mockImplementation(async ({ after = '', first }) => ({
    assets: Array.from({ length: first }, (_, index) => ({
      id: `${after} ${index}`,
      uri: 'photo',
      creationTime: 0,
      mediaSubtypes: [],
    })),
    endCursor: `${after}+`,
    hasNextPage: true,
  }));
  await openRun();
  expect(screen.getAllByLabelText(/^Photo of/)).toHaveLength(200);
  list.mockRestore();
});

test('a workout that cannot be loaded shows an alert', async () => {
  await openRun({});
  // As long as the hook waits before it reports that the workout is still absent.
  await advanceTime(2000);
  expect(alertTitles()).toEqual(['Item not found']);
});
