/*
 * Draws the bodies of the food header for typing a meal, uploading photos of past days and
 * importing from Apple Health, along with the instructions that head them. The bodies keep no
 * state: typed text comes from the text entry hook, and food days and navigation come in as props.
 * The upload and import bodies share one list of day buttons, which works out how complete a day
 * is and reports that with the press, so the body can choose the screen to open.
 */
import { Text, View } from 'react-native';
import { MEALS } from '@/core/tarrow/meals';
import { type DateTime, now } from '@/core/time';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall } from '@/shared/styling';
import { SLANT_HEIGHT } from '@/shared/tabFrame';
import { Button, Input, Touchable } from '@/shared/ui';
import { type FoodDay, RECENT_DAYS } from '../../foodDays';
import type { FoodTabLinks } from '../links';
import type { useTextEntry } from '../logging';

/** The left edge of the instructions' text, and of the first meal in the list below. */
export const TEXT_INDENT = 96;

/**
 * The text starts at TEXT_INDENT because the picture's left margin, width and right margin add up
 * to it: 32 + 48 + 16 = 96. Change one of them and the text no longer lines up with the list
 * below.
 */
export function Instructions({ icon, title, subtitle }: { icon: PictureName; title: string; subtitle: string }) {
  const styles = sheet();
  return (
    <View style={styles.instructions}>
      <Picture name={icon} style={styles.picture} />
      <View style={styles.grown}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
    </View>
  );
}

/**
 * The argument is the whole result of the hook, so the typed text belongs to the component that
 * calls the hook.
 */
export function TextBody(entry: ReturnType<typeof useTextEntry>) {
  const { busy, handleTextCreate } = entry;
  const styles = sheet();
  // Both inputs submit the same form, so "done" in either one saves the meal. They are locked
  // during the write because a successful save clears them, which would also wipe anything typed
  // in the meantime.
  const field = {
    autoCorrect: true,
    returnKeyType: 'done',
    editable: !busy,
    onSubmitEditing: handleTextCreate,
  } as const;
  return (
    <>
      <Instructions
        icon="icons/icon_text.png"
        title="Save text description"
        subtitle={'Didn’t take a photo? Just enter the name and serving\u00a0of what you just ate'}
      />
      <View style={styles.form}>
        <Input {...field} label="What did you eat?" value={entry.description} onChangeText={entry.setDescription} />
        <Input
          {...field}
          label="Quantity or serving size (optional)"
          value={entry.quantity}
          onChangeText={entry.setQuantity}
          style={styles.quantity}
        />
        <Button label="Add Meal" busy={busy} onPress={handleTextCreate} style={styles.add} />
      </View>
    </>
  );
}

interface DaysProps {
  /**
   * Days are looked up by their key, so the order doesn't matter and a recent day may be absent.
   */
  days: readonly FoodDay[];
  links: FoodTabLinks;
}

/**
 * A complete day opens its own page, since there is little left to add, and an incomplete one
 * opens the batch upload limited to that day. The button below covers the whole week at once.
 */
export function PhotoBatchBody({ days, links }: DaysProps) {
  const styles = sheet();
  return (
    <>
      <Instructions
        icon="icons/icon_photos.png"
        title="Upload photos from phone"
        subtitle="Take photos on your phone when you eat, and upload them later in a batch"
      />
      <View style={styles.form}>
        <DayButtons days={days} onPress={(day, complete) => (complete ? links.day(day) : links.batchOfDay(day))} />
        <Button small label="Last 7 days" onPress={links.batchOfWeek} style={styles.week} />
      </View>
    </>
  );
}

/** The import itself happens on the food tab of the selected day. */
export function ImportBody({ days, links }: DaysProps) {
  // `links.day` takes just the date and ignores the completeness passed with it, so a complete day
  // opens the same page as an incomplete one.
  return (
    <>
      <Instructions
        icon="icons/icon_heart_single.png"
        title="Import from Apple Health"
        subtitle="Copy calories and macros in Apple Health saved from other apps on your phone"
      />
      <View style={[sheet().form, sheet().clearOfSlant]}>
        <DayButtons days={days} onPress={links.day} />
      </View>
    </>
  );
}

/** Returns how complete a day's food is, from 0 to 100. More than three items make up for one missing meal. */
function completenessOf(day: FoodDay | undefined): number {
  // An unknown day has no meals and no items, which gives 0.
  const meals = MEALS.filter((meal) => day?.[meal]).length;
  // Two meals and five items give 33.3 * (2 + 1) = 99.9. Three meals and five items would give
  // 133.2, so the cap keeps the bar within its track.
  return Math.min(100, 33.3 * (meals + ((day?.items?.length ?? 0) > 3 ? 1 : 0)));
}

/**
 * The buttons follow RECENT_DAYS and not the loaded data, so a day without a record still gets a
 * button, with an empty bar.
 */
function DayButtons(props: { days: readonly FoodDay[]; onPress: (day: DateTime, complete: boolean) => void }) {
  const styles = sheet();
  return RECENT_DAYS.map(({ daysAgo, title }) => {
    // The date is worked out on each render, so the buttons move on to the new day with the first
    // render after midnight.
    const day = now().subtract(daysAgo, 'days').startOf('day');
    const completeness = completenessOf(props.days.find(({ date }) => date === day.dayKey()));
    // Three counted meals reach 99.9 and not 100, so a comparison with 100 would miss them. Two
    // meals reach 66.6 and stay incomplete.
    const complete = completeness > 90;
    return (
      <Touchable key={title} label={title} onPress={() => props.onPress(day, complete)} style={styles.day}>
        <Text style={styles.date}>{day.format('DD')}</Text>
        <Text style={styles.dayTitle}>{title}</Text>
        <View style={styles.track}>
          <View style={[styles.filled, complete && styles.complete, { width: `${completeness}%` }]} />
        </View>
        <Picture
          name={complete ? 'controls/check.png' : 'controls/add.png'}
          style={complete ? styles.check : styles.plus}
        />
      </Touchable>
    );
  });
}

/**
 * In a day's row, the fixed widths of date and title make the progress tracks start at the same
 * place in all rows, whatever the length of the title.
 */
const sheet = defineSheet(({ colors, text }) => ({
  instructions: { flexDirection: 'row', alignItems: 'center', paddingRight: GUTTER, marginBottom: 12 },
  picture: { ...iconStyle(48), marginLeft: TEXT_INDENT - 64, marginRight: 16, opacity: 0.4 },
  grown: { flex: 1 },
  title: { ...text.heading, fontSize: ifSmall(16, 19) },
  subtitle: { ...text.caption, fontSize: ifSmall(11, 13), color: colors.textMuted },
  form: { gap: 6, paddingHorizontal: GUTTER },
  /** The header's lower edge rises to the left, so a full-width row would touch it. */
  clearOfSlant: { paddingBottom: 0.25 * SLANT_HEIGHT + 8 },
  quantity: { minHeight: 40, paddingVertical: 8, fontSize: 14 },
  add: { alignSelf: 'flex-end', minHeight: 44, marginTop: 4 },
  week: { alignSelf: 'flex-end', marginTop: 2 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 38,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.panelSoft,
  },
  date: { ...text.value, width: 24, fontSize: 18, color: colors.textSoft },
  dayTitle: { ...text.label, width: 84, fontSize: 15 },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.hairline },
  filled: { height: 4, borderRadius: 2, backgroundColor: colors.selected },
  complete: { backgroundColor: colors.good },
  check: iconStyle(18, colors.good),
  plus: iconStyle(18),
}));
