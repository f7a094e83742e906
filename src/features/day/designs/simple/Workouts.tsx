/*
 * Lists the day's runs, rides and gym sessions in one green panel, in that order, with a limit for
 * each kind. Each workout becomes a touchable row whose name and details are also its
 * accessibility label, and pressing it hands the workout and its kind to the caller.
 */
import { Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { WorkoutKind } from '../../helix';

interface Props {
  runs?: readonly Sport[];
  bikes?: readonly Sport[];
  gyms?: readonly Sport[];
  viewer: User;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
}

/**
 * The `Record` type makes the compiler ask for an icon as soon as a new kind is added.
 */
const ICONS: Record<WorkoutKind, PictureName> = {
  run: 'icons/icon_run.png',
  bike: 'icons/icon_bike.png',
  gym: 'icons/icon_gym.png',
};

/**
 * Runs and rides have set names. A gym session of type 'Other' reads "Worked out" even if it has a
 * name; otherwise the name comes first, then the type, then "Worked out". An empty name is kept,
 * as `??` skips only null and undefined.
 */
function nameOf({ workoutType, name }: Sport, kind: WorkoutKind): string {
  if (kind === 'run') return 'Ran';
  if (kind === 'bike') return 'Cycling';
  return workoutType === 'Other' ? 'Worked out' : (name ?? workoutType ?? 'Worked out');
}

function detailsOf({ meters, duration }: Sport, viewer: User): string {
  // A distance of 0 counts as none, so the separator goes too and the duration stands alone.
  const way = meters ? `${TextUtils.formattedDistance(meters, true, viewer)} · ` : '';
  return `${way}${TextUtils.durationFormat(duration)}`;
}

interface RowProps extends Pick<Props, 'viewer' | 'handleWorkoutPress'> {
  workout: Sport;
  kind: WorkoutKind;
}

function WorkoutRow({ workout, kind, viewer, handleWorkoutPress }: RowProps) {
  const name = nameOf(workout, kind);
  const details = detailsOf(workout, viewer);
  return (
    <Touchable
      label={`${name}, ${details}`}
      onPress={() => handleWorkoutPress?.(workout, kind)}
      style={styles.row}
      underlay="rgba(0,0,0,0.12)"
    >
      <Picture name={ICONS[kind]} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.name, (workout.workoutType?.length ?? 0) > 15 && styles.longName]}>
          {name}
        </Text>
        <Text style={styles.details}>{details}</Text>
      </View>
      <Picture name="arrows/arrow_white.png" style={styles.arrow} />
    </Touchable>
  );
}

export function Workouts({ runs = [], bikes = [], gyms = [], viewer, handleWorkoutPress }: Props) {
  // Keeps an empty green panel off the screen on days without workouts.
  if (!runs.length && !bikes.length && !gyms.length) return null;
  // At most 4 + 4 + 8 = 16 rows; further workouts are dropped from the end of each list. `as
  // const` keeps 'run', 'bike' and 'gym' as literal types, which `kind` needs.
  const shown = [
    ['run', runs.slice(0, 4)],
    ['bike', bikes.slice(0, 4)],
    ['gym', gyms.slice(0, 8)],
  ] as const;
  // Each kind yields its own nested array, so ids must be unique within a kind but may recur in
  // another.
  return (
    <View style={styles.panel}>
      {shown.map(([kind, workouts]) =>
        workouts.map((workout) => (
          <WorkoutRow
            key={workout.id}
            workout={workout}
            kind={kind}
            viewer={viewer}
            handleWorkoutPress={handleWorkoutPress}
          />
        )),
      )}
    </View>
  );
}

/**
 * The colours don't depend on `light`, so the panel looks the same in both modes.
 */
const styles = lazySheet({
  panel: {
    marginHorizontal: 12,
    marginTop: 20,
    paddingVertical: 6,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#1f7a4a',
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 9 },

  icon: { width: 28, height: 28 },
  texts: { flex: 1, marginHorizontal: 14 },
  name: { fontFamily: fonts.medium, fontSize: 19, color: '#ffffff' },
  longName: { fontSize: 16 },
  details: { fontFamily: fonts.regular, fontSize: 14, color: 'rgba(255,255,255,0.92)' },
  arrow: { width: 18, height: 18, opacity: 0.7 },
});
