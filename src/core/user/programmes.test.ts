/*
 * Calls the action creators for attributes, experiments and the academy with prepared answers, and
 * reads the effects back from `UserStore`. A test passes its answers by path to `answerWith`,
 * starts an action, and waits with `settled` or for the action's promise before it looks at the
 * store or the recorded requests. The tests share one store, which is why the hook below logs out
 * and signs in `ann` again before a test starts. A later call of `answerWith` in the same test
 * replaces the earlier answers.
 */
import { getDataRevision } from '@/core/api';
import { answerWith, offline, refusedResponse, settled, signIn } from '@/testing/backend';
import { UserActionCreators } from './UserActionCreators';
import { UserActions } from './UserActions';
import { UserStore } from './UserStore';

const attribute = (slug: string) => UserStore.getAttributesForUser('ann')[slug]?.value;
/**
 * The `true` asks for a new request. Without it, a repeated call may be answered from the cache,
 * as the test of the cached list shows, and the answer prepared here would not be used.
 */
const receiveAttributes = async (...attributes: object[]) => {
  answerWith({ 'data/user/ann/attributes/': { attributes } });
  UserActionCreators.getAttributesForUser('ann', true);
  await settled();
};

// The logout comes first because it makes the store forget whose attribute list is complete. The
// empty set of answers stands for a back end that accepts requests: with it, a cancellation counts
// as done.
beforeEach(() => {
  UserActions.receiveUserLogout();
  answerWith({});
  signIn({ id: 'ann' });
});

