import { type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { textColorOn } from '@/core/text/colors';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { iconStyle, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { CardText, DARK_TEXT_COLOR, LightBackgroundContext } from './CardText';
import { absoluteFromBottom, absoluteFromTop, MARGIN, pt, row } from './measures';

type Box = StyleProp<ViewStyle>;

/** An icon. By default, it has the colour of the card's texts. `size` is in points, for a card that is 390 points wide. */
export function Icon({ name, size, color }: { name: PictureName; size: number; color?: string }) {
  const onLight = useContext(LightBackgroundContext);
  return <Picture name={name} style={iconStyle(pt(size), color ?? (onLight ? DARK_TEXT_COLOR : '#fff'))} />;
}

interface TitleProps {
  icon?: PictureName;
  iconColor?: string;
  /** A line of text above the title, such as "2026 ANNUAL REPORT". */
  over?: string;
  title: string;
  subtitle?: string | false;
  /** The colour of the line over or under the title. */
  accent?: string;
  size?: number;
  children?: ReactNode;
}

/** The top left corner: what the card shows, and for which time. It leaves room for the watermark. */
export function Title({ icon, iconColor, over, title, subtitle, accent, size, children }: TitleProps) {
  const line = (text: string | false | undefined) =>
    text ? (
      <CardText kind="label" color={accent} lines="fit">
        {text}
      </CardText>
    ) : null;
  return (
    <View style={styles.title}>
      {icon && <Icon name={icon} size={34} color={iconColor} />}
      <View style={styles.titleTexts}>
        {line(over)}
        <CardText kind="title" size={size} lines="fit">
          {title}
        </CardText>
        {line(subtitle)}
        {children}
      </View>
    </View>
  );
}

interface StatProps {
  label: string;
  /** Without a value, nothing is rendered. */
  value: string | false | undefined;
  unit?: string;
  size?: number;
  color?: string;
  labelColor?: string;
  style?: Box;
  children?: ReactNode;
}

/** A figure under its name. */
export function Stat({ label, value, unit, size = 24, color, labelColor, style, children }: StatProps) {
  if (!value) return null;
  return (
    <View style={style}>
      <CardText kind="label" size={10} color={labelColor} lines={1}>
        {label}
      </CardText>
      <ValueWithUnit value={value} unit={unit} size={size} color={color} />
      {children}
    </View>
  );
}

/** A value, and its unit smaller beside it. */
export function ValueWithUnit({
  value,
  unit,
  size,
  color,
}: {
  value: string;
  unit?: string;
  size: number;
  color?: string;
}) {
  return (
    <CardText kind={size > 50 ? 'hero' : 'title'} size={size} color={color} lines={1}>
      {value}
      {unit ? (
        <CardText size={Math.max(12, size * 0.34)} quiet style={styles.unit}>
          {unit}
        </CardText>
      ) : null}
    </CardText>
  );
}

interface PillProps {
  color?: string;
  size?: number;
  style?: Box;
  children: string;
}

/** Text on a rounded background. */
export function Pill({ color = 'rgba(4,17,28,0.7)', size = 12, style, children }: PillProps) {
  return (
    <View style={[styles.pill, { backgroundColor: color }, style]}>
      <CardText kind="strong" size={size} color={textColorOn(color, true)} flat lines={1} style={styles.pillText}>
        {children}
      </CardText>
    </View>
  );
}

/** A pill in place of a title, over a photo or a map. */
export const TitlePill = (props: Omit<PillProps, 'style'>) => (
  <View style={styles.titlePill}>
    <Pill size={13} {...props} />
  </View>
);

/** One quiet line along the lower edge, such as where the data comes from. */
export const Footnote = ({ children }: { children: string }) => (
  <View style={styles.footnote}>
    <CardText kind="label" size={9.5} centered lines="fit">
      {children}
    </CardText>
  </View>
);

interface ButtonProps {
  title: string;
  /** The text for screen readers, if the title alone doesn't say enough. */
  label?: string;
  onPress: () => void;
  color?: string;
  size?: number;
  style?: Box;
}

export function CardButton({ title, label = title, onPress, color = '#0b6be3', size = 14, style }: ButtonProps) {
  const shape = { backgroundColor: color, paddingVertical: pt(size * 0.62), paddingHorizontal: pt(size * 1.2) };
  return (
    <Touchable label={label} onPress={onPress} style={[styles.button, shape, style]}>
      <CardText kind="strong" size={size} color={textColorOn(color, true)} flat lines={1}>
        {title}
      </CardText>
    </Touchable>
  );
}

const styles = lazySheet({
  title: { ...absoluteFromTop(pt(16), undefined, MARGIN, pt(72)), ...row, gap: pt(11), minHeight: pt(46) },
  titleTexts: { flex: 1 },
  titlePill: absoluteFromTop(pt(26), undefined, MARGIN, pt(72)),
  unit: { letterSpacing: 0 },
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 99,
    paddingHorizontal: pt(10),
    paddingVertical: pt(3),
  },
  pillText: { letterSpacing: pt(0.6) },
  footnote: absoluteFromBottom(pt(12)),
  button: { alignItems: 'center', borderRadius: 99 },
});
