/*
 * Guards against needless rendering of the day's rows when data arrives. React's `memo` is
 * replaced by one that notes the name of each component it really draws. The test lays out a day,
 * clears the notes, changes some data and then reads which components were drawn again.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { type DateTime, now } from '@/core/time';
import { askLocalBackend, requestsSettled, signInAs } from '@/testing/localBackend';
import { simulateTallLists } from '@/testing/person';
import { useDayState } from '../data';
import { HelixDay } from '.';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names start with `mock`.
 */
const mockDrawn = new Set<string>();

// Records the names of the memoised components that render. A component with unchanged props is skipped by `memo`, and not
// recorded.
jest.mock('react', () => {
  const react = jest.requireActual('react');
  const memo = (component: unknown, isEqual: unknown) => {
    // `memo` also accepts components that are objects, such as those from `forwardRef`. These
    // can't be called like a function, so they pass through unrecorded.
    if (typeof component !== 'function') return react.memo(component, isEqual);
    const draw = (props: object) => {
      mockDrawn.add(component.name);
      // The component runs as part of `draw`, so its hooks belong to `draw` and work as usual.
      return component(props);
    };
    return react.memo(draw, isEqual);
  };
  return { ...react, memo };
});

/**
 * `Host` reads the day's state through a hook and isn't memoised itself, so its own renders are
 * not recorded. At 100 percent no row is held back by the time of day.
 */
function Host({ date, end }: { date: DateTime; end: DateTime }) {
  return <HelixDay {...useDayState(date)} date={date} dayStart={date} dayEnd={end} percent={100} showing />;
}

async function layOut() {
  simulateTallLists();
  // `MusicButton` belongs to one of the last rows, so once it is drawn the list has got almost to
  // its end.
  await waitFor(() => expect(mockDrawn).toContain('MusicButton'), { timeout: 10_000 });
  // `HelixDay` sets the range of heart rate variabilities 0.8 seconds after it has opened.
  await act(() => new Promise((resolve) => setTimeout(resolve, 900)));
}

/**
 * Returns each name once, however often the component was drawn. Requests have to settle inside
 * `act`, or the renders they cause could come after the names are read.
 */
async function whatIsDrawnBy(change: () => unknown): Promise<string[]> {
  mockDrawn.clear();
  await act(async () => {
    await change();
    await requestsSettled();
  });
  return [...mockDrawn];
}

test('data of another day re-renders no row, and a new weight only its own', async () => {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  const date = now().subtract(2, 'days').startOf('day');
  const fetch = async (day: string) => {
    await TarrowActionCreators.fetchTarrowDataByDay(id, day);
    await PlacesActionCreators.fetchSmartVisitsByDays(id, 'maya', day, day);
  };
  // The day's data is loaded before the first render, so that its arrival doesn't count as a
  // change.
  await fetch(date.dayKey());
  render(<Host date={date} end={date.endOf('day')} />);
  await layOut();

  // The data belongs to the day before the one on screen, so not a single memoised component may
  // draw.
  expect(await whatIsDrawnBy(() => fetch(date.subtract(1, 'day').dayKey()))).toEqual([]);
  const weights = [{ id: 'new', time: date.add(23, 'hours'), pounds: 150 }];
  const drawn = await whatIsDrawnBy(() => TarrowActions.receiveTarrowData({ userId: id, weights }));
  // The pattern keeps the names of row components. Other names, `MusicButton` among them, are not
  // compared.
  expect(drawn.filter((name) => /Stack|Buttons|Rows|Graph|Totals|Across/.test(name))).toEqual(['WeightButtons']);
});
