import { Text } from 'react-native';
import { mediaAddress } from '@/core/text/tables/media';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { styles } from './styles';

export interface Guide {
  text: string;
  /** Over the page. */
  title: string;
  /** Below the website's address. */
  page: string;
  /** Below the media host's address. */
  cover: string;
}

/** A large picture that leads to something to read. */
export function GuideButton({ guide, navigate }: { guide: Guide; navigate: Navigation['navigate'] }) {
  const { text, title, page, cover } = guide;
  const url = `${settings.websiteBase}${page}?embedded=true&in_app=true`;
  return (
    <Touchable
      label={text}
      onPress={() => navigate('Content', { url, title })}
      style={styles.bigGuideButton}
      pressedOpacity={0.8}
    >
      <RemoteImage alt="" source={{ uri: mediaAddress(cover) }} style={styles.bigGuideButtonBackgroundImage} />
      <Text style={[styles.bigGuideButtonBadge, styles.bigGuideButtonBadgeText]}>READ THE GUIDE</Text>
      <Text style={styles.bigGuideButtonTitle}>{text}</Text>
      <Picture name="arrows/arrow_white.png" style={styles.bigGuideButtonArrow} />
    </Touchable>
  );
}
