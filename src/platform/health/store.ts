import { TurboModuleRegistry } from 'react-native';
import { isIos } from '../os';
import { DIETARY_KINDS, type DietaryKind } from './dietaryKinds';
import type { HealthFood, HealthPermissions } from './types';

/** Importing the package throws if its native module is missing, as in Expo Go. */
const healthKit = () => import('@kingstinct/react-native-healthkit');

type Identifier = `HKQuantityTypeIdentifierDietary${Capitalize<Exclude<DietaryKind, 'energy'>> | 'EnergyConsumed'}`;

const capitalized = <Word extends string>(word: Word) =>
  (word.charAt(0).toUpperCase() + word.slice(1)) as Capitalize<Word>;

const identifierOf = (kind: DietaryKind): Identifier =>
  `HKQuantityTypeIdentifierDietary${kind === 'energy' ? 'EnergyConsumed' : capitalized(kind)}`;

function unitOf(kind: DietaryKind): 'kcal' | 'mL' | 'g' {
  if (kind === 'energy') return 'kcal';
  // HealthKit measures water by its volume; a millilitre of it is a gram.
  return kind === 'water' ? 'mL' : 'g';
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** The HealthKit data that the timeline shows. */
const TIMELINE = {
  toRead: [
    'HKQuantityTypeIdentifierStepCount',
    'HKQuantityTypeIdentifierHeartRate',
    'HKQuantityTypeIdentifierBodyMass',
    'HKCategoryTypeIdentifierSleepAnalysis',
    'HKWorkoutTypeIdentifier',
  ],
} as const;

const permissions: HealthPermissions = {
  async requestAuthorization() {
    await (await healthKit()).requestAuthorization(TIMELINE);
  },
  // HealthKit doesn't tell whether the user has refused access. It only tells whether the app still has to ask the user.
  async arePermissionsMissing() {
    const { AuthorizationRequestStatus, getRequestStatusForAuthorization } = await healthKit();
    return (await getRequestStatusForAuthorization(TIMELINE)) === AuthorizationRequestStatus.shouldRequest;
  },
};

const food: HealthFood = {
  async requestAccess({ read, write }) {
    const { requestAuthorization } = await healthKit();
    await requestAuthorization({ toRead: read.map(identifierOf), toShare: write.map(identifierOf) });
  },
  async readSamples(kind, { startDate, endDate }) {
    const { queryQuantitySamples } = await healthKit();
    const date = { startDate: new Date(startDate), endDate: new Date(endDate) };
    // 0 means no limit.
    const samples = await queryQuantitySamples(identifierOf(kind), { limit: 0, unit: unitOf(kind), filter: { date } });
    return samples.map(({ quantity, startDate: time, sourceRevision, metadata }) => ({
      value: quantity,
      startDate: time.toISOString(),
      sourceName: sourceRevision.source.name,
      metadata: {
        HKExternalUUID: textOf(metadata.HKExternalUUID),
        HKFoodType: textOf(metadata.HKFoodType),
        HKFoodMeal: textOf(metadata.HKFoodMeal),
      },
    }));
  },
  async saveFood(record) {
    const { saveQuantitySample } = await healthKit();
    const { foodUUID, foodName = '', mealType } = record;
    const metadata = { HKExternalUUID: foodUUID, HKFoodType: foodName, HKFoodMeal: mealType };
    const time = new Date(record.date);
    async function save(kind: DietaryKind, amount: number): Promise<void> {
      const saved = await saveQuantitySample(identifierOf(kind), unitOf(kind), amount, time, time, metadata);
      if (!saved) throw new Error('The health platform did not keep the food');
    }
    // A food counts as saved if its energy was saved. If saving the energy fails, no other value is saved. Otherwise, the
    // user's next attempt would save these values a second time.
    await save('energy', Number(record.energy) || 0);
    // The user gives permission for each type of data. If one type was refused, the others are still saved.
    await Promise.allSettled(
      DIETARY_KINDS.flatMap((kind) => {
        const amount = kind === 'energy' || kind === 'water' ? 0 : Number(record[kind]);
        return amount > 0 ? save(kind, amount) : [];
      }),
    );
  },
};

const isAvailable = isIos && !!TurboModuleRegistry.get('NitroModules');

/**
 * `healthPermissions` and `healthFood` are undefined on Android, and in a build without the native module. On phones, no
 * simulation replaces them.
 */
export const healthPermissions: HealthPermissions | undefined = isAvailable ? permissions : undefined;

export const healthFood: HealthFood | undefined = isAvailable ? food : undefined;
