/*
 * Provides the tools that the coaching screen adds for mental health and strength, along with the
 * range of days that the screen also uses for its feed. Each tool set fetches its range of data
 * for the given user, while a builder turns stored records into calendar days for display. Two
 * small converters give meditation, exercise and mood the same calendar shape. Choosing a strength
 * program writes a user attribute, and the stored attribute in turn decides which button is marked
 * and whether the workouts appear.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import type { SportKind } from '@/core/tarrow/sportKinds';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { MeditationList } from '@/shared/meditation';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { type CalendarDay, isStrengthProgram, StreakCalendar, StrengthBox } from '@/shared/strength';
import { circle, defineSheet, iconStyle } from '@/shared/styling';
import { Deferred, Touchable } from '@/shared/ui';

/**
 * The stores that `buildMental` reads.
 */
const MENTAL_STORES = [UserStore, TarrowStore, MoodStore];
const STRENGTH_STORES = [UserStore, TarrowStore];
/** After half an hour of meditation or exercise, the circle of a day in the calendar is full. */
const FULL_SECONDS = 1800;
/**
 * The values are compared with the stored `workout_equipment` attribute. "Off" is the empty
 * string, which also lets the buttons recognise it by `!value` to give it a narrower style.
 */
const PROGRAMS = [
  { value: '', label: 'Off' },
  { value: 'bodyweight', label: 'Bodyweight' },
  { value: 'dumbbells', label: 'Dumbbells' },
  { value: 'gym', label: 'Full gym' },
];

/**
 * Midnight at the start of the day 30 days ago, so the first day is covered from its beginning. It
 * is worked out anew on each call and moves on with the clock. The fetches and the calendars both
 * start from it, which keeps what is requested in line with what is shown.
 */
const firstDay = () => now().subtract(30, 'days').startOf('day');
export const pastMonthDays = () => TextUtils.getDayRange(firstDay(), now());
/**
 * The first and the last day as keys, in the order in which the fetches take them. `as const`
 * makes this a pair, so that it can be spread into two arguments.
 */
export const pastMonthBounds = () => [firstDay().dayKey(), now().dayKey()] as const;

/**
 * Shared by the meditation and the workout calendar. `duration` is in seconds.
 */
export function calendarDayWithDuration({ moment, duration }: { moment: DateTime; duration?: number }): CalendarDay {
  // A missing or zero duration leaves the day without a fill. Without this line the minimum below
  // would show an idle day as half full.
  if (!duration) return { date: moment };
  // The share of half an hour, held between 50 and 100 so that even a short session is easy to
  // see. 1200 seconds give about 67, 600 give 33 and are raised to 50, 2700 give 150 and are cut
  // to 100. The label still shows the real duration.
  const percent = Math.max(50, Math.min(100, (100 * duration) / FULL_SECONDS));
  return { date: moment, fill: { percent, label: TextUtils.durationFormat(duration, true, true) } };
}

/**
 * The circle of a day with moods is always full; the mean shows in the label and the color
 * instead. The label is rounded, but the color is picked from the exact mean.
 */
export function calendarDayWithMood({
  moment: date,
  data,
}: {
  moment: DateTime;
  data: readonly { total?: number }[];
}): CalendarDay {
  // Stops before the division, which would give NaN for a day without entries.
  if (!data.length) return { date };
  const mean = data.reduce((sum, { total }) => sum + (total ?? 0), 0) / data.length;
  return {
    date,
    fill: { percent: 100, label: String(Math.round(mean)), color: HealthScoreHelpers.getHealthBarColor(mean) },
  };
}

interface Props {
  userId: string | undefined;
  /** The color scheme of the `Day` screen, which opens when the user presses a day in a calendar. */
  light?: boolean;
}

/**
 * Takes no arguments, which is why `MentalTools` passes an empty dependency list. `countsBySlug`
 * is wrapped in an object because `MeditationList` receives it in that form.
 */
function buildMental() {
  const { countsBySlug, days } = TarrowStore.getMindfulnessForDays(UserStore.getViewer()?.id, pastMonthDays());
  return {
    meditations: { countsBySlug },
    meditationDays: days.map(calendarDayWithDuration),
    moodDays: MoodStore.getMoodByDayBetween(firstDay(), now(), true).map(calendarDayWithMood),
  };
}

/**
 * A missing user id becomes an empty string, which `when` turns into false, so nothing is fetched
 * until there is a valid id. Moods and mindfulness are requested for the same days that
 * `buildMental` reads.
 */
export function MentalTools({ userId = '', light }: Props) {
  const { navigate } = useNavigation();
  const { meditations, meditationDays, moodDays } = useStableStores(MENTAL_STORES, buildMental, []);
  useDelayedFetches(
    [
      [0, () => MoodActionCreators.fetchMoodsForDays(userId, ...pastMonthBounds())],
      [0, () => TarrowActionCreators.fetchEndpointDateRangeData(userId, ...pastMonthBounds(), 'mindfulness')],
    ],
    { when: Boolean(userId) },
  );
  return (
    <>
      <Box title="Guided Meditations" icon="coach/icon_meditation.png">
        <MeditationList nested across meditations={meditations} navigate={navigate} />
        <Deferred>
          <MeditationList nested breathwork meditations={meditations} navigate={navigate} />
          <MeditationList nested live navigate={navigate} />
          <Calendar days={meditationDays} light={light} />
        </Deferred>
      </Box>
      <DotSeparator />
      <Box title="Mood Streak" icon="icons/icon_fire.png">
        <Calendar days={moodDays} light={light} />
      </Box>
    </>
  );
}

