// A browser draws every kind of picture itself.
export { Image as RemoteImage } from 'react-native';
export type { RemoteImageProps } from './types';
