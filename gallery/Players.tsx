/*
 * Lays out still samples of five kinds of content screen: a web page, a meditation, a workout
 * video, a tour and a guided workout. Each sample is a Room, which puts a caption above a clipped
 * box of fixed height and fills that box with the shared content styles. Titles, times and button
 * labels are fixed text, and the buttons are plain views without press handlers. There is no state
 * here: the remote parts are the images, built from the media host, and one embedded web page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { ContentScreenStyles as look } from '@/shared/content';
import { Picture } from '@/shared/picture';
import { AuthWebView } from '@/shared/webview';
import { Specimen } from './Specimen';

/**
 * The path is appended straight to the host setting, so that setting has to end with a slash. Both
 * sources are built once at module level and keep the same object from render to render.
 */
const thumbnail = { uri: `${settings.mediaHost}images/meditations/3.jpg` };
const film = { uri: `${settings.mediaHost}images/workouts/3.jpg` };

/** The content screen's looks, in rooms lower than a screen. */
export default function Players() {
  // The last sample is drawn three times from a list of button styles. Index 0 has no extra style,
  // gets the key green and shows 0:00 with Start; index 1 is grey and index 2 red, and both show
  // 4:07 with Finish. The keys are needed because the three rooms share one name. The order of the
  // list matters, since key, time and label are all chosen by index.
  return (
    <>
      <Room name="A page, with its header" height={420} light>
        <View style={look.header}>
          <BackButton />
          <Text style={look.headerTitle}>Sleep habits</Text>
        </View>
        <View style={look.content}>
          <AuthWebView url={`${settings.websiteBase}academy/sleep/habits/?embedded=true`} touchable />
        </View>
      </Room>
      <Room name="A meditation" height={620}>
        <BackButton dim />
        <View style={look.meditation}>
          <RemoteImage source={thumbnail} style={look.meditationIcon} />
          <Text style={look.meditationTitle}>Evening calm</Text>
          <Text style={look.meditationSubtitle}>Put on your headphones to start</Text>
          <View style={styles.progress}>
            <Text style={look.currentTime}>4:12</Text>
          </View>
        </View>
        <View style={look.afterMeditationSheet}>
          <Text style={look.afterMeditationSheetTitle}>What’s next?</Text>
          {['Go Back', 'Check your mood score', 'Add note to your journal'].map((name) => (
            <View key={name} style={look.afterButton}>
              <Text style={look.afterButtonText}>{name}</Text>
            </View>
          ))}
        </View>
      </Room>
      <Room name="A workout video" height={490}>
        <BackButton dim />
        <View style={look.workout}>
          <Text style={look.workoutTitle}>Full body strength</Text>
          <View style={look.workoutVideo}>
            <RemoteImage source={film} style={StyleSheet.absoluteFill} />
          </View>
          <Text style={[look.currentTime, look.currentTimeFinished]}>Finished!</Text>
          <View style={look.savedStatus}>
            <Text style={look.savedStatusText}>24 minutes of exercise saved!</Text>
            <View style={look.savedStatusBackButton}>
              <Text style={look.savedStatusBackButtonText}>Go Back</Text>
            </View>
          </View>
        </View>
      </Room>
      <Room name="A tour" height={640}>
        <BackButton dim />
        <View style={look.workout}>
          <Text style={look.workoutTitle}>App Tour</Text>
          <View style={look.tourVideo}>
            <RemoteImage source={film} style={StyleSheet.absoluteFill} />
          </View>
          <View style={look.tourActions}>
            <View style={[look.tourActionButton, look.tourActionButtonBig]}>
              <Text style={[look.tourActionButtonText, look.tourActionButtonBigText]}>Continue</Text>
            </View>
            <View style={look.tourActionButton}>
              <Text style={look.tourActionButtonText}>Skip</Text>
            </View>
          </View>
        </View>
      </Room>
      {([undefined, look.workoutProgressButtonGrey, look.workoutProgressButtonRed] as const).map((state, index) => (
        <Room key={index ? (index > 1 ? 'red' : 'grey') : 'green'} name="A guided workout" height={100}>
          <View style={look.workoutsTopHeader}>
            <BackButton dim />
            <View style={look.workoutProgramInfo}>
              <RemoteImage source={film} style={look.workoutProgramInfoThumbnail} />
              <Text style={look.workoutProgramInfoTitle}>Strength</Text>
            </View>
            <View style={look.workoutProgressTracker}>
              <Text style={look.workoutProgressTime}>{index ? '4:07' : '0:00'}</Text>
              <View style={[look.workoutProgressButton, state]}>
                <Text style={look.workoutProgressButtonText}>{index ? 'Finish' : 'Start'}</Text>
              </View>
            </View>
          </View>
        </Room>
      ))}
    </>
  );
}

/**
 * Gives the content styles a bounded space to fill. The outer view sets the height and clips what
 * runs over it, while the inner one carries the container style of the screen. The dark style is
 * added unless light is set, so a room without that prop is dark; with it, the style list holds
 * false, which React Native ignores.
 */
function Room({
  name,
  height,
  light,
  children,
}: {
  name: string;
  /**
   * In layout points; content taller than this is cut off, not scrolled.
   */
  height: number;
  light?: boolean;
  children: ReactNode;
}) {
  return (
    <Specimen name={name}>
      <View style={[styles.room, { height }]}>
        <View style={[look.container, !light && look.containerDark]}>{children}</View>
      </View>
    </Specimen>
  );
}

/**
 * Only the look of the button, with no action attached. Without dim the second style is undefined
 * and the arrow keeps its base style.
 */
function BackButton({ dim }: { dim?: boolean }) {
  return (
    <View style={look.backButton}>
      <Picture name="arrows/arrow_left.png" style={[look.backArrow, dim && look.backArrowDim]} />
    </View>
  );
}

/**
 * The negative margin widens a room by 14 points on each side, past the edges of its parent, and
 * the hidden overflow keeps tall content from covering the next sample.
 */
const styles = StyleSheet.create({
  room: { marginHorizontal: -14, overflow: 'hidden' },
  progress: { marginTop: 20 },
});
