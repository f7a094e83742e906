/*
 * Registers the HTTP paths for visits, travels, nearby places and the yearly passport, and hands
 * the app on to the routes that identify visits. The reading handlers compute their answer from
 * the owner's life and the written changes at the time of the request. The writing handlers check
 * their input before they store anything in `written`, and refuse bad input by throwing an error.
 */
import {
  asObject,
  type Body,
  goneError,
  numberFromBody,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  textFromBody,
} from '../http';
import { dayOfId, formatUtc, parseTime } from '../life';
import { findRecordWithSameTimes, newRecordId } from '../written';
import { addIdentifyRoutes } from './identify';
import { passport } from './passport';
import { travelsOn } from './travels';
import { cityAt, venuesNear } from './venues';
import { type VisitRecord, visitsOf } from './visits';

export const addPlacesRoutes: Routes = (app, backend) => {
  const { written } = backend;
  const get = (path: string, handle: (request: SignedInRequest) => object) =>
    app.get(path, requireSignIn(backend, 'places', handle));

  get('/:username/ai/days/:from/:to/visits', (request) => ({
    visits: visitsOf(backend, request.owner, request.days, request.origin),
  }));
  get('/:username/reports/passport/:year/data', (request) => {
    const year = request.param('year');
    // passport builds dates such as 2026-01-01 from the year and compares days with it as a
    // prefix, so it needs exactly four digits.
    if (!/^\d{4}$/.test(year)) throw new RefusedError('Which year is it?');
    return { cities: passport(backend, request.owner, year) };
  });
  const travels = (request: SignedInRequest) => ({
    travels: request.days.flatMap((day) => travelsOn(backend, request.owner, day)),
  });
  get('/v1/data/user/:user/days/:from/:to/travels', travels);
  get('/v1/data/user/:user/day/:day/gaps', travels);

  // These paths name no user, so the search is done for the signed-in viewer, whose own places and
  // home it may include.
  const near = ({ viewer, param, query, origin }: SignedInRequest) => {
    const [lat, lon] = [Number(param('latitude')), Number(param('longitude'))];
    if (!Number.isFinite(lat) || !Number.isFinite(lon)) throw new RefusedError('There is no such point');
    return { location: venuesNear(backend, viewer, { lat, lon }, origin, query('keyword')) };
  };
  get('/v1/data/places/:latitude/:longitude/foursquare', near);
  get('/v1/data/places/:latitude/:longitude/search', near);

  app.post(
    '/v1/data/user/:user/update/:travel/travel',
    requireSignIn(backend, 'places', ({ owner, param, body }) => {
      const [id, activity] = [param('travel'), textFromBody(body, 'activity')];
      // The id contains the day of the travel, so only that day is searched. An id that is not
      // among the owner's travels is refused before anything is written.
      const day = dayOfId(id);
      if (!day || !travelsOn(backend, owner, day).some((travel) => travel.id === id))
        throw goneError('There is no such travel');
      if (!activity) throw new RefusedError('How did you travel?');
      written.change(owner, id, { activity });
      return {};
    }),
  );

  const visitIn = (item: Body): Omit<VisitRecord, 'id'> => {
    const [start, end] = [parseTime(item.start_time), parseTime(item.end_time)];
    const [latitude, longitude] = [numberFromBody(item, 'latitude'), numberFromBody(item, 'longitude')];
    if (start === undefined || end === undefined || end < start) throw new RefusedError('When was that?');
    if (latitude === undefined || longitude === undefined) throw new RefusedError('Where was that?');
    const city = cityAt({ lat: latitude, lon: longitude });
    return {
      start_time: formatUtc(start),
      end_time: formatUtc(end),
      duration: (end - start) / 1000,
      latitude,
      longitude,
      city: city?.name,
      state: city?.state,
      country: city?.country,
      service: 'quorvel',
      created_time: formatUtc(backend.now()),
    };
  };
  app.post(
    '/v1/ingest/visit',
    requireSignIn(backend, 'places', ({ owner, body }) => {
      // All items are converted before the first is stored, so one item with a bad time or point
      // refuses the whole batch and leaves nothing half written.
      const visits = Array.isArray(body.items) ? body.items.map(asObject).map(visitIn) : [];
      for (const visit of visits) {
        const day = owner.life.dayAt(Date.parse(visit.start_time));
        // Sending the same batch again adds nothing, because a visit with the same times is
        // already stored on that day.
        if (findRecordWithSameTimes(written.recordsOn<VisitRecord>(owner, 'visit', day, []), visit)) continue;
        written.add(owner, 'visit', day, { id: newRecordId(day), ...visit });
      }
      return {};
    }),
  );

  addIdentifyRoutes(app, backend);
};
