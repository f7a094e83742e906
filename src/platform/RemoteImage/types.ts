import type { ImageProps } from 'react-native';

export interface RemoteImageProps
  extends Pick<
    ImageProps,
    'style' | 'alt' | 'accessible' | 'accessibilityLabel' | 'blurRadius' | 'onLayout' | 'testID'
  > {
  /** The address of an image on the web, in the photo library, or in a file that was just taken or picked. */
  source: { uri?: string };
  resizeMode?: 'cover' | 'contain' | 'stretch';
  tintColor?: string;
  onLoad?: () => void;
  onError?: () => void;
}
