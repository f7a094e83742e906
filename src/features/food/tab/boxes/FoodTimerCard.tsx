/*
 * Shows how eating and fasting are spread over time, with a large card for the present and a
 * smaller box for an earlier day. The large card derives its mode from the tab's state and draws
 * either Fast or today's timeline. It holds no mode of its own: the switch calls the handlers from
 * useFastingSwitch, and the card follows whatever state it is given next. Presses on days and
 * meals go out through the links object.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { MEALS } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now, parseDay } from '@/core/time';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import { FoodTimingTimeline } from '@/shared/eating';
import { FastingHeading, FastingMeal, FastingRing, FastingStages, PreciseFastingTimer } from '@/shared/fasting';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, ThemeProvider } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Button, Deferred, Spinner, Touchable } from '@/shared/ui';
import type { FoodDay } from '../../foodDays';
import type { Attributes, FoodTabState } from '../foodTabState';
import type { FoodTabLinks } from '../links';
import { useFastingSwitch } from '../logging';
import { BOX_MARGIN } from './FoodBox';

interface Props {
  userId: string;
  state: FoodTabState;
  /**
   * Whether the counter of the hours since the last meal is running. It is paused while the tab is hidden or scrolled down.
   */
  showing: boolean;
  /**
   * While false, a spinner fills the card in place of either mode; the switch is still drawn.
   */
  showFoodTimer: boolean;
  /**
   * Adds the names beside the switch icons and the two buttons under today's timeline.
   */
  tw: boolean;
  links: FoodTabLinks;
}

/**
 * Stands in for the switch's Fasting handler when there is no last meal, since the card cannot
 * leave eating mode without one.
 */
const tellNoFood = () =>
  alert(
    'Cannot calculate current fast',
    'Previous meal is missing to set the start time. Fill in your history and add your most recent meal to start the fasting timer',
  );

/** The time since the last meal, or today's meals. It is dark in both color schemes, like the timelines. */
export const FoodTimerCard = memo(function FoodTimerCard({ userId, state, showing, showFoodTimer, tw, links }: Props) {
  const { lastFood, fastingHours, foodToday, attributes } = state;
  const styles = sheet();
  const { handleFastingModePress, handleEatingModePress } = useFastingSwitch(userId, state);
  // Fasting needs a last meal to count from, so without one the mode is eating whatever the state
  // says. An unset fastingMode also falls back to eating.
  const mode = (lastFood && state.fastingMode) || 'eating';
  const today = now().startOf('day');

  // Fast receives whole hours, so 15.9 arrives as 15, while its timer counts from the meal's own
  // time. The lastFood test beside the fasting mode is there for the type checker, as that mode
  // already implies a last meal. The Touchable around the timeline is not an accessibility element
  // itself, so that a screen reader can reach the meals inside it.
  return (
    <ThemeProvider light={false}>
      <View style={styles.timer}>
        <View style={[styles.card, styles.timerCard]}>
          <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
          {!showFoodTimer && <Spinner style={styles.placeholder} />}
          {showFoodTimer && mode === 'fasting' && lastFood && (
            <Fast lastFood={lastFood} hours={Math.trunc(fastingHours)} running={showing} onMeal={links.meal} />
          )}
          {showFoodTimer && mode === 'eating' && (
            <>
              <Touchable role="link" accessible={false} label="Open today" onPress={() => links.day(today)}>
                <FoodTimingTimeline
                  today
                  embedded
                  date={today}
                  items={foodToday}
                  attributes={attributes}
                  handleMealPress={links.meal}
                />
              </Touchable>
              {tw && (
                <View style={styles.hints}>
                  <Button
                    small
                    kind="secondary"
                    label="Switch to Fasting"
                    onPress={handleFastingModePress}
                    textStyle={styles.hint}
                  />
                  <Button
                    small
                    kind="secondary"
                    label="See Today’s Food"
                    onPress={() => links.day(today)}
                    textStyle={styles.hint}
                  />
                </View>
              )}
            </>
          )}
        </View>
        <View role="radiogroup" style={styles.switch}>
          <Side
            label="Fasting"
            icon="icons/icon_clock.png"
            chosen={mode === 'fasting'}
            named={tw}
            onPress={lastFood ? handleFastingModePress : tellNoFood}
          />
          <Side
            label="Eating"
            icon="icons/icon_food.png"
            chosen={mode === 'eating'}
            named={tw}
            onPress={handleEatingModePress}
          />
        </View>
      </View>
    </ThemeProvider>
  );
});

/**
 * The label goes to Touchable even when the text is hidden, so a side that shows only its icon
 * still has a name.
 */
