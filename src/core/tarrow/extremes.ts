type NumberOf<T> = (record: T) => number | undefined;

function best<T>(records: readonly T[], numberOf: NumberOf<T>, isBetter: (a: number, b: number) => boolean) {
  let found: T | undefined;
  let value: number | undefined;
  for (const record of records) {
    const candidate = numberOf(record);
    // Members without a value may come as null.
    if (typeof candidate !== 'number' || Number.isNaN(candidate)) continue;
    if (value !== undefined && !isBetter(candidate, value)) continue;
    found = record;
    value = candidate;
  }
  return found;
}

/** The record with the lowest number, the first of equals. */
export const lowest = <T>(records: readonly T[], numberOf: NumberOf<T>): T | undefined =>
  best(records, numberOf, (a, b) => a < b);

/** The record with the highest number, the first of equals. */
export const highest = <T>(records: readonly T[], numberOf: NumberOf<T>): T | undefined =>
  best(records, numberOf, (a, b) => a > b);

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);
