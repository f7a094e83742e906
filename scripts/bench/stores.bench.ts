/*
 * Measures how the stores cope with much data: how long they take to fill, and how long their
 * getters take for one day and for a year of days. Sample responses are parsed, converted and
 * passed to the stores through their actions, under a single user. The tests share the stores, so
 * these are emptied before each test and wherever a timing needs a fresh start. Most getters are
 * found by name, and the one with the greatest ratio decides.
 */
import { processResponse } from '@/core/api/ApiClient';
import { PlacesActions } from '@/core/places/PlacesActions';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Travel, Visit } from '@/core/places/records';
import type { FoodItem, HeartrateDay, Sport } from '@/core/tarrow/records';
import { TarrowActions, type TarrowData } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getDayRange } from '@/core/text/days';
import { type DateTime, now } from '@/core/time';
import { type SampleResponses, sampleResponses } from '@/testing/sampleResponses';
import { expectRatio, isWithinLimit, measureRatios, timeOf, timeOfMemoryHeavy } from './measure';

/**
 * The response names some lists differently from the action that receives them, and `fill`
 * translates between the two.
 */
interface DaysResponse extends Omit<TarrowData, 'heartrates'> {
  activity: TarrowData['computerActivityRange'];
  heartrates: HeartrateDay[];
  stepCount: TarrowData['steps'];
  runs: Sport[];
  bikes: Sport[];
  workouts: Sport[];
  foodItems: FoodItem[];
}
interface Responses {
  days: DaysResponse;
  visits: { visits: Visit[] };
  travels: { travels: Travel[] };
}

const ANN = 'ann';
/**
 * The result holds parsed objects, although its type still says texts. Only the keys match the
 * type.
 */
const parse = (texts: SampleResponses): SampleResponses =>
  Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, JSON.parse(text)]),
  ) as unknown as SampleResponses;
const read = (texts: SampleResponses): Responses => processResponse<Responses>(parse(texts));

function fill({ days, visits, travels }: Responses): void {
  // Three lists change their names here, and the rest goes on as it is. The workouts are part of
  // `lists`, but the sports action gets them as well, each list with its kind.
  const { activity: computerActivityRange, heartrates: heartratesRange, stepCount: steps, ...lists } = days;
  TarrowActions.receiveTarrowData({ ...lists, userId: ANN, computerActivityRange, heartratesRange, steps });
  TarrowActions.receiveTarrowSports({
    userId: ANN,
    sports: [
      { type: 'runs', sport: days.runs },
      { type: 'bikes', sport: days.bikes },
      { type: 'workouts', sport: days.workouts },
    ],
  });
  PlacesActions.receiveSmartVisits({ userId: ANN, visits: visits.visits });
  PlacesActions.receiveTravels({ userId: ANN, travels: travels.travels });
}

function empty(): void {
  TarrowActions.receiveUserLogout();
  PlacesActions.receiveUserLogout();
}

