/*
 * Renders the boxes and the heart stack of a day with small fixtures and compares the texts,
 * positions and presses that result. Most checks go through `texts`, which lists the texts in the
 * order of the tree, so a missing, additional or moved text fails a test. The tables add their own
 * props last and can thereby replace the defaults.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { HeartAndMeditationButtons } from './HeartAndMeditationButtons';
import { HeartStack } from './HeartStack';
import { SleepAndComputerButtons } from './SleepAndComputerButtons';

// Replaces the web view with a plain element named `Page`, so no real page is loaded.
jest.mock('@/shared/webview/AuthWebView', () => ({ AuthWebView: 'Page' }));
// `GoalBar` shows this picture. The result of loading is returned so that Jest waits for it if it
// is a promise.
beforeAll(() => loadDrawing('goals/icon.png'));

/**
 * Months count from 0 here: this is Wednesday, 13 March 2024, which makes three days later a
 * Saturday.
 */
const date = DateTime.local(2024, 2, 13);
const saturday = date.add(3, 'days');
/**
 * Negative hours reach into the previous day: -1 is 11:00 pm, and 6.5 is 6:30 am.
 */
const at = (hour: number) => date.add(hour, 'hours');
/**
 * Makes the `compact` argument visible as a text, so the tables can check it.
 */
const renderGoalCreateButton = (_: string, compact: boolean) => <Text>{compact ? 'Goal' : 'Set goal'}</Text>;

type Node = string | number | boolean | null | undefined | Node[];
/**
 * JSX with several children yields an array, such as 130 and " ms", which is joined to "130 ms".
 * Booleans, null and undefined yield nothing, as on the screen.
 */
const textOf = (node: Node): string =>
  Array.isArray(node)
    ? node.map(textOf).join('')
    : typeof node === 'string' || typeof node === 'number'
      ? `${node}`
      : '';
const texts = () => screen.UNSAFE_queryAllByType(Text).map(({ props }) => textOf(props.children));

/**
 * 27,000 seconds are the 7.5 hours between the two times.
 */
const night = { duration: 27_000, startTime: at(-1), endTime: at(6.5) };
const sleep = { ...night, score: { total: 88 } };
/**
 * The cast is needed because only the two fields that the boxes read are given.
 */
const computer = { total: 19_080, productivity: 2700 } as ComputerDay;

// The widths lie on both sides of the 80% limit: two boxes lose their titles at 70% and have them
// at 85%. At 45%, even a single box has none.
test.each([
  ['both at 70 %', 70, { sleep, computer }, ['7.5 hours', '88% score', '5.3 hours', '45 minutes focused', 'Goal']],
  [
    'both at 85 %',
    85,
    { sleep, computer },
    ['SLEEP', '7.5 hours', '88% score', 'COMPUTER', '5.3 hours', '45 minutes focused', 'Set goal'],
  ],
  ['a night at 45 %', 45, { sleep }, ['7.5 hours', '88% score']],
  ['a night without a score', 70, { sleep: night }, ['SLEEP', '7.5 hours', '11:00\u00a0to 6:30 am']],
  [
    'a guessed night',
    70,
    { sleep: { ...night, service: 'predicted' } },
    ['SLEEP', '7.5 hours', 'Around 11:00 pm\u00a0to 6:30 am'],
  ],
  ['a Saturday at the computer', 100, { computer, date: saturday }, ['COMPUTER', '5.3 hours', '45 minutes focused']],
  ['nothing', 100, { sleep: {}, computer: null }, []],
])('%s', (_, percent, day, shown) => {
  render(<SleepAndComputerButtons date={date} percent={percent} {...{ renderGoalCreateButton }} {...day} />);
  expect(texts()).toEqual(shown);
});

/**
 * The id comes from the rate, so samples with different rates have different ids.
 */
const sample = (bpm: number, hour = 12) => ({ id: `${bpm}`, bpm, time: at(hour) });
const heart = { latest: sample(62, 20), min: sample(55, 4), max: sample(150) };
const hrv = { id: 'v', hrv: 61.5, time: at(3) };
const meditation = { goal: { id: 'g' }, type: 'meditation', dayGoal: 900, plaintext: '' } as const;

