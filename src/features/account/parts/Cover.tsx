import { StyleSheet } from 'react-native';
import type { User } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';

/** The person's cover picture, blurred, behind all else in the box that it stands in. */
export function Cover({ viewer, blur, opacity }: { viewer: User | null; blur: number; opacity: number }) {
  if (!viewer?.blurredBackground) return null;
  return (
    <RemoteImage
      alt=""
      source={{ uri: viewer.blurredBackground }}
      blurRadius={blur}
      resizeMode="cover"
      style={[StyleSheet.absoluteFill, { opacity }]}
    />
  );
}
