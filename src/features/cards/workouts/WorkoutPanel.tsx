import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import type { SportName } from '@/shared/activities';
import { lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Card } from '../layoutGroup';
import { Icon } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, pt, row } from '../parts/measures';

/** The position of the heart rate chart of a workout without a route. */
export const heartChartPosition = absoluteFromTop(0.14 * CARD_SIZE, 0.44 * CARD_SIZE);

/** Returns the highest heart rate, if it is high enough to be mentioned. */
export function notableMaxHeartRate({ heartrates }: Sport): number | undefined {
  const bpm = heartrates?.maxHeartrate?.bpm;
  return bpm && bpm > 120 ? bpm : undefined;
}

export const peakSentence = (bpm: number) => `Your max heart rate was ${bpm} bpm!`;

interface Props {
  card: Card;
  workout: Sport;
  type: SportName;
  from: string;
  /** Shown above `children` and the "VIEW" label beside them. */
  heading?: ReactNode;
  children: ReactNode;
}

/** A few words about a workout, along the lower edge of the card. Pressing them opens the workout's own card. */
export function WorkoutPanel({ card, workout, type, from, heading, children }: Props) {
  return (
    <Touchable label="View workout" onPress={() => card.onSportPress?.(workout, type, from)} style={styles.panel}>
      {heading}
      <View style={styles.row}>
        <View style={styles.words}>{children}</View>
        {!card.sharing && (
          <View style={styles.view}>
            <CardText kind="strong" size={11}>
              VIEW
            </CardText>
            <Icon name="arrows/arrow_white.png" size={12} />
          </View>
        )}
      </View>
    </Touchable>
  );
}

const styles = lazySheet({
  panel: {
    ...absoluteFromBottom(pt(12), pt(12)),
    gap: pt(10),
    paddingHorizontal: pt(14),
    paddingVertical: pt(10),
    borderRadius: pt(14),
    backgroundColor: 'rgba(4,17,28,0.66)',
  },
  row: { ...row, gap: pt(8) },
  words: { flex: 1 },
  view: {
    ...row,
    gap: pt(2),
    paddingLeft: pt(13),
    paddingRight: pt(9),
    paddingVertical: pt(8),
    borderRadius: 99,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
