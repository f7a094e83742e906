/*
 * Serves a user's referrals, point balance and redeemed rewards, and lets the user buy more. The
 * balance is not stored: `points` derives it from the number of referred people and the costs in
 * the `redemptions` table, so a purchase only has to add its record there.
 */
import { randomUUID } from 'node:crypto';
import { publicUserFields } from '../account/person';
import { sampleId, samplePerson } from '../account/samplePeople';
import { RefusedError, type Routes, requireSignIn, textFromBody } from '../http';

const prices: Record<string, number> = {
  app_icon_1: 5,
  free_month: 95,
  shirt: 120,
  gift_card: 220,
  x_month: 350,
  watch: 1000,
};
const POINTS_EACH = 10;
/** The people whom Maya has referred. */
const REFERRED = 'amara jonas lina theo ruben hana elif mateo sofie daniel keiko owen willa'.split(' ');

/**
 * Adds the routes for referrals. Users earn points for the people whom they have referred, and buy rewards with these
 * points.
 */
export const addReferralRoutes: Routes = (app, backend) => {
  const { people } = backend;
  const redeemed = backend.store.table<{ id: string; item_name: string; point_cost: number }[]>('redemptions');
  // Only Maya has referrals. Names without a sample person drop out, since `flatMap` flattens the
  // empty array.
  const of = (id: string) =>
    id === sampleId('maya') ? REFERRED.flatMap((name) => samplePerson(people, name) ?? []) : [];
  // With 13 people found and a free month redeemed, this is 13 * 10 - 95 = 35.
  const points = (id: string) =>
    of(id).length * POINTS_EACH - (redeemed.get(id) ?? []).reduce((sum, { point_cost }) => sum + point_cost, 0);

  app.get(
    '/v1/data/user/referrals',
    requireSignIn(backend, 'account', ({ viewer, origin }) => ({
      referrals: of(viewer.id).map((person) => {
        const { id, first_name, photo_url } = publicUserFields(person, origin);
        return { id, user: { id, first_name, photo_url } };
      }),
    })),
  );
  app.get(
    '/v1/data/user/points',
    requireSignIn(backend, 'account', ({ viewer }) => ({ points: points(viewer.id) })),
  );
  app.get(
    '/v1/data/user/redemptions',
    requireSignIn(backend, 'account', ({ viewer }) => ({ redemptions: redeemed.get(viewer.id) ?? [] })),
  );
  app.post(
    '/v1/data/user/redeem',
    requireSignIn(backend, 'account', ({ viewer, body }) => {
      const item_name = textFromBody(body, 'item_name');
      // `hasOwn` keeps inherited names such as `toString` from passing as rewards.
      const price = Object.hasOwn(prices, item_name) ? prices[item_name] : undefined;
      if (price === undefined) throw new RefusedError('There is no such reward');
      const all = redeemed.get(viewer.id) ?? [];
      if (all.some((one) => one.item_name === item_name)) throw new RefusedError('You have this reward already');
      if (price > points(viewer.id)) throw new RefusedError('You do not have enough points yet');
      const id = randomUUID();
      // The cost is stored with the reward, so a later change in `prices` does not alter past
      // balances.
      redeemed.set(viewer.id, [...all, { id, item_name, point_cost: price }]);
      backend.store.added.add(id);
      return {};
    }),
  );
};
