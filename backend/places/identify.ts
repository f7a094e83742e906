/*
 * Stores which place a visit was made to, and deletes such places again. Each naming route finds
 * the visit by its id, and `identify` turns the sent fields into an identification and writes it
 * as a change to that visit. Visits to the same place share a `location_id`, so deleting that id
 * takes the name from all of them.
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
import { dayOfId } from '../life';
import { findRecord, newRecordId } from '../written';
import { ownPlaceAt, saveOwnPlace, venuesNear } from './venues';
import { type CategoryRecord, type Identification, type Visit, visitsOf } from './visits';

/**
 * Empty texts become `undefined`, so optional members are absent rather than blank. Only `name`
 * stays a text in any case.
 */
const categoryIn = (sent: Body): CategoryRecord => ({
  id: textFromBody(sent, 'id') || textFromBody(sent, 'foursquare_id') || undefined,
  foursquare_id: textFromBody(sent, 'foursquare_id') || undefined,
  name: textFromBody(sent, 'name'),
  short_name: textFromBody(sent, 'short_name') || undefined,
  plural_name: textFromBody(sent, 'plural_name') || undefined,
  icon_prefix: textFromBody(sent, 'icon_prefix') || undefined,
  color: textFromBody(sent, 'color') || undefined,
});

/** Routes with which users name the place of a visit: as a venue nearby, or as a place of their own. */
export const addIdentifyRoutes: Routes = (app, backend) => {
  const { written } = backend;

  // The id of a visit tells its day, so only the visits of that day have to be searched.
  function visitIn({ owner, body, origin }: SignedInRequest, member: string): Visit {
    const id = textFromBody(body, member);
    const visit = findRecord(id, (day) => visitsOf(backend, owner, [day], origin));
    if (!visit) throw goneError('There is no such visit');
    return visit;
  }

  function identify(request: SignedInRequest, visit: Visit, sent: Body): Identification {
    const name = textFromBody(sent, 'name').trim();
    if (!name) throw new RefusedError('Which place was it?');
    // The app may send a venue or an identification. In a venue, `location_id` is an object that contains the id. In an
    // identification, `location_id` is the id itself.
    const at = { lat: visit.latitude, lon: visit.longitude };
    // The first id found wins: one that was sent, then that of the user's own place with this name
    // nearby, then a new one. So naming two visits "Gym" at the same spot gives one place, not
    // two.
    const location_id =
      textFromBody(asObject(sent.location_id), 'id') ||
      textFromBody(sent, 'location_id') ||
      ownPlaceAt(backend, request.owner, name, at) ||
      newRecordId(dayOfId(visit.id));
    const identification: Identification = {
      name,
      city: textFromBody(sent, 'city') || visit.city,
      country: textFromBody(sent, 'country') || visit.country,
      category_list: Array.isArray(sent.category_list) ? sent.category_list.map(asObject).map(categoryIn) : [],
      location_id,
      street_address: textFromBody(sent, 'street_address') || undefined,
      latitude: numberFromBody(sent, 'latitude') ?? visit.latitude,
      longitude: numberFromBody(sent, 'longitude') ?? visit.longitude,
      source: textFromBody(sent, 'source') || 'user',
    };
    // The place may have been deleted earlier. Unless that is undone, the new name would be lost
    // with it.
    written.restore(request.owner, location_id);
    written.change(request.owner, visit.id, { identification });
    // This includes requests without a `source`, since that defaults to `user`. Venues with
    // another source are not saved as the user's own.
    if (identification.source === 'user') saveOwnPlace(backend, request.owner, identification);
    return identification;
  }

  for (const path of ['identify/gvisit', 'create/identification'])
    app.post(
      `/v1/data/${path}`,
      requireSignIn(backend, 'places', (request) => ({
        identification: identify(request, visitIn(request, 'gvisit_id'), request.body),
      })),
    );
  app.post(
    '/v1/data/identify/oldVisit',
    requireSignIn(backend, 'places', (request) => {
      const visit = visitIn(request, 'visit_id');
      const { name, foursquare_id: location_id } = request.body;
      const point = { lat: visit.latitude, lon: visit.longitude };
      const venue = venuesNear(backend, request.owner, point, request.origin).find(
        (near) => near.location_id.id === location_id,
      );
      // The sent name replaces that of the venue. If no venue matches, the spread adds nothing,
      // and the visit's own city and coordinates are used.
      identify(request, visit, { ...venue, name, location_id });
      // The visit is read again, because `visit` was fetched before the change.
      return { visit: visitIn(request, 'visit_id') };
    }),
  );

  // This deletes the place: all visits to it lose their name.
  app.post(
    '/v1/data/delete/identification',
    requireSignIn(backend, 'places', ({ owner, body }) => {
      const location = textFromBody(body, 'id');
      if (!location) throw new RefusedError('Which place is it?');
      written.delete(owner, location);
      return {};
    }),
  );
};
