/*
 * Registers the routes that add records to a user's data. A handler reads and checks the body,
 * finds the owner's day for the time, makes an id from that day and hands the record to
 * `written.add`. The records have the same fields as those that the reading routes build from the
 * plan, since both are listed together. Input that cannot be used is refused with a message by
 * throwing, which ends the handler at once.
 */
import { getWorkoutName } from '../../src/core/text/tables/workouts';
import type { DataTopic } from '../gate';
import {
  asObject,
  type Body,
  numberFromBody,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  textFromBody,
} from '../http';
import { type Day, formatUtc, parseTime, type Timestamp } from '../life';
import { findRecordWithSameTimes, newRecordId, type RecordKind } from '../written';
import { type SportKind, sportsOn } from './sports';

/**
 * Only undefined counts as missing, so a value of 0 is accepted.
 */
function needed<T>(value: T | undefined, message: string): T {
  if (value === undefined) throw new RefusedError(message);
  return value;
}

const timeIn = (body: Body, name: string): Timestamp => needed(parseTime(body[name]), 'When was that?');
const valueIn = (body: Body, name = 'value'): number => needed(numberFromBody(body, name), 'Please enter a value');

/** Reads the start and the end, and refuses an end before the start. */
function spanIn(body: Body): { start: Timestamp; end: Timestamp } {
  const [start, end] = [timeIn(body, 'start_time'), timeIn(body, 'end_time')];
  // A span whose start and end are equal is accepted.
  if (end < start) throw new RefusedError('The end needs to be after the start');
  return { start, end };
}

/**
 * Workout types that have a kind of their own. Any other type is stored as a `workout`.
 */
const sportKinds = new Map<string, SportKind>([
  ['Running', 'run'],
  ['Cycling', 'bike'],
]);