/** Returns copies of the responses whose records are some years older. */
function earlier(texts: SampleResponses, years: number): SampleResponses {
  // With `years` at 2, a string that starts with a date in 2024 starts with 2022 afterwards, and
  // the id "a1" becomes "2a1". With the old ids, the copies could pass for the same records.
  const shift = (text: string) =>
    text
      .replace(/"(20\d\d)(?=-\d\d-\d\d)/g, (_, year: string) => `"${Number(year) - years}`)
      .replaceAll('"id":"', `"id":"${years}`);
  const { days, visits, travels } = texts;
  return { days: shift(days), visits: shift(visits), travels: shift(travels) };
}

let year: SampleResponses;
beforeAll(async () => {
  year = await sampleResponses();
});
beforeEach(empty);

test("filling the stores with a year's responses", async () => {
  const parsed = parse(year);
  const converted = processResponse<Responses>(parsed);
  await expectRatio(
    "a year's answers: filling the stores, against converting them",
    () =>
      timeOfMemoryHeavy(() => {
        // Each run has to fill empty stores instead of replacing what the last run left. The
        // emptying counts toward the time.
        empty();
        fill(converted);
      }),
    () => timeOfMemoryHeavy(() => processResponse(parsed)),
    1,
  );
});

type Getters = Record<string, (userId: string, ...asked: unknown[]) => unknown>;
type Read = [name: string, ask: () => unknown];

/** Finds the getters by their names, so that new ones are measured too. */
const readsOf = (store: object, names: RegExp, ...asked: unknown[]): Read[] =>
  Object.entries(store as Getters)
    .filter(([name]) => names.test(name))
    .map(([name, getter]) => [name, () => getter(ANN, ...asked)]);

/**
 * `each` contains one ratio for every getter: its time, divided by the time to which it is compared. Expects the greatest
 * of these ratios to be within the limit.
 */
function expectMost(name: string, asked: Read[], each: number[], limit: number): void {
  // `indexOf` finds the getter with the greatest ratio, to print its name. If any ratio is NaN, so
  // is the greatest, and the check fails.
  const most = Math.max(...each);
  expect(isWithinLimit(`${name} (most: ${asked[each.indexOf(most)]?.[0]})`, most, limit)).toBe(true);
}

const today = now();

test('reading one day from the stores', async () => {
  const day = today.subtract(3, 'day');
  const date = day.dayKey();
  // The patterns leave out names with Days, such as getVisitsForDaysByDay, which ends in ByDay but
  // takes a range of days.
  const asked: Read[] = [
    ...readsOf(TarrowStore, /^get(?!.*Days).*(By|For)Day$/, date),
    ...readsOf(PlacesStore, /^get(?!.*Days).*ByDay$/, date, day, true),
    ['getSportsByDay', () => TarrowStore.getSportsByDay(ANN, date, 'runs')],
    ['getVisitBefore', () => PlacesStore.getVisitBefore(ANN, day)],
    ['getUnidentifiedVisits', () => PlacesStore.getUnidentifiedVisits(ANN)],
  ];
  const timesWith = (answers: Responses[]): number[] => {
    empty();
    answers.forEach(fill);
    return asked.map(([, ask]) =>
      timeOf(() => {
        // A single call is very short, so 500 of them count as one run.
        for (let i = 0; i < 500; i++) ask();
      }, 6),
    );
  };
  const week = [read(await sampleResponses(7))];
  const years = [2, 1, 0].map((back) => read(earlier(year, back)));
  const growth = await measureRatios(
    () => timesWith(years),
    () => timesWith(week),
  );
  // Each round fills in the three years last, so they are still in the stores here. If the copies
  // had replaced each other, the comparison would say nothing about three years.
  expect(
    Object.keys(PlacesStore.getVisitsForDaysByDay(ANN, getDayRange(today.subtract(3, 'year'), today))).length,
  ).toBeGreaterThan(1000);
  expectMost('asking for one day: three years in the stores, against a week', asked, growth, 2);
});

test('reading a year of days from the stores', async () => {
  const answers = read(year);
  fill(answers);
  const { heartrates, ...lists } = answers.days;
  const records = [
    ...Object.values(lists).flatMap((list) => (Array.isArray(list) ? list : [])),
    ...heartrates.flatMap((each) => each.heartrates),
    ...answers.visits.visits,
    ...answers.travels.travels,
  ] as { time?: DateTime; startTime?: DateTime }[];
  const secondOf = ({ time, startTime }: (typeof records)[number]) => (time ?? startTime)?.unix() ?? 0;
  // Sorts a copy, as a second sort of the same array would find it in order already.
  const sort = () => [...records].sort((a, b) => secondOf(a) - secondOf(b));

  // 364 days back plus today make 365.
  const days = getDayRange(today.subtract(364, 'day'), today);
  // The getters of workouts need 'runs', the kind of workout, as their third argument, after the user and the days. Most
  // other getters ignore it.
  const asked = [TarrowStore, PlacesStore].flatMap((store) => readsOf(store, /^get.*(By|For)Days/, days, 'runs'));
  // The sort is timed once a round, and its time stands for every getter. If it takes 8 ms, a
  // getter that takes 3 ms has the ratio 0.375 and keeps the limit of 0.5.
  const shares = await measureRatios(
    () => asked.map(([, ask]) => timeOf(ask, 10)),
    () => asked.map(() => 0).fill(timeOfMemoryHeavy(sort)),
  );
  expectMost("asking for 365 days, against sorting the year's records once", asked, shares, 0.5);
});
