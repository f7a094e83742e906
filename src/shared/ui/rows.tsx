import { Children, Fragment, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { inBrowser } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, square, useSheet, useTheme } from '@/shared/styling';
import { Spinner } from './Spinner';
import { Touchable } from './Touchable';

interface BoxProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A rounded panel with padding. */
export function Card({ children, style }: BoxProps) {
  const styles = useSheet(sheet);
  return <View style={[styles.card, styles.padded, style]}>{children}</View>;
}

export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[useSheet(sheet).divider, style]} />;
}

/** Rows that belong together, on one card with lines between them. */
export function Section({ title, footer, children, style }: BoxProps & { title?: string; footer?: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.section, style]}>
      {title ? (
        <Text role="heading" style={styles.sectionTitle}>
          {title}
        </Text>
      ) : null}
      <View style={styles.card}>
        {Children.toArray(children).map((row, index) => (
          <Fragment key={isValidElement(row) ? row.key : index}>
            {index > 0 && <Divider style={styles.inset} />}
            {row}
          </Fragment>
        ))}
      </View>
      {footer ? <Text style={styles.footer}>{footer}</Text> : null}
    </View>
  );
}

interface Naming {
  label: string;
  detail?: string;
  icon?: PictureName;
  style?: StyleProp<ViewStyle>;
}

function Name({ label, detail, icon, danger }: Naming & { danger?: boolean }) {
  const styles = useSheet(sheet);
  return (
    <>
      {icon && (
        <View style={styles.tile}>
          <Picture name={icon} style={styles.icon} />
        </View>
      )}
      <View style={styles.names}>
        <Text style={[styles.label, danger && styles.danger]}>{label}</Text>
        {detail ? <Text style={styles.detail}>{detail}</Text> : null}
      </View>
    </>
  );
}

interface RowProps extends Naming {
  /** The current setting, at the right end. */
  value?: string;
  /** Replaces the arrow at the right end. */
  accessory?: ReactNode;
  danger?: boolean;
  busy?: boolean;
  onPress?: () => void;
}

/** A line of a list. One that can be pressed ends in an arrow. */
export function Row({ value, accessory, busy, onPress, style, ...name }: RowProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  const arrow = onPress && !name.danger && <Picture name="arrows/arrow_right.png" style={styles.arrow} />;
  const content = (
    <>
      <Name {...name} />
      {value ? (
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
      ) : null}
      {busy ? <Spinner /> : (accessory ?? arrow)}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <Touchable
      label={name.label}
      value={value ?? name.detail}
      underlay={colors.pressed}
      disabled={busy}
      onPress={() => onPress()}
      style={[styles.row, style]}
    >
      {content}
    </Touchable>
  );
}

interface ChoiceProps extends Naming {
  selected: boolean;
  /** More than one of the rows can be chosen. */
  multiple?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One of several options. */
export function ChoiceRow({ selected, multiple, disabled, onPress, style, ...name }: ChoiceProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  return (
    <Touchable
      role={multiple ? 'checkbox' : 'radio'}
      label={name.label}
      aria-checked={selected}
      underlay={colors.pressed}
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.row, style, disabled && styles.disabled]}
    >
      <Name {...name} />
      <View style={[styles.mark, multiple && styles.box, selected && styles.marked]}>
        {selected && <Picture name="controls/check.png" style={styles.check} />}
      </View>
    </Touchable>
  );
}

interface Switching {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** The colour of the track while it is on. */
  tint?: string;
  style?: StyleProp<ViewStyle>;
}

/** A switch without a row around it, for custom rows. */
export function Switch({ label, value, onValueChange, disabled, tint, style, children }: Switching & BoxProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  const [place] = useState(() => new Animated.Value(Number(value)));
  useEffect(() => {
    const slide = Animated.timing(place, { toValue: Number(value), duration: 140, useNativeDriver: !inBrowser });
    slide.start();
    return slide.stop;
  }, [place, value]);
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, 20] });
  return (
    <Touchable
      role="switch"
      label={label}
      aria-checked={value}
      disabled={disabled}
      pressedOpacity={0.8}
      onPress={() => onValueChange(!value)}
      style={[style, disabled && styles.disabled]}
    >
      {children}
      <View style={[styles.track, value && { backgroundColor: tint ?? colors.selected }]}>
        <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
      </View>
    </Touchable>
  );
}

/** A setting that is on or off. The whole row switches it. */
export function SwitchRow({ detail, icon, style, ...control }: Switching & Naming) {
  return (
    <Switch {...control} style={[useSheet(sheet).row, style]}>
      <Name label={control.label} detail={detail} icon={icon} />
    </Switch>
  );
}

const sheet = defineSheet(({ colors, text, pick }) => ({
  card: { borderRadius: 18, backgroundColor: colors.card, overflow: 'hidden' },
  padded: { padding: 16 },
  divider: { height: 1, backgroundColor: colors.hairline, opacity: 0.6 },
  inset: { marginLeft: 16 },
  section: { gap: 8 },
  sectionTitle: { ...text.overline, marginTop: 6, marginHorizontal: 4 },
  footer: { ...text.caption, marginHorizontal: 4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 11,
  },
  disabled: { opacity: 0.45 },
  tile: { ...centred, ...square(34), borderRadius: 10, backgroundColor: colors.selectedSoft },
  icon: iconStyle(20, colors.selected),
  names: { flex: 1, gap: 1 },
  label: text.label,
  danger: { color: colors.bad },
  detail: { ...text.detail, fontSize: 14, lineHeight: 19 },
  value: { ...text.body, maxWidth: '50%', color: colors.textMuted },
  arrow: { ...iconStyle(18, colors.textQuiet), marginHorizontal: -4 },
  mark: { ...centred, ...circle(24), borderWidth: 1.5, borderColor: colors.textQuiet },
  box: { borderRadius: 7 },
  marked: { borderColor: colors.selected, backgroundColor: colors.selected },
  check: iconStyle(16, colors.onSelected),
  track: { width: 50, height: 30, padding: 3, borderRadius: 15, backgroundColor: pick(colors.panel, '#c6d4df') },
  knob: { ...circle(24), backgroundColor: '#fff', boxShadow: '0 1px 3px rgba(0,10,20,0.3)' },
}));
