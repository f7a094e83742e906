import { type Outcome, path, post, refusedError } from '@/core/api';
import { SleepActions } from '@/core/sleep/SleepActions';
import type {
  BloodPressureReading,
  BloodsugarReading,
  HeartrateSample,
  Injury,
  KetoneReading,
  MindfulnessEntry,
  Sport,
  SportGroupType,
  Symptom,
  Weight,
} from '../records';
import { TarrowActions } from '../TarrowActions';
import { write } from './requests';

/** An entry of any kind as the back end stored it. It has only the fields of its own kind. */
export type SavedEntry = Partial<
  Weight &
    HeartrateSample &
    BloodPressureReading &
    BloodsugarReading &
    KetoneReading &
    Sport &
    MindfulnessEntry &
    Symptom &
    Injury
>;

export type EntryBody = { type?: string } & Record<string, unknown>;

interface Storing {
  /** The field of the response that contains the record, if it isn't named like the kind. */
  field?: string;
  store(userId: string, records: SavedEntry[], body: EntryBody): void;
}

const sportGroupOf = (type?: string): SportGroupType =>
  type === 'run' ? 'runs' : type === 'bike' ? 'bikes' : 'workouts';

/** How each kind of entry is stored. The keys are the last part of the request's URL. */
const KINDS = {
  weight: { store: (userId, weights) => TarrowActions.receiveTarrowData({ userId, weights }) },
  bodyfat: { store: (userId, bodyfat) => TarrowActions.receiveTarrowData({ userId, bodyfat }) },
  heartrate: { store: (userId, heartrates) => TarrowActions.receiveTarrowData({ userId, heartrates }) },
  bloodpressure: {
    store: (userId, bloodpressures) => TarrowActions.receiveBloodpressureData({ userId, bloodpressures }),
  },
  bloodsugar: { store: (userId, bloodsugars) => TarrowActions.receiveBloodsugars({ userId, bloodsugars }) },
  ketone: { store: (userId, ketones) => TarrowActions.receiveKetones({ userId, ketones }) },
  sleep: { store: (userId, sleeps) => SleepActions.receiveSleep({ userId, sleeps, rewrite: true }) },
  workout: {
    store: (userId, sport, { type }) =>
      TarrowActions.receiveTarrowSports({ userId, sports: [{ type: sportGroupOf(type), sport }] }),
  },
  mindfulsession: {
    field: 'mindfulSession',
    store: (userId, mindfulness) => TarrowActions.receiveTarrowData({ userId, mindfulness }),
  },
  symptom: { field: 'symptoms', store: (userId, symptoms) => TarrowActions.receiveSymptoms({ userId, symptoms }) },
  injury: { store: (userId, injuries) => TarrowActions.receiveInjuries({ userId, injuries }) },
} satisfies Record<string, Storing>;

export type EntryKind = keyof typeof KINDS;

/** Sends what the user entered by hand. Resolves to the new record, which is empty if the response contains none. */
export const saveEntry = (userId: string, kind: EntryKind, body: EntryBody): Promise<Outcome<SavedEntry>> =>
  write(async () => {
    const { field = kind, store }: Storing = KINDS[kind];
    const response = await post<Record<string, SavedEntry>>(path`data/user/${userId}/create/${kind}`, body);
    if (response.status !== 'ok') throw refusedError(response);
    const record = response[field];
    if (record) store(userId, [record], body);
    return record ?? {};
  });
