import type { ImageStyle, StyleProp } from 'react-native';
import { Picture } from '@/shared/picture';
import { WATERMARKS } from '../frame/Watermark';
import type { Card } from '../layoutGroup';
import { pt } from '../parts/measures';

/** Whether the card shows the service's name, which only appears together with the app's own logo. */
export const showsServiceName = ({ item, watermarkCycle }: Card): boolean =>
  item?.service === 'strava' && watermarkCycle === WATERMARKS.logo;

export const StravaMark = ({ color, style }: { color?: string; style?: StyleProp<ImageStyle> }) => (
  <Picture
    name="logos/strava_text.png"
    accessibilityLabel="Strava"
    tint={color}
    style={[{ width: pt(60), height: pt(15) }, style]}
  />
);
