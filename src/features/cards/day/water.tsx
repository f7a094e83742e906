/*
 * Shows how much water was drunk in a day, as a title in glasses, a row of glass icons, a bar that
 * fills towards the recommended amount, and the figure in millilitres. A single rounded total
 * feeds all of them.
 */
import { View } from 'react-native';
import { lazySheet, paleBlue } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Icon, Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { glassesOfWater, inCapitals } from '../texts/figures';

/**
 * In millilitres. The sentence below the bar spells the amount out itself and has to be changed
 * along with this.
 */
const RECOMMENDED = 2000;
const BAR = CARD_SIZE - 110;
/** The indexes of the glasses. There is room for this many. */
const GLASSES = Array.from({ length: 12 }, (_, index) => index);
const BLUE = '#0ab7ff';

export function Water({ water, date }: Card) {
  const total = Math.round(water?.totalWater ?? 0);
  // Rounding comes first, so 0.4 mL also counts as nothing and the card stays empty.
  if (!total) return null;
  // Up to 200 mL the title stands alone. The icons follow the rounded number of glasses but end at
  // twelve, and the bar is capped as well: 1500 mL fills 0.75 of it, 2600 mL exactly all.
  return (
    <>
      <Title
        icon="icons/icon_water.png"
        iconColor={BLUE}
        title={total < 300 ? '1 glass of water' : `${glassesOfWater(total)} glasses of water`}
        subtitle={inCapitals(date, 'dddd, MMM D')}
      />
      {total > 200 && (
        <View style={styles.progress}>
          <View style={styles.glasses}>
            {GLASSES.slice(0, Math.round(Number(glassesOfWater(total)))).map((glass) => (
              <Icon key={glass} name="icons/icon_water.png" size={44} color={BLUE} />
            ))}
          </View>
          <View style={styles.bar}>
            <View style={[styles.water, { width: Math.min(1, total / RECOMMENDED) * BAR }]} />
          </View>
          <CardText kind="title" size={38}>{`Drank ${total} mL`}</CardText>
          <CardText size={15} quiet>
            2000 mL recommended for you
          </CardText>
        </View>
      )}
    </>
  );
}

const styles = lazySheet({
  progress: {
    ...absoluteFromTop(0.18 * CARD_SIZE, 0.78 * CARD_SIZE),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pt(4),
  },
  glasses: {
    width: pt(270),
    marginBottom: pt(20),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: pt(10),
  },
  bar: {
    width: BAR,
    height: pt(20),
    marginBottom: pt(20),
    borderRadius: pt(10),
    overflow: 'hidden',
    backgroundColor: paleBlue(0.14),
  },
  water: { flex: 1, backgroundColor: BLUE },
});
