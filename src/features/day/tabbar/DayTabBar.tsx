/*
 * Draws the day's tab bar and turns presses into two callbacks: one with the pressed tab, one with
 * the day to move to. It keeps no state, so the selected tab and the neighbouring days have to
 * come from the parent. Tabs are drawn in the order of DAY_TABS, after those without content for
 * this day have been left out.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { barSheet } from './styles';
import { TabButton } from './TabButton';
import { DAY_TABS, type DayTab } from './tabs';

interface Props {
  /**
   * Compared with each tab's id. A value that matches none leaves every button unselected.
   */
  selected: string;
  light?: boolean;
  previousDay: DateTime;
  /** Undefined if this is today. */
  nextDay?: DateTime;
  /**
   * Only dims the next arrow. Whether there is a day to go to depends on nextDay.
   */
  isToday?: boolean;
  /** Names under the icons, for beginners. */
  tw?: boolean;
  hasPlaces?: boolean;
  placesUnidentified?: number;
  showFood?: boolean;
  foodBubble?: number;
  handleTabPress: (tab: DayTab) => void;
  handleDayPaginationPress: (day: DateTime) => void;
}

/** The floating bar: the day's tabs, between the arrows to the previous and the next day. */
export const DayTabBar = memo(function DayTabBar(props: Props) {
  const { selected, light, tw, nextDay, isToday, handleTabPress, handleDayPaginationPress } = props;
  const styles = barSheet(light);
  // A flag that is left out counts as false, so Places and Food stay hidden until the parent asks
  // for them. Tabs not named here are always shown.
  const hidden: Partial<Record<DayTab, boolean>> = { places: !props.hasPlaces, food: !props.showFood };
  const bubbles: Partial<Record<DayTab, number>> = { places: props.placesUnidentified, food: props.foodBubble };

  // The dimmed arrow can still be pressed, and then explains itself instead of doing nothing.
  const handleNextPress = () => {
    if (nextDay) handleDayPaginationPress(nextDay);
    else alert('Already on the latest day', 'We can’t see the future');
  };

  return (
    <View style={styles.bar}>
      <Arrow
        label="Previous day"
        icon="arrows/arrow_left_white.png"
        light={light}
        onPress={() => handleDayPaginationPress(props.previousDay)}
      />
      <View role="tablist" style={styles.tabs}>
        {DAY_TABS.filter(({ tab }) => !hidden[tab]).map(({ tab, ...look }) => (
          <TabButton
            key={tab}
            {...look}
            selected={tab === selected}
            light={light}
            labelled={tw}
            bubble={bubbles[tab]}
            onPress={() => handleTabPress(tab)}
          />
        ))}
      </View>
      <Arrow label="Next day" icon="arrows/arrow_white.png" light={light} dimmed={isToday} onPress={handleNextPress} />
    </View>
  );
});

interface ArrowProps {
  label: string;
  icon: PictureName;
  light?: boolean;
  dimmed?: boolean;
  onPress: () => void;
}

/**
 * Has no disabled state: dimming changes the icon's opacity, and onPress is passed on regardless.
 */
function Arrow({ label, icon, light, dimmed, onPress }: ArrowProps) {
  const styles = barSheet(light);
  return (
    <Touchable label={label} onPress={onPress} style={styles.arrow} pressedStyle={styles.arrowPressed}>
      <Picture name={icon} style={[styles.arrowIcon, dimmed && styles.arrowDimmed]} />
    </Touchable>
  );
}
