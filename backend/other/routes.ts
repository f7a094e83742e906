import { isDemo } from '../account/demo';
import { attributeValueOf } from '../coach/clients';
import { ok, type Routes, requireSignIn, withoutAccessCheck } from '../http';
import { addDays, formatUtc, seededId } from '../life';
import { sampleDna } from './dna';

export const addOtherRoutes: Routes = (app, backend) => {
  app.get(
    '/v1/data/user/:user/dna',
    requireSignIn(backend, 'account', ({ owner }) => {
      // A genetic test takes time, so new users have no results. A user who has installed a habit no longer counts as new.
      if (!attributeValueOf(owner, 'habit1')) return {};
      return { dna: { gender: owner.user.gender === 'female' ? 'Female' : 'Male', markers: sampleDna } };
    }),
  );

  /**
   * What users have read. The key "<user id>" means that the user has read all notifications, and "<user id> <notification
   * id>" that they have read this one.
   */
  const read = backend.store.table<true>('read notifications');
  const news: readonly [ago: number, kind: string, message: string, page: string][] = [
    [0, 'report', 'Your daily report is ready', '/day/'],
    [1, 'chat', 'Your coach has written to you', '/x/'],
    [3, 'friend', 'Theo likes your card', '/feed/'],
  ];
  app.get(
    '/v1/data/user/:user/notificationfeed',
    requireSignIn(backend, 'account', ({ owner }) => ({
      notifications: news.flatMap(([ago, kind, message, url]) => {
        const day = addDays(owner.life.today(), -ago);
        if (!owner.life.planOf(day).stays.length) return [];
        const id = seededId(day, owner.id, 'notification', kind);
        const time = Math.min(owner.life.at(day, 8), owner.life.now());
        return [
          {
            id,
            kind,
            message,
            url,
            created_time: formatUtc(time),
            read: read.has(owner.id) || read.has(`${owner.id} ${id}`),
          },
        ];
      }),
    })),
  );
  app.get(
    '/v1/data/read/notifications',
    requireSignIn(backend, 'account', ({ viewer }) => {
      if (!isDemo(viewer)) read.set(viewer.id, true);
      return {};
    }),
  );
  app.get(
    '/v1/data/read/notification/:notification',
    requireSignIn(backend, 'account', ({ viewer, param }) => {
      if (!isDemo(viewer)) read.set(`${viewer.id} ${param('notification')}`, true);
      return {};
    }),
  );

  app.get(
    '/app/maintenance',
    withoutAccessCheck((c) => ok(c, { ios_min_build_allowed: 1 })),
  );
  app.get(
    '/join-newsletter',
    withoutAccessCheck((c) => ok(c)),
  );
};
