/*
 * Holds what the app knows about each mode of travel: its icon, its colors and the distances and
 * speeds that are plausible for it. Icons and colors are looked up separately and joined in
 * `getTravelColors`, while `validateTravel` uses only the limits. Lookups need the exact mode, so
 * a suffix such as "-smoothed" has to be removed first. Unknown modes never fail: they get default
 * looks and no limits.
 */
import type { PictureName } from '@/pictures';

export interface TravelColors {
  textColor: string;
  fillColor: string;
  lineColor: string;
  lightLineColor: string;
  /** For the URLs of map images: without "#". */
  mapColor: string;
  icon: PictureName;
}

/** In the order in which screens offer them. */
const ICONS = new Map(
  Object.entries({
    walking: 'places/icons/steps.png',
    running: 'places/icons/run.png',
    cycling: 'places/icons/bike.png',
    skateboard: 'places/icons/skateboard.png',
    scooter: 'places/icons/scooter.png',
    driving: 'places/icons/car.png',
    taxi: 'places/icons/taxi.png',
    uber: 'places/icons/uber.png',
    lyft: 'places/icons/lyft.png',
    motorcycle: 'places/icons/motorcycle.png',
    subway: 'places/icons/subway.png',
    train: 'places/icons/train.png',
    bus: 'places/icons/bus.png',
    tram: 'places/icons/tram.png',
    ski: 'places/icons/ski.png',
    snowboard: 'places/icons/snowboard.png',
    lift: 'places/icons/lift.png',
    surfing: 'places/icons/surf.png',
    swimming: 'places/icons/swim.png',
    diving: 'places/icons/dive.png',
    horse: 'places/icons/horse.png',
    boat: 'places/icons/boat.png',
    airplane: 'places/icons/plane.png',
    helicopter: 'places/icons/helicopter.png',
  } satisfies Record<string, PictureName>),
);

/**
 * Returns a new array, so callers can reorder it without affecting `ICONS`.
 */
export const getCommonTravelTypes = (): string[] => [...ICONS.keys()];

export const getIconForType = (mode: string): PictureName => ICONS.get(mode) ?? 'places/icons/steps.png';

/**
 * All five are plain strings, so the compiler cannot notice two that are swapped. Only the last
 * one omits "#".
 */
type Colors = readonly [text: string, fill: string, line: string, lightLine: string, map: string];

const GROUPS: readonly (readonly [modes: readonly string[], colors: Colors])[] = [
  [['walking'], ['#6cd0bc', '#25a061', '#36e5ff', '#33a9a2', '44604b']],
  [
    ['driving', 'uber', 'lyft'],
    ['#366fff', '#5e6e9d', '#5a78ea', '#3856c7', '3f558a'],
  ],
  [['taxi'], ['#ff8b23', '#e0ad32', '#e0ad32', '#1d3cb0', '8f6032']],
  [
    ['airplane', 'helicopter'],
    ['#f84fc2', '#f84fc2', '#f84fc2', '#be2d90', '9a538a'],
  ],
  [['running'], ['#27e034', '#36e9de', '#26ff5e', '#0db500', '3f8a4b']],
  [['boat'], ['#1c7bfc', '#3675e9', '#263aff', '#0748ab', '394cad']],
  [['cycling'], ['#ff8b23', '#f16f3c', '#ffa133', '#b19a00', '8f6032']],
  [
    ['motorcycle', 'skateboard'],
    ['#ff3d23', '#f13c49', '#f84361', '#b2593a', 'a43b4c'],
  ],
  [
    ['train', 'subway', 'bus', 'tram'],
    ['#ff8b23', '#e0ad32', '#e0ad32', '#c87a0b', '8f6032'],
  ],
  [
    ['ski', 'snowboard'],
    ['#cee6ec', '#bcd1d8', '#b8ceda', '#74849f', 'a2f7ff'],
  ],
  [['lift'], ['#cee6ec', '#bcd1d8', '#b8ceda', '#74849f', 'c0d7d9']],
];
/**
 * Also used for modes that have an icon but no colors above, such as `scooter` or `horse`.
 */
const OTHER: Colors = ['#366fff', '#3e67de', '#36e5ff', '#36e5ff', '3f558a'];

/**
 * Modes of one row share its colors: `uber` looks like `driving` except for the icon.
 */
const COLORS = new Map(GROUPS.flatMap(([modes, colors]) => modes.map((mode) => [mode, colors])));

export function getTravelColors(mode: string): TravelColors {
  const [textColor, fillColor, lineColor, lightLineColor, mapColor] = COLORS.get(mode) ?? OTHER;
  return { textColor, fillColor, lineColor, lightLineColor, mapColor, icon: getIconForType(mode) };
}

/**
 * Distances are in metres but speeds in miles per hour. A limit that is left out does not apply.
 */
interface Limits {
  minMeters?: number;
  maxMeters?: number;
  minSpeed?: number;
  maxSpeed?: number;
}

const DRIVE: Limits = { maxMeters: 100_000, minSpeed: 5, maxSpeed: 100 };
/**
 * Modes that are not listed here, such as `cycling`, pass with any distance and speed.
 */
const LIMITS = new Map<string, Limits>(
  Object.entries({
    walking: { maxMeters: 10_000, maxSpeed: 10 },
    driving: DRIVE,
    uber: DRIVE,
    lyft: DRIVE,
    taxi: DRIVE,
    airplane: { minMeters: 100_000, minSpeed: 100, maxSpeed: 1000 },
  }),
);

/** Whether it is possible to travel `meters` in `seconds` by this mode. */
export function validateTravel(meters: number, seconds: number, mode: string): boolean {
  const { minMeters = 0, maxMeters = Infinity, minSpeed = 0, maxSpeed = Infinity } = LIMITS.get(mode) ?? {};
  // The factor 2.23 turns metres per second into miles per hour: 1000 metres in 600 seconds are
  // about 3.7, fine for walking but too slow for driving. Without a positive duration the speed
  // counts as 0, which fails every mode with a minimum speed.
  const milesPerHour = seconds > 0 ? (2.23 * meters) / seconds : 0;
  // Limits are inclusive, so exactly 100,000 metres suits both `driving` and `airplane`, and the
  // speed decides.
  return !(meters < minMeters || meters > maxMeters || milesPerHour < minSpeed || milesPerHour > maxSpeed);
}
