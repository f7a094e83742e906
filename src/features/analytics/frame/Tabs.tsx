/*
 * Draws a row of tabs from the fixed TABS table, keeping those whose names the parent passes in
 * `tabs`. The component holds no state: a press hands the tab's name to handleTabPress, and the
 * highlight moves once the parent renders it again with a new `selected`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { ifSmall, lazySheet, medium, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

export type TabName = 'data' | 'trends' | 'analytics' | 'coach';

/**
 * The order here is the order on screen, because Tabs filters this table instead of walking its
 * `tabs` prop: ['coach', 'data'] still draws Data before Coach. A name need not match its label,
 * as 'analytics' reads "Grades".
 */
const TABS: readonly { name: TabName; label: string; icon: PictureName; smaller?: boolean }[] = [
  { name: 'data', label: 'Data', icon: 'nav/settings_icon.png' },
  { name: 'trends', label: 'Trends', icon: 'nav/trends_white.png' },
  { name: 'analytics', label: 'Grades', icon: 'nav/hex_icon.png', smaller: true },
  { name: 'coach', label: 'Coach', icon: 'nav/coach_icon.png', smaller: true },
];

interface Props {
  tabs: readonly TabName[];
  /**
   * A plain string, so it may hold a value that is no tab name; then no tab is highlighted.
   */
  selected: string;
  handleTabPress: (name: TabName) => void;
}

/**
 * The memo compares props by identity, so it saves a render only while the parent passes the same
 * `tabs` array and the same handler.
 */
export const Tabs = memo(function Tabs({ tabs, selected, handleTabPress }: Props) {
  return (
    <View style={styles.tabs} role="tablist">
      {TABS.filter(({ name }) => tabs.includes(name)).map(({ name, label, icon, smaller }) => (
        <Touchable
          key={name}
          role="tab"
          aria-selected={name === selected}
          label={label}
          style={[styles.navItem, styles.navItemWrap]}
          underlay="rgba(0,0,0,0.08)"
          onPress={() => handleTabPress(name)}
        >
          <View style={styles.icon}>
            <Picture
              name={icon}
              style={[styles.imageIcon, smaller && styles.imageIconSmaller, name === selected && styles.iconSelected]}
            />
          </View>
          <FittedText
            allowFontScaling={false}
            style={[styles.navItemText, name === selected && styles.navItemTextSelected]}
          >
            {label}
          </FittedText>
        </Touchable>
      ))}
    </View>
  );
});

/**
 * Read once when the module loads, so the styles below keep these sizes for the rest of the run.
 */
const { bigPhone, ipx, ipad } = getSizes();

/**
 * The selected styles come last in the style arrays above, which lets them replace the base
 * colours. Picture sizes are shares of the padded box: a 48 box with padding 8 leaves 32, of which
 * the smaller icons take 80%, or 25.6.
 */
const styles = lazySheet({
  tabs: { flexDirection: 'row', paddingHorizontal: 8, paddingBottom: 8 },
  navItem: { flex: 1, borderRadius: 12 },
  navItemWrap: { alignItems: 'center', paddingBottom: ipx && !ipad ? 8 : 0 },
  icon: {
    width: ipx ? 48 : ifSmall(32, 48),
    height: ipx ? 48 : ifSmall(32, 48),
    marginTop: ifSmall(2, 6),
    padding: ifSmall(5, 8),
    alignItems: 'center',
    justifyContent: 'center',
  },
  imageIcon: { width: '100%', height: '100%', resizeMode: 'contain', tintColor: '#3d5361' },
  imageIconSmaller: { width: '80%', height: '80%' },
  iconSelected: { tintColor: '#0f7aff' },
  navItemText: { ...textStyle(medium, bigPhone ? 16 : 14, '#425a68'), marginBottom: ipad ? 0 : 4 },
  navItemTextSelected: { color: '#0f7aff' },
});
