import { ApiClient, type Outcome, path, post, refusedError } from '@/core/api';
import { InsightActions } from '@/core/insights/InsightActions';
import { now } from '@/core/time';
import type { Attribute } from '../records';
import { runInSequence } from '../runInSequence';
import { UserActions } from '../UserActions';
import { read, write } from './requests';

const OWN = 'data/user/create/attribute/';
const OF_CLIENT = 'data/user/create/coach/attribute/';
/**
 * Seconds that are added to the time at which the chat was opened. Replies that arrive meanwhile are read in the open chat,
 * and must not count as unread later.
 */
const SECONDS_AHEAD = 90;

/**
 * Responses for the reports and the life tab contain these attributes too, so writing one must invalidate all cached
 * responses.
 */
const IN_OTHER_RESPONSES = ['roadmap_chapter', 'insight', 'workout_equipment', 'coach_select'];

const attributesOf = (userId: string) => path`data/user/${userId}/attributes/`;
const profileOf = (userId: string) => path`data/user/${userId}/coaching-profile/`;

const fetchAttributes = (address: string, userId: string, cacheSeconds: number, force: boolean): Promise<boolean> =>
  read(ApiClient.getJson<{ attributes: Attribute[] }>(address, null, cacheSeconds, force), ({ attributes }) => {
    if (attributes) UserActions.receiveAttributes({ userId, attributes });
  });

/**
 * Sends an attribute to the back end. `UserStore` then gets the attribute from the response, or `record` if the response
 * contains none.
 */
const store = (address: string, body: object, userId: string, record: Attribute): Promise<Outcome> =>
  runInSequence(`${userId} ${record.slug}`, () =>
    write(async () => {
      // The URLs of the cached responses that contain the attribute. Most of the viewer's own attributes are only in the
      // two responses below. For any other attribute, `undefined` invalidates all responses: the coach's lists contain the
      // attributes of clients, and several responses contain those in `IN_OTHER_RESPONSES`.
      const staleUrls =
        address === OWN && !IN_OTHER_RESPONSES.includes(record.slug ?? '')
          ? [attributesOf(userId), profileOf(userId)].map((list) => ApiClient.uri(list))
          : undefined;
      const response = await post<{ attribute: Attribute }>(address, body, staleUrls);
      if (!response.attribute && response.status !== 'ok') throw refusedError(response);
      UserActions.receiveAttributes({ userId, attributes: [{ ...record, ...response.attribute }], written: true });
    }),
  );

function storeCount(slug: string, title: string, userId: string, count = 0, asCoach = false): Promise<Outcome> {
  const record = { slug, title, value: String(count || 0) };
  return store(asCoach ? OF_CLIENT : OWN, { ...record, user_id: userId }, userId, { ...record, createdTime: now() });
}

function getAttributesForUser(userId: string, force = false): Promise<boolean> {
  return fetchAttributes(attributesOf(userId), userId, 86_400, force);
}

export const attributeActionCreators = {
  /** `UserStore` gets the new value only after the back end has stored it. */
  async setAttribute(userId: string, slug: string, title: string, value: string, noRefetch = false): Promise<Outcome> {
    const record = { slug, title, value, createdTime: now() };
    const outcome = await store(OWN, record, userId, record);
    if (!outcome.ok && outcome.reason === 'refused' && !noRefetch) getAttributesForUser(userId, true);
    return outcome;
  },
  getAttributesForUser,
  getAttributesForCoach: (userId: string, force = false): Promise<boolean> =>
    fetchAttributes(profileOf(userId), userId, 28_800, force),
  setOpenedChat(userId: string): Promise<Outcome> {
    const time = now();
    const record = { slug: 'x_lastopen', title: 'X chat last opened', value: String(time.unix() + SECONDS_AHEAD) };
    return store(OWN, record, userId, { ...record, createdTime: time });
  },
  /** Pass `asCoach` if the viewer is the coach of this user. */
  setUnreadCount: (userId: string, count?: number, asCoach = false): Promise<Outcome> =>
    storeCount('x_unread', 'Unread', userId, count, asCoach),
  async setCoachCount(userId: string, count = 0, asCoach = false): Promise<Outcome> {
    const outcome = await storeCount('coach_unread', 'Coach Unread', userId, count, asCoach);
    if (outcome.ok && asCoach) InsightActions.receiveCoachCount({ clientId: userId, coachUnread: count });
    return outcome;
  },
};
