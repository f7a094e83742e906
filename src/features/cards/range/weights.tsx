/*
 * Supplies the two parts of a weight or body fat chart: native layers with the title and the
 * ticks, and an embedded web page at the chart's position. Both take their number of days from
 * `lengthOf`, so a change there keeps ticks and chart equally long.
 */
import { chartUrl } from '../frame/addresses';
import type { Card, CardLayers, EmbeddedWebPage } from '../layoutGroup';
import type { LayoutKey } from '../layoutKeys';
import { HexagonBackground } from '../parts/backgrounds';
import { Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { WeightTicks, weightChartPosition } from '../parts/WeightTicks';
import { weightChangeTitles } from '../texts/changes';
import { annualReportLabel, dateRange, monthTitle } from '../texts/figures';

/**
 * A year counts as 365 days whatever `days` holds. Otherwise a missing or an empty list gives 7,
 * because `||` also replaces a length of 0.
 */
const lengthOf = ({ period, days }: Card) => (period === 'year' ? 365 : days?.length || 7);

function ChangeTitle(card: Card) {
  const { layout } = card;
  // Weeks and years have the change as their title, months have it as the subtitle. A layout
  // without a case of its own gets both weight and body fat.
  switch (layout) {
    case 'weight_week':
    case 'bodyfat_week':
      return <Title title={weightChangeTitles[layout](card)} subtitle={dateRange(card)} />;
    case 'weight_month':
    case 'bodyfat_month':
      return <Title title={monthTitle(card)} subtitle={weightChangeTitles[layout](card)} />;
    case 'weight_year':
    case 'bodyfat_year':
      return <Title over={annualReportLabel(card)} title={weightChangeTitles[layout](card)} />;
    default:
      return (
        <Title over={annualReportLabel(card)} title={weightChangeTitles.weightOfBoth(card)} size={22}>
          <CardText kind="heading">{weightChangeTitles.bodyfatOfBoth(card)}</CardText>
        </Title>
      );
  }
}

/** Weight or body fat over the card's days, under a title that tells the change. */
export const weightChart: CardLayers = {
  Background: HexagonBackground,
  Foreground: (card) => (
    <>
      <ChangeTitle {...card} />
      <WeightTicks start={card.period === 'year' ? card.date.startOf('year') : card.date} days={lengthOf(card)} />
    </>
  ),
};

export const weightWebPage = (card: Card, on: LayoutKey | LayoutKey[], query = ''): EmbeddedWebPage => ({
  on,
  url: chartUrl(card, 'weight', card.date, `${lengthOf(card)}/${query}`),
  frame: weightChartPosition,
});
