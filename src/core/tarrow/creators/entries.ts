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

/** Whatever was entered, as the back end stored it: it has the members of its own kind. */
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

interface Filing {
  /** The member of the answer that holds the record, where it is not named as the kind. */
  member?: string;
  file(userId: string, records: SavedEntry[], body: EntryBody): void;
}

const sportGroupOf = (type?: string): SportGroupType =>
  type === 'run' ? 'runs' : type === 'bike' ? 'bikes' : 'workouts';

/** By the last part of the path. */
const KINDS = {
  weight: { file: (userId, weights) => TarrowActions.receiveTarrowData({ userId, weights }) },
  bodyfat: { file: (userId, bodyfat) => TarrowActions.receiveTarrowData({ userId, bodyfat }) },
  heartrate: { file: (userId, heartrates) => TarrowActions.receiveTarrowData({ userId, heartrates }) },
  bloodpressure: {
    file: (userId, bloodpressures) => TarrowActions.receiveBloodpressureData({ userId, bloodpressures }),
  },
  bloodsugar: { file: (userId, bloodsugars) => TarrowActions.receiveBloodsugars({ userId, bloodsugars }) },
  ketone: { file: (userId, ketones) => TarrowActions.receiveKetones({ userId, ketones }) },
  sleep: { file: (userId, sleeps) => SleepActions.receiveSleep({ userId, sleeps, rewrite: true }) },
  workout: {
    file: (userId, sport, { type }) =>
      TarrowActions.receiveTarrowSports({ userId, sports: [{ type: sportGroupOf(type), sport }] }),
  },
  mindfulsession: {
    member: 'mindfulSession',
    file: (userId, mindfulness) => TarrowActions.receiveTarrowData({ userId, mindfulness }),
  },
  symptom: { member: 'symptoms', file: (userId, symptoms) => TarrowActions.receiveSymptoms({ userId, symptoms }) },
  injury: { file: (userId, injuries) => TarrowActions.receiveInjuries({ userId, injuries }) },
} satisfies Record<string, Filing>;

export type EntryKind = keyof typeof KINDS;

/** Stores what somebody entered by hand. Gives the new record, which is empty when the answer holds none. */
export const saveEntry = (userId: string, kind: EntryKind, body: EntryBody): Promise<Outcome<SavedEntry>> =>
  write(async () => {
    const { member = kind, file }: Filing = KINDS[kind];
    const answer = await post<Record<string, SavedEntry>>(path`data/user/${userId}/create/${kind}`, body);
    if (answer.status !== 'ok') throw refusedError(answer);
    const record = answer[member];
    if (record) file(userId, [record], body);
    return record ?? {};
  });