// If the lowest and highest pulse are equal, one number is expected instead of a range. The text
// for a missing meditation depends on whether the day is over.
test.each([
  ['a day', 100, { heart, hrv: [hrv], minHrv: hrv, maxHrv: hrv }, ['HEART RATE', '55–150 bpm', 'HRV was 61.5 ms']],
  [
    'one pulse',
    100,
    { heart: { ...heart, max: heart.min }, sleep: { restingActual: 52 } },
    ['HEART RATE', '55 bpm', '52 bpm resting'],
  ],
  ['a goal and no rest yet', 50, { goalTodos: { meditation } }, ['MEDITATION', 'None yet']],
  ['a goal and no rest', 100, { goalTodos: { meditation } }, ['MEDITATION', 'No meditation']],
  ['both at 70 %', 70, { heart, mindfulness: { duration: 480 } }, ['HEART', '55–150 bpm', '8 minutes', 'Goal']],
])('the heart: %s', (_, percent, day, shown) => {
  render(
    <HeartAndMeditationButtons percent={percent} minHrv={{}} maxHrv={{}} {...{ renderGoalCreateButton }} {...day} />,
  );
  expect(texts()).toEqual(shown);
});

test('boxes and goal bars open their details, but not for a missing meditation', () => {
  const handleDayPress = jest.fn();
  const handleGoalPress = jest.fn();
  const handlers = { handleDayPress, handleGoalPress, renderGoalCreateButton };
  render(
    <HeartAndMeditationButtons
      percent={100}
      minHrv={{}}
      maxHrv={{}}
      heart={heart}
      goalTodos={{ meditation }}
      {...handlers}
    />,
  );
  // Presses every button that is found. Since the complete lists of calls are compared, an
  // additional call from the meditation box would fail the test.
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(handleDayPress.mock.calls).toEqual([['heart']]);
  expect(handleGoalPress.mock.calls).toEqual([['g']]);
});

const stack = { title: 'today', date, percent: 90, tall: true, maxHrv: {} };
/**
 * Climbs from the text to the nearest ancestor with a `left`, which is the positioned label or
 * mark. Without one, the result is undefined despite the cast, and the comparison fails.
 */
const styleOf = (text: string | RegExp) => {
  let element = screen.getByText(text).parent;
  while (element && StyleSheet.flatten(element.props.style)?.left === undefined) element = element.parent;
  return StyleSheet.flatten(element?.props.style) as { left: number; top: number | string; bottom: string };
};

test.each([
  [150, undefined],
  [160, '14%'],
  [175, 0],
])('a peak of %d beats', (bpm, top) => {
  render(<HeartStack {...stack} heart={{ ...heart, max: sample(bpm) }} />);
  // In tests, the window is 750 points wide, so noon is at 375. The label begins 3 points to the left of it.
  if (top === undefined) expect(screen.queryByText('150 bpm')).toBeNull();
  else expect(styleOf(`${bpm} bpm`)).toMatchObject({ top, left: 372 });
  // `getByText` throws if there is no match, so this checks that the latest pulse keeps its label
  // whatever the peak is.
  screen.getByText('62 bpm');
});

test('many heart rate variabilities are shown as ticks, and only the highest has a label', () => {
  // The values run from 40 to 130 in steps of 5, one per hour. Without the first there are 18, the
  // most that still show their numbers.
  const samples = Array.from({ length: 19 }, (_, i) => ({ id: `${i}`, hrv: 40 + 5 * i, time: at(i) }));
  render(<HeartStack {...stack} heart={{}} hrv={samples.slice(1)} maxHrv={{ hrv: 130 }} />);
  expect(texts()).toHaveLength(18);
  // The highest value is at 18:00, and 18 / 24 of 750 points is 562.5.
  expect(styleOf('130')).toMatchObject({ bottom: '50%', left: 562.5 - 3 });
  screen.rerender(<HeartStack {...stack} heart={{}} hrv={samples} maxHrv={{ hrv: 130 }} />);
  expect(texts()).toEqual(['HRV', '130 ms']);
});
