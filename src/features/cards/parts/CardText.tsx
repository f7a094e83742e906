import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { bold, inkBlue, lazySheet, medium, textShadow } from '@/shared/styling';
import { pt } from './measures';

/** Whether the card has a light background, so that its texts and icons have to be dark. */
export const LightBackgroundContext = createContext(false);

/** Colours of texts on a dark card. They grade a value, or stand for a subject such as sleep. */
export const textColors = {
  green: '#4be08f',
  /** The green of large figures, and of texts on a map. Small texts on a card need the brighter `green`. */
  good: '#18ad69',
  orange: '#ffae5c',
  red: '#ff6b7a',
  heart: '#ff5577',
  sleep: '#09a0ff',
  mind: '#bd48ff',
  ice: '#72f1f1',
} as const;

export const DARK_TEXT_COLOR = '#14283a';

const size = (points: number) => ({ fontSize: pt(points), lineHeight: pt(points * (points > 30 ? 1.1 : 1.28)) });

const kinds = lazySheet({
  hero: { fontFamily: bold, ...size(68), letterSpacing: pt(-1) },
  title: { fontFamily: bold, ...size(25) },
  heading: { fontFamily: bold, ...size(17) },
  strong: { fontFamily: bold, ...size(13) },
  body: { fontFamily: medium, ...size(14) },
  label: { fontFamily: medium, ...size(11), letterSpacing: pt(1.3) },
  note: { fontFamily: medium, ...size(11) },
});

const styles = lazySheet({
  light: { color: '#fff' },
  lightQuiet: { color: 'rgba(255,255,255,0.76)' },
  dark: { color: DARK_TEXT_COLOR },
  darkQuiet: { color: inkBlue(0.7) },
  lifted: textShadow(0.25),
  centered: { textAlign: 'center' },
  bold: { fontFamily: bold },
});

export interface CardTextProps {
  kind?: keyof typeof kinds;
  /** In points, for a card that is 390 points wide. */
  size?: number;
  color?: string;
  /** A paler colour, which is the default for labels and notes. */
  quiet?: boolean;
  centered?: boolean;
  /** Removes the shadow that makes light text readable on a map or photo. */
  flat?: boolean;
  /** Longer text is truncated. With "fit", it is shrunk to one line instead. */
  lines?: number | 'fit';
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** Every text of a card. It ignores the system's text size, because a card can't grow. */
export function CardText({ kind = 'body', size: points, color, lines, style, children, ...look }: CardTextProps) {
  const onLight = useContext(LightBackgroundContext);
  const quiet = look.quiet ?? (kind === 'label' || kind === 'note');
  const looks = [
    kinds[kind],
    onLight ? (quiet ? styles.darkQuiet : styles.dark) : quiet ? styles.lightQuiet : styles.light,
    !onLight && !look.flat && styles.lifted,
    look.centered && styles.centered,
    points !== undefined && size(points),
    color !== undefined && { color },
    style,
  ];
  const Written = lines === 'fit' ? FittedText : Text;
  return (
    <Written allowFontScaling={false} numberOfLines={lines === 'fit' ? 1 : lines} style={looks}>
      {children}
    </Written>
  );
}

/** A part of a text that stands out. */
export const BoldText = ({ color, children }: { color?: string; children: ReactNode }) => (
  <Text style={[styles.bold, color !== undefined && { color }]}>{children}</Text>
);
