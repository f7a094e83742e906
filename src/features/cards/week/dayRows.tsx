/*
 * Draws the week cards that give each day a row of 24 hours: mind map, heart rate and steps. The
 * axes with day names and hours are shared, and so is the frame between them. For the mind map and
 * the heart rate a web page fills that frame, while the rows of steps are drawn natively in it.
 * Labels, frame and hour axis are all derived from `ROWS`, so the names stay beside their rows
 * when its numbers change.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { ProductivityHelpers } from '@/features/day/entries/productivity';
import { CardLayoutHelpers } from '@/shared/cards';
import { lazySheet } from '@/shared/styling';
import { Deferred } from '@/shared/ui';
import { chartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPages } from '../layoutGroup';
import { Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { HourAxis } from '../parts/timeline';
import { inCapitals } from '../texts/figures';
import { StepRow } from './StepRow';

/** The layouts of a week that give each day a row of 24 hours. */

const ROWS = { top: 0.235 * CARD_SIZE, height: 0.675 * CARD_SIZE, left: pt(58), right: pt(10) };
/**
 * Used for both web pages and for the native rows of steps. It reaches from 0.235 to 0.91 of the
 * card's size, with room on the left for the names of the days.
 */
const frame = absoluteFromTop(ROWS.top, ROWS.height, ROWS.left, ROWS.right);

/**
 * An entry is falsy if the card lacks its data, so whoever reads the list has to skip such
 * entries. The mind map is addressed by the end of the range, the heart rate by the card's date.
 */
export const weekdayRowWebPages = (card: Card): EmbeddedWebPages => [
  card.end && { on: 'mindmap_week', url: chartUrl(card, 'mindmap', card.end), frame },
  card.heart && { on: 'heart_week', url: chartUrl(card, 'heartday', card.date, '7/?base=dark'), frame },
];

/**
 * The second line of a label unless a layout passes its own, as the heart rate card does.
 */
const weekday = ({ moment }: DayRangeEntry) => inCapitals(moment, 'ddd');

/** The names of the days down the side, and the hours along the lower edge. */
function Axes({ days = [], second = weekday }: Pick<Card, 'days'> & { second?: (day: DayRangeEntry) => ReactNode }) {
  // The labels share the height of the frame equally. With seven days each gets 0.675 / 7, about
  // 0.096 of the card's size, so the rows inside the frame must be spread evenly too.
  return (
    <>
      <View style={styles.labels}>
        {days.map((day) => (
          <View key={day.date} style={styles.label}>
            <CardText kind="strong" size={11}>
              {inCapitals(day.moment, 'MMM D')}
            </CardText>
            <CardText kind="note" size={9.5}>
              {second(day)}
            </CardText>
          </View>
        ))}
      </View>
      <HourAxis kind="hours" frame={styles.axis} />
    </>
  );
}

/**
 * Only the surroundings are drawn here. The map itself is the web page listed for 'mindmap_week'.
 */
export const MindMap = ({ days }: Card) => (
  <>
    <Title icon="icons/icon_brain.png" title="Mind Map" />
    {ProductivityHelpers.renderMindmapLegend()}
    <Axes days={days} />
  </>
);

export function HeartWeek({ days, title = '', heartData }: Card) {
  // Handed to `Axes` in place of the weekday, so it runs once for each day and finds that day's
  // values by its date.
  function range({ date }: DayRangeEntry) {
    // A day without data leaves both values undefined, which the text below has to cope with.
    const { min, max } = heartData?.[date] ?? {};
    // 52 and 148 give "52–148", while equal values such as 70 and 70 give just "70". Without any
    // data only the dash remains. The colours mark a minimum below 45 and a maximum above 160;
    // exactly 45 or 160 keeps the normal colour.
    return (
      <Text>
        {(!max || min?.bpm !== max.bpm) && (
          <>
            <Text style={min && min.bpm < 45 && styles.low}>{min?.bpm}</Text>–
          </>
        )}
        <Text style={max && max.bpm > 160 && styles.high}>{max?.bpm}</Text>
      </Text>
    );
  }
  return (
    <>
      <Title
        icon="icons/icon_heart.png"
        iconColor={textColors.heart}
        title="Heart Rate"
        subtitle={title.toUpperCase()}
      />
      <Axes days={days} second={range} />
    </>
  );
}

export function StepsWeek({ days = [], steps, stepChunks, runs, bikes, gyms, onSportPress }: Card) {
  // The chunks come either as an array or as an object with dates as keys. Only the object can be
  // searched by day, so with an array the rows are still drawn, but without chunks.
  const chunks = Array.isArray(stepChunks) ? undefined : stepChunks;
  // A missing or zero average leaves out the subtitle, but is still passed on to choose the accent
  // colour.
  const average = steps?.average;
  // A row gets its own day along with the complete lists of runs, rides and gym workouts. Its
  // width repeats the side margins of the frame, so the two have to change together.
  return (
    <>
      <Title
        icon="icons/icon_steps.png"
        title="Weekly Steps"
        subtitle={average ? `${TextUtils.stepCountFormat(average).toUpperCase()} AVERAGE` : undefined}
        accent={CardLayoutHelpers.getStepsTextColor(average)}
      />
      <Axes days={days} />
      <View style={[frame, styles.steps]}>
        <Deferred>
          {days.map(({ date, moment }) => (
            <StepRow
              key={date}
              day={moment}
              width={CARD_SIZE - ROWS.left - ROWS.right}
              chunks={chunks?.[date]}
              {...{ runs, bikes, gyms, onSportPress }}
            />
          ))}
        </Deferred>
      </View>
    </>
  );
}

/**
 * The column of labels ends where the rows begin, because its right margin is the card's size less
 * `ROWS.left`. The hour axis lies pt(8) below the lower edge of the frame.
 */
const styles = lazySheet({
  labels: { ...absoluteFromTop(ROWS.top, ROWS.height, pt(10)), right: CARD_SIZE - ROWS.left },
  label: { flex: 1, justifyContent: 'center' },
  axis: { top: ROWS.top + ROWS.height + pt(8), left: ROWS.left, right: ROWS.right },
  steps: { justifyContent: 'space-around' },
  low: { color: '#2bb057' },
  high: { color: '#f9a014' },
});