/**
 * `program` is undefined if the attribute was never stored, and an empty string if "Off" was. Only
 * the second marks a button. `viewerId` is included because `chooseProgram` writes under it.
 */
function buildStrength(userId: string) {
  const viewer = UserStore.getViewer();
  const attributes = UserStore.getAttributesForUser(userId);
  return {
    viewerId: viewer?.id ?? '',
    female: viewer?.gender === 'female',
    program: attributes.workout_equipment?.value,
    workoutLink: attributes.workout_link?.value,
    workoutDays: Object.values(TarrowStore.getExerciseForDays(userId, pastMonthDays())).map(calendarDayWithDuration),
  };
}

export function StrengthTools({ userId = '', light }: Props) {
  const styles = sheet();
  const { navigate } = useNavigation();
  const state = useStableStores(STRENGTH_STORES, () => buildStrength(userId), [userId]);
  const { viewerId, program } = state;
  // Returns a function rather than starting the fetch, so the bounds are taken when the fetch runs
  // and not when the component renders.
  const fetchSports = (kind: SportKind) => () =>
    TarrowActionCreators.fetchEndpointDateRangeData(userId, ...pastMonthBounds(), kind);
  useDelayedFetches(
    [
      [0, fetchSports('gyms')],
      [0, fetchSports('runs')],
      [0, fetchSports('bikes')],
    ],
    { when: Boolean(userId) },
  );
  const { choose } = useChoiceWriteRequest();
  // The press itself marks nothing. The marked button follows `program` from the store, so a
  // failed write shows the alert and leaves the previous choice in place.
  const chooseProgram = (value: string) => {
    const send = () => UserActionCreators.setAttribute(viewerId, 'workout_equipment', 'Exercise Equipment', value);
    choose('workout_equipment', value, send, { alert: 'Your program was not saved' });
  };

  // `StrengthBox` and its separator appear only for a value that `isStrengthProgram` accepts. Its
  // `onOpen` leaves the `workout` key out of the route entirely when there is no workout, instead
  // of passing it as undefined.
  return (
    <>
      <DotSeparator />
      <Box title="Your custom program" icon="icons/icon_gym.png">
        <Text style={styles.overline}>SELECT YOUR PROGRAM</Text>
        <View role="radiogroup" style={styles.programs}>
          {PROGRAMS.map(({ value, label }) => (
            <Touchable
              key={label}
              role="radio"
              label={label}
              aria-checked={value === program}
              onPress={() => chooseProgram(value)}
              style={[styles.program, !value && styles.off, value === program && styles.chosen]}
            >
              <FittedText style={styles.programText}>{label}</FittedText>
            </Touchable>
          ))}
        </View>
      </Box>
      <DotSeparator />
      {isStrengthProgram(program) && (
        <>
          <StrengthBox
            program={program}
            female={state.female}
            workoutLink={state.workoutLink}
            onOpen={(url, title, workout) => navigate('Content', workout ? { url, title, workout } : { url, title })}
          />
          <DotSeparator />
        </>
      )}
      <Box title="Consistency is key" icon="icons/icon_fire.png">
        <Calendar days={state.workoutDays} light={light} />
      </Box>
    </>
  );
}

/**
 * Used by the mood, meditation and workout calendars, so a pressed day opens the same `Day` screen
 * from each. `light` is only handed on to that screen and does not change the calendar.
 */
function Calendar({ days, light }: { days: readonly CalendarDay[]; light?: boolean }) {
  const { navigate } = useNavigation();
  return (
    <Deferred>
      <StreakCalendar
        days={days}
        handleDayPress={(date) => navigate('Day', { date, title: 'day', from: 'algo', light })}
      />
    </Deferred>
  );
}

/**
 * The box spaces its children with its own `gap`, so they need no outer margins to stand apart.
 */
function Box({ title, icon, children }: { title: string; icon: PictureName; children: ReactNode }) {
  const styles = sheet();
  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Picture name={icon} style={styles.icon} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

/** Three dots that separate groups. */
export function DotSeparator() {
  const styles = sheet();
  return (
    <View style={styles.dots}>
      <View style={styles.dot} />
      <View style={styles.dot} />
      <View style={styles.dot} />
    </View>
  );
}

/**
 * `paddingVertical` overrides `padding` at the top and bottom, giving 18 there and 12 at the
 * sides. The heading adds a margin of 6, so its icon is 18 from the side as well. Among the
 * programs, "Off" has one share of the width and the other three have two each, so it takes a
 * seventh of the row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  box: { gap: 12, padding: 12, paddingVertical: 18, borderRadius: 24, backgroundColor: colors.card },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 6, marginBottom: 4 },
  icon: iconStyle(24, colors.textSoft),
  title: text.heading,
  overline: { ...text.overline, marginHorizontal: 6 },
  programs: { flexDirection: 'row', gap: 6 },
  program: {
    flex: 2,
    minHeight: 46,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 14,
    backgroundColor: colors.panelSoft,
  },
  off: { flex: 1 },
  chosen: { backgroundColor: '#096ad6' },
  programText: { ...text.label, fontSize: 15, textAlign: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 12, paddingVertical: 8 },
  dot: { ...circle(10), backgroundColor: '#161b27' },
}));
