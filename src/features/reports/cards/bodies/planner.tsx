/*
 * Draws two parts of the feed that deal with days: the row that introduces a day, and the list of
 * goals to do on it. Neither keeps state; taps go straight to the handlers passed in. Colours
 * given as a pair through `pick` are for the dark theme first and the light theme second.
 */
import { Text, View } from 'react-native';
import type { AlgoFeedItem } from '@/core/feed/records';
import type { Goal } from '@/core/goals/records';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import {
  circle,
  defineSheet,
  iconStyle,
  ifSmall,
  medium,
  regular,
  square,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { CARD_MARGIN } from '../FeedCardFrame';
import { CARD_PADDING, cardTextStyles } from '../parts';
import type { DayTodo } from '../records';

/** Separates the cards of one day from those of the day before. */
export function FeedTimestampRow({ item, press }: { item: AlgoFeedItem; press?: () => void }) {
  // The spoken label joins subtitle and title with a colon, and leaves out whichever is missing,
  // so no stray colon is read. `press` may be missing; the row can then still be touched, but
  // nothing happens. An item whose `press` is `archives` gets no arrow.
  const styles = useSheet(sheet);
  const { pick } = useTheme();
  return (
    <Touchable
      label={[item.subtitle, item.title].filter(Boolean).join(': ')}
      underlay={pick('#03172e', '#dff0f7')}
      onPress={() => press?.()}
      style={styles.separator}
    >
      <View style={styles.texts}>
        <Text style={styles.when}>{item.subtitle?.toUpperCase()}</Text>
        <FittedText style={styles.day}>{item.title}</FittedText>
      </View>
      {item.press !== 'archives' && <Picture name="arrows/arrow_right.png" style={styles.arrow} />}
    </Touchable>
  );
}

interface ObjectivesProps {
  title: string;
  /**
   * Entries without a `goal` are skipped, as there would be nothing to open on a tap.
   */
  todos: DayTodo[];
  /**
   * Receives the goal of the tapped entry and not the entry itself.
   */
  handleGoalPress: (goal: Goal) => void;
  /** If missing, there is no "+" button. */
  handleGoalCreatePress?: () => void;
}

/**
 * Each row is one touchable, so a tap on the checkbox opens the goal like a tap on the text and
 * does not tick it off. The tick only reflects `finished`. The key is the goal's id, with the text
 * standing in for a goal that has none.
 */
export function FeedObjectivesList({ title, todos, handleGoalPress, handleGoalCreatePress }: ObjectivesProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.objectives}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <FittedText style={styles.title}>{title}</FittedText>
        </View>
        {handleGoalCreatePress && (
          <Touchable
            label="Add a goal"
            underlay="#00aeef"
            hitSlop={6}
            onPress={handleGoalCreatePress}
            style={styles.add}
          >
            <Picture name="controls/add.png" style={styles.arrow} />
          </Touchable>
        )}
      </View>
      {todos.map(
        ({ goal, finished, plaintext = '', subtitle }) =>
          goal && (
            <Touchable
              key={goal.id ?? plaintext}
              label={plaintext}
              onPress={() => handleGoalPress(goal)}
              style={styles.row}
            >
              <View style={[styles.checkbox, finished && styles.checkboxDone]}>
                {finished && <Picture name="controls/check.png" accessibilityLabel="Done" style={styles.check} />}
              </View>
              <View style={styles.texts}>
                <Text style={styles.todo}>{plaintext}</Text>
                {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
              </View>
            </Touchable>
          ),
      )}
    </View>
  );
}

/**
 * `checkboxDone` is laid over `checkbox` and changes only the colours, so a row keeps its size
 * when its goal is finished. `arrow` also styles the "+" picture, so a change to it affects both.
 */
const sheet = defineSheet((look) => {
  const { colors, text, pick } = look;
  const { title, subtitle, soft } = cardTextStyles(look);
  // `as const` keeps the literal types. Without it the values would widen to `string`, which the
  // style types do not accept when the object is spread into a style.
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  return {
    separator: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      marginTop: 14,
      paddingVertical: 12,
      paddingHorizontal: CARD_MARGIN + 12,
    },
    texts: { flex: 1 },
    when: { ...text.overline, color: colors.selected },
    day: textStyle(regular, ifSmall(16, 22), colors.text),
    arrow: iconStyle(20, soft),

    objectives: { gap: 12, padding: CARD_PADDING },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    title,
    add: { ...circle(32), ...centred, backgroundColor: colors.hairline },
    checkbox: { ...square(28), ...centred, borderRadius: 9, borderWidth: 1.5, borderColor: colors.textQuiet },
    checkboxDone: pick(
      { borderColor: '#7dce47', backgroundColor: 'rgba(125,206,71,0.14)' },
      { borderColor: '#194fff', backgroundColor: 'transparent' },
    ),
    check: iconStyle(18, pick('#7dce47', '#194fff')),
    todo: textStyle(medium, ifSmall(14, 16), colors.text),
    subtitle: { ...subtitle, fontSize: 12, lineHeight: 16 },
  };
});
