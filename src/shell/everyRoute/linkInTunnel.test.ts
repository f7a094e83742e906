/*
 * Opens a route on top of the backgrounded one without a network, as a link would, and expects its
 * content to be absent at first and present once the network is back. Some parameters are ids that
 * only the backend knows, so they are fetched after the sign-in and before the network goes.
 */
import { screen } from '@testing-library/react-native';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime, openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { sampleId } from '../../../backend/account/samplePeople';

signOutAfterEach();

const COACH = sampleId('ines');
/**
 * Takes the last entry of the named list, and gives undefined if the list is missing or empty.
 */
const idOf = (answer: object, list: string) => (answer as Record<string, { id: string }[]>)[list]?.at(-1)?.id;
const goalOf = async (me: string) => {
  // Both ends count, so this spans 21 days: on November 18 it starts at October 29.
  const days = `${now().subtract(20, 'days').dayKey()}/${now().dayKey()}`;
  return { goalId: idOf(await ApiClient.getJson(`data/user/${me}/days/${days}/goals/`), 'goals') };
};
const cardOf = async () => ({ feedItemId: idOf(await ApiClient.getJsonFromWebsite('maya/feed/friends/'), 'feed') });

test.each<[route: RouteName, what: string, paramsOf: (me: string) => Promise<object> | object, about: RegExp]>([
  ['Profile', "a coach's id", () => ({ userId: COACH }), /^Ines Halvorsen/],
  ['Profile', 'a username', () => ({ username: 'ines' }), /^Ines Halvorsen/],
  ['Challenge', 'two people', (me) => ({ userA: { id: me }, userB: { id: COACH } }), /^Ines/],
  ['Goal', 'a goal', goalOf, /^Delete this goal/],
  ['FeedItem', 'a shared card', cardOf, /ago$/],
])(
  '%s with %s, opened by a link without a network, loads once the network is back',
  async (route, _, paramsOf, about) => {
    askLocalBackend();
    const params = await paramsOf(await signInAs('sample@example.com'));
    // Kept so that the working `fetch` can be put back after `loseNetwork`.
    const online = globalThis.fetch;
    // The `queryAll` variants return an empty list instead of throwing, so the same count serves
    // for absence and presence. Content may be found by its text or its accessibility label.
    const told = () => [...screen.queryAllByText(about), ...screen.queryAllByLabelText(about)].length;
    loseNetwork();
    await openApp(['Backgrounded', { dontContinue: true }], [route, params]);
    for (const moment of [700, 4000]) await advanceTime(moment);
    expect(told()).toBe(0);
    globalThis.fetch = online;
    // The steps of zero add passes without adding time, for work that takes several of them to
    // finish.
    for (const moment of [15_000, 700, 0, 0, 0, 0]) await advanceTime(moment);
    expect(told()).toBeGreaterThan(0);
  },
);
