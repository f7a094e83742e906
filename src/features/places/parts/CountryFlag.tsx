/*
 * Shows the flag image that the media host stores under the country's code.
 */
import { type ImageStyle, type StyleProp, View } from 'react-native';
import { path } from '@/core/api';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';

interface Props {
  code?: string;
  width: number;
  height: number;
  style?: StyleProp<ImageStyle>;
}

export function CountryFlag({ code, width, height, style }: Props) {
  const box = [{ width, height, borderRadius: 4 }, style];
  // Without a code, an empty box of the same size keeps the layout around it unchanged.
  if (!code) return <View style={box} />;
  const uri = settings.mediaHost + path`images/places/flags/${code}.png`;
  return <RemoteImage source={{ uri }} resizeMode="cover" style={box} />;
}
