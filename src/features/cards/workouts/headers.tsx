/*
 * Builds the titles of single workouts: a gym visit by its place or kind, a run by its distance.
 * Both put the weekday and the duration below.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { Title } from '../parts/blocks';
import { distanceWithLongUnit } from '../texts/figures';

function gymTitle({ visit, categoryName, name, workoutType }: Sport): string {
  // A visit decides alone, even if its name is empty. Without a visit, `name` counts only if there
  // is a category too. If neither yields a text, the type of workout is used, and 'Other' or no
  // type becomes "Workout".
  const place = visit ? visit.name : categoryName && name;
  if (place) return place;
  return workoutType && workoutType !== 'Other' ? TextUtils.getWorkoutName(workoutType) : 'Workout';
}

function gymSubtitle(gym: Sport): string {
  const weekday = gym.startTime.format('dddd');
  const seconds = TextUtils.getDuration(gym);
  if (!seconds) return `WORKOUT ON ${weekday}`;
  return `${weekday} · ${TextUtils.durationFormat(seconds)}`.toUpperCase();
}

export const GymHeader = ({ gym }: { gym: Sport }) => (
  <Title icon="icons/icon_weights.png" title={gymTitle(gym)} subtitle={gymSubtitle(gym)} />
);

export const RunHeader = ({ run, viewer }: { run: Sport; viewer: UserWithUnits }) => (
  <Title
    icon="icons/icon_run.png"
    title={`Ran ${distanceWithLongUnit(run.meters, viewer)}`}
    subtitle={`${run.startTime.format('dddd')} · ${TextUtils.getHumanDuration(run)}`.toUpperCase()}
  />
);
