/*
 * Renders the chart and checks the SVG elements that come out, not a picture. `drawn` boils paths
 * and dots down to short strings, so a test can state where lines, dashes and dots lie. Heights
 * count upwards, because the chart flips the whole drawing with a style that these coordinates
 * don't include.
 */
import { render, screen } from '@testing-library/react-native';
import { Circle, Path, Stop } from 'react-native-svg';
import { GradientChart, type GradientChartProps } from '.';

const series = (...values: (number | undefined)[]) => values.map((y, x) => ({ x, y }));
const draw = (props: Partial<GradientChartProps>) =>
  render(<GradientChart data={[]} width={30} height={100} color="#fff" {...props} />);

/** Where each path begins, turns and ends, and where each dot lies. */
const drawn = () => [
  ...screen.UNSAFE_queryAllByType(Circle).map(({ props }) => `dot ${props.cx},${props.cy} r${props.r}`),
  ...screen.UNSAFE_queryAllByType(Path).map(({ props }) => {
    // The last pair of each `C` command is the point reached; the two before it are handles and
    // are dropped. The empty part before `M` yields the space after the word, and a closing `Z`
    // stays on its number.
    const places = props.d.split(/[MC]/).map((part: string) => part.split(' ').at(-1));
    return `${props.strokeDasharray ? 'dashes' : 'line'}${places.join(' ')}`;
  }),
];

// Zero counts as missing, just like undefined. In the first gap case 80 is the top, so 40 lies at
// 50 and 60 at 75.
test.each<[string, (number | undefined)[], string[]]>([
  ['nothing', [], []],
  ['no value at all', [0, undefined], []],
  ['a gap after a lone value', [40, 0, 60, 80], ['dot 0,50 r7', 'dashes 0,50 20,75', 'line 20,75 30,100']],
  ['missing ends', [0, 40, 80, 0, 0], ['line 10,50 20,100']],
  ['a lone value at the end', [80, 40, 0, 60], ['line 0,100 10,50', 'dashes 10,50 30,75', 'line 30,75Z']],
  ['a lone value before the end', [80, 40, 0, 60, 0], ['dot 30,75 r7', 'line 0,100 10,50', 'dashes 10,50 30,75']],
])('a series with %s', (_, values, expected) => {
  // One step is 10 wide whatever the length, and a stroke of 10 gives dots a radius of 7.
  draw({ data: series(...values), width: 10 * (values.length - 1), strokeWidth: 10 });
  expect(drawn()).toEqual(expected);
});

test('equal values are drawn only if the range is given', () => {
  draw({ data: series(50, 50) });
  expect(drawn()).toEqual([]);
  draw({ data: series(50, 50), yMaxProp: 100, yMinProp: 1, margin: 0.5 });
  // The margin takes 0.5 from each side, leaving 29 by 99. On a range from 1 to 100, the value 50
  // lies at 49.
  expect(drawn()).toEqual(['line 0,49 29,49']);
});

test('gradient stops are placed by their value within the range, others by their percentage', () => {
  // A value of 0 gives way to the percentage, so green lands at 0.3. The stops also keep their
  // order here, since only a browser gets them sorted.
  const gradientData = [
    { color: 'red', value: 80 },
    { color: 'green', value: 0, percentValue: 0.3 },
    { color: 'blue', percentValue: 0.1, opacity: 0.5 },
  ];
  draw({ data: series(0, 100), gradientData });
  expect(screen.UNSAFE_queryAllByType(Stop).map(({ props }) => [props.offset, props.stopOpacity])).toEqual([
    [0.8, '1'],
    [0.3, '1'],
    [0.1, 0.5],
  ]);
});

test('a curve is smooth, passes through every value and is not filled', () => {
  draw({ data: series(20, 80, 40), yMaxProp: 100 });
  const { d, fill } = screen.UNSAFE_getByType(Path).props;
  const [, ...numbers] = d.split(/[^\d.-]+/).map(Number);
  expect(fill).toBe('none');
  // The handles on both sides of the middle value lie on one line through it.
  const [inX, inY, x, y, outX, outY] = numbers.slice(4, 10);
  // Slopes are compared loosely because the path rounds its coordinates to two decimals.
  expect((y - inY) / (x - inX)).toBeCloseTo((outY - y) / (outX - x), 1);
});

test('with `fromZero` both axes start at zero', () => {
  // On axes from 0 to 100 over 100 units, each value is its own coordinate.
  const data = [
    { x: 50, y: 60 },
    { x: 75, y: 80 },
  ];
  draw({ data, width: 100, fromZero: true, xMaxProp: 100, yMaxProp: 100 });
  expect(drawn()).toEqual(['line 50,60 75,80']);
});
