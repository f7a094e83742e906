import { memo, useEffect, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { type Drawing, findDrawing, loadDrawing, type PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { Shapes } from './Shapes';

export interface PictureProps {
  name: PictureName;
  /** As for an image: size, `tintColor`, `resizeMode`, corners. Without a size the picture has its natural one. */
  style?: StyleProp<ImageStyle>;
  tint?: string;
  fit?: Drawing['fit'];
  /** Without a label, the picture is decoration, and screen readers skip it. */
  accessibilityLabel?: string;
}

/** Draws a picture that ships with the app. Use it like an `Image`. */
export const Picture = memo(function Picture({ name, style, tint, fit, accessibilityLabel }: PictureProps) {
  const drawing = useDrawing(name);
  const { tintColor, resizeMode, objectFit: _, overlayColor: __, ...box } = StyleSheet.flatten(style) ?? {};
  const color = tint ?? (typeof tintColor === 'string' ? tintColor : undefined);
  const modeFit =
    resizeMode === 'contain' || resizeMode === 'cover' || resizeMode === 'stretch' ? resizeMode : undefined;
  // VoiceOver reads only what is `accessible`. TalkBack reads every label, and would also stop at an `accessible` picture
  // inside a button.
  const named = accessibilityLabel
    ? ({ role: 'img', accessible: isIos, accessibilityLabel } as const)
    : ({ 'aria-hidden': true, importantForAccessibility: 'no' } as const);
  return (
    <View {...named} style={[styles.picture, drawing && naturalSize(drawing, box), box]} pointerEvents="none">
      {drawing ? <Shapes drawing={drawing} tint={color} fit={fit ?? modeFit ?? drawing.fit} /> : null}
    </View>
  );
});

/** The drawing, or nothing while its folder loads. */
function useDrawing(name: PictureName): Drawing | undefined {
  const [, setArrived] = useState('');
  const drawing = findDrawing(name);
  const missing = !drawing;
  useEffect(() => {
    if (!missing) return;
    let open = true;
    loadDrawing(name).then(() => open && setArrived(name));
    return () => {
      open = false;
    };
  }, [missing, name]);
  return drawing;
}

/**
 * If the style has no size, returns the picture's own size. If the style has only a width or only a height, returns the
 * aspect ratio.
 */
function naturalSize({ width, height }: Drawing, box: ImageStyle): ImageStyle {
  if (box.position === 'absolute' || box.flex !== undefined) return {};
  if (box.width === undefined && box.height === undefined) return { width, height };
  return box.width === undefined || box.height === undefined ? { aspectRatio: width / height } : {};
}

const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
});
