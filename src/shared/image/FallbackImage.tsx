import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';

interface Props {
  /** A URL, or a picture that ships with the app. */
  source?: { uri?: string | null } | PictureName;
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
  onSuccess?: () => void;
  accessibilityLabel?: string;
}

/** A remote image, replaced by the avatar if it has no URL or fails to load. */
export function FallbackImage({ source, style, onError, onSuccess, accessibilityLabel }: Props) {
  const [loadedCorrectly, setLoadedCorrectly] = useState(true);
  if (typeof source === 'string')
    return <Picture name={source} style={style} accessibilityLabel={accessibilityLabel} />;
  if (!loadedCorrectly || !source?.uri)
    return <Picture name="avatar.png" style={style} accessibilityLabel={accessibilityLabel} />;
  const handleError = () => {
    setLoadedCorrectly(false);
    onError?.();
  };
  return (
    <RemoteImage
      source={{ uri: source.uri }}
      style={style}
      onError={handleError}
      onLoad={onSuccess && (() => onSuccess())}
      accessibilityLabel={accessibilityLabel}
      accessible={!!accessibilityLabel}
    />
  );
}
