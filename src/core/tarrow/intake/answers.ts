import type { AskedDays } from '@/core/missing';
import type { MindfulnessEntry, Received, SportGroup, SportGroupType } from '../records';
import type { TarrowState } from '../state';
import type { ExtraEndpointData, TarrowData } from '../TarrowActions';
import { fileInjuries, fileSymptoms } from './ailments';
import { fileBloodLevels } from './blood';
import { fileComputerSummary, fileSteps } from './dailyFigures';
import { fileFood } from './food';
import { fileHeartrates } from './heart';
import { hideMissing } from './missing';
import { fileOnce } from './once';
import { fileSports } from './sports';
import { fileWeights } from './weights';

function fileSessions(
  state: TarrowState,
  userId: string,
  sessions: readonly Received<MindfulnessEntry>[] | undefined,
  days: AskedDays | undefined,
): void {
  fileOnce(state, userId, 'mindfulness', sessions);
  hideMissing(state, userId, ['mindfulness'], sessions, days);
}

/**
 * Files what a day's or a range's request brought. Its amounts of single nutrients (`energy`, `fat` …) are
 * not kept, since meals tell the same and more, and its visits are for the places store.
 */
export function fileTarrowData(state: TarrowState, userId: string, data: TarrowData): void {
  // Asked for one day, the back end sends a summary for days without any use too; that one has no `latest`.
  if (data.computerActivity?.latest) fileComputerSummary(state, userId, data.computerActivity);
  for (const summary of data.computerActivityRange ?? []) fileComputerSummary(state, userId, summary);
  fileHeartrates(state, userId, data.heartrates);
  fileHeartrates(state, userId, data.heartratesRange);
  fileOnce(
    state,
    userId,
    'hrv',
    data.hrv?.filter((sample) => sample?.hrv),
  );
  fileOnce(
    state,
    userId,
    'restingHeartrates',
    data.restingHeartrates?.filter((sample) => sample?.restingBpm),
  );
  fileSteps(state, userId, data.steps);
  fileWeights(state, userId, data.weights);
  fileWeights(state, userId, data.bodyfat);
  const readings = data.weights && data.bodyfat && [...data.weights, ...data.bodyfat];
  hideMissing(state, userId, ['weights'], readings, data.days);
  fileOnce(state, userId, 'waters', data.water);
  fileFood(state, userId, data.foodItems, data.days);
  fileSessions(state, userId, data.mindfulness, data.days);
  fileOnce(state, userId, 'bloodsugar', data.bloodsugar);
  fileBloodLevels(state, userId, data.bloodlevels);
}

type Filing = (state: TarrowState, userId: string, data: ExtraEndpointData, days: AskedDays | undefined) => void;

const sessions: Filing = (state, userId, { session }, days) => fileSessions(state, userId, session, days);

const sports =
  (type: SportGroupType, listsOf: (data: ExtraEndpointData) => SportGroup['sport'][]): Filing =>
  (state, userId, data, days) =>
    fileSports(
      state,
      userId,
      listsOf(data).map((sport) => ({ type, sport })),
      days,
    );

/** What to do with the answer of each endpoint for a single kind of data; the others bring nothing to keep. */
const ENDPOINTS = new Map<string, Filing>([
  ['mindfulness', sessions],
  ['mindful-session', sessions],
  ['photos', (state, userId, { photos }) => fileOnce(state, userId, 'photos', photos)],
  ['bloodsugar', (state, userId, { bloodsugar }) => fileOnce(state, userId, 'bloodsugar', bloodsugar)],
  ['ketones', (state, userId, { ketones }) => fileOnce(state, userId, 'ketones', ketones)],
  ['symptom', (state, _, { symptoms }, days) => fileSymptoms(state, symptoms, days)],
  ['injury', (state, _, { injuries }, days) => fileInjuries(state, injuries, days)],
  ['bloodlevel', (state, userId, { bloodLevel }) => fileBloodLevels(state, userId, bloodLevel)],
  ['food-item', (state, userId, { foodItems }, days) => fileFood(state, userId, foodItems, days)],
  ['steps', (state, userId, { steps }) => fileSteps(state, userId, steps)],
  ['runs', sports('runs', ({ runs, runningWorkouts }) => [runs, runningWorkouts])],
  ['bikes', sports('bikes', ({ bikes, bikingWorkouts }) => [bikes, bikingWorkouts])],
  ['gyms', sports('workouts', ({ gymWorkouts }) => [gymWorkouts])],
]);

export function fileEndpointData(
  state: TarrowState,
  userId: string,
  endpoint: string,
  data: ExtraEndpointData,
  days?: AskedDays,
): void {
  ENDPOINTS.get(endpoint)?.(state, userId, data, days);
}
