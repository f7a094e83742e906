import { StyleSheet } from 'react-native';
import type { User } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { FallbackImage } from '@/shared/image';
import { circle } from '@/shared/styling';

export function Avatar({ photoUrl, size }: Pick<User, 'photoUrl'> & { size: number }) {
  // A picture that failed once is not tried again: a new address needs a new one.
  return <FallbackImage key={photoUrl} source={{ uri: photoUrl || undefined }} style={circle(size)} />;
}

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
