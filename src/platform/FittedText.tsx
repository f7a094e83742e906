import { Text, type TextProps } from 'react-native';
import { isIos } from './os';

/**
 * On iOS, `adjustsFontSizeToFit` makes a text tiny if its line height is slightly larger than its box. So the line height
 * of the style is removed, and the font's own one applies.
 */
const ownLineHeight = { lineHeight: undefined };

/** A text that shrinks until it fits its box: in one line, unless `numberOfLines` allows more. */
export function FittedText({ style, ...props }: TextProps) {
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.5}
      {...props}
      style={isIos ? [style, ownLineHeight] : style}
    />
  );
}
