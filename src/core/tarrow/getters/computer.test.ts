/*
 * Checks the totals of computer use, first from daily summaries and then from raw entries. Both
 * tests dispatch data for "ann" over the same three days and compare what the store's getters add
 * up.
 */
import { parseDayRange, parseLocalTime } from '../sampleRecords';
import { TarrowActions } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';

const DAY = '2024-03-05';
const days = parseDayRange(DAY, '2024-03-07');

beforeEach(() => TarrowActions.receiveUserLogout());

test('summaries of several days together', () => {
  const app = (activity: string, seconds: number, productivity = 1) => ({ activity, seconds, productivity });
  // The third day has no summary, so `dayCount` is 2.
  const computerActivityRange = [
    {
      date: DAY,
      productive: 600,
      unproductive: 400,
      topPositive: [app('Editor', 300.9), app('Maps', 300), app('Mail', 300)],
      topNegative: [app('News', 400, -1)],
    },
    { date: '2024-03-06', productive: 200, unproductive: 0, topPositive: [app('Editor', 200)] },
  ];
  TarrowActions.receiveTarrowData({ userId: 'ann', computerActivityRange });
  // The editor's 300.9 and 200 seconds become 500, without the fraction, and the ratio is 800 /
  // 1200. Maps and Mail are equal, and their order differs between `productiveApps` and `allApps`.
  expect(TarrowStore.getTotalComputerActivityForDays('ann', days)).toEqual({
    dayCount: 2,
    total: 1200,
    productivity: 800,
    unproductive: 400,
    ratio: '0.67',
    productiveApps: [app('Editor', 500, 2), app('Mail', 300, 2), app('Maps', 300, 2)],
    unproductiveApps: [app('News', 400, -2)],
    allApps: [app('Editor', 500, 2), app('News', 400, -2), app('Maps', 300, 2), app('Mail', 300, 2)],
  });
  expect(TarrowStore.getTotalComputerActivityForDays('ann', days.slice(2))).toMatchObject({
    dayCount: 0,
    total: 0,
    ratio: 0,
  });
  // A user without any data gives null, not the zeros of a known user's empty day.
  expect(TarrowStore.getTotalComputerActivityForDays('ben', days)).toBeNull();
});

test('raw entries: short ones are counted but not listed, and sixteen apps are enough', () => {
  const entry = (id: string, date: string, seconds: number, productivity = 0) => ({
    id,
    startTime: parseLocalTime(`${date} 08:00`),
    activity: id.slice(0, 3),
    seconds,
    productivity,
  });
  // Twenty apps with 400 to 419 seconds. "a10 again" is cut to "a10", so that app reaches 400 +
  // 301 = 701 seconds and moves to the top.
  const many = Array.from({ length: 20 }, (_, i) => entry(`a${i + 10}`, DAY, 400 + i));
  TarrowActions.receiveComputerData({
    userId: 'ann',
    activity: [...many, entry('a10 again', '2024-03-06', 301), entry('b', '2024-03-07', 200, -1)],
  });
  expect(TarrowStore.getRawComputerActivityByDay('ann', '2024-03-07')).toMatchObject({
    unproductive: 200,
    ratio: 0,
    unproductiveApps: [],
  });
  const totals = TarrowStore.getTotalRawComputerActivityForDays('ann', days);
  expect(totals?.apps).toHaveLength(16);
  expect(totals?.apps[0]).toMatchObject({ activity: 'a10', seconds: 701 });
});
