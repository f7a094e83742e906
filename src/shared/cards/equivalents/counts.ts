/** Counts are numbers, or texts with commas where there are very many. */
export type Count = number | string;

export const numberOf = (count: Count): number => (typeof count === 'number' ? count : Number(count.replace(/,/g, '')));
