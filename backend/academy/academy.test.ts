/** @jest-environment node */
import { createBackend } from '../app';
import { articles } from '../pages/library';
import { type ResponseBody, signInAll, type TestUser } from '../testing';

/**
 * The clock is a function that returns the same instant at each call, so "now" stays 17:00 UTC on
 * 4 November 2026 for the tests that share this backend. They also share its data: what one test
 * writes for Noah or Maya is still there in the next. Tests that need another time create a
 * backend of their own.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
let maya: TestUser;
let noah: TestUser;
beforeAll(async () => {
  [maya, noah] = await signInAll(backend, 'maya', 'noah');
});

test('each chapter has guides that exist and insights that end', async () => {
  const { chapters } = await noah.get('noah/ai/academy/');
  // The app's health tab has links to these two chapters.
  expect(chapters.map(({ slug }: ResponseBody) => slug)).toEqual(expect.arrayContaining(['sleep', 'workouts']));
  for (const { guides, insights } of chapters) {
    // The address of a guide has a slash at both ends, while the keys of `articles` have none:
    // `/calories/` is looked up as `calories`.
    for (const { url } of guides) expect([...articles.keys()]).toContain(url.slice(1, -1));
    const practised = insights.filter(({ locked }: ResponseBody) => !locked);
    // Only the last of the practised insights may be marked as final, so three of them must give
    // false, false, true. A chapter whose insights are all locked fails here too, because an empty
    // list doesn't equal `[true]`.
    expect(practised.map(({ final }: ResponseBody) => final)).toEqual([...practised.slice(1).map(() => false), true]);
  }
});

test('each benefit has habits, each habit reviews', async () => {
  const { benefits } = await noah.get('v1/data/benefits/');
  // This number has to change together with the list in benefits.ts.
  expect(benefits).toHaveLength(6);
  for (const { id } of benefits) {
    const { habits } = await noah.get(`v1/data/benefit/${id}/habits/`);
    // One habit isn't enough: the next test takes the second habit of the first benefit for an
    // experiment that must be refused.
    expect(habits.length).toBeGreaterThan(1);
    const { reviews } = await noah.get(`v1/data/habit/${habits[0].id}/reviews/`);
    expect(reviews.length).toBeGreaterThan(0);
  }
});

test('an experiment is begun, logged, reviewed and given up by its owner', async () => {
  const { benefits } = await noah.get('v1/data/benefits/');
  const { habits } = await noah.get(`v1/data/benefit/${benefits[0].id}/habits/`);
  const habit_id = habits[0].id;
  // The end lies six days after the backend's clock, so the experiment is still running in all the
  // steps below.
  const begin = { user_id: noah.id, habit_id, start_time: '2026-11-04T05:00:00Z', end_time: '2026-11-10T22:00:00Z' };
  const { experiment } = await noah.post('v1/data/user/create/experiment/', begin);
  expect(experiment).toMatchObject({ habit: { title: habits[0].title }, log_entries: [], notes: [], review: [] });
  // It differs from the first experiment only in its habit. The refusal therefore shows that a
  // user can't begin a second experiment during the same days, even with another habit.
  const other = { ...begin, habit_id: habits[1]?.id };
  expect(await noah.post('v1/data/user/create/experiment/', other)).toMatchObject({ status: 'not-ok' });

  const experiment_id = experiment.id;
  // Adds the id of Noah's experiment to each request, whoever sends it. That way Maya can try to
  // write to an experiment that isn't hers.
  const write = (who: TestUser, path: string, body = {}) => who.post(`v1/data/${path}/`, { experiment_id, ...body });
  const time = '2026-11-04T16:50:00Z';
  expect(await write(maya, 'user/create/note', { time, text: 'No' })).toMatchObject({ status: 'not-ok' });
  await write(noah, 'user/create/log-entry', { time, activity: 'Walk', duration: 300, amount: 1 });
  await write(noah, 'user/create/note', { time, text: 'Easy' });
  await write(noah, 'update/experiment/success', { success: 1 });
  // An ease of 9 is above the scale and comes back as 5 in the list below, while the effect of 4
  // stays as it is. The text comes back under the name `description`.
  await write(noah, 'user/create/review', { habit_id, rating: 5, ease: 9, effect: 4, text: 'Do it', public: true });
  // A function, because the list is fetched twice: with the finished entries, and again after the
  // experiment was deleted.
  const list = async () =>
    (await noah.get(`v1/data/user/${noah.id}/days/2026-11-01/2026-11-30/experiments/`)).experiments;
  // Maya's note must not appear. `toMatchObject` ignores additional properties, but it compares
  // the length of arrays, so a second note would fail the test.
  expect(await list()).toMatchObject([
    {
      success: true,
      log_entries: [{ time, activity: 'Walk', duration: 300 }],
      notes: [{ time, text: 'Easy' }],
      review: [{ rating: 5, ease: 5, effect: 4, description: 'Do it' }],
    },
  ]);
  // Maya reads the review that Noah made public. It has to come first, ahead of the reviews that
  // the habit had before.
  const { reviews } = await maya.get(`v1/data/habit/${habit_id}/reviews/`);
  expect(reviews[0]).toMatchObject({ description: 'Do it' });
  await write(noah, 'user/delete/experiment', { user_id: noah.id });
  expect(await list()).toEqual([]);
});

describe('changes since the start of an experiment', () => {
  /** Noah on the day on which he starts an experiment, without any tracked data. */
  async function newcomer() {
    // The backend reads this variable through the function below, so `waitForAMonth` can move its
    // clock after the sign-in. Each newcomer has a separate backend, which keeps the nights and
    // workouts of one test out of the next.
    let time = Date.parse('2026-11-02T17:00:00Z');
    const [me] = await signInAll(
      createBackend(() => time),
      'noah',
    );
    const data = `v1/data/user/${me.id}`;
    return {
      me,
      data,
      sleep: (start_time: string, end_time: string) =>
        me.post(`${data}/create/sleep/`, { start_time, end_time, source: 'user' }),
      // `last` is the day in November on which the experiment ends, with two digits because it
      // becomes part of a date. By default the experiment lasts from the 2nd to the 8th, which is
      // seven days.
      async begin(last = '08') {
        const { benefits } = await me.get('v1/data/benefits/');
        const { habits } = await me.get(`v1/data/benefit/${benefits[0].id}/habits/`);
        const span = { start_time: '2026-11-02T05:00:00Z', end_time: `2026-11-${last}T22:00:00Z` };
        return (await me.post('v1/data/user/create/experiment/', { habit_id: habits[0].id, ...span })).experiment;
      },
      // Moves the clock from 2 November to 2 December, past the end of every experiment in these
      // tests, including the one that lasts until the 15th.
      waitForAMonth() {
        time += 30 * 86_400_000;
      },
      async changes() {
        return (await me.get(`${data}/days/2026-11-01/2026-11-30/experiments/`)).experiments[0].delta_values;
      },
    };
  }

  test('a single good night after giving up an experiment doesn’t count as a better health score', async () => {
    const { me, data, sleep, begin, waitForAMonth, changes } = await newcomer();
    await sleep('2026-11-01T06:00:00Z', '2026-11-01T12:00:00Z');
    // Workouts are sent in seconds since 1970, unlike nights. This one lasts from 16:00 to 16:30
    // UTC on 1 November, the day before the experiment.
    const yoga = { start_time: 1_793_548_800, end_time: 1_793_550_600, workout_type: 'Yoga' };
    expect(await me.post(`${data}/create/workout/`, yoga)).toMatchObject({ status: 'ok' });
    // Makes sure that there is a health score to compare with. Otherwise the missing `total` at
    // the end could simply come from a missing start value.
    expect((await begin()).start_values.total).toBeGreaterThan(0);

    await sleep('2026-11-02T03:00:00Z', '2026-11-02T11:00:00Z');
    waitForAMonth();
    // The night before the experiment had 6 hours, the one on its first day 8 hours, and the
    // difference is 7200 seconds. `toEqual` also fails if a `total` is present.
    expect(await changes()).toEqual({ sleep_seconds: 7200 });
  });

  test('if the first night was tracked on the first day, later nights are compared with it', async () => {
    const { sleep, begin, waitForAMonth, changes } = await newcomer();
    await sleep('2026-11-02T06:00:00Z', '2026-11-02T12:00:00Z');
    await begin();
    waitForAMonth();
    // This night is later than the first day's clock, so it is added only after the clock has
    // moved on.
    await sleep('2026-11-03T03:00:00Z', '2026-11-03T11:00:00Z');
    // The first night has 6 hours and is also the start value. Together with the second night of 8
    // hours the average is 7 hours, which is 3600 seconds more than at the start.
    expect(await changes()).toMatchObject({ sleep_seconds: 3600 });
  });

  test('the health score can be compared even if something was tracked on the first day only', async () => {
    const { me, data, sleep, begin, waitForAMonth, changes } = await newcomer();
    await sleep('2026-11-01T06:00:00Z', '2026-11-01T12:00:00Z');
    // From 14:00 to 14:30 UTC on 2 November, so this workout belongs to the first day of the
    // experiment and not to the day before.
    const yoga = { start_time: 1_793_628_000, end_time: 1_793_629_800, workout_type: 'Yoga' };
    await me.post(`${data}/create/workout/`, yoga);
    await begin('15');
    waitForAMonth();
    await sleep('2026-11-14T03:00:00Z', '2026-11-14T11:00:00Z');
    // Again 8 hours against 6. The exact score doesn't matter here, only that there is one.
    expect(await changes()).toEqual({ sleep_seconds: 7200, total: expect.any(Number) });
  });

  test('food that was logged before the first day is not compared as a health score', async () => {
    const { me, sleep, begin, waitForAMonth, changes } = await newcomer();
    const soup = { caption: 'Soup', date: '2026-11-01', time: '2026-11-01T17:00:00Z', meal_type: 'lunch' };
    expect(await me.upload('v1/account/images/food-item/', soup)).toMatchObject({ status: 'ok' });
    await sleep('2026-11-02T03:00:00Z', '2026-11-02T11:00:00Z');
    await begin();
    waitForAMonth();
    await sleep('2026-11-03T03:00:00Z', '2026-11-03T11:00:00Z');
    // Both nights have 8 hours, so sleep hasn't changed. The soup from the day before must not
    // turn up as a change of the score either.
    expect(await changes()).toEqual({ sleep_seconds: 0, total: 0 });
  });
});

