import { formatUtc, seededId } from '../life';

const MONTH = 30 * 86_400_000;
const MONTHS = 3;
const LEAST_DAYS = 5;
/**
 * In the forecast, the weight changes by at most this fraction per month. The measured weight may change faster for some
 * days, for example through a loss of water, but that doesn't go on for months.
 */
const FASTEST = 0.04;

/**
 * Continues the trend of the weight for three months. Expects one measured weight per day, and returns undefined if there
 * are too few.
 */
export function forecastWeight(weights: { time: string; pounds: number }[], now: number) {
  const points = weights.map(({ time, pounds }) => ({ x: (Date.parse(time) - now) / MONTH, y: pounds }));
  const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
  const [x, y] = [mean(points.map((point) => point.x)), mean(points.map((point) => point.y))];
  const spread = points.reduce((sum, point) => sum + (point.x - x) ** 2, 0);
  if (points.length < LEAST_DAYS || !spread) return undefined;
  const measured = points.reduce((sum, point) => sum + (point.x - x) * (point.y - y), 0) / spread;
  const slope = Math.min(FASTEST * y, Math.max(-FASTEST * y, measured));
  // The forecast begins at the last weights. If it began at the mean of all, it would say that someone who loses weight
  // faster than `FASTEST` will gain some again.
  const last = points.slice(-LEAST_DAYS);
  const [lastX, lastY] = [mean(last.map((point) => point.x)), mean(last.map((point) => point.y))];
  return Array.from({ length: MONTHS }, (_, i) => {
    const time = formatUtc(now + (i + 1) * MONTH);
    const pounds = Math.round((lastY + slope * (i + 1 - lastX)) * 10) / 10;
    return { id: seededId(time.slice(0, 10), 'forecast'), time, pounds, service: 'quorvel', forecasted: true };
  });
}
