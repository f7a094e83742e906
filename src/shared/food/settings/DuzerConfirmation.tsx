/*
 * Introduces the service that has nutritionists look at food photos, as a text over a food photo
 * with a button to a welcome video. PhotoBox supplies the photo and the frame, but gets no title
 * or icon, because the larger header is laid out here. The button hands the video's address to the
 * Content screen, and this component keeps no state of its own.
 */
import { Text, View } from 'react-native';
import { settings } from '@/settings';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { textShadow } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { PhotoBox } from '../PhotoBox';
import { styles } from '../styles';

interface Props {
  navigate: Navigation['navigate'];
  small?: boolean;
  /**
   * Leaves the photo behind the text brighter; the shadow on the words then has to keep them
   * readable.
   */
  bright?: boolean;
}

/** Plates are white, and so are the words. */
const shadow = textShadow(0.9, 0, 6);

/**
 * Joined once when the module loads and without adding a slash, so the setting has to be ready by
 * then and end in its own separator.
 */
const video = `${settings.mediaStorage}content/duzer/duzer_tips.mp4`;

/** Tells that people, not the phone, look at the photos of food. */
export function DuzerConfirmation({ navigate, small, bright }: Props) {
  // Later styles win, so the small variant has to stand last.
  const text = [shadow, styles.duzerContentTitleText, small && styles.duzerContentTitleTextSmall];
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
