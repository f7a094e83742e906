/*
 * Draws the top of the page for one kind of data: a coloured header with an emblem, the title and
 * the latest value, and under it the tab bar. Both components just show their props. The header
 * can open the page for adding an item, while the tab bar reports a press through `onSelect` and
 * leaves it to the parent to pass the new `selected` back.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { useInsets } from '@/platform/insets';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, square, textSize, textStyle, useSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Button, Touchable } from '@/shared/ui';
import type { LatestValue } from './item';

interface Props {
  /**
   * The kind of data, from which the picture and the displayed title are looked up.
   */
  name: string;
  color?: string;
  /**
   * Without it the header has no value box and no button, and the emblem is the picture of the
   * data kind.
   */
  latestValue?: LatestValue;
  navigation: Pick<Navigation, 'push'>;
}

/**
 * The default colour applies when `color` is undefined, so a kind of data without a colour can
 * pass its own through unchecked.
 */
export const InfoHeader = memo(function InfoHeader({ name, color = '#104fc2', latestValue, navigation }: Props) {
  const styles = useSheet(sheet);
  // The inset is added to the padding and to the minimum height alike, so the room for content
  // stays the same under a taller status bar. An inset of 47 gives a padding of 59 and a minimum
  // height of 407.
  const { top } = useInsets();
  // The empty object allows destructuring without a value. `missing` is a text that explains why
  // there is no value; it takes the place of `value` and has a smaller, dimmer style. A `glyph`
  // likewise replaces the picture.
  const { value, missing, label, button, glyph } = latestValue ?? {};
  return (
    <View style={[styles.header, { backgroundColor: color, paddingTop: top + 12, minHeight: 360 + top }]}>
      <Picture name="gradients/gradient_radial_top.png" fit="stretch" style={styles.glow} />
      <View style={styles.emblem}>
        {glyph ? (
          <Text aria-hidden style={styles.glyph}>
            {glyph}
          </Text>
        ) : (
          <Picture name={TextUtils.getDataImage(name)} style={iconStyle(name === 'bodyfat' ? 70 : 96)} />
        )}
      </View>
      <Text role="heading" style={styles.title}>
        {TextUtils.getCategoryDisplayName(name)}
      </Text>
      {latestValue && (
        <View style={styles.box}>
          <Text style={missing ? styles.missing : styles.value}>{missing ?? value}</Text>
          {label ? <Text style={styles.label}>{label}</Text> : null}
        </View>
      )}
      {button && (
        <Button
          small
          kind="plain"
          label={button.label}
          onPress={() => navigation.push('ItemAdd', { from: 'info', type: button.type })}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      )}
    </View>
  );
});

/**
 * The 'info' tab reads "Setup", so the key and the label differ. InfoTab is derived from these
 * keys, which means a new tab starts with a label here.
 */
const TAB_LABELS = { trends: 'Trends', data: 'Data', info: 'Setup' };
export type InfoTab = keyof typeof TAB_LABELS;

interface TabsProps {
  /**
   * Drawn in the order given, unlike a fixed table of tabs.
   */
  tabs: readonly InfoTab[];
  /**
   * When left out, no tab is marked as selected.
   */
  selected?: InfoTab;
  onSelect: (tab: InfoTab) => void;
}

/**
 * The same comparison sets the accessibility state, the underline and the text colour, so they
 * cannot disagree.
 */
export function InfoTabs({ tabs, selected, onSelect }: TabsProps) {
  const styles = useSheet(sheet);
  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map((tab) => (
        <Touchable
          key={tab}
          role="tab"
          aria-selected={tab === selected}
          label={TAB_LABELS[tab]}
          onPress={() => onSelect(tab)}
          style={[styles.tab, tab === selected && styles.selectedTab]}
        >
          <Text style={[styles.tabText, tab === selected && styles.selectedText]}>{TAB_LABELS[tab]}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Used for the underline and the text of the selected tab, which should match.
 */
const HIGHLIGHT = '#0592ff';
const DIM = 'rgba(255,255,255,0.72)';

/**
 * Unselected tabs have a transparent border of the same width, so selecting one changes a colour
 * and does not shift the layout. `selectedTab` and `selectedText` must come after the base styles
 * to replace their colours.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 21, paddingBottom: 20 },
  glow: { ...fill, tintColor: colors.text, opacity: 0.2 },
  emblem: { ...square(128), alignItems: 'center', justifyContent: 'center', opacity: 0.65 },
  glyph: textStyle(fonts.weather, 64, colors.text, 96),
  title: { ...text.value, textAlign: 'center' },
  box: {
    alignSelf: 'stretch',
    gap: 4,
    marginTop: 16,
    borderRadius: 14,
    padding: 14,
    backgroundColor: 'rgba(0,0,0,0.22)',
  },
  value: { ...text.value, ...textSize(26, 32), textAlign: 'center' },
  missing: { ...text.label, ...textSize(18, 23), color: DIM, textAlign: 'center' },
  label: { ...text.caption, color: DIM, textAlign: 'center' },
  button: { marginTop: 16, minHeight: 40, paddingHorizontal: 22, borderWidth: 1, borderColor: DIM },
  buttonText: { color: colors.text },
  tabs: { flexDirection: 'row', backgroundColor: colors.backgroundRaised },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 14, borderBottomWidth: 2, borderColor: 'transparent' },
  selectedTab: { borderColor: HIGHLIGHT },
  tabText: { ...text.label, color: colors.textQuiet },
  selectedText: { color: HIGHLIGHT },
}));
