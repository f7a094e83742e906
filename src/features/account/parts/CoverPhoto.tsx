import { StyleSheet } from 'react-native';
import type { User } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';

/** The user's cover picture, blurred, behind everything else in its container. */
export function CoverPhoto({ viewer, blur, opacity }: { viewer: User | null; blur: number; opacity: number }) {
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
