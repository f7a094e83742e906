/*
 * Lets users read, set and delete goals. Reading and setting both answer through `goalsOf`, so the
 * goals they return carry progress computed at that moment, not stored. A new goal is filed under
 * the first day of its span, and its id contains that day, from which the delete route later finds
 * it again.
 */
import { goneError, numberFromBody, RefusedError, type Routes, requireSignIn, textFromBody } from '../http';
import { addDays, dayOfId, formatUtc, parseTime } from '../life';
import { newRecordId } from '../written';
import { type Goal, goalsOf, spanOf } from './goals';
import { isGoalType } from './progress';

/**
 * 32 days in milliseconds. A goal of 31 days still fits if a clock change adds an hour.
 */
const LONGEST = 32 * 86_400_000;

export const addGoalRoutes: Routes = (app, backend) => {
  const { written } = backend;

  app.get(
    '/v1/data/user/:user/days/:from/:to/goals',
    requireSignIn(backend, 'account', ({ owner, days }) => ({ goals: goalsOf(backend, owner, days) })),
  );

  // In the gate's rules, `coaching` is also open to the owner's chosen coach, whereas `account` is
  // open to the owner alone.
  app.post(
    '/v1/goal/create',
    requireSignIn(backend, 'coaching', ({ owner, body }) => {
      const goal_type = textFromBody(body, 'goal_type');
      const goal_value = numberFromBody(body, 'goal_value');
      const [start, end] = [parseTime(body.start_time), parseTime(body.end_time)];
      if (!isGoalType(goal_type)) throw new RefusedError('There is no such goal');
      if (goal_value === undefined) throw new RefusedError('How much shall it be?');
      if (start === undefined || end === undefined || end <= start || end - start > LONGEST)
        throw new RefusedError('When shall it be?');
      const week = { start_time: formatUtc(start), end_time: formatUtc(end) };
      const { from, to } = spanOf(owner, week);
      // There is one goal of a type in a week: a new one replaces it.
      for (const goal of goalsOf(backend, owner, [from])) {
        // Compares days instead of times, so a goal for the same week is replaced even if it was
        // set in another time zone. One with a different first or last day stays.
        const span = spanOf(owner, goal);
        if (goal.goal_type === goal_type && span.from === from && span.to === to) written.delete(owner, goal.id);
      }
      const sent = written.add<Goal>(owner, 'goal', from, {
        id: newRecordId(from),
        goal_type,
        slug: textFromBody(body, 'slug'),
        metadata: { goal_value, start_value: numberFromBody(body, 'start_value') },
        ...week,
        created_time: formatUtc(backend.now()),
      });
      return { goal: goalsOf(backend, owner, [from]).find(({ id }) => id === sent.id) };
    }),
  );

  app.delete(
    '/v1/goal/delete/:goal',
    requireSignIn(backend, 'account', ({ viewer, param }) => {
      const id = param('goal');
      const day = dayOfId(id);
      // The id contains the day under which the goal is stored. For some older goals, this is the Sunday before their week,
      // so the Monday after it is searched as well.
      if (!day || !goalsOf(backend, viewer, [day, addDays(day, 1)]).some((goal) => goal.id === id))
        throw goneError('There is no such goal');
      // The search above covers only the viewer's own goals, so the id of another user's goal ends
      // in the error.
      written.delete(viewer, id);
      return {};
    }),
  );
};