// The numbers are the UTC offsets in hours at the start of the experiment and when it is read.
// Each start is midnight on Monday, 2 November, at the first offset: 15:00 UTC on the 1st is 0:00
// on the 2nd in Tokyo. Each end is 17:00 on the 8th there.
test.each([
  ['in Tokyo, is read in Los Angeles', 9, -8, '2026-11-01T15:00:00Z', '2026-11-08T08:00:00Z'],
  ['in Los Angeles, is read in Tokyo', -8, 9, '2026-11-02T08:00:00Z', '2026-11-09T01:00:00Z'],
  ['on Samoa, is read there', -11, -11, '2026-11-02T11:00:00Z', '2026-11-09T04:00:00Z'],
])('an experiment that was begun on a Monday %s with the same seven days', async (_, home, away, start, end) => {
  const [theo] = await signInAll(
    createBackend(() => Date.parse(end) - 40 * 3_600_000),
    'theo',
  );
  const [habit] = (await theo.get('v1/data/benefits/')).benefits;
  const { habits } = await theo.get(`v1/data/benefit/${habit.id}/habits/`);
  // The offset has to be set before the experiment is created and changed only afterwards, so that
  // the days are stored in one time zone and read in another.
  await theo.post('v1/account/timezone/', { offset: home });
  const begin = { user_id: theo.id, habit_id: habits[0].id, start_time: start, end_time: end };
  const { experiment } = await theo.post('v1/data/user/create/experiment/', begin);
  await theo.post('v1/account/timezone/', { offset: away });

  const { items } = await theo.get('theo/ai/feed/streaks/');
  const { data } = items.find(({ data }: ResponseBody) => data?.experiment?.id === experiment.id);
  // Adding the offset makes the UTC text show local time. Each day must come out as noon where it
  // is read: with an offset of -8, 20:00 UTC becomes 12:00.
  const days = data.days.map(({ date }: ResponseBody) => new Date(Date.parse(date) + away * 3_600_000).toISOString());
  expect(days).toEqual([2, 3, 4, 5, 6, 7, 8].map((day) => `2026-11-0${day}T12:00:00.000Z`));
  // The start values are still those of the day before the experiment, although the time zone has changed.
  expect(data.experiment.start_values.pounds).toBe(experiment.start_values.pounds);
});

