/** Red at 40 and green at 100. Hues below 0 go round the wheel. */
export const moodHue = (total: number): number => Math.round(2.2 * total - 88);
