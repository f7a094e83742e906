/*
 * Tests the public sharing functions against a mocked platform. The mocks record in `mockSent`
 * what would have left the app, and `mockUpload` supplies the answers to uploads. Most checks
 * compare this record and the names of the logged events, in order. The variables are shared by
 * the tests, so `beforeEach` resets them.
 */
import { parseDay } from '@/core/time';
import { analytics } from '@/platform/analytics';
import * as capture from '@/platform/capture';
import { permissions } from '@/platform/permissions';
import { settings } from '@/settings';
import { answerWith, offline, refusedResponse, settled, signIn } from '@/testing/backend';
import { type CardShareState, type DetailParams, InstagramHelpers, ShareHelpers, SocialShare } from '.';

/**
 * Jest moves the `jest.mock` calls to the top of the file and lets their factories use outer
 * variables only if the names start with "mock". The factories can run before these variables are
 * set, so they read them only inside functions that are called later.
 */
const mockSent: unknown[][] = [];
let mockFailure: unknown = null;
jest.mock('@/platform/sharing', () => {
  const send = (name: string) => async (content: unknown) => {
    // Once `mockFailure` is set, messages, posts and photos are refused and not recorded.
    if (mockFailure) throw mockFailure;
    mockSent.push([name, content]);
  };
  // Imitates an API with a callback: null reports success, and a failure is passed as the error.
  const post = (name: string) => (content: unknown, callback: (error: unknown) => void) =>
    send(name)(content).then(() => callback(null), callback);
  return {
    composeMessage: send('message'),
    KDSocialShare: { tweet: post('tweet'), shareOnFacebook: post('post') },
    ShareNative: { ShareToInstagram: send('photo') },
  };
});
jest.mock('@/platform/openUrl', () => ({
  // Records the decoded subject and body of the mail. `push` returns the new length, which is
  // above 0, so the mock reports that a mail app opened.
  openUrl: async (address: string) => mockSent.push(['mail', ...new URL(address).searchParams.values()]) > 0,
}));
jest.mock('@/platform/alert', () => ({ alert: (...said: string[]) => mockSent.push(['alert', ...said]) }));
const mockUpload = jest.fn();
// The extra function delays the access to `mockUpload` until an upload starts.
jest.mock('@/platform/upload', () => ({ sendForm: () => mockUpload() }));

const site = settings.websiteBase;
/**
 * The space and the ampersand show that the name is encoded in URLs but left as it is in the text
 * of a mail.
 */
const viewer = signIn({ id: 'u1', username: 'ann & bob' });
const params: DetailParams = { section: 'sport', sportType: 'run', period: 'day', date: parseDay('2021-03-04') };
const state: CardShareState = { viewer, layout: 'steps1', sport: { duration: 1860, meters: 5200 } };
const shareUri = `${site}ann/r1/steps1/2021/03/04/`;
const savedImageUri = 'file:///photos/1.jpg';
/**
 * This viewer sees miles: 5200 meters are 3.2 miles, and 1860 seconds are 31 minutes. The handle
 * is missing because messages and mails drop it; the tests of other channels add it.
 */
const caption = 'Ran 3.2 miles in 31 minutes';

/**
 * Events of earlier tests stay in the log, so `events` skips as many as there were when the
 * current test began.
 */
let before = 0;
const events = () =>
  analytics
    .latest()
    .slice(before)
    .map(({ name, params: { type } }) => `${name} ${type}`);

beforeEach(() => {
  before = analytics.latest().length;
  mockSent.length = 0;
  mockFailure = null;
  mockUpload.mockReset();
});

// The id of the item wins over the id in the state, and a missing date or id simply leaves no text
// in the name.
test.each([
  [{ item: { id: 'i1' } }, { id: 's1' }, 'u1_tarrowimg2021-03-04day_steps1i1'],
  [{}, { id: 's1' }, 'u1_tarrowimg2021-03-04day_steps1s1'],
  [{ date: undefined }, {}, 'u1_tarrowimgday_steps1'],
])('the image of a card with %j and %j has its own name', (more, known, slug) => {
  expect(ShareHelpers.getRenderSlug({ ...params, ...more }, { ...state, ...known })).toBe(slug);
});

test('a card is uploaded once until it changes, and again if it got no id', async () => {
  // Each answer serves one upload, in the order in which they were queued.
  const answer = (content: object) => mockUpload.mockResolvedValueOnce({ status: 200, text: JSON.stringify(content) });
  // Compares paths instead of pictures, so the test needs no image files: the same path means an
  // unchanged card.
  jest.spyOn(capture, 'isSamePicture').mockImplementation(async (one, other) => one === other);
  const upload = (path = '/card.jpg') => ShareHelpers.uploadScreenshot(path, params, state);
  answer({ error: 'Too big' });
  await expect(upload()).rejects.toThrow('Too big');
  // An answer without an id is no error, but its URIs are empty and the next call uploads again.
  answer({});
  expect(await upload()).toMatchObject({ shareUri: '', externalImageUri: '' });
  answer({ id: 'r1' });
  const first = await upload();
  expect(first).toEqual({
    shareUri: `${site}ann%20%26%20bob/r1/steps1/2021/03/04/`,
    externalImageUri: `${settings.uploadStorage}image/orig/u1/r1.png`,
    renderSlug: 'u1_tarrowimg2021-03-04day_steps1',
    renderId: 'r1',
  });
  // No answer is queued for this call, so it succeeds only if the kept result is returned without
  // an upload.
  expect(await upload()).toBe(first);
  ShareHelpers.resetCacheForSlug(first.renderSlug);
  answer({ id: 'r2' });
  expect((await upload()).renderId).toBe('r2');

  // The new upload waits for the old one, which would otherwise replace it.
  let answerOld = (_: object) => {};
  mockUpload.mockReturnValueOnce(new Promise((resolve) => (answerOld = resolve)));
  const [old, changed] = [upload('/old.jpg'), upload('/changed.jpg')];
  await settled();
  // The five are the failed upload, the one without an id, r1, r2 and the old picture. The changed
  // picture would be the sixth, so it is still waiting.
  expect(mockUpload).toHaveBeenCalledTimes(5);
  // Has to be queued before the old upload is answered, because that answer lets the next upload
  // start.
  answer({ id: 'r4' });
  answerOld({ status: 200, text: '{"id":"r3"}' });
  expect([(await old).renderId, (await changed).renderId]).toEqual(['r3', 'r4']);
});

