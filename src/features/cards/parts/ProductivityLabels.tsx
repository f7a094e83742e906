import { View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { lazySheet } from '@/shared/styling';
import type { CardData } from '../CardProps';
import { listApps } from '../texts/apps';
import { hoursText } from '../texts/figures';
import { Pill, ValueWithUnit } from './blocks';
import { CardText } from './CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from './measures';

/**
 * The position of the chart between the two labels. Productive time is above the chart's middle line, other time below it.
 */
export const PRODUCTIVITY_CHART_BOUNDS = { top: 0.31 * CARD_SIZE, height: 0.38 * CARD_SIZE };

interface Props {
  side: 'productive' | 'other';
  name: string;
  seconds?: number;
  apps?: readonly AppUse[];
}

/**
 * Labels the two sides of the chart. `productive` is the text of the upper label. Without it, only the lower label is
 * shown.
 */
export const ProductivityLabels = ({ computer, productive }: Pick<CardData, 'computer'> & { productive?: string }) => (
  <>
    {productive && (
      <Label side="productive" name={productive} seconds={computer?.productivity} apps={computer?.productiveApps} />
    )}
    {computer?.unproductive ? (
      <Label side="other" name="Other Time" seconds={computer.unproductive} apps={computer.unproductiveApps} />
    ) : null}
  </>
);

function Label({ side, name, seconds, apps }: Props) {
  return (
    <View style={styles[side]}>
      <View style={styles.hours}>
        <Pill color={side === 'productive' ? '#5fc627' : '#e53b2e'} style={styles.pill}>
          {name}
        </Pill>
        <ValueWithUnit value={hoursText(seconds)} unit=" HOURS" size={30} />
      </View>
      <CardText size={13} quiet lines={2}>
        {listApps(apps)}
      </CardText>
    </View>
  );
}

const styles = lazySheet({
  productive: absoluteFromTop(pt(18), undefined, MARGIN, pt(72)),
  other: absoluteFromTop(0.725 * CARD_SIZE, undefined, MARGIN),
  hours: { ...row, gap: pt(10) },
  pill: { alignSelf: 'center' },
});
