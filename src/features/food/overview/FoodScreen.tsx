/*
 * Shows the meals of the last 30 days as columns of coloured circles next to the current streak,
 * and larger buttons for the last three days. The request supplies only the loading and error
 * state; the days that are drawn come from the stores, through `buildFoodScreenState`. Circles and
 * meal buttons share the same list of days and the same press handler, which opens the meal that
 * was tapped.
 */
import { Text, View } from 'react-native';
import { MEALS } from '@/core/tarrow/meals';
import type { Meal } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { fetchFood } from '@/shared/logging';
import { mealStreak } from '@/shared/meals';
import { type ScreenProps, useIsScreenFocused, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall } from '@/shared/styling';
import { Button, LoadFailure, Page, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { type FoodDay, RECENT_DAYS } from '../foodDays';

const STORES = [UserStore, TarrowStore];
/**
 * Is a function because the app can stay open past midnight. The store query and the request both
 * use it, so that they cover the same days.
 */
const firstDay = () => now().subtract(30, 'days');

const TIPS = {
  url: `${settings.websiteBase}x/nutrition/how-to-start-tracking-your-food/`,
  title: 'How to track food',
};

/**
 * The states in a `FoodDay` are used as keys, so a new state needs an entry here: without one,
 * `Meals` would fail on reading `borderColor`. `empty` is the fallback of `DayColumn`, where a
 * separate flag selects `unidentified`.
 */
const CIRCLES = {
  empty: { backgroundColor: 'rgba(255,255,255,0.05)', borderColor: 'rgba(245,80,90,0.5)' },
  fasting: { backgroundColor: 'rgba(8,160,80,0.6)', borderColor: '#53d11b' },
  food: { backgroundColor: 'rgba(0,80,255,0.8)', borderColor: '#2978fa' },
  unidentified: { backgroundColor: '#90378e', borderColor: '#b93ab6' },
};

/**
 * Derives what the screen draws from the stores. The streak is counted from the same days as the
 * circles, so meals before `firstDay` can't add to it. Without a viewer, the ID is an empty
 * string.
 */
function buildFoodScreenState() {
  const userId = UserStore.getViewer()?.id ?? '';
  const days = TarrowStore.getFoodInfoByDays(userId, TextUtils.getDayRange(firstDay(), now()));
  return { userId, days, streak: mealStreak(days, { allowedGap: 1, spareToday: true }).currentMealStreak };
}

type MealPress = (date: DateTime, meal: Meal) => void;

/** A month of meals at a glance, with buttons to fill its gaps. */
export default function FoodScreen({ navigation }: ScreenProps<'Food'>) {
  const styles = sheet();
  const inFront = useIsScreenFocused();
  // The builder reads the clock as well as the stores. With `inFront` as a dependency, it also
  // runs when the user comes back to the screen, perhaps on another day.
  const { userId, days, streak } = useStableStores(STORES, buildFoodScreenState, [inFront]);

  useOnOpened(() => analytics.logEvent('Food_Screen'));
  const answer = useRequest((force) => fetchFood(userId, firstDay(), now(), force));
  useDelayedFetches([[0, answer.refetch]]);

  const openMeal: MealPress = (date, meal) =>
    navigation.navigate('Meal', { date, dateString: date.dayKey(), meal, userId });

  // A failed request replaces the circles only if there are no days to show; otherwise the days
  // already known stay. The text about missing meals waits until the request has ended, so it
  // doesn't flash up during loading. `RECENT_DAYS` is copied before `reverse`, which works in
  // place and would turn the shared list around on each render. Reversed, today is the rightmost
  // column.
  return (
    <Screen light={false}>
      <ScreenHeader
        action={
          <Button small label="Helpful Tips" onPress={() => navigation.navigate('Content', TIPS)} style={styles.tips} />
        }
      />
      <Page padded>
        <View style={styles.heading}>
          <Picture name={TextUtils.getDataImage('food')} style={styles.icon} />
          <Text role="heading" style={styles.title}>
            Food Photos
          </Text>
          <Text style={styles.tip}>Tip: Tap any of these circles to view older meals</Text>
        </View>
        {days.length === 0 && answer.isError ? (
          <LoadFailure {...answer} />
        ) : (
          <View style={styles.streakRow}>
            <View style={styles.days}>
              {days.map((day) => (
                <DayColumn key={day.date} day={day} onPress={openMeal} />
              ))}
              {days.length === 0 && !answer.isPending && <Text style={styles.noMeals}>No meals to show yet</Text>}
            </View>
            <View accessible accessibilityLabel={`${streak} Meal Streak`} style={styles.streak}>
              <Text style={styles.streakValue}>{streak}</Text>
              <Text style={styles.streakWord}>Meal</Text>
              <Text style={styles.streakWord}>Streak</Text>
            </View>
          </View>
        )}
        <View style={styles.buttons}>
          <Button
            kind="secondary"
            icon="icons/icon_food.png"
            label="Nutrition Analysis"
            onPress={() => navigation.navigate('Analytics', { section: 'food', userId, from: 'reportcard' })}
          />
          <Button
            icon="icons/icon_location.png"
            label="Upload older food photos"
            onPress={() => navigation.navigate('FoodBatch')}
            style={styles.batch}
          />
          <Button
            icon="icons/icon_camera.png"
            label="Take a food photo right now"
            onPress={() => navigation.navigate('Camera', { food: true })}
          />
        </View>
        <View style={styles.columns}>
          {[...RECENT_DAYS].reverse().map(({ daysAgo, title }) => (
            <Meals key={title} title={title} date={now().subtract(daysAgo, 'days')} days={days} onPress={openMeal} />
          ))}
        </View>
      </Page>
    </Screen>
  );
}

/**
 * One day's circles, from top to bottom in the order of `MEALS`. The unidentified flag wins over
 * the meal's state, and a meal with neither is drawn as `empty`.
 */
function DayColumn({ day, onPress }: { day: FoodDay; onPress: MealPress }) {
  const styles = sheet();
  // Only odd dates get the first two letters of the weekday, so that the texts don't crowd each
  // other. Between the 31st and the 1st, both odd, two neighbours have them.
  return (
    <View style={styles.day}>
      {MEALS.map((meal) => (
        <Touchable
          key={meal}
          label={`${TextUtils.titleCase(meal)} on ${day.moment.format('MMMM D')}`}
          onPress={() => onPress(day.moment, meal)}
          style={styles.slot}
        >
          <View style={[styles.circle, CIRCLES[day[`${meal}Unidentified`] ? 'unidentified' : day[meal] || 'empty']]} />
        </Touchable>
      ))}
      {day.moment.date() % 2 === 1 && (
        <Text allowFontScaling={false} style={styles.weekday}>
          {day.moment.format('dddd').slice(0, 2)}
        </Text>
      )}
    </View>
  );
}

/**
 * One of the larger columns. It finds its day by key, but its buttons pass on `date` rather than
 * the found day, so they also work if `days` lacks it.
 */
function Meals(props: { title: string; date: DateTime; days: readonly FoodDay[]; onPress: MealPress }) {
  const { title, date, days, onPress } = props;
  const styles = sheet();
  const day = days.find((one) => one.date === date.dayKey());
  return (
    <View style={styles.column}>
      <Text style={styles.columnTitle}>{title}</Text>
      {MEALS.map((meal) => {
        // Without a day or a state, the button keeps the pale border from the sheet.
        const state = day?.[meal];
        const name = TextUtils.titleCase(meal);
        return (
          <Touchable
            key={meal}
            label={`${name}, ${title}`}
            onPress={() => onPress(date, meal)}
            style={[styles.meal, state ? { borderColor: CIRCLES[state].borderColor } : null]}
          >
            <Text style={styles.mealName}>{name}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Also pads the left of the text that replaces the circles, so that it is centred in the whole row
 * and not just in the space beside the streak.
 */
const STREAK_WIDTH = 48;

/**
 * The radius is at least half the size: 8 keeps circles round at any width up to 16, and 23 gives
 * the meal buttons, 46 high, half-round ends.
 */
const sheet = defineSheet(({ colors, text }) => ({
  tips: { backgroundColor: colors.poor },
  heading: { alignItems: 'center', gap: 6 },
  icon: iconStyle(44, colors.textSoft),
  title: text.title,
  tip: { ...text.caption, color: colors.textMuted },
  streakRow: { flexDirection: 'row', height: 80, marginHorizontal: 8 - GUTTER },
  days: { flex: 1, flexDirection: 'row' },
  noMeals: {
    ...text.body,
    flex: 1,
    marginTop: 20,
    paddingLeft: STREAK_WIDTH,
    textAlign: 'center',
    color: colors.textMuted,
  },
  day: { flex: 1, alignItems: 'center' },
  slot: { width: '100%', height: 21, alignItems: 'center', justifyContent: 'center' },
  circle: { width: '88%', aspectRatio: 1, maxWidth: 16, borderRadius: 8, borderWidth: 1 },
  weekday: { ...text.caption, width: 20, fontSize: 9, textAlign: 'center' },
  streak: { width: STREAK_WIDTH, alignItems: 'center', paddingTop: 4 },
  streakValue: text.value,
  streakWord: { ...text.caption, fontSize: 11, lineHeight: 13, color: colors.textSoft },
  buttons: { gap: 10 },
  batch: { backgroundColor: colors.good },
  columns: { flexDirection: 'row', gap: 10, marginTop: 8 },
  column: { flex: 1, gap: 8 },
  columnTitle: { ...text.overline, fontSize: ifSmall(11, 12), textAlign: 'center' },
  meal: {
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.3)',
  },
  mealName: { ...text.label, fontSize: 15 },
}));
