/*
 * Renders an introduction card for food photos: a picture beside a title, a short text and a
 * button that opens a video. It keeps no state and leaves the navigation to the function that the
 * parent passes. `small` and `bright` adjust its look.
 */
import { Text, View } from 'react-native';
import { settings } from '@/settings';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  buttonShape,
  centred,
  ifSmall,
  lazySheet,
  medium,
  square,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { PhotoBox } from './PhotoBox';

interface Props {
  navigate: Navigation['navigate'];
  small?: boolean;
  bright?: boolean;
}

/** White text on photos of white plates needs a shadow. */
const shadow = textShadow(0.9, 0, 6);

/**
 * Built once, when the module loads. No slash is added after `mediaStorage`, so the setting has to
 * end with one.
 */
const video = `${settings.mediaStorage}content/duzer/duzer_tips.mp4`;

/** Explains that people, not the phone, look at the photos of food. */
export function DuzerConfirmation({ navigate, small, bright }: Props) {
  // Later styles win, so the small variant replaces the size 15 and line height 20 with 13 and 17
  // and keeps the font, colour and shadow.
  const text = [shadow, styles.duzerContentTitleText, small && styles.duzerContentTitleTextSmall];
  // Sets how strongly the photo behind the text shows: an opacity of 0.58 if bright, otherwise
  // 0.16.
  const dim = bright ? styles.boxImageBackgroundImageBright : styles.boxImageBackgroundImageDim;
  return (
    <PhotoBox small={small} dim={dim}>
      <View style={styles.duzerHeader}>
        <View style={[styles.boxHeaderGraphic, styles.boxHeaderGraphicBig]}>
          <Picture name="meals/duzer.png" style={styles.boxHeaderGraphicBigDuzerIcon} />
        </View>
        <View style={styles.duzerContent}>
          <Text style={[styles.boxHeaderTitle, shadow]}>Food DUZER</Text>
          <View style={styles.duzerContentTitle}>
            <Text style={text}>
              Just add photos of your food. Your team of expert nutritionists will analyze the meal, saving you valuable
              time and providing daily feedback.
            </Text>
          </View>
          <Touchable
            label="Tips & Welcome Video"
            onPress={() => navigate('Content', { video, title: 'Food Tracking Tips' })}
            style={styles.duzerGuideButton}
          >
            <Text style={[styles.duzerGuideButtonText, shadow]}>Tips & Welcome Video</Text>
          </Touchable>
        </View>
      </View>
    </PhotoBox>
  );
}

/**
 * `boxHeaderGraphicBig` comes after `boxHeaderGraphic` in the component, so its 72 replaces the 40
 * while the centring and the margin stay. `minHeight: 0` has to follow the button shape, or it
 * could not override a minimum height from there.
 */
const styles = lazySheet({
  boxImageBackgroundImageDim: { opacity: 0.16 },
  boxImageBackgroundImageBright: { opacity: 0.58 },
  boxHeaderGraphic: { ...square(40), ...centred, marginRight: 12 },
  boxHeaderGraphicBig: square(72),
  boxHeaderGraphicBigDuzerIcon: { ...square(72), borderRadius: 16 },
  boxHeaderTitle: { fontFamily: medium, ...ifSmall(textSize(16, 20), textSize(18, 22)), color: '#fff' },
  duzerHeader: { flexDirection: 'row', alignItems: 'center' },
  duzerContent: { flex: 1 },
  duzerContentTitle: { marginBottom: 8 },
  duzerContentTitleText: textStyle(medium, 15, '#fff', 20),
  duzerContentTitleTextSmall: { fontSize: 13, lineHeight: 17 },
  duzerGuideButton: { ...buttonShape('#0d70f7'), minHeight: 0, padding: ifSmall(6, 10), alignSelf: 'flex-start' },
  duzerGuideButtonText: { fontFamily: medium, ...ifSmall(textSize(12, 14), textSize(13, 15)), color: '#fff' },
});
