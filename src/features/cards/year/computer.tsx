/*
 * Draws the year's computer use in three layouts: a summary split into productive and other time,
 * a list of all apps and a list of the productive ones. They all read `card.computer`, whose times
 * are in seconds, and the two lists share `AppRows`. Layouts cope with a year without data: the
 * summary keeps its title, and the lists draw nothing.
 */
import { View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { circle, lazySheet, paleBlue } from '@/shared/styling';
import type { Card } from '../layoutGroup';
import { Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pickByReachedThreshold, pt, row } from '../parts/measures';
import { appName } from '../texts/apps';
import { annualReportLabel, focusPercent, formatCount, roundedDuration } from '../texts/figures';

/**
 * A missing total counts as 0. The annual overview uses this function too, so both places show the
 * same figure.
 */
export const hoursOnline = ({ computer }: Card): string => formatCount((computer?.total ?? 0) / 3600);

const OnlineTitle = (card: Card) => (
  <Title icon="icons/icon_computer.png" over={annualReportLabel(card)} title={`${hoursOnline(card)} hours online`} />
);

export function ComputerYear(card: Card) {
  const { total, productivity, unproductive, productiveApps = [], unproductiveApps = [] } = card.computer ?? {};
  // The percentage also sets the two parts of the bar below, as `focus` and `100 - focus`: 64
  // gives widths of 64 to 36. It must therefore stay between 0 and 100.
  const focus = focusPercent(card.computer);
  return (
    <>
      <OnlineTitle {...card} />
      {total ? (
        <View style={styles.summary}>
          <CardText kind="heading" size={19}>{`${focus}% of that time was productive`}</CardText>
          <View style={styles.ratio}>
            <View style={{ flex: focus, backgroundColor: textColors.good }} />
            <View style={{ flex: 100 - focus, backgroundColor: '#f72c52' }} />
          </View>
          <Share seconds={productivity} words="productive" color={textColors.good} apps={productiveApps.slice(0, 9)} />
          <Share
            seconds={unproductive}
            words="in other apps"
            color={textColors.red}
            apps={unproductiveApps.slice(0, 6)}
          />
        </View>
      ) : null}
    </>
  );
}

function Share({ seconds, words, color, apps }: { seconds?: number; words: string; color: string; apps: AppUse[] }) {
  // Leaves out the whole block for a missing or zero time, so a year with only productive hours
  // has no empty second heading.
  if (!seconds) return null;
  // The dots after the names are added in any case, even if the list was not cut by the caller.
  return (
    <View>
      <CardText kind="title" size={22} color={color}>{`${roundedDuration(seconds)} ${words}`}</CardText>
      <CardText quiet lines={3}>{`${apps.map(appName).join(' · ')}...`}</CardText>
    </View>
  );
}

/**
 * Checks the total and not the list. `AppRows` turns a missing list into an empty one, so the
 * title can appear without rows.
 */
export const AllApps = (card: Card) =>
  card.computer?.total ? (
    <>
      <OnlineTitle {...card} />
      <AppRows apps={card.computer.allApps} computer={card.computer} />
    </>
  ) : null;

/**
 * Depends on the productive time alone, so a year with only other computer use gives null here but
 * still fills the list of all apps.
 */
export const ProductiveApps = (card: Card) =>
  card.computer?.productivity ? (
    <>
      <Title
        icon="icons/icon_computer.png"
        over={annualReportLabel(card)}
        accent={textColors.green}
        title={`${roundedDuration(card.computer.productivity)} productive`}
      />
      <AppRows apps={card.computer.productiveApps} computer={card.computer} />
    </>
  ) : null;

// biome-ignore format: a table
const MARKS = [[2, '#3ddc84'], [1, '#4bbe58'], [0, '#a1afc0'], [-1, '#d4621c']] as const;

/**
 * The bars are scaled to the year's most used app, even in the list of productive apps. An app's bar is therefore as long
 * there as in the list of all apps.
 */
function AppRows({ apps = [], computer }: { apps?: AppUse[] } & Pick<Card, 'computer'>) {
  // Takes the first app as the most used one, so `allApps` must be sorted by time, longest first.
  // The 1 prevents a division by zero or undefined when the list is empty or its first time is 0.
  const longest = computer?.allApps?.[0]?.seconds || 1;
  // At most ten apps are drawn. The longest bar takes 0.75 of the card's width, so an app with
  // half the time of the first gets 0.375. The key joins activity and productivity, and that pair
  // must be unique within the list. An app without a productivity is marked as if it were 0, and
  // the last color applies when `pickByReachedThreshold` finds none.
  return (
    <View style={styles.apps}>
      {apps.slice(0, 10).map((app) => (
        <View key={`${app.activity}${app.productivity}`} style={styles.app}>
          <View style={[styles.bar, { width: (0.75 * CARD_SIZE * app.seconds) / longest }]} />
          <View
            style={[
              styles.mark,
              { backgroundColor: pickByReachedThreshold(app.productivity ?? 0, MARKS) ?? '#ff5a5f' },
            ]}
          />
          <CardText lines={1} style={styles.name}>
            {appName(app)}
          </CardText>
          <CardText size={12} quiet>
            {roundedDuration(app.seconds)}
          </CardText>
        </View>
      ))}
    </View>
  );
}

/**
 * The bar is taken out of the row's flow and comes first among its children, so the mark, the name
 * and the time lie on top of it. Its minimum width keeps the bar of a rarely used app visible.
 */
const styles = lazySheet({
  summary: { ...absoluteFromTop(pt(94), undefined, MARGIN), gap: pt(16) },
  ratio: {
    flexDirection: 'row',
    gap: 2,
    height: pt(22),
    marginTop: pt(-6),
    marginBottom: pt(8),
    borderRadius: pt(11),
    overflow: 'hidden',
  },
  apps: { ...absoluteFromTop(pt(80), undefined, pt(16)), gap: pt(3.5) },
  app: { ...row, height: pt(26) },
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    minWidth: pt(22),
    borderRadius: pt(6),
    backgroundColor: paleBlue(0.16),
  },
  mark: { ...circle(pt(7)), marginHorizontal: pt(8) },
  name: { flex: 1 },
});
