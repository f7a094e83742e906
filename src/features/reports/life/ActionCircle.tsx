/*
 * Draws the large circle at the top of the user's next steps, from a single card. Without a card
 * it shows a spinner. With one, the card's fields choose the parts: a progress bar or a label,
 * then lists of goals and habits or a title with text, then a button and the programme's days. The
 * frame and the press belong to the surrounding circle, so the parts inside only display. No state
 * is kept here.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { bold, circle, defineSheet, iconStyle, ifSmall, regular, square, textStyle } from '@/shared/styling';
import { Spinner } from '@/shared/ui';
import { isLogged, isToday, ProgrammeDays } from '../cards/ProgrammeDays';
import type { DayTodo } from '../cards/records';
import type { ActionCard, DailyHabit } from './actionCards';
import { BigCircle, CircleButton, CircleLabel, CircleText, CircleTitle } from './BigCircle';

/**
 * Shares of the row's width. In a window 400 wide, the circle is 380 across, starts 40 beyond the
 * left edge and sits 4 lower. The negative `left` also makes the surrounding circle shift its
 * content to the right, back into view.
 */
const PLACE = { size: 0.95, left: -0.1, rise: -0.01, dark: true };
/**
 * Gradient of the button from top to bottom, used once today is logged.
 */
const DONE_TODAY = ['#48b835', '#20822a'] as const;

interface Props {
  /** Undefined until it is known what the user should do first. */
  card?: ActionCard;
  habits: DailyHabit[];
  /**
   * Called without a card if the circle is pressed while the spinner shows, so the handler must
   * cope with that.
   */
  onPress: (card?: ActionCard) => void;
}

/** The one thing that the user should do next. */
export const ActionCircle = memo(function ActionCircle({ card, habits, onPress }: Props) {
  const styles = sheet();
  if (!card)
    return (
      <BigCircle {...PLACE} label="Calculating your latest insight..." onPress={onPress}>
        <Spinner size="large" color="#d1e0f7" />
        <CircleText text="Calculating your latest insight..." />
      </BigCircle>
    );
  // The default for `days` lets the checks below run on a card without any.
  const { slug, label, title, percent, todos, days = [] } = card;
  return (
    <BigCircle
      {...PLACE}
      label={title ? `${label}: ${title}` : label}
      emoji={card.emoji}
      picture={card.iconSource}
      onPress={() => onPress(card)}
    >
      {percent ? (
        <View role="progressbar" aria-label="Done today" aria-valuenow={Math.round(percent)} style={styles.progress}>
          <View style={[styles.done, { width: `${Math.max(2, percent)}%` }]} />
        </View>
      ) : (
        <CircleLabel text={label} />
      )}
      {todos ? (
        <View style={styles.lists}>
          <Todos todos={todos} />
          {habits.length > 0 && <Habits habits={habits} />}
        </View>
      ) : (
        <>
          <CircleTitle large text={title} />
          <CircleText text={card.subtitle} />
        </>
      )}
      {slug !== 'todo_day' && (
        <CircleButton
          text={card.actionLabel}
          colors={days.some((day) => isToday(day) && isLogged(day)) ? DONE_TODAY : undefined}
        />
      )}
      {days.length > 0 && (
        <View style={styles.days}>
          <ProgrammeDays days={days} />
        </View>
      )}
    </BigCircle>
  );
});

/**
 * Takes the first four entries before leaving out those without a goal, so of five entries whose
 * second has none, three are drawn. The text serves as the key of a goal that has no id.
 */
function Todos({ todos }: { todos: DayTodo[] }) {
  const styles = sheet();
  return (
    <View style={[styles.list, styles.grow]}>
      <Text style={styles.heading}>GOALS TODAY</Text>
      {todos.slice(0, 4).map(
        ({ goal, finished, plaintext, subtitle }) =>
          goal && (
            <View key={goal.id ?? plaintext} style={styles.row}>
              <Checkbox check={finished ? '#7dce47' : undefined} />
              <View style={styles.grow}>
                <Text style={styles.todo}>{plaintext}</Text>
                <Text numberOfLines={2} style={styles.note}>
                  {subtitle}
                </Text>
              </View>
            </View>
          ),
      )}
    </View>
  );
}

/**
 * The icon is derived from the title and says little to a screen reader, so the row is announced
 * as one image, such as "Walk, done". Font scaling is off to keep the icon inside its disc of
 * fixed size.
 */
function Habits({ habits }: { habits: DailyHabit[] }) {
  const styles = sheet();
  return (
    <View style={styles.list}>
      <Text style={styles.heading}>HABITS</Text>
      {habits.map(({ slug, title, done }) => (
        <View key={slug} role="img" accessibilityLabel={done ? `${title}, done` : title} style={styles.row}>
          <View style={[styles.habit, done && styles.habitDone]}>
            <Text allowFontScaling={false}>{TextUtils.getHabitIcon(title)}</Text>
          </View>
          <Checkbox check={done ? '#40f70f' : undefined} />
        </View>
      ))}
    </View>
  );
}

/** `check` is the colour of the tick. Without it, the box is empty. */
function Checkbox({ check }: { check?: string }) {
  // The tick's style depends on the colour passed in, so it is built here and not in the sheet.
  return (
    <View style={sheet().checkbox}>
      {check && <Picture name="controls/check.png" accessibilityLabel="Done" style={iconStyle(15, check)} />}
    </View>
  );
}

/**
 * In `lists`, the goals grow into the width that the habits leave, as only the goals also get
 * `grow`. `habitDone` must be applied after `habit`, whose background it replaces.
 */
const sheet = defineSheet(({ colors, text }) => {
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  return {
    progress: { width: '56%', height: 8, marginBottom: 6, borderRadius: 4, backgroundColor: colors.hairline },
    done: { height: 8, borderRadius: 4, backgroundColor: '#7df34c' },
    days: { width: '78%', marginTop: 6 },
    lists: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, paddingHorizontal: 8 },
    list: { gap: ifSmall(4, 8) },
    grow: { flex: 1 },
    heading: { ...text.overline, fontSize: ifSmall(9, 10.5) },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    checkbox: { ...square(22), ...centred, borderRadius: 7, borderWidth: 1.5, borderColor: colors.textQuiet },
    todo: textStyle(bold, ifSmall(12, 14)),
    note: textStyle(regular, ifSmall(11, 12), colors.textMuted),
    habit: { ...circle(ifSmall(28, 32)), ...centred, backgroundColor: colors.panel },
    habitDone: { backgroundColor: colors.card },
  };
});
