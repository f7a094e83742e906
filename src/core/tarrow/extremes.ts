type NumberOf<T> = (record: T) => number | undefined;

function best<T>(records: readonly T[], numberOf: NumberOf<T>, isBetter: (a: number, b: number) => boolean) {
  let found: T | undefined;
  let value: number | undefined;
  for (const record of records) {
    const candidate = numberOf(record);
    // Fields without a value may be null in responses.
    if (typeof candidate !== 'number' || Number.isNaN(candidate)) continue;
    if (value !== undefined && !isBetter(candidate, value)) continue;
    found = record;
    value = candidate;
  }
  return found;
}

/** Returns the record with the lowest number, or the first of equal ones. */
export const minBy = <T>(records: readonly T[], numberOf: NumberOf<T>): T | undefined =>
  best(records, numberOf, (a, b) => a < b);

/** Returns the record with the highest number, or the first of equal ones. */
export const maxBy = <T>(records: readonly T[], numberOf: NumberOf<T>): T | undefined =>
  best(records, numberOf, (a, b) => a > b);

export const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);
