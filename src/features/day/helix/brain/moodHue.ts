/** Red at 40 and green at 100. Negative hues continue on the other side of red. */
export const moodHue = (total: number): number => Math.round(2.2 * total - 88);
