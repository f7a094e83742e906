import type { ImageStyle, StyleProp } from 'react-native';
import { circle } from '@/shared/styling';
import { FallbackImage } from './FallbackImage';

/** A user's photo in a circle, or a silhouette. */
export function Avatar({ uri, size, style }: { uri?: string; size: number; style?: StyleProp<ImageStyle> }) {
  // After an error the image doesn't try again, so a new URL needs a new element.
  return <FallbackImage key={uri} source={{ uri }} style={[circle(size), style]} />;
}
