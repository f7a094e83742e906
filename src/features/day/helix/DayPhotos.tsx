/*
 * Stacks a day's photos below each other with their captions, giving each the same width and a
 * height that keeps its proportions.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { RemoteImage } from '@/platform/RemoteImage';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

export interface DayPhoto {
  id: string;
  largeUrl?: string;
  /** Pixels. */
  width?: number;
  height?: number;
  /**
   * Also serves as the photo's accessibility label, with 'Photo' in its place when missing or
   * empty.
   */
  caption?: string;
}

interface Props {
  photos: readonly DayPhoto[];
  light?: boolean;
}

const SIDE = 12;
/**
 * Measured once when the module loads; a window of 750 points leaves 726 between the two margins.
 */
const WIDTH = getSizes().windowWidth - 2 * SIDE;

function renderPhoto({ id, largeUrl, width, height, caption }: DayPhoto, light?: boolean) {
  const styles = sheet(light);
  // If either size is missing or zero, the photo becomes a square, which also avoids dividing by
  // zero. 4000 by 3000 gives 0.75, so 544.5 points at a width of 726.
  const proportion = width && height ? height / width : 1;
  return (
    <View key={id} style={styles.photo}>
      <RemoteImage
        source={{ uri: largeUrl }}
        resizeMode="cover"
        accessible
        accessibilityLabel={caption || 'Photo'}
        style={[styles.image, { height: WIDTH * proportion }]}
      />
      {caption ? <Text style={styles.caption}>{caption}</Text> : null}
    </View>
  );
}

/** The day's photos, each as wide as the screen. */
export const DayPhotos = memo(function DayPhotos({ photos, light }: Props) {
  const styles = sheet(light);
  if (!photos.length) return null;
  return <View style={styles.photos}>{photos.map((photo) => renderPhoto(photo, light))}</View>;
});

const sheet = defineSheet(({ colors }) => ({
  photos: { marginHorizontal: SIDE, gap: 16 },
  photo: { gap: 8 },
  image: { width: WIDTH, borderRadius: 12 },
  caption: { fontFamily: fonts.regular, fontSize: 14, textAlign: 'center', color: colors.text },
}));
