/*
 * Checks which amounts of a food reach a mocked HealthKit package when the user has refused one
 * type, and that the simulated upload gets through its stages. The mock records each amount it
 * keeps and rejects the refused type.
 */
import { TurboModuleRegistry } from 'react-native';
import { deviceStore } from '../deviceStore';
import type { HealthFood } from './types';
import { healthUpload } from './upload';

/**
 * Jest hoists `jest.mock`, and lets its factory use only outer variables whose names begin with
 * `mock`.
 */
const mockKit = { refused: '', saved: [] as string[] };
jest.mock('@kingstinct/react-native-healthkit', () => ({
  async saveQuantitySample(identifier: string, unit: string, amount: number) {
    const kind = identifier.replace('HKQuantityTypeIdentifierDietary', '');
    if (kind === mockKit.refused) throw new Error('Not authorized');
    // `push` returns the new length, at least 1, which `saveFood` takes as success.
    return mockKit.saved.push(`${kind} ${amount} ${unit}`);
  },
}));

function iphoneFood(): HealthFood {
  // The store looks for the native module once, while it loads, so this must come before its first
  // load.
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValueOnce({});
  return jest.requireActual('./store').healthFood;
}

test.each([
  ['nothing', true, ['EnergyConsumed 320 kcal', 'Protein 12.5 g', 'VitaminB12 0.000002 g']],
  ['Protein', true, ['EnergyConsumed 320 kcal', 'VitaminB12 0.000002 g']],
  ['EnergyConsumed', false, []],
])('when the user has refused %s, a food counts as saved: %s', async (refused, written, saved) => {
  Object.assign(mockKit, { refused, saved: [] });
  // Only amounts above zero are sent, so sugar and biotin never appear in `saved`.
  const amounts = { energy: '320', protein: '12.5', vitaminB12: '0.000002', sugar: '0', biotin: 0 };
  const saving = iphoneFood().saveFood({ foodUUID: 'a', mealType: 'Lunch', date: '2024-03-09T12:00:00Z', ...amounts });
  const [{ status }] = await Promise.allSettled([saving]);
  expect([status === 'fulfilled', mockKit.saved]).toEqual([written, saved]);
});

// The order matters: the full upload leaves `healthkitFull` in the store, where the quick one must
// find nothing.
test.each([
  ['quick', null],
  ['full', 'yes'],
] as const)('the stand-in simulates all nine stages of a %s upload', async (scope, full) => {
  jest.useFakeTimers();
  const done = new Set<string>();
  const stop = healthUpload?.on('Completed', ({ stage }) => done.add(stage));
  await healthUpload?.start(scope);
  // Nine stages with two pauses of 250 ms each take 4500 ms.
  await jest.advanceTimersByTimeAsync(5000);
  stop?.();
  jest.useRealTimers();
  expect([done.size, await deviceStore.get('healthkitFull')]).toEqual([9, full]);
});
