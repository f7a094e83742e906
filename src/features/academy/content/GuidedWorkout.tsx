import { useCallback, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import { keepAwake } from '@/platform/keepAwake';
import { usePreventLeave } from '@/shared/hooks/usePreventLeave';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { useSheet } from '@/shared/styling';
import { useClock } from '@/shared/ticking';
import { BackButton, Button, LoadFailure } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { ContentScreenStyles } from './ContentScreenStyles';
import { saveWorkout } from './records';
import { SaveStatus, useSaveActivity } from './Saving';

/**
 * Seconds. A workout that is shorter than `SHORTEST` is cancelled. After `LONG_ENOUGH`, the "Finish" button is highlighted.
 */
const SHORTEST = 60;
const LONG_ENOUGH = 300;

interface Props {
  slug: string;
  source?: string;
  thumbnail?: PictureName;
}

/** Shows a web page with exercises, and a stopwatch above it. */
export function GuidedWorkout({ slug, source, thumbnail }: Props) {
  const styles = useSheet(ContentScreenStyles);
  const navigation = useNavigation();
  const { state, save } = useSaveActivity('Error saving workout');
  const [start, setStart] = useState<DateTime>();
  /**
   * The time of the first press on "Finish". If saving fails and the user tries again later, the workout must not become
   * longer.
   */
  const [end, setEnd] = useState<DateTime>();
  const [failed, setFailed] = useState(false);
  // A stable callback, so that the web page does not re-render with this component.
  const fail = useCallback(() => setFailed(true), []);

  const handlePress = () => {
    if (!start) return setStart(now());
    const finished = end ?? now();
    if (finished.diff(start, 'seconds') < SHORTEST) {
      alert('Workout cancelled');
      return navigation.goBack();
    }
    setEnd(finished);
    save(() => saveWorkout(slug, start, finished), 'Workout saved to your history!');
  };
  const over = state === 'saving' || state === 'saved';
  // False in the state "failed": if the workout can't be saved, the user must still be able to leave.
  const running = start !== undefined && (state === 'unsaved' || state === 'saving');
  const handleBack = () => (running ? alert('Your workout is in progress!') : navigation.goBack());
  usePreventLeave(running, handleBack);

  const length = start && end ? end.diff(start, 'seconds') : 0;
  return (
    <>
      {over ? (
        <View style={styles.workoutDone}>
          <SaveStatus
            state={state}
            saving="Saving workout to your account..."
            saved={`${TextUtils.durationFormat(length)} of exercise saved!`}
            onBack={() => navigation.goBack()}
          />
        </View>
      ) : (
        <View style={styles.workoutBar}>
          <BackButton onPress={handleBack} />
          {thumbnail && <Picture name={thumbnail} style={styles.workoutThumbnail} />}
          <Text numberOfLines={1} style={styles.workoutProgram}>
            Strength
          </Text>
          <Stopwatch start={start} end={end} onPress={handlePress} />
        </View>
      )}
      {/* Hidden instead of unmounted: after a failed save the page is still where it was. */}
      <View style={over ? styles.hidden : styles.page}>
        {failed ? (
          <LoadFailure refetch={() => setFailed(false)} />
        ) : source ? (
          <AuthWebView url={source} touchable scrollable startInLoadingState onError={fail} />
        ) : null}
      </View>
    </>
  );
}

function Stopwatch({ start, end, onPress }: { start?: DateTime; end?: DateTime; onPress: () => void }) {
  const styles = useSheet(ContentScreenStyles);
  const running = start !== undefined && !end;
  const present = useClock(running, 250);
  useEffect(() => (running ? keepAwake() : undefined), [running]);
  const seconds = start ? Math.max(0, Math.floor(((end?.valueOf() ?? present) - start.valueOf()) / 1000)) : 0;
  const ground = !start ? styles.startButton : seconds > LONG_ENOUGH ? styles.finishButton : styles.runningButton;
  return (
    <>
      <Text role="timer" style={styles.workoutTime}>
        {seconds < 10 ? `0:0${seconds}` : TextUtils.clockFormat(seconds)}
      </Text>
      <Button
        small
        label={start ? 'Finish' : 'Start'}
        onPress={onPress}
        style={ground}
        textStyle={[styles.workoutButtonText, !start && styles.startButtonText]}
      />
    </>
  );
}
