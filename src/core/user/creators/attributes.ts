import { ApiClient, isRefused, path, refusal } from '@/core/api';
import { now } from '@/core/time';
import type { Attribute } from '../records';
import { UserActions } from '../UserActions';
import { run } from './requests';

const OWN = 'data/user/create/attribute/';
const OF_CLIENT = 'data/user/create/coach/attribute/';
/** The chat counts as open for a while, so that the answer just read does not count as unread. */
const OPEN_FOR = 90;

const attributesOf = (userId: string) => path`data/user/${userId}/attributes/`;
const profileOf = (userId: string) => path`data/user/${userId}/coaching-profile/`;

function fetchAttributes(address: string, userId: string, cacheSeconds: number, force: boolean): void {
  run(async () => {
    const { attributes } = await ApiClient.getJson<{ attributes: Attribute[] }>(address, null, cacheSeconds, force);
    if (attributes) UserActions.receiveAttributes({ userId, attributes });
  });
}

/** Files what the back end made of a record, or the record itself. Gives whether it is stored. */
async function store(address: string, body: object, userId: string, record: Attribute): Promise<boolean> {
  const answer = await ApiClient.postJson<{ attribute: Attribute }>(address, null, body);
  if (isRefused(answer)) {
    UserActions.receiveError(refusal(answer));
    return false;
  }
  if (!answer.attribute && answer.status !== 'ok') return false;
  ApiClient.forget(attributesOf(userId));
  ApiClient.forget(profileOf(userId));
  UserActions.receiveAttributes({ userId, attributes: [answer.attribute ?? record] });
  return true;
}

function storeCount(slug: string, title: string, userId: string, count: number | undefined, asCoach: boolean): void {
  const record = { slug, title, value: String(count || 0) };
  run(async () => {
    await store(asCoach ? OF_CLIENT : OWN, { ...record, user_id: userId }, userId, { ...record, createdTime: now() });
  });
}

function getAttributesForUser(userId: string, force = false): void {
  fetchAttributes(attributesOf(userId), userId, 86_400, force);
}

export const attributeCreators = {
  setAttribute(userId: string, slug: string, title: string, value: string, noRefetch = false): void {
    const record = { slug, title, value, createdTime: now() };
    run(async () => {
      const stored = await store(OWN, record, userId, record);
      if (!stored && !noRefetch) getAttributesForUser(userId, true);
    });
  },
  getAttributesForUser,
  getAttributesForCoach(userId: string, force = false): void {
    fetchAttributes(profileOf(userId), userId, 28_800, force);
  },
  setOpenedChat(userId: string): void {
    const time = now();
    const record = { slug: 'x_lastopen', title: 'X chat last opened', value: String(time.unix() + OPEN_FOR) };
    run(async () => {
      await store(OWN, record, userId, { ...record, createdTime: time });
    });
  },
  /** `asCoach`: the user is a client of the viewer. */
  setUnreadCount(userId: string, count?: number, asCoach = false): void {
    storeCount('x_unread', 'Unread', userId, count, asCoach);
  },
  setCoachCount(userId: string, count?: number, asCoach = false): void {
    storeCount('coach_unread', 'Coach Unread', userId, count, asCoach);
  },
};