describe('attributes', () => {
  test('the newest record of a slug counts, whichever arrives last', async () => {
    const at = (time: string, value: string) => ({
      slug: 'landing_tab',
      value,
      created_time: `2026-01-05T${time}:00Z`,
    });
    // The record of 11:00 comes after that of 12:00 and must not replace it. The third has the
    // same time as the first, and within one response such a tie goes to the one that came first.
    await receiveAttributes(at('12:00', 'new'), at('11:00', 'old'), at('12:00', 'same time'));
    expect(attribute('landing_tab')).toBe('new');
    // On an ordinary object, assigning to the key `__proto__` changes the prototype and creates no
    // entry. The slug is text from outside, so the store must treat it as plain data.
    await receiveAttributes({ slug: '__proto__', value: 'data' });
    expect(attribute('__proto__')).toBe('data');
    expect(attribute('constructor')).toBeUndefined();
  });

  // What the back end returns takes precedence over what was sent, and the sent value is used if
  // the answer contains no attribute. In the last case `before` occurs only in the answer for the
  // list. This test does not ask for that list, so the refused write has to cause the request.
  test.each([
    ['as the back end returned it', { attribute: { slug: 'goal', value: 'theirs' } }, 'theirs'],
    ['as it was sent', { status: 'ok' }, 'mine'],
    ['as it was before, if the write was refused', refusedResponse(), 'before'],
  ])('after a write, the store has the attribute %s', async (_, answer, expected) => {
    const before = { slug: 'goal', value: 'before' };
    const requests = answerWith({
      'data/user/create/attribute/': answer,
      'data/user/ann/attributes/': { attributes: [before] },
    });
    UserActionCreators.setAttribute('ann', 'goal', 'Goal', 'mine');
    await settled();
    expect(attribute('goal')).toBe(expected);
    // A request for the list may be recorded too, hence the search for the POST. If there is none,
    // `body` is undefined and the comparison below fails with a readable message.
    const { body } = requests.find(({ method }) => method === 'POST') ?? {};
    // The time must be sent with milliseconds, so `2026-01-05T12:00:00Z` would not match.
    expect(body).toEqual({
      slug: 'goal',
      title: 'Goal',
      value: 'mine',
      createdTime: expect.stringMatching(/\.\d{3}Z$/),
    });
  });

  test('writes of a slug are sent one after the other, and of two within a second the later one stays', async () => {
    const answers: (() => void)[] = [];
    // A request stays open until its function in `answers` is called. Both answers carry the same
    // `createdTime`, so the time cannot decide which value stays: the later write has to win the
    // tie, unlike in a list.
    const requests = answerWith({
      'data/user/create/attribute/': ({ body }) =>
        new Promise((resolve) =>
          answers.push(() => resolve({ attribute: { ...Object(body), createdTime: '2026-01-05T12:00:00Z' } })),
        ),
    });
    for (const value of ['first', 'second']) UserActionCreators.setAttribute('ann', 'goal', 'Goal', value);
    // In the first round both writes have been started, but one request is out, because
    // `runInSequence` holds back the second. Calling `answers[0]` releases it, and the second
    // round counts two.
    for (const sent of [1, 2]) {
      await settled();
      expect(requests).toHaveLength(sent);
      answers[sent - 1]?.();
    }
    await settled();
    expect(attribute('goal')).toBe('second');
  });

  test('a write that is still waiting is not sent for the next user, and does not delay their writes', async () => {
    // This answer never arrives, yet `writes[1]` is awaited below. The change of user therefore
    // has to end the waiting by itself.
    const requests = answerWith({ 'data/user/create/attribute/': () => new Promise(() => undefined) });
    const posted = () => requests.filter(({ method }) => method === 'POST');
    const writes = ['first', 'second'].map((value) => UserActionCreators.setAttribute('ann', 'goal', 'Goal', value));
    signIn({ id: 'bob' }, 'another token');
    // `runInSequence` remembers the token from the time of the call. It differs from the current
    // one now, so the write ends as `unsent`, and `isHandled` keeps it from causing an alert.
    expect(await writes[1]).toEqual({ ok: false, reason: 'unsent', isHandled: true });
    expect(posted()).toHaveLength(1);
    // Nothing is awaited before the count, so this write has to leave at once, although the first
    // one for the same slug was never answered.
    UserActionCreators.setAttribute('ann', 'goal', 'Goal', 'third');
    expect(posted()).toHaveLength(2);
  });

  test('only a response with all attributes of a user counts as their complete list, until logout', async () => {
    // Neither ann's own write nor bob's list says anything about the rest of her attributes. Her
    // empty list does: having no attributes is different from not knowing them.
    await UserActionCreators.setAttribute('ann', 'goal', 'Goal', 'mine');
    UserActions.receiveAttributes({ userId: 'bob', attributes: [] });
    expect(UserStore.hasAttributesOf('ann')).toBe(false);
    await receiveAttributes();
    expect(UserStore.hasAttributesOf('ann')).toBe(true);
    UserActions.receiveUserLogout();
    expect(UserStore.hasAttributesOf('ann')).toBe(false);
  });

  test('writing an attribute invalidates the cached list', async () => {
    const list = 'data/user/ann/attributes/';
    const requests = answerWith({
      [list]: { attributes: [{ slug: 'goal', title: 'What I am here for', value: 'before' }] },
    });
    const ask = async () => {
      UserActionCreators.getAttributesForUser('ann');
      await settled();
      return requests.filter(({ path }) => path === list).length;
    };
    // The counts are running totals, and the array is evaluated from left to right. A second 1
    // means that the cache answered the second call.
    expect([await ask(), await ask()]).toEqual([1, 1]);
    UserActionCreators.setAttribute('ann', 'goal', 'Goal', 'mine');
    await settled();
    expect(await ask()).toBe(2);
  });

  test('an attribute invalidates the cached reports only if they contain it', async () => {
    answerWith({ 'data/user/create/attribute/': { status: 'ok' } });
    // Other tests may have raised the revision already, so it is compared with its value at this
    // point, not with a fixed number.
    const before = getDataRevision();
    await UserActionCreators.setAttribute('ann', 'x_start', 'X Start', '2026-01-05');
    expect(getDataRevision()).toBe(before);
    await UserActionCreators.setAttribute('ann', 'insight', 'Current Insight', '2');
    expect(getDataRevision()).toBe(before + 1);
  });

  test('a missing count is sent as 0, and a coach’s count is stored for the client', async () => {
    const requests = answerWith({});
    UserActionCreators.setUnreadCount('ann', undefined, true);
    await settled();
    // `toMatchObject` also compares the length of arrays, so this proves that a single request was
    // sent.
    expect(requests).toMatchObject([
      { path: 'data/user/create/coach/attribute/', body: { value: '0', user_id: 'ann' } },
    ]);
    expect(attribute('x_unread')).toBe('0');
  });
});

