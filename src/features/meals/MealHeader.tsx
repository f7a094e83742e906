/*
 * Draws the top and bottom of a meal's screen, both of which let the user step to the neighbouring
 * meals or open the whole day. Header and footer wrap their own middle button in the same
 * switcher, which derives the neighbours from the current date and meal. The components hold no
 * state: a press reports the new slot to the parent, which has to pass it back as props for the
 * display to change.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { isMeal } from '@/core/tarrow/meals';
import { now } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { useInsets } from '@/platform/insets';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { BackButton, IconButton, Touchable } from '@/shared/ui';
import { type MealSlot, nextMeal, previousMeal } from './neighbours';

/**
 * The keys must cover the values that `isMeal` accepts, since the title looks them up after that
 * check.
 */
const TIMES_OF_DAY = { breakfast: 'Morning', lunch: 'Daytime', dinner: 'Evening' };

/**
 * The current slot and the ways to leave it, shared by header, footer and switcher.
 */
interface Ways extends MealSlot {
  onDayPress: () => void;
  onSwitch: (slot: MealSlot) => void;
}

interface HeaderProps extends Ways {
  /** The owner's first name, if it is another user's meal. */
  firstName?: string;
  /** The viewer is a nutritionist, and none of the meal's food needs an analysis. */
  finished: boolean;
}

/**
 * The title reads "Food in Morning" for the user's own breakfast, and the owner's first name
 * replaces "Food in" for another user's. A slot that isn't a known meal leaves out the time of
 * day.
 */
export function MealHeader({ firstName, finished, ...ways }: HeaderProps) {
  const { date, meal, onDayPress } = ways;
  const styles = useSheet(sheet);
  const { top } = useInsets();
  // The clock is read on each render, so "Today" becomes a date with the first render after
  // midnight.
  const day = date.isSame(now(), 'day') ? 'Today' : date.format('dddd, MMMM D');
  return (
    <View style={[styles.header, { paddingTop: top + 14 }]}>
      <View style={styles.badge}>
        <Picture name="icons/icon_food.png" style={styles.icon} />
      </View>
      <FittedText role="heading" style={[styles.title, finished && styles.finished]}>
        {`${firstName ? `${firstName}’s` : 'Food in'} ${isMeal(meal) ? TIMES_OF_DAY[meal] : ''}`}
      </FittedText>
      <MealSwitcher {...ways}>
        <Touchable label={`${day}, open the day`} onPress={onDayPress} style={styles.pill}>
          <Text numberOfLines={1} style={styles.day}>
            {day}
          </Text>
          <Picture name="arrows/arrow_right.png" style={styles.arrow} />
        </Touchable>
      </MealSwitcher>
      <BackButton close style={[styles.close, { top: top + 14 }]} />
    </View>
  );
}

/**
 * Unlike the header, the footer writes out the date even if it is today. `quiet` moves it down and
 * fades it, but its buttons keep working.
 */
export function MealFooter({ quiet, ...ways }: Ways & { quiet: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.footer, quiet && styles.quiet]}>
      <MealSwitcher {...ways}>
        <Touchable label="View Entire Day’s Food" onPress={ways.onDayPress} style={styles.widePill}>
          <FittedText style={styles.footerDay}>{ways.date.format('dddd, MMMM D')}</FittedText>
          <Text style={styles.hint}>View Entire Day’s Food</Text>
        </Touchable>
      </MealSwitcher>
    </View>
  );
}

/**
 * Going back has no limit here, but there may be no next meal. The children are placed between the
 * two arrows.
 */
function MealSwitcher({ date, meal, onSwitch, children }: Ways & { children: ReactNode }) {
  const styles = useSheet(sheet);
  // This is calculated during the render because it also decides whether the arrow is drawn. The
  // previous meal can wait for the press.
  const next = nextMeal({ date, meal });
  return (
    <View style={styles.switcher}>
      <IconButton
        label="Previous meal"
        icon="arrows/arrow_left.png"
        onPress={() => onSwitch(previousMeal({ date, meal }))}
      />
      {children}
      {next ? (
        <IconButton label="Next meal" icon="arrows/arrow_right.png" onPress={() => onSwitch(next)} />
      ) : (
        <View style={styles.noNext} />
      )}
    </View>
  );
}

/**
 * The close button is positioned absolutely, so it takes no space in the column and the badge
 * stays centred. It shares the header's top offset of 14, which puts both at the same height.
 * `noNext` fills the place of the missing arrow; without it, the middle button would slide to the
 * right edge.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { paddingHorizontal: GUTTER, paddingBottom: 18, gap: 10 },
  close: { position: 'absolute', left: GUTTER },
  badge: {
    ...circle(52),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.selectedSoft,
  },
  icon: iconStyle(28, colors.selected),
  title: { ...text.title, fontSize: ifSmall(25, 30), lineHeight: 38, textAlign: 'center' },
  finished: { color: colors.good },
  switcher: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  noNext: square(40),
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 2,
    height: 36,
    paddingLeft: ifSmall(12, 16),
    paddingRight: 8,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  day: { ...text.label, flexShrink: 1, fontSize: ifSmall(14, 16), color: colors.textSoft },
  arrow: iconStyle(16, colors.textSoft),
  footer: { height: 80, justifyContent: 'center', paddingHorizontal: GUTTER },
  quiet: { marginTop: 42, opacity: 0.6 },
  widePill: {
    flex: 1,
    maxWidth: 250,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 26,
    backgroundColor: colors.card,
  },
  footerDay: { ...text.label, fontSize: 16, textAlign: 'center' },
  hint: { ...text.caption, textAlign: 'center', color: colors.textSoft },
}));
