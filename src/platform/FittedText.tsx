import { Text, type TextProps } from 'react-native';
import { isIos } from './os';

/** An iPhone takes a line that is a hair taller than its box for one that does not fit, and writes it tiny. */
const ownLineHeight = { lineHeight: undefined };

/** Text that is written smaller where its room is too narrow: one line, unless it is given more. */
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
