/*
 * Plays a meditation and saves the session to the user's account. The audio player reports its
 * progress to `usePlayback`, which supplies the time on screen and is given `record` as its
 * `onFinished` callback. The state of that save then decides what appears under the player: the
 * save status and, once saved, the choices of what to do next.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { AudioPlayer } from '@/platform/player';
import { RemoteImage } from '@/platform/RemoteImage';
import { useNavigation } from '@/shared/navigation';
import { useSheet } from '@/shared/styling';
import { Button, Page, ScreenHeader } from '@/shared/ui';
import { ContentScreenStyles } from './ContentScreenStyles';
import type { Meditation } from './catalogue';
import { saveMeditation } from './records';
import { SaveStatus, useSaveActivity } from './Saving';
import { usePlayback } from './usePlayback';

/**
 * The inherited fields are the result of `findMeditation`, spread in by the content screen. `slug`
 * is what the session is saved under, whatever title or audio was resolved for it.
 */
interface Props extends Meditation {
  slug: string;
  /** The color scheme of the screens that open from "What’s next?", such as the mood survey. */
  light?: boolean;
}

export function MeditationPlayer({ slug, audio, title, thumbnail, light }: Props) {
  const styles = useSheet(ContentScreenStyles);
  const { state, save } = useSaveActivity('Error saving meditation');
  // The first save and a retry both go through here, and the retry passes `opened` and `length`
  // again instead of taking the time anew. No success text is passed, so the status line reports
  // the result without an alert.
  const record = (start: DateTime, length: number) => save(() => saveMeditation(slug, start, length));
  const { seconds, percent, length, opened, loaded, handleProgress } = usePlayback({ onFinished: record });
  // Affects only the text and its color, not the saving. At 98.9 the clock still shows, from 99 on
  // it reads "Complete"; while `seconds` is 0, "Starting..." takes precedence over both.
  const complete = percent >= 99;
  return (
    <>
      <ScreenHeader />
      <Page contentContainerStyle={styles.player}>
        <View style={[styles.meditationHalo, state === 'saved' && styles.makingRoom]}>
          <RemoteImage source={{ uri: thumbnail }} style={styles.meditationIcon} />
        </View>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>Put on your headphones to start</Text>
        <View style={styles.audio}>
          {loaded && <AudioPlayer uri={audio} label={title} onProgress={handleProgress} />}
        </View>
        <Text style={[styles.currentTime, complete && styles.currentTimeFinished]}>
          {seconds === 0 ? 'Starting...' : complete ? 'Complete' : TextUtils.clockFormat(seconds)}
        </Text>
      </Page>
      <SaveStatus
        state={state}
        saving="Saving progress to your account..."
        saved={`${TextUtils.durationFormat(length)} of meditation saved!`}
        onRetry={() => record(opened, length)}
      />
      {state === 'saved' && <WhatsNext light={light} />}
    </>
  );
}

function WhatsNext({ light }: { light?: boolean }) {
  const styles = useSheet(ContentScreenStyles);
  const navigation = useNavigation();
  // Goes back first, so that the player is gone from under the mood survey and closing the survey
  // does not lead back to it.
  const openMood = () => {
    navigation.goBack();
    navigation.navigate('MoodAdd', { light });
  };
  // Leaves the player first, as `openMood` does. The date passed on is the start of today, not the
  // current moment.
  const openJournal = () => {
    navigation.goBack();
    navigation.navigate('Day', { date: now().startOf('day'), title: 'day', from: 'algo', tab: 'journal', light });
  };
  return (
    <View style={styles.afterMeditationSheet}>
      <Text role="heading" style={styles.afterMeditationSheetTitle}>
        What’s next?
      </Text>
      <Button label="Go Back" onPress={() => navigation.goBack()} />
      <Button kind="secondary" label="Check your mood score" onPress={openMood} />
      <Button kind="secondary" label="Add note to your journal" onPress={openJournal} />
    </View>
  );
}
