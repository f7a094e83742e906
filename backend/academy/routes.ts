/*
 * Registers the academy's routes: reading chapters, benefits, habits and reviews, and running
 * experiments with a habit. Handlers are wrapped in `requireSignIn`, and those that change an
 * existing experiment first go through `found`, which looks it up and checks the viewer's right to
 * it. Experiments are kept in `written` under their owner. Published reviews are copied to a
 * separate store table, so a change to an experiment's review must also go through `publish`.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../account/person';
import { type DataTopic, mayWrite } from '../gate';
import {
  goneError,
  numberFromBody,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  textFromBody,
} from '../http';
import { formatUtc, parseTime } from '../life';
import { NO_DAY, newRecordId } from '../written';
import { benefits } from './benefits';
import { chapters } from './chapters';
import { type Experiment, experimentDays, experimentFor, experimentsOf } from './experiments';
import { habitFor, habits } from './habits';
import { type Review, reviewsOf } from './reviews';

/**
 * Turns a rating from a request into whole stars from 1 to 5. A missing one becomes 3, while 4.6
 * becomes 5 and 0 becomes 1.
 */
const stars = (value: number | undefined): number => Math.min(5, Math.max(1, Math.round(value ?? 3)));

export const addAcademyRoutes: Routes = (app, backend) => {
  const { people, written } = backend;
  const get = (path: string, topic: DataTopic, handle: (request: SignedInRequest) => object) =>
    app.get(path, requireSignIn(backend, topic, handle));
  // These paths name no user, so the topic check here can't know whose experiment is meant.
  // `found` therefore checks again with the real owner.
  const post = (path: string, handle: (request: SignedInRequest) => object) =>
    app.post(path, requireSignIn(backend, 'coaching', handle));

  // The internal names are mapped to those in the response. `number` counts from 1, and `final`
  // marks the last insight that isn't locked: of three insights with the third locked, the second
  // is final. If all are locked, the index is -1 and none is final.
  get('/:username/ai/academy', 'profile', ({ origin }) => ({
    chapters: chapters.map(({ longTitle, guides, insights, ...chapter }) => ({
      ...chapter,
      long_title: longTitle,
      guides: guides.map(([title, url, cover]) => ({
        title,
        url,
        image: `${origin}media/images/academy/covers/${cover}`,
      })),
      insights: insights.map(({ days, optional = false, locked = false, ...insight }, i) => ({
        ...insight,
        number: i + 1,
        days_to_finish: days,
        optional,
        final: i === insights.findLastIndex((one) => !one.locked),
        locked,
        chapter: chapter.slug,
      })),
    })),
  }));

  get('/v1/data/benefits', 'account', () => ({ benefits }));
  get('/v1/data/benefit/:benefit/habits', 'account', ({ param, origin }) => ({
    habits: habits.filter((habit) => habit.benefit_id === param('benefit')).map((habit) => habitFor(habit, origin)),
  }));

  /** The reviews that users have published, by user and habit. The sample reviews come from `reviewsOf`. */
  const added = backend.store.table<Review[]>('habit reviews');
  /** Publishes the reviews of an experiment in place of its earlier ones. */
  function publish(owner: Person, { habit_id, review: replaced }: Experiment, reviews: Review[]): void {
    // The habit id stands last because the reviews route finds a habit's entries by the end of the
    // key.
    const key = `${owner.id} ${habit_id}`;
    // A user may have tried the same habit in several experiments that share this key. Only the
    // reviews listed in the given experiment are dropped, so callers must pass it as it was before
    // the change, with its old review.
    const others = (added.get(key) ?? []).filter(({ id }) => !replaced.some((one) => one.id === id));
    added.set(key, [...reviews, ...others]);
  }
  get('/v1/data/habit/:habit/reviews', 'account', ({ param }) => {
    const habit = habits.find(({ id }) => id === param('habit'));
    // An unknown habit gives an empty list, not an error.
    if (!habit) return { reviews: [] };
    const published = added.entries().flatMap(([key, reviews]) => (key.endsWith(habit.id) ? reviews : []));
    return { reviews: [...published, ...reviewsOf(habit)] };
  });

  get('/v1/data/user/:user/days/:from/:to/experiments', 'coaching', ({ owner, days, origin, sees }) => {
    // This relies on `days` being in ascending order. Without any days both ends are empty
    // strings, and no experiment matches.
    const [from = '', to = ''] = [days[0], days.at(-1)];
    return {
      experiments: experimentsOf(backend, owner)
        .filter((experiment) => {
          // Two spans overlap if each begins no later than the other ends. An experiment from the
          // 14th to the 20th is thus found for the 10th to the 16th, though it goes on after the
          // last requested day.
          const span = experimentDays(owner, experiment);
          return span.to >= from && span.from <= to;
        })
        .map((experiment) => experimentFor(backend, owner, experiment, origin, sees)),
    };
  });

  post('/v1/data/user/create/experiment', ({ viewer, body, origin }) => {
    const habit = habits.find(({ id }) => id === textFromBody(body, 'habit_id'));
    const [start, end] = [parseTime(body.start_time), parseTime(body.end_time)];
    if (!habit) throw new RefusedError('There is no such habit');
    // Times that can't be parsed are refused here together with an end that isn't after the start,
    // so `formatUtc` below gets two valid times.
    if (start === undefined || end === undefined || end <= start)
      throw new RefusedError('How long do you want to try it?');
    // An experiment that hasn't begun yet also counts as current, since only its end is compared
    // with the clock.
    if (experimentsOf(backend, viewer).some(({ end_time }) => Date.parse(end_time) > backend.now()))
      throw new RefusedError('Finish your current experiment first');
    const experiment: Experiment = {
      id: newRecordId(viewer.life.dayAt(start)),
      user_id: viewer.id,
      habit_id: habit.id,
      start_time: formatUtc(start),
      end_time: formatUtc(end),
      intention: textFromBody(body, 'intention'),
      iteration: numberFromBody(body, 'iteration') ?? 1,
      log_entries: [],
      notes: [],
      review: [],
    };
    written.add(viewer, 'experiment', NO_DAY, experiment);
    return { experiment: experimentFor(backend, viewer, experiment, origin) };
  });

  /** Finds an experiment that the viewer may change: their own, or a client's. */
  function found({ viewer, body }: SignedInRequest) {
    // The request contains just the experiment's id, so the experiments of all people are
    // searched. The right to write is checked after a match: a viewer without it gets a refusal,
    // and an id that nobody has gets the "gone" error.
    for (const owner of people.all()) {
      const experiment = experimentsOf(backend, owner).find(({ id }) => id === textFromBody(body, 'experiment_id'));
      if (!experiment) continue;
      if (!mayWrite(backend, viewer, owner, 'coaching')) throw new RefusedError('This is not your experiment');
      return { owner, experiment };
    }
    throw goneError('There is no such experiment');
  }

  post('/v1/data/user/delete/experiment', (request) => {
    const { owner, experiment } = found(request);
    written.delete(owner, experiment.id);
    // Deleting the record doesn't touch the table of published reviews. Publishing an empty list
    // withdraws this experiment's review there.
    publish(owner, experiment, []);
    return {};
  });
  post('/v1/data/update/experiment/success', (request) => {
    const { owner, experiment } = found(request);
    // Only the number 1 means success. Any other number, or none, is stored as false.
    written.change(owner, experiment.id, { success: numberFromBody(request.body, 'success') === 1 });
    return {};
  });
  post('/v1/data/user/create/review', (request) => {
    const { owner, experiment } = found(request);
    const { body, origin, sees } = request;
    const review: Review = {
      id: randomUUID(),
      rating: stars(numberFromBody(body, 'rating')),
      ease: stars(numberFromBody(body, 'ease')),
      effect: stars(numberFromBody(body, 'effect')),
      description: textFromBody(body, 'text'),
    };
    // The list is replaced, not extended, so an experiment has one review at most.
    written.change(owner, experiment.id, { review: [review] });
    // Only a literal `true` publishes. Otherwise the empty list withdraws a review that was public
    // before, so a user can make theirs private by sending it again.
    publish(owner, experiment, body.public === true ? [review] : []);
    return {
      experiment: experimentFor(backend, owner, { ...experiment, review: [review] }, origin, (topic) =>
        sees(topic, owner),
      ),
    };
  });

  // A missing or unreadable time becomes the current time.
  const timeIn = ({ body }: SignedInRequest): string => formatUtc(parseTime(body.time) ?? backend.now());
  post('/v1/data/user/create/log-entry', (request) => {
    const { owner, experiment } = found(request);
    const amount = (name: string) => numberFromBody(request.body, name) ?? 0;
    const entry = {
      id: randomUUID(),
      time: timeIn(request),
      activity: textFromBody(request.body, 'activity'),
      duration: amount('duration'),
      amount: amount('amount'),
      difficulty: amount('difficulty'),
      intensity: amount('intensity'),
    };
    // The whole list is written again with the new entry at its end, which is why the experiment
    // must be read first.
    written.change(owner, experiment.id, { log_entries: [...experiment.log_entries, entry] });
    backend.store.added.add(entry.id);
    return {};
  });
  post('/v1/data/user/create/note', (request) => {
    const { owner, experiment } = found(request);
    const note = { id: randomUUID(), time: timeIn(request), text: textFromBody(request.body, 'text') };
    written.change(owner, experiment.id, { notes: [...experiment.notes, note] });
    backend.store.added.add(note.id);
    return {};
  });
};
