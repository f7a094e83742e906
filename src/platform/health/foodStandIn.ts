import { inBrowser } from '../os';
import type { DietaryKind } from './dietaryKinds';
import type { HealthFood, HealthSample } from './types';

interface Eaten {
  hour: number;
  name?: string;
  meal?: string;
  amounts: Partial<Record<DietaryKind, number>>;
}

/** The food that another app has logged. It is the same every day. */
const DIARY: readonly Eaten[] = [
  { hour: 10.5, name: 'Banana', amounts: { energy: 105, protein: 1.3, carbohydrates: 27, fatTotal: 0.4 } },
  { hour: 16.25, amounts: { energy: 12, carbohydrates: 2.6 } },
  {
    hour: 20.75,
    name: 'Cottage cheese with walnuts',
    meal: 'Dinner',
    amounts: { energy: 214, protein: 17.4, carbohydrates: 6.2, fatTotal: 13.5 },
  },
];

function readDiary(kind: DietaryKind, dayStart: number): HealthSample[] {
  return DIARY.flatMap(({ hour, name, meal, amounts }) => {
    const value = amounts[kind];
    const time = dayStart + hour * 3_600_000;
    if (value === undefined || time > Date.now()) return [];
    const metadata = { HKFoodType: name, HKFoodMeal: meal };
    return [{ value, startDate: new Date(time).toISOString(), sourceName: 'Kitchen Diary', metadata }];
  });
}

/**
 * Replaces the health platform, and keeps its data in memory. In browsers there is also food from another app, so that
 * there is something to import. In tests there is none.
 */
export function simulateHealthFood(): HealthFood {
  const written: (HealthSample & { kind: string })[] = [];
  return {
    async requestAccess() {},
    async readSamples(kind, { startDate, endDate }) {
      const [start, end] = [Date.parse(startDate), Date.parse(endDate)];
      const own = written.filter((sample) => {
        const time = Date.parse(sample.startDate);
        return sample.kind === kind && time >= start && time <= end;
      });
      return [...(inBrowser ? readDiary(kind, start) : []), ...own];
    },
    async saveFood({ foodUUID, foodName, mealType, date, biotin: _, ...amounts }) {
      const metadata = { HKExternalUUID: foodUUID, HKFoodType: foodName, HKFoodMeal: mealType };
      for (const [kind, amount] of Object.entries(amounts))
        written.push({ kind, value: Number(amount), startDate: date, sourceName: 'Quorvel', metadata });
    },
  };
}
