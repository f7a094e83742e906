import { View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { centred, circle, square } from '@/shared/styling';

interface Props {
  /** The start of the icon's URL, before the size and ".png". If it is missing, the icon's space stays empty. */
  prefix?: string;
  size: number;
  /** The size of the requested file. */
  pixels?: 32 | 64 | 88;
  tint?: string;
}

export function CategoryIcon({ prefix, size, pixels = 64, tint = '#fff' }: Props) {
  if (!prefix) return <View style={square(size)} />;
  return <RemoteImage source={{ uri: `${prefix}${pixels}.png` }} tintColor={tint} style={square(size)} />;
}

/** The icon in white, on a disc of the given color and size. */
export function CategoryDot({ color, size, ...icon }: Omit<Props, 'tint'> & { color: string }) {
  return (
    <View style={[circle(size), centred, { backgroundColor: color }]}>
      <CategoryIcon {...icon} size={Math.round(0.66 * size)} />
    </View>
  );
}