test.each([
  ['shareViaSms', 'SMS', 'SMS', ['message', `${caption} ${shareUri}`]],
  [
    'shareViaEmail',
    'email',
    'Email',
    [
      'mail',
      `⚡\uFE0F ${caption}`,
      `Check out my activity on Quorvel: ${shareUri} \n\nMy username is ann & bob on Quorvel. Add me in the app... \n\n${site}app/ 👈`,
    ],
  ],
  ['shareOnTwitter', 'Twitter', 'Twitter', ['tweet', { text: `${caption} with @quorvel_app ${shareUri}` }]],
  ['shareOnInstagram', 'Instagram', 'Instagram', ['photo', savedImageUri]],
] as const)(
  '%s logs the attempt, sends the content, and logs the success',
  async (name, attempted, shared, content) => {
    // Instagram gets the picture in the photo library, while the other channels get the card's
    // URL.
    const address = name === 'shareOnInstagram' ? savedImageUri : shareUri;
    expect(await ShareHelpers[name](null, params, { ...state, shareUri, savedImageUri })).toBe(address);
    expect(mockSent[0]).toEqual(content);
    expect(events()).toEqual([`Attempt_share ${attempted}`, `SHARE ${shared}`]);
  },
);

test('without a URL, or if the other app fails, only the attempt is logged', async () => {
  expect(await ShareHelpers.shareViaSms(null, params, state)).toBeUndefined();
  expect(await ShareHelpers.shareOnInstagram(null, params, state)).toBeUndefined();
  // Only Instagram tells the user that something is missing. The message without a URL ends
  // silently.
  expect(mockSent).toEqual([['alert', '', expect.stringMatching(/^Missing photo access/)]]);
  mockFailure = 'refused';
  expect(await ShareHelpers.shareOnTwitter(null, params, { ...state, shareUri })).toBeUndefined();
  expect(events()).toEqual(['Attempt_share SMS', 'Attempt_share Instagram', 'Attempt_share Twitter']);
});

// Covers both kinds of failure: an answer that refuses the card, and no answer at all. Sharing
// with a team logs no attempt, so a failure leaves no event.
test.each([
  ['accepts it', { status: 'ok' }, ['SHARE Group']],
  ['refuses it', refusedResponse(), []],
  ['can’t be reached', offline, []],
])('sharing with a team is logged only after success: the back end %s', async (_, answer, counted) => {
  const requests = answerWith({ 'team/create/message/tarrow/': answer });
  await ShareHelpers.shareToSelectedGroup({ id: 't1' }, 'https://a/1.png', params, state);
  expect(requests[0]?.body).toEqual({
    image_url: 'https://a/1.png',
    team_id: 't1',
    caption: `${caption} with @quorvel_app`,
    slug: 'u1_tarrowimg2021-03-04day_steps1',
  });
  expect(events()).toEqual(counted);
});

test('a mailed invitation is logged as sent at once, a tweet only after it was posted', async () => {
  ShareHelpers.inviteViaEmail('friends', 'guest');
  await settled();
  // The entry holds "mail", the subject and the body, so index 2 is the body.
  expect(mockSent[0]?.[2]).toMatch(/\n\nAdd me as a friend .* My username is guest on Quorvel\.\n\n/);
  await ShareHelpers.inviteViaTwitter('friends', 'ann');
  expect(mockSent[1]).toEqual(['tweet', { text: expect.stringMatching(/\(username ann\).* \S+app\/\?ref=twshare$/) }]);
  mockFailure = 'refused';
  await ShareHelpers.inviteViaTwitter('friends', 'ann');
  const sent = (type: string) => [`Start_Invite ${type}`, `Sent_Invite ${type}`, `log_invite ${type}`];
  // The second tweet is refused, which is why the list ends with a start that has no sending.
  expect(events()).toEqual([...sent('email'), ...sent('twitter'), 'Start_Invite twitter']);
});

test('a post needs a text or a link', async () => {
  const done = jest.fn();
  SocialShare.shareOnFacebook({ text: '' }, done);
  // Needs no waiting, because an empty post is refused at once, before the platform is called.
  expect(done).toHaveBeenCalledWith('missing_link_or_text');
  SocialShare.shareOnFacebook({ link: site }, done);
  await settled();
  expect(mockSent).toEqual([['post', { link: site }]]);
});

test('both permissions are requested, the photo library before the camera', async () => {
  // Only the first request, for the photo library, is blocked. The camera must still be requested,
  // and the second check finds both granted.
  const request = jest.spyOn(permissions, 'request').mockResolvedValueOnce('blocked').mockResolvedValue('granted');
  expect(await InstagramHelpers.checkImageLibraryPermissionsAsync()).toBe(false);
  expect(request.mock.calls).toEqual([['photo'], ['camera']]);
  expect(await InstagramHelpers.checkImageLibraryPermissionsAsync()).toBe(true);
});
