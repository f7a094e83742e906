import type { SportGroup, SportGroupType } from '../records';
import type { SportKind } from '../sportKinds';
import type { TarrowState } from '../state';
import type { ExtraEndpointData, TarrowData } from '../TarrowActions';
import { storeInjuries, storeSymptoms } from './ailments';
import { storeBloodLevels } from './blood';
import { storeComputerSummary, storeSteps } from './dailyFigures';
import { storeFood } from './food';
import { storeHeartrates } from './heart';
import { storeOnce } from './once';
import { storeSports } from './sports';
import { storeWeights } from './weights';

/**
 * Files what a day's or a range's request brought. Its amounts of single nutrients (`energy`, `fat` …) are
 * not kept, since meals tell the same and more, and its visits are for the places store.
 */
export function storeTarrowData(state: TarrowState, userId: string, data: TarrowData): void {
  // Asked for one day, the back end sends a summary for days without any use too; that one has no `latest`.
  if (data.computerActivity?.latest) storeComputerSummary(state, userId, data.computerActivity);
  for (const summary of data.computerActivityRange ?? []) storeComputerSummary(state, userId, summary);
  storeHeartrates(state, userId, data.heartrates);
  storeHeartrates(state, userId, data.heartratesRange);
  storeOnce(
    state,
    userId,
    'hrv',
    data.hrv?.filter((sample) => sample?.hrv),
  );
  storeOnce(
    state,
    userId,
    'restingHeartrates',
    data.restingHeartrates?.filter((sample) => sample?.restingBpm),
  );
  storeSteps(state, userId, data.steps);
  storeWeights(state, userId, data.weights);
  storeWeights(state, userId, data.bodyfat);
  storeOnce(state, userId, 'waters', data.water);
  storeFood(state, userId, data.foodItems);
  storeOnce(state, userId, 'mindfulness', data.mindfulness);
  storeOnce(state, userId, 'bloodsugar', data.bloodsugar);
  storeBloodLevels(state, userId, data.bloodlevels);
}

type Filing = (state: TarrowState, userId: string, data: ExtraEndpointData) => void;

const sessions: Filing = (state, userId, { session }) => storeOnce(state, userId, 'mindfulness', session);

const sports =
  (type: SportGroupType, listsOf: (data: ExtraEndpointData) => SportGroup['sport'][]): Filing =>
  (state, userId, data) =>
    storeSports(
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
  photos: (state, userId, { photos }) => storeOnce(state, userId, 'photos', photos),
  bloodsugar: (state, userId, { bloodsugar }) => storeOnce(state, userId, 'bloodsugar', bloodsugar),
  ketones: (state, userId, { ketones }) => storeOnce(state, userId, 'ketones', ketones),
  symptom: (state, _, { symptoms }) => storeSymptoms(state, symptoms),
  injury: (state, _, { injuries }) => storeInjuries(state, injuries),
  bloodlevel: (state, userId, { bloodLevel }) => storeBloodLevels(state, userId, bloodLevel),
  'food-item': (state, userId, { foodItems }) => storeFood(state, userId, foodItems),
  steps: (state, userId, { steps }) => storeSteps(state, userId, steps),
  runs: sports('runs', ({ runs, runningWorkouts }) => [runs, runningWorkouts]),
  bikes: sports('bikes', ({ bikes, bikingWorkouts }) => [bikes, bikingWorkouts]),
  gyms: sports('workouts', ({ gymWorkouts }) => [gymWorkouts]),
  /** Is asked for, but no screen shows it. */
  menstrual: () => {},
};

export function storeEndpointData(
  state: TarrowState,
  userId: string,
  endpoint: Endpoint,
  data: ExtraEndpointData,
): void {
  ENDPOINTS[endpoint](state, userId, data);
}
