/**
 * Whether a week's goal is completed. Slightly less than all of it is enough, because distances and times are rounded when
 * they are stored. The back end uses this too.
 */
export const isCompleted = (percent: number): boolean => percent > 98.9;
