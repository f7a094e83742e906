/*
 * Draws a frame for food content: a fixed salad photo at the back and, over it, a box with an
 * optional header and the children that the caller passes. The photo comes before the box in the
 * tree, so that the box is painted over it. The caller decides how faint the photo is and how
 * compact the box; nothing here keeps state or reacts to touch.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, View } from 'react-native';
import { mediaAddress } from '@/core/text/tables/media';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { styles } from './styles';

interface Props {
  /**
   * The header needs both a title and an icon; with only one of them it is left out entirely.
   */
  title?: string;
  icon?: PictureName;
  small?: boolean;
  /** How far the photo steps back. */
  dim?: StyleProp<ImageStyle>;
  children: ReactNode;
}

/** A box with a photo of food behind what it holds. */
export function PhotoBox({ title, icon, small, dim = styles.boxImageBackgroundImageDim, children }: Props) {
  return (
    <View style={styles.shadowBox}>
      <View style={styles.boxImageBackground}>
        <RemoteImage
          alt=""
          source={{ uri: mediaAddress('images/food/salad-bowl.jpg') }}
          style={[styles.boxImageBackgroundImage, dim]}
        />
        <View style={[styles.box, small && styles.boxSmall]}>
          {title && icon ? (
            <View style={styles.boxHeader}>
              <View style={styles.boxHeaderGraphic}>
                <View style={styles.boxHeaderGraphicCircle}>
                  <Picture name={icon} style={styles.boxHeaderGraphicCircleImage} />
                </View>
              </View>
              <View style={styles.boxHeaderContent}>
                <FittedText style={styles.boxHeaderTitle}>{title}</FittedText>
              </View>
            </View>
          ) : null}
          {children}
        </View>
      </View>
    </View>
  );
}
