// Browsers render all kinds of images themselves.
export { Image as RemoteImage } from 'react-native';
export type { RemoteImageProps } from './types';
