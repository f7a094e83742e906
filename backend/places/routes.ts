import {
  type Body,
  gone,
  number,
  RefusedError,
  type Routes,
  record,
  type SignedInRequest,
  signedIn,
  text,
} from '../http';
import { dayOfId, timeOf, utc } from '../life';
import { findSame, newId } from '../written';
import { addIdentifyRoutes } from './identify';
import { passport } from './passport';
import { travelsOn } from './travels';
import { cityAt, venuesNear } from './venues';
import { type VisitRecord, visitsOf } from './visits';

export const addPlacesRoutes: Routes = (app, backend) => {
  const { written } = backend;
  const get = (path: string, handle: (ask: SignedInRequest) => object) =>
    app.get(path, signedIn(backend, 'places', handle));

  get('/:username/ai/days/:from/:to/visits', (ask) => ({
    visits: visitsOf(backend, ask.owner, ask.days, ask.origin),
  }));
  get('/:username/reports/passport/:year/data', (ask) => {
    const year = ask.part('year');
    if (!/^\d{4}$/.test(year)) throw new RefusedError('Which year is it?');
    return { cities: passport(backend, ask.owner, year) };
  });
  const travels = (ask: SignedInRequest) => ({
    travels: ask.days.flatMap((day) => travelsOn(backend, ask.owner, day)),
  });
  get('/v1/data/user/:user/days/:from/:to/travels', travels);
  get('/v1/data/user/:user/day/:day/gaps', travels);

  const near = ({ viewer, part, query, origin }: SignedInRequest) => {
    const [lat, lon] = [Number(part('latitude')), Number(part('longitude'))];
    if (!Number.isFinite(lat) || !Number.isFinite(lon)) throw new RefusedError('There is no such point');
    return { location: venuesNear(backend, viewer, { lat, lon }, origin, query('keyword')) };
  };
  get('/v1/data/places/:latitude/:longitude/foursquare', near);
  get('/v1/data/places/:latitude/:longitude/search', near);

  app.post(
    '/v1/data/user/:user/update/:travel/travel',
    signedIn(backend, 'places', ({ owner, part, body }) => {
      const [id, activity] = [part('travel'), text(body, 'activity')];
      const day = dayOfId(id);
      if (!day || !travelsOn(backend, owner, day).some((travel) => travel.id === id))
        throw gone('There is no such travel');
      if (!activity) throw new RefusedError('How did you travel?');
      written.change(owner, id, { activity });
      return {};
    }),
  );

  const visitIn = (item: Body): Omit<VisitRecord, 'id'> => {
    const [start, end] = [timeOf(item.start_time), timeOf(item.end_time)];
    const [latitude, longitude] = [number(item, 'latitude'), number(item, 'longitude')];
    if (start === undefined || end === undefined || end < start) throw new RefusedError('When was that?');
    if (latitude === undefined || longitude === undefined) throw new RefusedError('Where was that?');
    const city = cityAt({ lat: latitude, lon: longitude });
    return {
      start_time: utc(start),
      end_time: utc(end),
      duration: (end - start) / 1000,
      latitude,
      longitude,
      city: city?.name,
      state: city?.state,
      country: city?.country,
      service: 'quorvel',
      created_time: utc(backend.now()),
    };
  };
  app.post(
    '/v1/ingest/visit',
    signedIn(backend, 'places', ({ owner, body }) => {
      const visits = Array.isArray(body.items) ? body.items.map(record).map(visitIn) : [];
      for (const visit of visits) {
        const day = owner.life.dayAt(Date.parse(visit.start_time));
        if (findSame(written.over<VisitRecord>(owner, 'visit', day, []), visit)) continue;
        written.add(owner, 'visit', day, { id: newId(day), ...visit });
      }
      return {};
    }),
  );

  addIdentifyRoutes(app, backend);
};
