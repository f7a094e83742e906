import { chartUrl } from '../frame/addresses';
import type { Card, CardWebPage, LayoutLayers } from '../layoutGroup';
import type { LayoutKey } from '../layoutKeys';
import { HexBackground } from '../parts/backgrounds';
import { Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { WeightTicks, weightChartPosition } from '../parts/WeightTicks';
import { changeTitles } from '../texts/changes';
import { annualReportLabel, dateRange, monthTitle } from '../texts/figures';

const lengthOf = ({ period, days }: Card) => (period === 'year' ? 365 : days?.length || 7);

function ChangeTitle(card: Card) {
  const { layout } = card;
  switch (layout) {
    case 'weight_week':
    case 'bodyfat_week':
      return <Title title={changeTitles[layout](card)} subtitle={dateRange(card)} />;
    case 'weight_month':
    case 'bodyfat_month':
      return <Title title={monthTitle(card)} subtitle={changeTitles[layout](card)} />;
    case 'weight_year':
    case 'bodyfat_year':
      return <Title over={annualReportLabel(card)} title={changeTitles[layout](card)} />;
    default:
      return (
        <Title over={annualReportLabel(card)} title={changeTitles.weightOfBoth(card)} size={22}>
          <CardText kind="heading">{changeTitles.bodyfatOfBoth(card)}</CardText>
        </Title>
      );
  }
}

/** Weight or body fat over the card's days, under a title that tells the change. */
export const weightChart: LayoutLayers = {
  Background: HexBackground,
  Foreground: (card) => (
    <>
      <ChangeTitle {...card} />
      <WeightTicks start={card.period === 'year' ? card.date.startOf('year') : card.date} days={lengthOf(card)} />
    </>
  ),
};

export const weightPage = (card: Card, on: LayoutKey | LayoutKey[], query = ''): CardWebPage => ({
  on,
  url: chartUrl(card, 'weight', card.date, `${lengthOf(card)}/${query}`),
  frame: weightChartPosition,
});
