import type { SportGroup, SportGroupType } from '../records';
import type { SportKind } from '../sportKinds';
import type { TarrowState } from '../state';
import type { SingleKindResponse, TarrowData } from '../TarrowActions';
import { storeInjuries, storeSymptoms } from './ailments';
import { storeBloodLevels } from './blood';
import { storeComputerSummary, storeSteps } from './dailyFigures';
import { storeFood } from './food';
import { storeHeartrates } from './heart';
import { storeNewRecords } from './newRecords';
import { storeSports } from './sports';
import { storeWeights } from './weights';

/**
 * Stores the response for a day or a range. Ignores its amounts of single nutrients (`energy`, `fat` …), because the meals
 * contain them too. Its visits belong to the places store.
 */
export function storeTarrowData(state: TarrowState, userId: string, data: TarrowData): void {
  // For a single day, the back end sends a summary even if the computer was not used. Such a summary has no `latest`.
  if (data.computerActivity?.latest) storeComputerSummary(state, userId, data.computerActivity);
  for (const summary of data.computerActivityRange ?? []) storeComputerSummary(state, userId, summary);
  storeHeartrates(state, userId, data.heartrates);
  storeHeartrates(state, userId, data.heartratesRange);
  storeNewRecords(
    state,
    userId,
    'hrv',
    data.hrv?.filter((sample) => sample?.hrv),
  );
  storeNewRecords(
    state,
    userId,
    'restingHeartrates',
    data.restingHeartrates?.filter((sample) => sample?.restingBpm),
  );
  storeSteps(state, userId, data.steps);
  storeWeights(state, userId, data.weights);
  storeWeights(state, userId, data.bodyfat);
  storeNewRecords(state, userId, 'waters', data.water);
  storeFood(state, userId, data.foodItems);
  storeNewRecords(state, userId, 'mindfulness', data.mindfulness);
  storeNewRecords(state, userId, 'bloodsugar', data.bloodsugar);
  storeBloodLevels(state, userId, data.bloodlevels);
}

type Storing = (state: TarrowState, userId: string, data: SingleKindResponse) => void;

const sessions: Storing = (state, userId, { session }) => storeNewRecords(state, userId, 'mindfulness', session);

const sports =
  (type: SportGroupType, listsOf: (data: SingleKindResponse) => SportGroup['sport'][]): Storing =>
  (state, userId, data) =>
    storeSports(
      state,
      userId,
      listsOf(data).map((sport) => ({ type, sport })),
    );

/** The kinds of data that can be fetched alone, named as in the URL. */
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

/** Stores the response of each endpoint. */
const ENDPOINTS: Readonly<Record<Endpoint, Storing>> = {
  mindfulness: sessions,
  'mindful-session': sessions,
  photos: (state, userId, { photos }) => storeNewRecords(state, userId, 'photos', photos),
  bloodsugar: (state, userId, { bloodsugar }) => storeNewRecords(state, userId, 'bloodsugar', bloodsugar),
  ketones: (state, userId, { ketones }) => storeNewRecords(state, userId, 'ketones', ketones),
  symptom: (state, _, { symptoms }) => storeSymptoms(state, symptoms),
  injury: (state, _, { injuries }) => storeInjuries(state, injuries),
  bloodlevel: (state, userId, { bloodLevel }) => storeBloodLevels(state, userId, bloodLevel),
  'food-item': (state, userId, { foodItems }) => storeFood(state, userId, foodItems),
  steps: (state, userId, { steps }) => storeSteps(state, userId, steps),
  runs: sports('runs', ({ runs, runningWorkouts }) => [runs, runningWorkouts]),
  bikes: sports('bikes', ({ bikes, bikingWorkouts }) => [bikes, bikingWorkouts]),
  gyms: sports('workouts', ({ gymWorkouts }) => [gymWorkouts]),
  /** Not stored, because no screen shows these data. */
  menstrual: () => {},
};

export function storeEndpointData(
  state: TarrowState,
  userId: string,
  endpoint: Endpoint,
  data: SingleKindResponse,
): void {
  ENDPOINTS[endpoint](state, userId, data);
}
