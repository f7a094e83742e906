/*
 * Puts its children into a dark, rounded box over a faded photo, below an optional header with an
 * icon and a title. The photo is rendered before the content, so the content is painted on top of
 * it.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, View } from 'react-native';
import { mediaAddress } from '@/core/text/tables/media';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import {
  centred,
  circle,
  croppedToFill,
  dropShadow,
  fill,
  iconStyle,
  ifSmall,
  lazySheet,
  medium,
  square,
  textSize,
} from '@/shared/styling';

interface Props {
  /**
   * The header needs both `title` and `icon`; with only one of them, neither is shown.
   */
  title?: string;
  icon?: PictureName;
  /**
   * Reduces the padding around the header and the children from 14 to 10 points.
   */
  small?: boolean;
  /** Replaces the style that dims the photo. */
  dim?: StyleProp<ImageStyle>;
  children: ReactNode;
}

/** A box with a photo of food in the background. */
export function PhotoBox({ title, icon, small, dim = styles.boxImageBackgroundImageDim, children }: Props) {
  // The shadow sits on the outer view and the clipping on the inner one, because on iOS `overflow:
  // 'hidden'` would cut off a view's own shadow. Both have a radius of 16, so the shadow follows
  // the corners. `dim` comes last in the photo's styles and overrides the opacity of 0.5, by
  // default with 0.16. A `dim` without an opacity leaves the photo at 0.5.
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

/**
 * The default of `dim` refers to this sheet from above its declaration. That works because
 * defaults are evaluated when the component is called, not when the module loads.
 */
const styles = lazySheet({
  shadowBox: { marginHorizontal: 8, marginVertical: 8, borderRadius: 16, ...dropShadow(0.3, 4, 10) },
  boxImageBackground: { borderRadius: 16, overflow: 'hidden', backgroundColor: '#0b0e11' },
  boxImageBackgroundImage: { ...fill, ...croppedToFill, opacity: 0.5 },
  boxImageBackgroundImageDim: { opacity: 0.16 },
  box: { padding: 14 },
  boxSmall: { padding: 10 },
  boxHeader: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  boxHeaderContent: { flex: 1 },
  boxHeaderGraphic: { ...square(40), ...centred, marginRight: 12 },
  boxHeaderGraphicCircle: { ...circle(40), ...centred, backgroundColor: 'rgba(255,255,255,0.2)' },
  boxHeaderGraphicCircleImage: iconStyle(24),
  boxHeaderTitle: { fontFamily: medium, ...ifSmall(textSize(16, 20), textSize(18, 22)), color: '#fff' },
});
