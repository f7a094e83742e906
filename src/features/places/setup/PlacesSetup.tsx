/*
 * Shows the benefits of tracking over a dark background, with buttons to turn it on or leave. It
 * serves both a full screen and a tab, and the props decide the background, the spacing and which
 * buttons and notes appear. Turning on is left to `useActivation`, which receives all the props
 * and returns the busy state and the function for the button. Whether tracking has been finished
 * is told from outside, so the parent has to set `finished` once setup is complete.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { useInsets } from '@/platform/insets';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { placesTracking } from '@/platform/placesTracking';
import { RemoteImage } from '@/platform/RemoteImage';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { settings } from '@/settings';
import { TAB_BAR_HEIGHT } from '@/shared/home';
import { Picture } from '@/shared/picture';
import { centred, defineSheet, fill, GUTTER, ifSmall, square, ThemeProvider, textSize } from '@/shared/styling';
import { Button, Page } from '@/shared/ui';
import { type ActivationOptions, useActivation } from './useActivation';
import { TRACKING_UNAVAILABLE_TEXT } from './useTracking';

/**
 * Each line also serves as its React key, so no two may be the same.
 */
const BENEFITS = [
  '• Track when you stay at home or go out',
  '• Log restaurants and other places you visit',
  '• Automatically detects walking or running',
  '• See maps & timelines in your reports',
  '• See all the cities & countries you visited',
  '• Keep complete control of your privacy',
];

/**
 * Extends the options of `useActivation`, so the callbacks for that hook travel through this
 * component without being named in it.
 */
interface Props extends ActivationOptions {
  /**
   * Leaves room for the tab bar instead of the bottom inset, and hides the back button until setup
   * is finished.
   */
  inTab?: boolean;
  /** Whether the tab is visible. Hidden tabs stay mounted. */
  showing?: boolean;
  /**
   * Removes the button that turns tracking on, and changes "Maybe later" to "Continue".
   */
  finished?: boolean;
  /** Whether the user has turned tracking off. Such a user already knows which permissions tracking needs. */
  disabled?: boolean;
  /**
   * Without it there is no back button, whatever the other props say.
   */
  handleBackPress?: () => void;
}

/** Explains what tracking is good for, and turns it on. Always dark. */
export function PlacesSetup(props: Props) {
  // `showing` defaults to true, so a full screen need not pass it.
  const { fullscreen, inTab, showing = true, finished, disabled, handleBackPress } = props;
  // This component renders the `ThemeProvider` itself and so stands outside it: a context read
  // here would give the parent's theme, not the dark one set below.
  const styles = sheet();
  const { top, bottom } = useInsets();
  const { busy, activate } = useActivation(props);
  // Read anew on each render but not watched: a change of it does not render this component by
  // itself.
  const { available } = placesTracking;
  // The status bar style is rendered only while showing, so a hidden tab that stays mounted does
  // not hold on to one. Outside full screen the background is a remote picture, and the black of
  // `panel` is what shows until it has loaded. If tracking is unavailable, a message takes the
  // place of the activation button. The note about location access is left out in full screen, for
  // users who turned tracking off, and where tracking is unavailable.
  return (
    <ThemeProvider light={false}>
      <View style={styles.panel}>
        {showing && <StatusBarStyle />}
        {!inTab && <NavigationBarStyle />}
        {fullscreen ? (
          <Picture name="gradients/gradient_radial_top.png" tint="#14456e" style={fill} />
        ) : (
          <RemoteImage
            source={{ uri: `${settings.mediaHost}images/places/earth.jpg` }}
            resizeMode="cover"
            style={fill}
          />
        )}
        <Page bounces={false}>
          <View style={[styles.stage, { marginTop: top }]}>
            <Picture name="places/icon.png" style={styles.icon} />
          </View>
          <View style={[styles.bar, { paddingBottom: (inTab ? TAB_BAR_HEIGHT : bottom) + 20 }]}>
            <Text role="heading" style={styles.title}>
              Places Timeline
            </Text>
            {BENEFITS.map((benefit) => (
              <Text key={benefit} style={styles.benefit}>
                {benefit}
              </Text>
            ))}
            <View style={styles.actions}>
              {!available && (
                <Text role="alert" style={styles.unavailable}>
                  {TRACKING_UNAVAILABLE_TEXT}
                </Text>
              )}
              {available && !finished && (
                <Button
                  label={busy ? 'Activating...' : `${fullscreen ? 'Enable' : 'Turn on'} your places tracking`}
                  icon="icons/icon_location.png"
                  busy={busy}
                  onPress={activate}
                  style={styles.activate}
                />
              )}
              {handleBackPress && (finished || !inTab) && (
                <Button kind="secondary" label={finished ? 'Continue' : 'Maybe later'} onPress={handleBackPress} />
              )}
              {available && !fullscreen && !disabled && (
                <Text style={styles.note}>
                  {
                    'For Places tracking to work automatically in the background with accurate detection, location\u00a0access must be set to "Always allow."'
                  }
                </Text>
              )}
            </View>
          </View>
        </Page>
      </View>
    </ThemeProvider>
  );
}

/**
 * `stage` grows into the free height and so pushes `bar` to the bottom; when the content is taller
 * than the screen, there is nothing left to grow into. The icon takes 32% of the window's width:
 * 390 gives 124.8, rounded to 125. Title and benefits change font size and line height together
 * through `textSize`, so small screens get both values from the same pair.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: { flex: 1, backgroundColor: '#000' },
  stage: { flexGrow: 1, ...centred, paddingVertical: ifSmall(16, 32) },
  // Rounded, because the round edge of the picture is cut off if its size is not a whole number.
  icon: square(Math.round(0.32 * getSizes().windowWidth)),
  bar: {
    gap: ifSmall(2, 6),
    paddingHorizontal: GUTTER + 4,
    paddingTop: ifSmall(18, 28),
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  title: { ...text.title, ...ifSmall(textSize(22, 27), textSize(28, 34)), marginBottom: 6 },
  benefit: { ...text.body, ...ifSmall(textSize(14, 19), textSize(16, 23)), color: '#cfe3f1' },
  actions: { gap: 10, marginTop: ifSmall(14, 22) },
  activate: { flexDirection: 'row-reverse', paddingHorizontal: 12 },
  note: { ...text.caption, marginTop: 4, textAlign: 'center', color: colors.textMuted },
  unavailable: { ...text.label, marginBottom: 8, color: colors.fair },
}));
