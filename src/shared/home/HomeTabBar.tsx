/*
 * Draws the home screen's tab bar. From its props it builds a list of buttons, leaving out those
 * that are switched off, then narrows the list to the tabs a screen asks for and hands each to a
 * `TabButton`. The bar holds no state: the parent says which tab is selected and is told of a
 * press through `tabSwitch`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { scoreText } from './scoreText';
import { TabButton } from './TabButton';
import { barStyles as styles } from './tabBarStyles';
import type { HomeTab } from './tabProps';

export interface HomeTabBarProps {
  /**
   * `loading` matches no tab, so no button is selected.
   */
  selected: HomeTab | 'loading';
  /**
   * The default comparison of `memo` is shallow, so this function, `only` and `alert` need to keep
   * their identity between renders for the bar to skip any.
   */
  tabSwitch: (tab: HomeTab) => void;
  light?: boolean;
  /** Shows the names of the tabs under their icons, for new users. */
  trainingWheels?: boolean;
  /** Shows only these tabs, for a screen that doesn't have all of them. */
  only?: readonly HomeTab[];
  hideScore?: boolean;
  hideCoach?: boolean;
  foodOff?: boolean;
  unreadChats?: number;
  latestBubble?: number;
  xBubble?: number;
  healthScore?: number | null;
  showHealthScore?: boolean;
  alert?: { type?: string } | null;
  dimmed?: boolean;
  isRetailDemo?: boolean;
}

interface Button {
  tab: HomeTab;
  label: string;
  icon: PictureName;
  bubble?: number;
  score?: string;
}

/** The bar with the main tabs. It is memoized because its parent re-renders often. */
export const HomeTabBar = memo(function HomeTabBar(props: HomeTabBarProps) {
  const { selected, tabSwitch, light = false, trainingWheels = false, unreadChats = 0 } = props;
  const score = scoreText(props);
  // Unread chats bring the button back even when the coach is hidden. They decide just that: the
  // number on the button is `xBubble`.
  const showsCoach = !props.hideCoach || unreadChats > 0;
  // Buttons appear in the order they are added, so the conditional ones below must stay in
  // sequence.
  const buttons: Button[] = [
    { tab: 'academy', label: 'Life', icon: 'nav/life_icon.png' },
    { tab: 'reports', label: 'Reports', icon: 'nav/reports_icon.png', bubble: props.latestBubble },
  ];
  if (!props.hideScore)
    buttons.push({
      tab: 'insights',
      label: 'Health',
      icon: score.warning ? 'nav/alert_icon.png' : 'nav/hex_icon.png',
      score: score.text,
    });
  if (!props.foodOff) buttons.push({ tab: 'food', label: 'Food', icon: 'nav/food_icon.png' });
  if (showsCoach)
    buttons.push({
      tab: 'coaching',
      label: 'Coach',
      icon: selected === 'coaching' ? 'nav/coach_icon_selected.png' : 'nav/coach_icon.png',
      bubble: props.xBubble,
    });

  // Without `only`, the lookup gives undefined and each button is kept; a false from `includes`
  // passes through `??` and drops the button. A tab that was switched off above can't be brought
  // back by `only`.
  const shown = buttons.filter(({ tab }) => props.only?.includes(tab) ?? true);

  // The two pictures come before the buttons, so they are painted behind them. The wide style
  // follows `showsCoach` rather than `hideCoach`, to match the buttons really present.
  return (
    <View role="tablist" style={[styles.bar, !showsCoach && styles.barWide, props.dimmed && styles.barDimmed]}>
      <Picture name={light ? 'nav/bar_shadow_light.png' : 'nav/bar_shadow.png'} style={styles.shadow} />
      <Picture name={light ? 'nav/bar_light.png' : 'nav/bar_dark.png'} style={styles.background} />
      {shown.map(({ tab, ...button }) => (
        <TabButton
          key={tab}
          {...button}
          selected={tab === selected}
          light={light}
          labelled={trainingWheels}
          untinted={tab === 'coaching' && tab === selected}
          onPress={() => tabSwitch(tab)}
        />
      ))}
    </View>
  );
});
