/*
 * Builds the title blocks of the cards for single gym workouts and runs. Each block is an icon, a
 * large title and a smaller line with the weekday and the duration. A gym workout needs helpers
 * that choose among several possible names, whereas a run's title is its distance.
 */
import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Person } from '@/core/text/units';
import { Picture } from '@/shared/picture';
import { StatCardStyles as styles } from '@/shared/statcard';

/**
 * The name of a visit comes first. Without a visit, the workout's own name counts if it also has a
 * category. If neither gives a name, the workout type is used, but "Other" and a missing type
 * become "Workout".
 */
function gymTitle({ visit, categoryName, name, workoutType }: Sport): string {
  const place = visit ? visit.name : categoryName && name;
  if (place) return place;
  return workoutType && workoutType !== 'Other' ? TextUtils.titleCase(workoutType) : 'Workout';
}

function gymSubtitle(gym: Sport): string {
  const weekday = gym.startTime.format('dddd');
  const seconds = TextUtils.getDuration(gym);
  // A duration of 0 would say nothing, so the line then names just the weekday.
  if (!seconds) return `WORKOUT ON ${weekday}`;
  return `${weekday} · ${TextUtils.durationFormat(seconds)}`.toUpperCase();
}

/** The title block of a gym workout's card. */
export function renderGymHeader(gym: Sport, withBorder?: boolean): ReactElement {
  // A missing name counts as length 0. Both limits refer to this length: a name of 18 characters
  // still gets the border if one is asked for, but already has the smaller font.
  const { length } = gym.name ?? '';
  const border = withBorder && length < 20 ? styles.topTitleWithBorder : styles.topTitleNoBorder;
  return (
    <View style={[styles.topTitle, styles.heartTopTitle, styles.heartSportTitle, border]}>
      <Picture name="icons/icon_weights.png" style={[styles.topTitleImage, styles.topTitleWeightsImage]} />
      <Text
        allowFontScaling={false}
        numberOfLines={2}
        style={[styles.h1, styles.lightText, length > 15 && styles.h1smaller]}
      >
        {gymTitle(gym)}
      </Text>
      <Text style={[styles.h3, styles.h3smaller, { color: '#fff', opacity: 0.75 }]}>{gymSubtitle(gym)}</Text>
    </View>
  );
}

/** The title block of a run's card. */
export function renderRunHeader(run: Sport, viewer: Person): ReactElement {
  // The duration is put into capitals together with the weekday below.
  const duration = TextUtils.getHumanDuration(run);
  return (
    <View style={[styles.topTitle, styles.heartTopTitle, styles.heartSportTitle, styles.topTitleWithBorder]}>
      <Picture name="icons/icon_steps.png" style={styles.topTitleImage} />
      <Text style={[styles.h1, styles.lightText]}>
        {`Ran ${TextUtils.formattedDistance(run.meters, true, viewer, 1, true)}`}
      </Text>
      <Text style={[styles.h3, styles.h3smaller, styles.lightText]}>
        {`${run.startTime.format('dddd')} · ${duration}`.toUpperCase()}
      </Text>
    </View>
  );
}
