import type { SportGroup, SportGroupType } from '../records';
import type { SportKind } from '../sportKinds';
import type { TarrowState } from '../state';
import type { ExtraEndpointData, TarrowData } from '../TarrowActions';
import { fileInjuries, fileSymptoms } from './ailments';
import { fileBloodLevels } from './blood';
import { fileComputerSummary, fileSteps } from './dailyFigures';
import { fileFood } from './food';
import { fileHeartrates } from './heart';
import { fileOnce } from './once';
import { fileSports } from './sports';
import { fileWeights } from './weights';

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
  fileOnce(state, userId, 'waters', data.water);
  fileFood(state, userId, data.foodItems);
  fileOnce(state, userId, 'mindfulness', data.mindfulness);
  fileOnce(state, userId, 'bloodsugar', data.bloodsugar);
  fileBloodLevels(state, userId, data.bloodlevels);
}

type Filing = (state: TarrowState, userId: string, data: ExtraEndpointData) => void;

const sessions: Filing = (state, userId, { session }) => fileOnce(state, userId, 'mindfulness', session);

const sports =
  (type: SportGroupType, listsOf: (data: ExtraEndpointData) => SportGroup['sport'][]): Filing =>
  (state, userId, data) =>
    fileSports(
      state,
      userId,
      listsOf(data).map((sport) => ({ type, sport })),
    );

/** The kinds of data that can be asked for alone, as addresses name them. */
export type Endpoint =
  | 'mindfulness'
  | 'mindful-session'
  | 'photos'
  | 'bloodsugar'
  | 'ketones'
  | 'symptom'
  | 'injury'
  | 'bloodlevel'
  | 'food-item'
  | 'steps'
  | SportKind
  | 'menstrual';

/** What to do with the answer of each. */
const ENDPOINTS: Readonly<Record<Endpoint, Filing>> = {
  mindfulness: sessions,
  'mindful-session': sessions,
  photos: (state, userId, { photos }) => fileOnce(state, userId, 'photos', photos),
  bloodsugar: (state, userId, { bloodsugar }) => fileOnce(state, userId, 'bloodsugar', bloodsugar),
  ketones: (state, userId, { ketones }) => fileOnce(state, userId, 'ketones', ketones),
  symptom: (state, _, { symptoms }) => fileSymptoms(state, symptoms),
  injury: (state, _, { injuries }) => fileInjuries(state, injuries),
  bloodlevel: (state, userId, { bloodLevel }) => fileBloodLevels(state, userId, bloodLevel),
  'food-item': (state, userId, { foodItems }) => fileFood(state, userId, foodItems),
  steps: (state, userId, { steps }) => fileSteps(state, userId, steps),
  runs: sports('runs', ({ runs, runningWorkouts }) => [runs, runningWorkouts]),
  bikes: sports('bikes', ({ bikes, bikingWorkouts }) => [bikes, bikingWorkouts]),
  gyms: sports('workouts', ({ gymWorkouts }) => [gymWorkouts]),
  /** Is asked for, but no screen shows it. */
  menstrual: () => {},
};

export function fileEndpointData(
  state: TarrowState,
  userId: string,
  endpoint: Endpoint,
  data: ExtraEndpointData,
): void {
  ENDPOINTS[endpoint](state, userId, data);
}