describe('experiments', () => {
  // The later one is listed first, so the order expected below can only come from sorting by start
  // time.
  const experiments = [
    { id: 'late', start_time: '2026-01-05T00:00:00Z' },
    { id: 'early', start_time: '2026-01-01T00:00:00Z' },
  ];
  const receive = async () => {
    answerWith({ 'data/user/ann/days/a/b/experiments/': { experiments } });
    UserActionCreators.getExperimentsForUser('ann', 'a', 'b', true);
    await settled();
  };

  test('each is listed once, the earliest first, until cancelled', async () => {
    await receive();
    await receive();
    expect(UserStore.getExperiments('ann').map(({ id }) => id)).toEqual(['early', 'late']);
    const done = jest.fn();
    answerWith({ 'data/user/delete/experiment/': refusedResponse() });
    UserActionCreators.cancelExperiment('ann', 'late', done);
    await settled();
    expect(UserStore.getExperiments('ann')).toHaveLength(2);
    expect(done).not.toHaveBeenCalled();
    answerWith({});
    // The first argument is not the owner here, yet the experiment leaves ann's list. Removal must
    // go by the id of the experiment, not by the user who cancels.
    UserActionCreators.cancelExperiment('her coach', 'late', done);
    await settled();
    expect(UserStore.getExperiments('ann').map(({ id }) => id)).toEqual(['early']);
    // Cancelling takes the experiment off the list, but it can still be looked up by its id.
    expect(UserStore.getExperimentById('late').id).toBe('late');
    expect(done).toHaveBeenCalledTimes(1);
  });

  test('one that was cancelled on another device disappears with the next response for its days', async () => {
    const ask = async (from: string, to: string, answer: object[]) => {
      answerWith({ [`data/user/ann/days/${from}/${to}/experiments/`]: { experiments: answer } });
      UserActionCreators.getExperimentsForUser('ann', from, to, true);
      await settled();
      return UserStore.getExperiments('ann').map(({ id }) => id);
    };
    expect(await ask('2025-12-01', '2026-02-01', experiments)).toEqual(['early', 'late']);
    // The answer is empty for 3 January to 1 February. `late` starts on 5 January, within these
    // days, and is removed. `early` starts on 1 January, outside them, and must stay because the
    // answer says nothing about it.
    expect(await ask('2026-01-03', '2026-02-01', [])).toEqual(['early']);
  });

  test('incomplete entries are not sent', async () => {
    const requests = answerWith({});
    UserActionCreators.cancelExperiment('ann', undefined);
    UserActionCreators.createLogEntry('e', undefined, 'Run');
    UserActionCreators.createNote('e', undefined, 'Felt good');
    await settled();
    expect(requests).toEqual([]);
  });
});

describe('the academy', () => {
  const chapters = [
    { slug: 'sleep', long_title: 'Sleep well', icon: '😴', insights: [{ number: 1, title: 'Dark' }, { number: 2 }] },
    { slug: 'unknown' },
  ];
  const receive = async (answer: object) => {
    answerWith({ 'ann/ai/academy/': answer });
    UserActionCreators.getAcademy('ann', 'ann', true);
    await settled();
  };

  test('survives a failed request, and is an empty list before any', async () => {
    await receive(offline);
    expect(UserStore.getAcademy()).toEqual([]);
    await receive({ chapters });
    // The failure after a success must leave the stored chapters alone. The failure before it must
    // give an empty list, so that callers can loop over the result.
    await receive(offline);
    expect(UserStore.getAcademy()).toMatchObject([{ iconImage: 'academy/color/sleep.png' }, { slug: 'unknown' }]);
    expect(UserStore.getChapterInsight('sleep', 1)).toMatchObject({ title: 'Dark', chapterInfo: { slug: 'sleep' } });
    expect(UserStore.getChapterInfo('none')).toEqual({});
  });

  test('attributes make up the coach’s roadmap and the status of the chapters', async () => {
    await receive({ chapters });
    // `academy_sleep` refers to the chapter `sleep` and takes its long title and icon. `Nutrition
    // > Protein` is split into section and title. `Something` fits neither form, so only
    // `rawTitle` keeps it. `xm_5`, which has no title and follows a gap at 4, yields no step.
    await receiveAttributes(
      { slug: 'xm_1', title: 'academy_sleep', value: 'First' },
      { slug: 'xm_2', title: 'Nutrition > Protein' },
      { slug: 'xm_3', title: 'Something' },
      { slug: 'xm_5', value: 'without a title' },
      { slug: 'current_chapter', value: '2' },
      { slug: 'roadmap_chapter', value: 'sleep' },
      { slug: 'sleep_finished', value: '1767225600' },
    );
    const { chapters: steps, current, currentChapterNumber } = UserStore.getXRoadmap('ann');
    expect(steps).toMatchObject([
      {
        n: 1,
        title: 'Sleep well',
        icon: '😴',
        finished: true,
        description: 'First',
        academyChapter: { slug: 'sleep' },
      },
      {
        n: 2,
        section: 'Nutrition',
        title: 'Protein',
        icon: '🥑',
        finished: false,
        current: true,
        academyChapter: false,
      },
      { n: 3, section: '', title: '', icon: undefined, rawTitle: 'Something' },
    ]);
    expect([current.n, currentChapterNumber]).toEqual([2, 2]);
    // This `current` is not that of the roadmap: there, step 2 is current, while here
    // `roadmap_chapter` names `sleep`.
    const status = UserStore.getChapterStatus('ann', 'sleep');
    expect(status).toMatchObject({ current: true, finished: '1767225600', unlocked: true });
    // `JSON.stringify` turns the time into ISO text in UTC, so the result does not depend on the
    // time zone of the machine. The quotation marks are part of the JSON.
    expect(JSON.stringify(status.finishedTime)).toBe('"2026-01-01T00:00:00.000Z"');
  });
});