function Side(props: { label: string; icon: PictureName; chosen: boolean; named: boolean; onPress: () => void }) {
  const { label, icon, chosen, named, onPress } = props;
  const styles = sheet();
  const color = chosen ? colors.onSelected : colors.textMuted;
  return (
    <Touchable
      role="radio"
      aria-checked={chosen}
      label={label}
      onPress={onPress}
      style={[styles.side, chosen && styles.chosen]}
    >
      <Picture name={icon} style={iconStyle(18, color)} />
      {named && <Text style={[styles.sideText, { color }]}>{label}</Text>}
    </Touchable>
  );
}

function Fast(props: { lastFood: FoodItem; hours: number; running: boolean; onMeal: FoodTabLinks['meal'] }) {
  const { lastFood, hours, running, onMeal } = props;
  const { time, date, meal, imageUrl } = lastFood;
  const styles = sheet();
  // name stays empty when there is no caption, and only title gets the fallback. The layout
  // conditions below test name, so the fallback appears without a time.
  const name = TextUtils.foodName(lastFood.caption) ?? '';
  const title = name || 'Ate food';
  const day = date ? parseDay(date) : undefined;
  // The length of the name sets the layout: one of 25 characters is small and tall and keeps its
  // time, while one of 30 or more loses the time. A press does nothing unless the food has both a
  // date and a meal, as the link is built from the two.
  return (
    <View style={styles.fast}>
      <View style={styles.ring}>
        <FastingRing hours={hours}>
          <PreciseFastingTimer lastFoodTime={time} running={running} />
        </FastingRing>
      </View>
      <View style={styles.stages}>
        <FastingHeading hours={hours} title="ENERGY SOURCES" />
        <Touchable label={`Last food: ${title}`} onPress={() => day && meal && onMeal(day, date, meal.toLowerCase())}>
          <FastingMeal
            title={title}
            time={name && name.length < 30 ? TextUtils.displayTime(time) : undefined}
            imageUrl={imageUrl}
            small={name.length > 10}
            tall={name.length > 20}
            lines={4}
          />
        </Touchable>
        <FastingStages hours={hours} />
      </View>
    </View>
  );
}

interface TimingProps {
  /**
   * 1 is headed YESTERDAY. From 2 on the heading is the weekday, which tells days apart only up to
   * 6.
   */
  daysAgo: number;
  days: readonly FoodDay[];
  attributes: Attributes;
  links: FoodTabLinks;
}

/**
 * memo compares props by reference, so days, attributes and links must keep their identity for a
 * render to be skipped.
 */
export const FoodTimingBox = memo(function FoodTimingBox({ daysAgo, days, attributes, links }: TimingProps) {
  const styles = sheet();
  const date = now().subtract(daysAgo, 'days').startOf('day');
  // The record is found by its day key, not by position, so gaps in days cannot shift it. With no
  // match the timeline gets undefined items, and fastedAllDay is false because an absent meal does
  // not equal 'fasting'.
  const day = days.find((one) => one.date === date.dayKey());
  const title = daysAgo === 1 ? 'YESTERDAY' : date.format('dddd').toUpperCase();
  return (
    <Touchable
      role="link"
      accessible={false}
      label={title}
      pressedOpacity={0.85}
      onPress={() => links.day(date)}
      style={[styles.card, styles.timing]}
    >
      <Text style={styles.dayTitle}>{title}</Text>
      <Deferred>
        <FoodTimingTimeline
          embedded
          date={date}
          items={day?.items}
          fastedAllDay={MEALS.every((meal) => day?.[meal] === 'fasting')}
          attributes={attributes}
          handleMealPress={links.meal}
        />
      </Deferred>
    </Touchable>
  );
});

/**
 * Height of the switch, which lies half over the card's top edge. The card starts 42 / 2 = 21
 * lower, and its top padding of 21 + 8 = 29 leaves 8 free below the switch.
 */
const SWITCH = 42;

const sheet = defineSheet(({ text }) => ({
  timer: { marginTop: getSizes().ipx ? 12 : 6 },
  card: {
    marginHorizontal: BOX_MARGIN,
    paddingBottom: 14,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: '#0e1a28',
  },
  timerCard: { marginTop: SWITCH / 2, paddingTop: SWITCH / 2 + 8 },
  glow: { ...fill, tintColor: '#1b3650' },
  placeholder: { height: 196 },
  switch: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    height: SWITCH,
    padding: 3,
    borderRadius: SWITCH / 2,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  side: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 18, borderRadius: 18 },
  chosen: { backgroundColor: colors.selected },
  sideText: { ...text.label, fontSize: 15 },
  hints: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, marginTop: 14 },
  hint: { fontSize: ifSmall(13, 15) },
  fast: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  ring: { width: '60%', padding: 4 },
  stages: { flex: 1 },
  timing: { minHeight: 120, marginTop: 10 },
  dayTitle: { ...text.overline, marginTop: 14, marginLeft: 16 },
}));
