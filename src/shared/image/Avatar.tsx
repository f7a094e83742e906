import type { ImageStyle, StyleProp } from 'react-native';
import { circle } from '@/shared/styling';
import { FallbackImage } from './FallbackImage';

/** Somebody's photo in a circle, or a silhouette. */
export function Avatar({ uri, size, style }: { uri?: string; size: number; style?: StyleProp<ImageStyle> }) {
  // A picture that failed is not tried again, so a new address needs a new element.
  return <FallbackImage key={uri} source={{ uri }} style={[circle(size), style]} />;
}
