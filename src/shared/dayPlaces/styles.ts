/*
 * Translates durations and text lengths into sizes, and defines the themed sheet that the rows of
 * visits and travels share. The size functions work in steps and return at the first match, so the
 * order of their tests is part of the result. The widest bubble, 56, fits the `mark` column of 64,
 * which keeps bubbles and bars centred on one vertical line.
 */
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts, type Theme } from '@/shared/theme';

/** A long visit or a long name makes the bubble taller. */
export function bubbleSize(seconds: number, name = ''): { width: number; height: number } {
  // The width depends on the duration alone. Exactly 1800 seconds already give the wide bubble.
  const width = seconds < 1800 ? 36 : 56;
  const longName = name.length > 25;
  // Has to come before the two tests below, which would also match such a visit: 20,000 seconds
  // give a height of 140, not 75.
  if (seconds > 18_000) return { width, height: longName ? 160 : 140 };
  // A long name outranks a middling duration: at 8000 seconds the height is 90 instead of 75.
  if (longName) return { width, height: 90 };
  if (seconds > 7200) return { width, height: 75 };
  return { width, height: seconds < 1800 ? 42 : 64 };
}

/**
 * From 360 to 1200 seconds the bar is 28 high. Even 0 seconds give 24, so a travel of unknown
 * duration still has a bar.
 */
export function barHeight(seconds: number): number {
  if (seconds > 2400) return 40;
  if (seconds > 1200) return 32;
  return seconds < 360 ? 24 : 28;
}

/**
 * The limits belong to the larger size: 15 characters still get the largest font, 16 the middle
 * one.
 */
export function nameSize({ length }: string): number {
  if (length > 25) return ifSmall(13, 14);
  if (length > 15) return ifSmall(14, 15);
  return ifSmall(16, 18);
}

/** The colour of visits to places that the user has not identified yet. Pale yellow can't be read in the light theme. */
const openColor = ({ pick }: Theme) => pick('#f0ea3b', '#857200');

/**
 * `times` stretches over the height of the row, so that `start` and `end` can be pinned to its top
 * and bottom. A time without either style is centred.
 */
export const rowSheet = defineSheet((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40, paddingVertical: 3, paddingRight: 16 },
  times: { width: 55, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center' },
  time: {
    fontFamily: fonts.regular,
    fontSize: ifSmall(10.5, 11.5),
    lineHeight: 14,
    color: theme.pick('#7f9fb1', theme.colors.textQuiet),
  },
  start: { position: 'absolute', top: 0, right: 0 },
  end: { position: 'absolute', bottom: 0, right: 0 },
  mark: { width: 64, alignItems: 'center', justifyContent: 'center' },
  bubble: { alignItems: 'center', justifyContent: 'center', borderRadius: 28, borderWidth: 3 },
  identified: { backgroundColor: 'rgba(255,255,255,0.9)', borderColor: '#ffffff' },
  open: { backgroundColor: 'rgba(0,10,20,0.12)', borderColor: '#dccc1b', borderWidth: 2 },
  question: { fontFamily: fonts.bold, fontSize: 20, color: openColor(theme) },
  icon: { width: 32, height: 32 },
  texts: { flex: 1, paddingLeft: 8 },
  name: { fontFamily: fonts.medium, color: theme.colors.text },
  unnamed: { color: theme.pick('#7f9fb1', theme.colors.textQuiet) },
  openText: { color: openColor(theme) },
  detail: {
    fontFamily: fonts.regular,
    fontSize: ifSmall(12, 13.5),
    lineHeight: 18,
    color: theme.pick(theme.colors.textSoft, '#4d7186'),
  },
  way: { fontFamily: fonts.medium, fontSize: ifSmall(12, 13.5) },
  bar: { width: 7, borderRadius: 3.5 },
  identify: {
    marginLeft: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: openColor(theme),
  },
  identifyText: { fontFamily: fonts.medium, fontSize: 13, color: openColor(theme) },
}));
