import { TurboModuleRegistry } from 'react-native';
import { isIos } from '../os';
import { DIETARY_KINDS, type DietaryKind } from './dietaryKinds';
import type { HealthFood, HealthPermissions } from './types';

/** The package throws as it is read where its native half is missing, as in Expo Go. */
const healthKit = () => import('@kingstinct/react-native-healthkit');

type Identifier = `HKQuantityTypeIdentifierDietary${Capitalize<Exclude<DietaryKind, 'energy'>> | 'EnergyConsumed'}`;

const capitalized = <Word extends string>(word: Word) =>
  (word.charAt(0).toUpperCase() + word.slice(1)) as Capitalize<Word>;

const identifierOf = (kind: DietaryKind): Identifier =>
  `HKQuantityTypeIdentifierDietary${kind === 'energy' ? 'EnergyConsumed' : capitalized(kind)}`;

function unitOf(kind: DietaryKind): 'kcal' | 'mL' | 'g' {
  if (kind === 'energy') return 'kcal';
  // The platform measures water by its volume; a millilitre of it is a gram.
  return kind === 'water' ? 'mL' : 'g';
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What the timeline shows of the platform's data. */
const TIMELINE = {
  toRead: [
    'HKQuantityTypeIdentifierStepCount',
    'HKQuantityTypeIdentifierHeartRate',
    'HKQuantityTypeIdentifierBodyMass',
    'HKCategoryTypeIdentifierSleepAnalysis',
    'HKWorkoutTypeIdentifier',
  ],
} as const;

const rights: HealthPermissions = {
  async requestAuthorization() {
    await (await healthKit()).requestAuthorization(TIMELINE);
  },
  // The platform keeps a refusal to be read secret: it only tells whether the question is still open.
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
    // A limit of 0 is none.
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
    // A food counts as written by its energy. Without that nothing is, or another try would double the rest.
    await save('energy', Number(record.energy) || 0);
    // People give rights kind by kind: one that they kept back does not hold up the others.
    await Promise.allSettled(
      DIETARY_KINDS.flatMap((kind) => {
        const amount = kind === 'energy' || kind === 'water' ? 0 : Number(record[kind]);
        return amount > 0 ? save(kind, amount) : [];
      }),
    );
  },
};

const present = isIos && !!TurboModuleRegistry.get('NitroModules');

/** Both are absent off iPhones, and in a build without the platform: no stand-in answers on a phone. */
export const healthPermissions: HealthPermissions | undefined = present ? rights : undefined;

export const healthFood: HealthFood | undefined = present ? food : undefined;
