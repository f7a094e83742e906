import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { inBrowser } from '@/platform/os';

const { windowWidth } = getSizes();
/** The average width of a letter, as a share of the type size. */
const LETTER = 0.5;

type Props = Omit<TextProps, 'style'> & { children: string; style: TextStyle };

/** A text from outside in one line between the page's edges. It shrinks to fit; browsers need the size worked out. */
export function OneLine({ children, style, ...props }: Props) {
  const { fontSize = 14 } = StyleSheet.flatten(style);
  const fitting = (windowWidth - 48) / (children.length * LETTER);
  return (
    <Text
      {...props}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[style, inBrowser && fitting < fontSize && { fontSize: fitting }]}
    >
      {children}
    </Text>
  );
}
