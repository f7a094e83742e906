/*
 * Deletes one record of a person, whatever its kind. The kind in the URL selects a function that
 * lists the records of a day, and the id is looked up among them, so only something that the owner
 * really has at that moment can be deleted. The steps after that depend on their order: comments
 * are saved first, then the record is deleted, and its picture comes last.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { saveLunchComments } from '../coach/chat';
import { foodOn } from '../food/records';
import { goneError, RefusedError, type Routes, requireSignIn } from '../http';
import { type Day, dayOfId } from '../life';
import { travelsOn } from '../places/travels';
import { visitsOf } from '../places/visits';
import { sleepsOn } from '../sleep/nights';
import { deleteUnusedFile } from '../store/uploads';
import { findRecord } from '../written';
import { injuriesOn, symptomsOn } from './labs';
import { dayRecords } from './records';
import { sportsOn } from './sports';

type Records = (backend: Backend, owner: Person, day: Day) => readonly { id: string; image_url?: string }[];

/**
 * Two names in the URL, `gvisit` and `visit`, share this list.
 */
const visits: Records = (backend, owner, day) => visitsOf(backend, owner, [day], '');

/** The kinds of records that can be deleted, by their names in the URL. */
const kinds: Record<string, Records> = {
  run: (backend, owner, day) => sportsOn(backend, owner, day, 'run'),
  bike: (backend, owner, day) => sportsOn(backend, owner, day, 'bike'),
  workout: (backend, owner, day) => sportsOn(backend, owner, day, 'workout'),
  weight: (backend, owner, day) => dayRecords(backend, owner, day).weights(),
  bodyfat: (backend, owner, day) => dayRecords(backend, owner, day).bodyfat(),
  mindfulsession: (backend, owner, day) => dayRecords(backend, owner, day).sessions(),
  injury: (backend, owner, day) => backend.written.recordsOn(owner, 'injury', day, injuriesOn(owner, day)),
  symptom: (backend, owner, day) => backend.written.recordsOn(owner, 'symptom', day, symptomsOn(owner, day)),
  'food-item': (backend, owner, day) => foodOn(backend, owner, day, ''),
  sleep: sleepsOn,
  travel: travelsOn,
  gvisit: visits,
  visit: visits,
};

export const addDeleteRoute: Routes = (app, backend) => {
  app.delete(
    '/v1/data/user/:user/delete/:record/:kind',
    requireSignIn(backend, 'coaching', ({ owner, param }) => {
      const [id, kind] = [param('record'), param('kind')];
      // `Object.hasOwn` keeps inherited names such as "toString" from being taken for a kind.
      const records = Object.hasOwn(kinds, kind) ? kinds[kind] : undefined;
      if (!records) throw new RefusedError('This cannot be deleted');
      const record = findRecord(id, (day) => records(backend, owner, day));
      if (!record) throw goneError('This was removed already');
      const mealDay = kind === 'food-item' && dayOfId(id);
      // Must run before the deletion, while the day still includes this food.
      if (mealDay) saveLunchComments(backend, owner, mealDay);
      backend.written.delete(owner, id);
      // `record` was read before the deletion, so the address of its picture is still at hand
      // here.
      if (record.image_url) deleteUnusedFile(backend, owner, record.image_url);
      return {};
    }),
  );
};
