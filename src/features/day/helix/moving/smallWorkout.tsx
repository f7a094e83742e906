/*
 * Draws one workout as a small box with an emoji, what was done, and, if known, where and for how
 * long. The three exported functions differ only in the kind they pass to `renderSmallWorkout`,
 * which uses it for a workout without a type and hands it to the press handler.
 */
import { Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Box } from '../boxes';
import type { WorkoutKind } from '../types';
import { getWorkoutType } from './workoutKind';

interface Look {
  viewer: User | null;
  light?: boolean;
  /** The day has several workouts, so each is drawn smaller. */
  crowded: boolean;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
}

/** "Ran 3.2 miles"; short distances are left out. */
function describe(type: string, meters = 0, viewer: User | null): string {
  const verb = TextUtils.getWorkoutVerb(type);
  // Exactly 1000 metres still gives the verb alone; a missing distance counts as 0.
  return meters > 1000 ? `${verb} ${TextUtils.formattedDistance(meters, true, viewer, 1, true)}` : verb;
}

/**
 * Uses the workout's own name if it has a category and the name isn't "Other", otherwise the name
 * of the visited place. Without either, the result is an empty string, which the caller's length
 * check drops.
 */
function placeOf({ visit, categoryName, name }: Sport): string {
  const place = categoryName && name && name !== 'Other' ? name : visit?.name;
  return place?.trim() ?? '';
}

function renderSmallWorkout(workout: Sport, kind: WorkoutKind, look: Look) {
  const { viewer, light, crowded, handleWorkoutPress } = look;
  const type = getWorkoutType(workout, kind);
  const description = describe(type, workout.meters, viewer);
  const place = placeOf(workout);
  const isPlaced = place.length >= 2;
  // `crowded` comes after `placed` so that its padding of 2 wins over 8. The duration is tested
  // with a ternary because `&&` would leave a bare 0 outside a text, which React Native doesn't
  // allow.
  return (
    <Box
      key={workout.id}
      kind="workouts"
      label={description}
      light={light}
      onPress={handleWorkoutPress && (() => handleWorkoutPress(workout, kind))}
    >
      <View style={[styles.content, isPlaced && styles.placed, crowded && styles.crowded]}>
        <Text allowFontScaling={false} style={styles.emoji}>
          {TextUtils.getEmojiForWorkout(type).trim()}
        </Text>
        <View style={styles.texts}>
          <Text style={[styles.name, crowded && styles.crowdedName]}>{description}</Text>
          {isPlaced && <Text style={styles.line}>At {place}</Text>}
          {workout.duration ? <Text style={styles.line}>{TextUtils.durationFormat(workout.duration)}</Text> : null}
        </View>
      </View>
    </Box>
  );
}

/**
 * The kind is fixed by the list a workout came from, whereas `FitnessStack` derives it with
 * `workoutKind`.
 */
export const renderSmallRunButton = (run: Sport, look: Look) => renderSmallWorkout(run, 'run', look);
export const renderSmallBikeButton = (ride: Sport, look: Look) => renderSmallWorkout(ride, 'bike', look);
export const renderSmallGymButton = (workout: Sport, look: Look) => renderSmallWorkout(workout, 'gym', look);

const styles = lazySheet({
  content: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16, paddingHorizontal: 8, gap: 4 },
  placed: { paddingVertical: 8 },
  crowded: { paddingVertical: 2 },
  emoji: { width: 34, fontSize: 22, opacity: 0.5, textAlign: 'center' },
  texts: { flexShrink: 1 },
  name: { fontFamily: fonts.medium, fontSize: 13, color: '#ffffff' },
  crowdedName: { fontFamily: fonts.bold, fontSize: 11 },
  line: { fontFamily: fonts.regular, fontSize: 10, color: 'rgba(255,255,255,0.7)' },
});
