/** Returns the width at which an image fits into a square of `maxSize`. Small images keep their size. */
export const fittingWidth = (maxSize: number, { width, height }: { width: number; height: number }): number =>
  Math.max(1, Math.round(width * Math.min(1, maxSize / Math.max(width, height))));

export const asJpegName = (name?: string | null): string => `${name?.replace(/\.\w+$/, '') || 'photo'}.jpg`;
