/*
 * Draws the row of tabs for one section and reports presses to its parent. The table TABS holds
 * the order, the labels and a test for each tab; every drawing filters it by the section and maps
 * what remains to touchable items. No selection is kept here: the parent owns it, passes it in as
 * `selected`, and must pass a new value after a press for the highlight to move.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

/**
 * These names go to handleTabPress and can differ from the label: "analytics" is shown as
 * "Grades".
 */
export type TabName = 'data' | 'trends' | 'analytics' | 'coach';

interface Tab {
  name: TabName;
  label: string;
  icon: PictureName;
  smaller?: boolean;
  isIn: (section: string) => boolean;
}

const everywhere = () => true;

const TABS: readonly Tab[] = [
  { name: 'data', label: 'Data', icon: 'nav/settings_icon.png', isIn: everywhere },
  { name: 'trends', label: 'Trends', icon: 'nav/trends_white.png', isIn: everywhere },
  {
    name: 'analytics',
    label: 'Grades',
    icon: 'nav/hex_icon.png',
    smaller: true,
    // An exclusion, so a section that is new to this table gets the tab without a change here.
    isIn: (section) => section !== 'meditation',
  },
  {
    name: 'coach',
    label: 'Coach',
    icon: 'nav/coach_icon.png',
    smaller: true,
    // A list of the sections allowed, so a new section has no coach until it is added. "weight" is
    // not in it and gets the first three tabs.
    isIn: (section) => ['sleep', 'food', 'meditation'].includes(section),
  },
];

interface Props {
  section: string;
  /**
   * A plain string: a value that equals no tab's name leaves all tabs without a highlight.
   */
  selected: string;
  /** The coach's tab tells the section too. */
  handleTabPress: (name: TabName, section?: string) => void;
}

export const Tabs = memo(function Tabs({ section, selected, handleTabPress }: Props) {
  return (
    <View style={styles.tabs} role="tablist">
      {TABS.filter(({ isIn }) => isIn(section)).map(({ name, label, icon, smaller }) => (
        <Touchable
          key={name}
          role="tab"
          aria-selected={name === selected}
          label={label}
          style={[styles.navItem, styles.navItemWrap]}
          underlay="rgba(0,0,0,0.08)"
          onPress={() => (name === 'coach' ? handleTabPress(name, section) : handleTabPress(name))}
        >
          <View style={styles.icon}>
            <Picture
              name={icon}
              style={[styles.imageIcon, smaller && styles.imageIconSmaller, name === selected && styles.iconSelected]}
            />
          </View>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.5}
            allowFontScaling={false}
            style={[styles.navItemText, name === selected && styles.navItemTextSelected]}
          >
            {label}
          </Text>
        </Touchable>
      ))}
    </View>
  );
});
