/*
 * Draws a guide as a large cover picture with a badge, a title and an arrow, and opens its page in
 * the Content screen when pressed. The guide record supplies what differs between buttons: its
 * cover becomes an address on the media host, and its page a web address with two query
 * parameters.
 */
import { StyleSheet, Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { mediaAddress } from '@/core/text/tables/media';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  croppedToFill,
  fill,
  iconStyle,
  ifSmall,
  medium,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';

export interface Guide {
  /**
   * Drawn over the cover, and also the label of the button.
   */
  text: string;
  /** The title of the screen that shows the page. */
  title: string;
  /** The path on the website. */
  page: string;
  /** The path of the picture on the media host. */
  cover: string;
}

/** A large picture that opens a guide. */
export function GuideButton({ guide, navigate }: { guide: Guide; navigate: Navigation['navigate'] }) {
  const { text, title, page, cover } = guide;
  // The parts are joined as they stand: a slash between base and page has to come from one of
  // them, and a page must not bring its own query, because the question mark is added here.
  const url = `${settings.websiteBase}${page}?embedded=true&in_app=true`;
  // Later children are painted over earlier ones, so the order matters: photo, then shade, then
  // the texts and the arrow. If the shade came last, it would cover the texts too.
  return (
    <Touchable
      label={text}
      onPress={() => navigate('Content', { url, title })}
      style={styles.bigGuideButton}
      pressedOpacity={0.8}
    >
      <RemoteImage alt="" source={{ uri: mediaAddress(cover) }} style={styles.bigGuideButtonBackgroundImage} />
      <Picture name="gradients/gradient_bottom.png" style={styles.shade} />
      <Text style={[styles.bigGuideButtonBadge, styles.bigGuideButtonBadgeText]}>READ THE GUIDE</Text>
      <Text style={styles.bigGuideButtonTitle}>{text}</Text>
      <Picture name="arrows/arrow_white.png" style={styles.bigGuideButtonArrow} />
    </Touchable>
  );
}

const { ipx } = getSizes();

const styles = StyleSheet.create({
  bigGuideButton: {
    height: ipx ? 150 : 132,
    borderRadius: 14,
    overflow: 'hidden',
    marginHorizontal: 8,
    marginBottom: 8,
    padding: 16,
    justifyContent: 'flex-end',
    backgroundColor: '#171e30',
  },
  bigGuideButtonBackgroundImage: { ...fill, ...croppedToFill, opacity: 0.6 },
  // Many covers show white plates, on which the white text could not be read.
  shade: { ...fill, tintColor: '#070b14' },
  bigGuideButtonBadge: {
    alignSelf: 'flex-start',
    borderRadius: 9,
    paddingHorizontal: 8,
    paddingVertical: 2,
    marginBottom: 6,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  bigGuideButtonBadgeText: { ...textStyle(medium, 9), letterSpacing: 1.2 },
  bigGuideButtonTitle: {
    fontFamily: bold,
    ...ifSmall(textSize(20, 24), textSize(24, 28)),
    color: '#fff',
    marginRight: 32,
    ...textShadow(0.5, 1, 6),
  },
  bigGuideButtonArrow: { ...iconStyle(24), position: 'absolute', right: 16, bottom: 20 },
});
