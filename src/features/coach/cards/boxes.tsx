/*
 * Supplies the frames that the coach cards are built from. `Panel` draws the rounded background
 * with its glow, and the box with a heading and the section that folds are both made of it. None
 * of them keeps state, so whoever uses a folding section must remember whether it is open.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

/** `MARGIN` is the room outside a card, up to the screen's edge. `PADDING` is the room inside it. */
export const MARGIN = ifSmall(10, 14);
/**
 * Exported because contents that reach the edge of a box, such as the group titles of the targets,
 * have to undo exactly this amount.
 */
export const PADDING = ifSmall(14, 18);

/** The background of a card. */
export function Panel({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  // The caller's `style` comes last and can override the panel, as the setup pod does when it sets
  // the top margin of 16 to 0. The glow is the first child so that the contents are drawn over it.
  const styles = useSheet(sheet);
  return (
    <View style={[styles.panel, style]}>
      <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
      {children}
    </View>
  );
}

interface BoxProps {
  icon: PictureName;
  title: string;
  text: string;
  children: ReactNode;
}

/**
 * The children follow the heading inside the same padding, so they need no side margins of their
 * own.
 */
export function HeadedBox({ icon, title, text, children }: BoxProps) {
  const styles = useSheet(sheet);
  return (
    <Panel style={styles.box}>
      <View style={styles.heading}>
        <Picture name={icon} style={styles.boxIcon} />
        <View style={styles.grow}>
          <FittedText role="heading" style={styles.title}>
            {title}
          </FittedText>
          <Text style={styles.text}>{text}</Text>
        </View>
      </View>
      {children}
    </Panel>
  );
}

interface SectionProps {
  name: string;
  icon: PictureName;
  /**
   * A press only calls `onToggle`. Nothing opens until the caller passes the new value back in
   * here.
   */
  opened: boolean;
  onToggle: () => void;
  children: ReactNode;
}

/**
 * The children are mounted only while the section is open, so any state they hold is lost when it
 * closes.
 */
export function ExpandableSection({ name, icon, opened, onToggle, children }: SectionProps) {
  const styles = useSheet(sheet);
  return (
    <Panel style={styles.section}>
      <Touchable label={name} aria-expanded={opened} pressedOpacity={0.75} onPress={onToggle} style={styles.titleRow}>
        <Picture name={opened ? 'arrows/arrow_opened.png' : 'arrows/arrow_closed.png'} style={styles.arrow} />
        <Picture name={icon} style={styles.sectionIcon} />
        <Text style={styles.name}>{name}</Text>
      </Touchable>
      {opened && <View style={styles.content}>{children}</View>}
    </Panel>
  );
}

/**
 * `overflow` cuts the glow to the rounded corners. The glow is positioned absolutely and so takes
 * no room from the contents. `section` has no padding, which lets the title row be pressed from
 * edge to edge; `titleRow` and `content` pad themselves instead.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  panel: {
    marginHorizontal: MARGIN,
    marginTop: 16,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: pick('#0a131f', colors.backgroundRaised),
  },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 190, tintColor: pick('#16324d', '#dcebf7') },
  box: { padding: PADDING },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 2, marginBottom: 16 },
  boxIcon: iconStyle(ifSmall(34, 42), colors.selected),
  grow: { flex: 1 },
  title: { ...text.value, fontSize: ifSmall(20, 23) },
  text: { ...text.detail, marginTop: 2, fontSize: 14, lineHeight: 19 },
  section: { marginTop: 10 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: PADDING },
  arrow: iconStyle(14, colors.textMuted),
  sectionIcon: iconStyle(26, colors.selected),
  name: { ...text.heading, flex: 1 },
  content: { paddingHorizontal: PADDING, paddingBottom: PADDING },
}));