export const addWriteRoutes: Routes = (app, backend) => {
  const { written } = backend;
  // The day comes from the owner's life and not from the UTC date, because near midnight the two
  // can differ.
  const dayIn = ({ owner }: SignedInRequest, time: Timestamp): Day => owner.life.dayAt(time);

  /** `field` is the field of the response that contains the new record. */
  const create = (
    topic: DataTopic,
    path: string,
    kind: RecordKind,
    field: string,
    recordIn: (request: SignedInRequest) => { time: Timestamp } & Body,
  ) =>
    app.post(
      `/v1/data/user/:user/create/${path}`,
      requireSignIn(backend, topic, (request) => {
        // `time` is split off because it is needed as a timestamp to find the day and is then
        // stored as text. The other members are spread last, so a `service` among them would
        // replace the default.
        const { time, ...members } = recordIn(request);
        const day = dayIn(request, time);
        // The id has to be made from the day under which the record is stored: `findSport`, for
        // example, looks for a workout only on the days that its id allows.
        const sent = { id: newRecordId(day), time: formatUtc(time), service: 'quorvel', ...members };
        return { [field]: written.add(request.owner, kind, day, sent) };
      }),
    );

  create('weight', 'weight', 'weight', 'weight', ({ body }) => ({ time: timeIn(body, 'time'), pounds: valueIn(body) }));
  create('weight', 'bodyfat', 'bodyfat', 'bodyfat', ({ body }) => ({
    time: timeIn(body, 'time'),
    fat_percent: valueIn(body),
  }));
  create('activity', 'heartrate', 'heartrate', 'heartrate', ({ body }) => ({
    time: timeIn(body, 'time'),
    bpm: valueIn(body),
  }));
  create('private', 'bloodpressure', 'bloodpressure', 'bloodpressure', ({ body }) => ({
    time: timeIn(body, 'time'),
    systolic: valueIn(body, 'systolic'),
    diastolic: valueIn(body, 'diastolic'),
  }));
  create('private', 'bloodlevel', 'bloodlevel', 'blood_level', ({ body }) => ({
    time: timeIn(body, 'time'),
    level_type: textFromBody(body, 'level_type'),
    value: valueIn(body),
    units: textFromBody(body, 'units'),
    notes: textFromBody(body, 'notes'),
  }));
  create('private', 'bloodsugar', 'bloodsugar', 'bloodsugar', ({ body }) => ({
    time: timeIn(body, 'time'),
    glucose: valueIn(body),
    source: textFromBody(body, 'source'),
  }));
  // The path and the response say `ketone`, but the kind is `ketones`, as in `dayRecords`. With
  // another kind, the record would not appear in that list.
  create('private', 'ketone', 'ketones', 'ketone', ({ body }) => ({
    time: timeIn(body, 'time'),
    ketone: valueIn(body),
    source: textFromBody(body, 'source'),
  }));

  // A request may name several symptoms or injuries. Each becomes a record of its own, so that it can be deleted alone. The
  // response contains only the first record.
  for (const [kind, field, member] of [
    ['symptom', 'symptoms', 'kind'],
    ['injury', 'injury', 'body_part'],
  ] as const)
    app.post(
      `/v1/data/user/:user/create/${kind}`,
      requireSignIn(backend, 'private', (request) => {
        const { body } = request;
        const time = timeIn(body, 'time');
        const day = dayIn(request, time);
        // All records of one request share the time, the note and the intensity, which is 0 if
        // none was sent.
        const shared = {
          time: formatUtc(time),
          note: textFromBody(body, 'note'),
          intensity: numberFromBody(body, 'intensity') ?? 0,
        };
        const names: unknown[] = Array.isArray(body.value) ? body.value : [];
        // `map` stores a record for every name, although only the first result is kept for the
        // response. Two symptoms give two records with different ids.
        const [first] = names.map((name) =>
          written.add(request.owner, kind, day, { id: newRecordId(day), [member]: String(name), ...shared }),
        );
        // A value that is missing, empty or not a list ends here with a refusal, and nothing has
        // been stored by then.
        return { [field]: needed(first, 'Please select at least one') };
      }),
    );

  // `body` is passed separately because an ingest request contains many workouts, each with a body
  // of its own.
  const addSport = (request: SignedInRequest, body: Body, kind: SportKind) => {
    const { start, end } = spanIn(body);
    // A workout over midnight is stored on the day of its start. `sportsOfDays` relies on this
    // when it looks at the evening before.
    const day = dayIn(request, start);
    const workout_type =
      textFromBody(body, 'workout_type') || { run: 'Running', bike: 'Cycling', workout: 'Other' }[kind];
    const service = textFromBody(body, 'service') || 'quorvel';
    const sport = {
      id: newRecordId(day),
      start_time: formatUtc(start),
      end_time: formatUtc(end),
      duration: (end - start) / 1000,
      meters: numberFromBody(body, 'meters') ?? numberFromBody(body, 'distance') ?? 0,
      calories: numberFromBody(body, 'calories') ?? numberFromBody(body, 'calories_burned') ?? 0,
      workout_type,
      // The app's own programmes send a key as `workout_type`, so the name is looked up.
      name: service === 'x' ? getWorkoutName(workout_type) : undefined,
      service,
      points: Array.isArray(body.points) ? body.points : undefined,
    };
    return written.add(request.owner, kind, day, sport);
  };
  app.post(
    '/v1/data/user/:user/create/workout',
    requireSignIn(backend, 'movement', (request) => {
      const workout = addSport(
        request,
        request.body,
        sportKinds.get(textFromBody(request.body, 'workout_type')) ?? 'workout',
      );
      // The response repeats `meters` as `distance`, which is not stored. The field is called
      // `workout` for runs and rides too.
      return { workout: { ...workout, distance: workout.meters } };
    }),
  );
  for (const kind of ['run', 'bike', 'workout'] as const)
    app.post(
      `/v1/ingest/${kind}`,
      requireSignIn(backend, 'movement', (request) => {
        const items: unknown[] = Array.isArray(request.body.items) ? request.body.items : [];
        for (const item of items.map(asObject)) {
          const { start, end } = spanIn(item);
          // The day's workouts are read again for each item, so one that appears twice in the same
          // request is found the second time, just like one from an earlier request. Workouts from
          // the plan are compared too.
          const sports = sportsOn(backend, request.owner, dayIn(request, start), kind);
          // The times are formatted first because stored workouts have them as text. Each new item
          // becomes a workout of the kind in the path, whatever its `workout_type` says.
          if (!findRecordWithSameTimes(sports, { start_time: formatUtc(start), end_time: formatUtc(end) }))
            addSport(request, item, kind);
        }
        return {};
      }),
    );

  app.post(
    '/v1/data/user/:user/create/mindfulsession',
    requireSignIn(backend, 'activity', (request) => {
      const { start, end } = spanIn(request.body);
      const day = dayIn(request, start);
      // Like a workout, a session over midnight belongs to the day on which it started.
      const session = {
        id: newRecordId(day),
        start_time: formatUtc(start),
        end_time: formatUtc(end),
        service: textFromBody(request.body, 'service') || 'quorvel',
        source: textFromBody(request.body, 'source'),
      };
      return { mindful_session: written.add(request.owner, 'mindfulsession', day, session) };
    }),
  );
};
