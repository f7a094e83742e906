import { View } from 'react-native';
import type { DayBloodsugar } from '@/core/tarrow/summaries';
import { clamp } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { circle, lazySheet } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Icon, Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, percent, pt, row } from '../parts/measures';
import { chunksOfDay, HourAxis, StepCountGraph } from '../parts/timeline';
import { inCapitals } from '../texts/figures';

/** Returns the distance from the top in percent of the chart's height. The day's highest reading is at the top. */
export function glucosePercentFromTop(
  glucose: number,
  { min, max, displayRange = 40 }: Partial<DayBloodsugar>,
): number {
  const highest = max?.glucose ?? glucose;
  const span = Math.min(displayRange, highest - Math.min(60, min?.glucose ?? glucose));
  return span ? (100 * (highest - glucose)) / span : 0;
}

/** The day's blood sugar above its steps, because walking lowers it. */
export function Glucose(card: Card) {
  const { bloodsugar, date, steps } = card;
  if (!bloodsugar?.latest?.glucose) return null;
  const { items = [], latest, min, max } = bloodsugar;
  const few = items.length < 5;
  const leftOf = (time?: DateTime) => (TextUtils.getTimePercentOfDay(time, date) * CARD_SIZE) / 100;
  // Labels near an edge are moved inwards.
  const labelLeftOf = (time?: DateTime) => clamp(leftOf(time) - LABEL / 2, 2, CARD_SIZE - LABEL - 2);
  // Soon after a peak, the label of the latest reading would cover that of the highest one.
  const isNearPeak =
    glucosePercentFromTop(bloodsugar.latest.glucose, bloodsugar) < (100 * LINE) / CHART &&
    Math.abs(labelLeftOf(latest.time) - labelLeftOf(max?.time)) < TEXT;
  const source = latest.source ? ` ${latest.source.toUpperCase()}` : '';
  return (
    <>
      <Title
        icon="icons/icon_glucose.png"
        iconColor="#ffd25c"
        title="Blood Sugar"
        subtitle={`${inCapitals(date, 'MMMM D')} FROM${source}`}
      />
      <View style={styles.chart}>
        {/* The latest reading is rendered last, so that no other one covers its label. */}
        {[...items].reverse().map(({ id, time, glucose }) => {
          if (!glucose || !id || !min || !max) return null;
          const isLatest = id === latest.id;
          const left = leftOf(time);
          const color = `hsla(${TextUtils.getGlucoseHue(glucose)}, 96%, 32%, 0.74)`;
          const extreme = isLatest || few ? undefined : (id === max.id && '#ff9d9d') || (id === min.id && '#8fd8ff');
          // The label of the lowest reading is below it.
          const label = {
            left: labelLeftOf(time) - left,
            top: extreme && id === min.id ? pt(9) : pt(-27) - (extreme && isNearPeak ? LINE : 0),
          };
          return (
            <View key={id} style={[styles.reading, { left, top: percent(glucosePercentFromTop(glucose, bloodsugar)) }]}>
              <View
                style={[
                  styles.dot,
                  { borderColor: color },
                  (isLatest || few) && styles.large,
                  isLatest && styles.latest,
                ]}
              />
              {few || isLatest || extreme ? (
                <View style={[styles.label, label]}>
                  {few && <Icon name="icons/icon_glucose.png" size={16} color={color} />}
                  <CardText
                    kind="strong"
                    size={few ? 15 : 12.5}
                    color={extreme || undefined}
                    lines={1}
                    style={isLatest && !few && styles.onCurve}
                  >
                    {`${Math.round(glucose)}${isLatest || !few ? ' mg/dL' : ''}`}
                  </CardText>
                </View>
              ) : null}
            </View>
          );
        })}
      </View>
      {steps?.count && chunksOfDay(card).length ? (
        <StepCountGraph card={card} width={CARD_SIZE - 4} height={pt(48)} style={styles.steps} />
      ) : null}
      <HourAxis kind="arrows-up" frame={styles.axis} bright />
    </>
  );
}

const CHART = 0.38 * CARD_SIZE;
const LABEL = pt(92);
/** The width and height that the text of a label takes up. */
const [TEXT, LINE] = [pt(64), pt(16)];
const centred = (size: number) => ({ ...circle(size), marginLeft: -size / 2, marginTop: -size / 2 });

const styles = lazySheet({
  chart: absoluteFromTop(0.29 * CARD_SIZE, CHART),
  // The left border is a vertical line from the reading down to the hours.
  reading: { position: 'absolute', bottom: pt(-28), borderLeftWidth: 1, borderLeftColor: 'rgba(205,225,255,0.14)' },
  dot: { ...centred(pt(12)), borderWidth: pt(3.5), backgroundColor: '#d9fbe6' },
  large: centred(pt(16)),
  latest: { backgroundColor: '#fff' },
  label: { position: 'absolute', width: LABEL, ...row, justifyContent: 'center', gap: pt(2) },
  // The readings of a sensor form a curve, which the label of the latest one may cover.
  onCurve: { paddingHorizontal: pt(5), borderRadius: pt(8), backgroundColor: 'rgba(18,34,50,0.8)' },
  steps: { left: 2, top: 0.765 * CARD_SIZE, opacity: 0.7 },
  axis: { top: CARD_SIZE - pt(36) },
});