test('the sample history belongs to the sample person only, and the feed shows the stored insight', async () => {
  const [jonas] = await signInAll(backend, 'jonas');
  const set = (who: TestUser, slug: string, value: string) =>
    who.post('v1/data/user/create/attribute/', { slug, title: slug, value });
  // Counts the messages and finished insights in the feed, then the experiments, over the same
  // days before the backend's current date.
  const past = async (who: TestUser) => {
    const days = `v1/data/user/${who.id}/days/2026-08-20/2026-11-03`;
    const [{ items }, { experiments }] = [await who.get(`${days}/xfeed/`), await who.get(`${days}/experiments/`)];
    return [
      items.filter(({ type }: ResponseBody) => ['message', 'did_insight'].includes(type)).length,
      experiments.length,
    ];
  };
  // Gives undefined if the feed has no card for an insight, instead of failing.
  const practised = async (who: TestUser, name: string) =>
    (await who.get(`${name}/ai/feed/streaks/`)).items.find(({ slug }: ResponseBody) => slug === 'insight')?.data.insight
      .id;
  const before = await past(maya);
  // The smaller count must be above zero, so Maya has both feed items and experiments. Without
  // this check, two empty histories would pass as unchanged.
  expect(Math.min(...before)).toBeGreaterThan(0);

  await set(maya, 'roadmap_chapter', '');
  await set(jonas, 'roadmap_chapter', 'goals');
  await set(jonas, 'insight', '3');
  await set(jonas, 'habit1', 'any');
  expect([await past(maya), await past(jonas)]).toEqual([before, [0, 0]]);
  // The id joins the slug of the chapter and the number of the insight, so chapter `goals` with
  // insight 3 gives `goals-3`.
  expect([await practised(maya, 'maya'), await practised(jonas, 'jonas')]).toEqual([undefined, 'goals-3']);
});
