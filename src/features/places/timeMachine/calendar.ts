import { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

export interface Week {
  title: string;
  start: DateTime;
  end: DateTime;
  /** Whether the week has not ended yet. */
  preview?: boolean;
}

/**
 * Returns the weeks to list, which begin on Monday. On Sunday at 6:00, the week that ends on this day becomes "Last week".
 * The next week is listed as "This week" from Wednesday at noon.
 */
export function weeksBefore(present: DateTime): Week[] {
  const monday = present.subtract(6, 'hours').subtract(7, 'days').startOf('week').add(1, 'day');
  const week = (title: string, later: number): Week => {
    const start = monday.add(7 * later, 'days').startOf('day');
    return { title, start, end: start.add(6, 'days').endOf('day').subtract(12, 'hours') };
  };
  const last = week('Last week', 0);
  const past = [last, week('2 weeks ago', -1), week('3 weeks ago', -2)];
  return present.diff(last.end, 'days') >= 3 ? [{ ...week('This week', 1), preview: true }, ...past] : past;
}

export interface SuggestedDay {
  emoji: string;
  label: string;
  subtitle: string;
  day: DateTime;
}

/** Days worth going back to. */
export function suggestDays(
  present: DateTime,
  viewer: Pick<User, 'birthday' | 'daysSinceSignup'> | null,
): SuggestedDay[] {
  const today = present.startOf('day');
  const [birthday, member] = [viewer?.birthday, viewer?.daysSinceSignup ?? 0];
  const rows: [emoji: string, label: string, format: string, day: DateTime | false | undefined][] = [
    ['☀️', 'Yesterday', 'dddd', today.subtract(1, 'day')],
    ['✨', '2 days ago', 'dddd', today.subtract(2, 'days')],
    ['🦋', 'A month ago', 'MMMM D', today.subtract(1, 'month')],
    ['🐛', '2 months ago', 'MMMM D', today.subtract(2, 'months')],
    ['🐣', '3 months ago', 'MMMM D', today.subtract(3, 'months')],
    ['🎁', 'Your birthday', 'MMMM D', birthday && DateTime.local(2020, birthday.month(), birthday.date())],
    ['🎄', 'Christmas', 'MMMM D', DateTime.local(2019, 11, 25)],
    ['🎉', 'New Year', 'dddd', today.startOf('year')],
    ['📅', 'A year ago', 'MMMM YYYY', today.subtract(1, 'year')],
    ['🦖', '2 years ago', 'MMMM YYYY', member > 400 && today.subtract(2, 'years')],
    ['🦕', '3 years ago', 'MMMM YYYY', member > 700 && today.subtract(3, 'years')],
    ['🦎', '4 years ago', 'MMMM YYYY', member > 1460 && today.subtract(4, 'years')],
  ];
  return rows.flatMap(([emoji, label, format, day]) =>
    day ? { emoji, label, subtitle: day.format(format), day } : [],
  );
}

/**
 * Returns the texts to the right of the line that marks the present time in the current week's card. Towards the end of the
 * week, the line comes closer to the right edge, so there is less room for texts.
 */
export function describeWeekProgress(percent: number, weekday: string): { greeting: string; share: string } {
  const figure = `${percent.toFixed(1)}%`;
  const greeting = percent > 71 ? `Happy ${weekday}!` : weekday;
  const share = percent < 70 ? `${figure}\u00a0of the week!` : figure;
  return { greeting: percent < 86 ? greeting : '', share: percent > 20 && percent < 92 ? share : '' };
}
