import { createHash, randomUUID } from 'node:crypto';
import { isSkipped } from '../../src/core/tarrow/meals';
import type { Person } from '../account/person';
import { saveLunchComments } from '../coach/chat';
import { mayWrite } from '../gate';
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
import { dayOfId, formatUtc, isDay, parseTime } from '../life';
import { newRecordId } from '../written';
import { type Food, foodOfDays, foodOn, withPhoto } from './records';

const MEALS = ['breakfast', 'lunch', 'dinner'];
const MACROS = ['calories', 'carbohydrates', 'protein', 'fat', 'sugar', 'fiber', 'caffeine', 'alcohol'];

export const addFoodRoutes: Routes = (app, backend) => {
  const { people, written, uploads } = backend;
  /** The photos that were added, by user and hash. */
  const seen = backend.store.table<{ day: string; id: string }>('food photos');

  app.get(
    '/v1/data/user/:user/days/:from/:to/food-item',
    requireSignIn(backend, 'food', (request) => ({ food_items: foodOfDays(backend, request) })),
  );

  app.post(
    '/v1/account/images/food-item',
    requireSignIn(backend, 'account', async ({ viewer, origin, c }) => {
      const form = await c.req.parseBody();
      const date = textFromBody(form, 'date');
      const meal = textFromBody(form, 'meal_type');
      if (!isDay(date)) throw new RefusedError('Missing correct date info');
      if (!MEALS.includes(meal)) throw new RefusedError('The meal is breakfast, lunch or dinner');
      const caption = textFromBody(form, 'caption');
      // An entry of the health platform is not stored again if another device has already imported it. "Skipped" is not
      // stored for a meal that already has an entry. In both cases, the response contains the existing item.
      const known = foodOn(backend, viewer, date, origin);
      const standing = known.find((item) =>
        caption === 'Skipped' ? item.meal === meal : caption.startsWith('Sync >') && item.caption === caption,
      );
      if (standing) return { food_item: standing };
      const id = newRecordId(date);
      const time = formatUtc(parseTime(form.time) ?? backend.now());
      let image_url: string | undefined;
      if (form.img instanceof File) {
        const bytes = await form.img.arrayBuffer();
        const print = `${viewer.id} ${createHash('sha256').update(new Uint8Array(bytes)).digest('hex')}`;
        const before = seen.get(print);
        const held = before && foodOn(backend, viewer, before.day, origin).find((item) => item.id === before.id);
        if (held) throw new RefusedError('This photo was already added');
        seen.set(print, { day: date, id });
        const path = `image/orig/${viewer.id}/${randomUUID()}.png`;
        uploads.set(path, { type: form.img.type || 'image/jpeg', bytes });
        image_url = `storage/${path}`;
      }
      const item: Food = {
        id,
        user_id: viewer.id,
        time,
        date,
        meal,
        food_item_type: meal,
        caption,
        image_url,
        created_time: formatUtc(backend.now()),
        gvisit_id: textFromBody(form, 'gvisit_id') || undefined,
      };
      saveLunchComments(backend, viewer, date);
      // Adding food to a skipped meal removes the mark.
      for (const mark of known) if (mark.meal === meal && isSkipped(mark)) written.delete(viewer, mark.id);
      written.add(viewer, 'food', date, item);
      return { food_item: withPhoto(item, origin) };
    }),
  );

  /**
   * Finds the owner of a food item, and throws if the viewer may not change it. Members may change their own food, coaches
   * that of their clients, and the nutrition team everybody's.
   */
  function ownerOf({ viewer, origin }: SignedInRequest, id: string): Person {
    const day = dayOfId(id);
    const hasIt = (person: Person) =>
      Boolean(day) && foodOn(backend, person, day, origin).some((item) => item.id === id);
    const everybody = people.all();
    const owner = everybody.filter((person) => mayWrite(backend, viewer, person, 'food')).find(hasIt);
    if (!owner)
      throw everybody.some(hasIt) ? new RefusedError('This is not your food') : goneError('This food is gone');
    return owner;
  }
  const update = (what: string, change: (body: Body) => Partial<Food>) =>
    app.post(
      `/v1/food-item/update/${what}`,
      requireSignIn(backend, 'food', (request) => {
        const id = textFromBody(request.body, 'food_item_id');
        const [owner, day] = [ownerOf(request, id), dayOfId(id)];
        const changed = change(request.body);
        if (day) saveLunchComments(backend, owner, day);
        written.change(owner, id, changed);
        return {};
      }),
    );

  // With a new time, the item keeps its day and meal, because a late dinner may be eaten after midnight.
  update('time', (body) => {
    const time = parseTime(body.time);
    if (time === undefined) throw new RefusedError('When was that?');
    return { time: formatUtc(time) };
  });
  update('caption', (body) => ({ caption: textFromBody(body, 'caption') }));
  update('rating', (body) => ({ rating: numberFromBody(body, 'rating') }));
  update('rating-note', (body) => ({ rating_notes: textFromBody(body, 'rating_note') }));
  update('nutrients', (body) => ({
    ...Object.fromEntries(MACROS.map((name) => [name, numberFromBody(body, name) ?? 0])),
    water: numberFromBody(asObject(body.nutrients), 'water'),
    nutrients: asObject(body.nutrients),
    analysis_duration: numberFromBody(body, 'analysis_duration'),
    analyzed_by: textFromBody(body, 'analyzed_by'),
    notes: textFromBody(body, 'notes'),
  }));
};
