/*
 * Provides the overview layout of a day: a blurred backdrop with the weekday and date over it, and
 * below them a stack of small cards for what was tracked. `overviewLayouts` joins the backdrop and
 * the foreground under the layout `cards`.
 */
import { View } from 'react-native';
import { lazySheet } from '@/shared/styling';
import type { Card, LayoutGroup } from '../layoutGroup';
import { Backdrop } from '../parts/backgrounds';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { inCapitals } from '../texts/figures';
import { StackedDayCards } from './StackedDayCards';

const Cover = ({ viewer }: Card) => <Backdrop uri={viewer.blurredBackground} blurred opacity={0.64} />;

/**
 * Steps, places or computer data bring up the stack. Sleep and heart are passed along to it but
 * don't count here, so a day with nothing but a night's sleep reads "No data tracked".
 */
function Overview({ date, computer, sleep, heart, steps, places }: Card) {
  return (
    <>
      <View style={styles.title}>
        <CardText kind="title" style={styles.weekday}>
          {inCapitals(date, 'dddd')}
        </CardText>
        <CardText kind="label" size={12}>
          {inCapitals(date, 'MMMM D')}
        </CardText>
      </View>
      {steps?.count || places?.length || computer ? (
        <StackedDayCards computer={computer} sleep={sleep} heart={heart} steps={steps} places={places} />
      ) : (
        <CardText size={18} quiet centered style={styles.nothing}>
          No data tracked
        </CardText>
      )}
    </>
  );
}

export const overviewLayouts: LayoutGroup<'overview'> = {
  drawings: { cards: { Background: Cover, Foreground: Overview } },
};

const styles = lazySheet({
  title: { ...absoluteFromTop(pt(17)), alignItems: 'center' },
  weekday: { letterSpacing: pt(2) },
  nothing: absoluteFromTop(0.48 * CARD_SIZE),
});
