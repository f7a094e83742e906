/*
 * Plays a video and reacts to how far it has got. `WorkoutVideo` saves a workout near the end, and
 * `Video` posts chat messages along the way. Each creates its own `usePlayback` and passes it to
 * `Film`, which draws the page and feeds the player's progress events back into it. The callbacks
 * of the hook then change the state of the caller, which shows the result as children of `Film`.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { VideoPlayer } from '@/platform/player';
import { useTimers } from '@/shared/hooks/useTimers';
import { useNavigation } from '@/shared/navigation';
import { useSheet } from '@/shared/styling';
import { Page, ScreenHeader } from '@/shared/ui';
import { ContentScreenStyles } from './ContentScreenStyles';
import { saveWorkout } from './records';
import { SaveStatus, useSaveActivity } from './Saving';
import { usePlayback } from './usePlayback';

export function WorkoutVideo({ slug, source, title }: { slug: string; source: string; title: string }) {
  const styles = useSheet(ContentScreenStyles);
  const navigation = useNavigation();
  const { state, save } = useSaveActivity('Error saving workout');
  // Used for the first save and for a retry. The retry takes the opening time and length from
  // `playback`, so the stored end stays the same: the opening time plus 900 seconds for a video of
  // 15 minutes.
  const record = (start: DateTime, length: number) => save(() => saveWorkout(slug, start, now(), length));
  const playback = usePlayback({ onFinished: record });
  return (
    <Film source={source} heading={title} fit="contain" frame={styles.video} playback={playback}>
      <SaveStatus
        state={state}
        saving="Saving workout to your account..."
        saved={`${TextUtils.durationFormat(playback.length)} of exercise saved!`}
        onRetry={() => record(playback.opened, playback.length)}
        onBack={() => navigation.goBack()}
      />
    </Film>
  );
}

interface VideoProps {
  source: string;
  title?: string;
  tour?: boolean;
  tall?: boolean;
}

/** Shows a video. Posts to the coach's chat three times: when the video is opened, after a part of it, and near its end. */
export function Video({ source, title, tour, tall }: VideoProps) {
  const styles = useSheet(ContentScreenStyles);
  const navigation = useNavigation();
  const timers = useTimers();
  const [finished, setFinished] = useState(false);

  // Viewer and title are read at each call, so a step is skipped if nobody is signed in at that
  // moment. A missing or empty title falls back to "tour" for a tour, and otherwise nothing is
  // sent.
  const tell = (type: 'video_start' | 'video_watch' | 'video_finish') => {
    const viewer = UserStore.getViewer();
    const message = title || (tour && 'tour');
    if (viewer && message) InsightActionCreators.sendMessage(viewer.id, message, type, undefined, undefined, now());
  };
  // The effect event runs the newest `tell` without being a dependency. As a dependency, a
  // function made anew in each render would plan another start message each time.
  const tellStart = useEffectEvent(() => tell('video_start'));
  useEffect(() => {
    timers.after(1200, tellStart);
  }, [timers]);
  const playback = usePlayback({
    onWatched: () => tell('video_watch'),
    onFinished() {
      // Set once 90 percent is passed, so for a video of 100 seconds the thanks appear after
      // second 90, before the "Finished!" of `Film` at 99.5.
      setFinished(true);
      tell('video_finish');
    },
  });

  const frame = tour ? (tall ? styles.tourVideoTall : styles.tourVideo) : tall ? styles.videoTall : styles.video;
  // "App" with a tour gives "App Tour", and a tour alone gives "Tour" because the leading space is
  // trimmed. With neither, the heading is empty and the player is labelled "Video".
  const heading = `${title ?? ''}${tour ? ' Tour' : ''}`.trim();
  return (
    <Film source={source} heading={heading} fit="cover" frame={frame} playback={playback} quietEnd={tour}>
      {finished && !tour && (
        <SaveStatus state="saved" saved="Thanks for watching!" onBack={() => navigation.goBack()} />
      )}
    </Film>
  );
}

interface FilmProps {
  source: string;
  heading: string;
  fit: 'contain' | 'cover';
  frame: StyleProp<ViewStyle>;
  /**
   * Made by the caller, which needs its length and opening time as well as its callbacks.
   */
  playback: ReturnType<typeof usePlayback>;
  /** Shows no message at the end. */
  quietEnd?: boolean;
  children?: ReactNode;
}

/**
 * The player is mounted only once `loaded` is set, inside a frame that is there from the start.
 */
function Film({ source, heading, fit, frame, playback, quietEnd, children }: FilmProps) {
  const styles = useSheet(ContentScreenStyles);
  // Stays set while the screen is mounted, and replaces the "Starting..." text.
  const [failed, setFailed] = useState(false);
  // `seconds` is rounded down, so "Starting..." remains until a full second has played.
  // "Finished!" comes at 99.5 percent, for example 597 of 600 seconds, since the last event may
  // come before the end.
  const { loaded, seconds, percent, handleProgress } = playback;
  return (
    <>
      <ScreenHeader />
      <Page contentContainerStyle={styles.player}>
        <Text role="heading" style={styles.title}>
          {heading}
        </Text>
        <View style={frame}>
          {loaded && (
            <VideoPlayer
              uri={source}
              label={heading || 'Video'}
              fit={fit}
              background
              onProgress={handleProgress}
              onError={() => setFailed(true)}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
        <View style={styles.filmStatus}>
          {failed && <Text style={styles.subtitle}>The video could not be loaded.</Text>}
          {!failed && seconds === 0 && <Text style={styles.currentTime}>Starting...</Text>}
          {percent >= 99.5 && !quietEnd && (
            <Text style={[styles.currentTime, styles.currentTimeFinished]}>Finished!</Text>
          )}
        </View>
        {children}
      </Page>
    </>
  );
}
