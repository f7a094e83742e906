/*
 * Shows one monthly report as a card with steps, visits, cities and visited categories, and opens
 * the details of that month on a press. The figures come from the report's untyped `data`, so each
 * part is left out when its figure is missing. `Category` draws one column of the bottom row.
 */
import { Text, View } from 'react-native';
import type { AlgoFeedItem } from '@/core/feed/records';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { PlaceCategory } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { parseDay } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, medium, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { CategoryDot } from '../parts/CategoryIcon';

type Visited = PlaceCategory & { numVisits?: number };

/**
 * Every field is optional because a report may lack any of them, and `hasFigures` does not look at
 * them.
 */
interface Figures {
  steps?: number;
  visitCount?: number;
  cities?: string[];
  categories?: Visited[];
}

const plural = (count: number): string => (count === 1 ? '' : 's');

/**
 * For 3 visits in Oslo and Rome this gives "You tracked 3 visits in Oslo · Rome", and without
 * cities only "You tracked 3 visits". The no-break space keeps "in" on the same line as the start
 * of the first city.
 */
function visitsText(count: number, cities: readonly string[]): string {
  const visits = `You tracked ${count} visit${plural(count)}`;
  return cities.length ? `${visits} in\u00a0${cities.join(' · ')}` : visits;
}

/**
 * Tells only that there is an object to destructure. The types of its fields are taken on trust.
 */
const hasFigures = (data: unknown): data is Figures => typeof data === 'object' && data !== null;

export function TimeMachineMonthRow({ report: { title, date, data } }: { report: AlgoFeedItem }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { steps, visitCount, cities, categories }: Figures = hasFigures(data) ? data : {};

  // Widens the report's date to its whole month, so 14 May opens 1 May to 31 May. If no day can be
  // parsed from the date, a press does nothing.
  function open() {
    const day = parseDay(date ?? '');
    if (day)
      navigate('Details', {
        section: 'overview',
        period: 'month',
        date: day.startOf('month'),
        end: day.endOf('month'),
      });
  }

  // The conditions end in `null` because a bare 0 from `&&` would be rendered outside a `Text`,
  // which React Native does not allow. Zero steps or visits are therefore hidden. Empty entries
  // among the categories are skipped, and one without a short name uses its index as key.
  return (
    <Touchable label={title ?? 'Monthly report'} pressedOpacity={0.8} onPress={open} style={styles.card}>
      <View style={styles.top}>
        <Text style={styles.title}>{title}</Text>
        {steps ? <Text style={styles.steps}>{`${TextUtils.numberFormat(steps)} steps`}</Text> : null}
      </View>
      {visitCount && cities ? <Text style={styles.visits}>{visitsText(visitCount, cities)}</Text> : null}
      {categories?.length ? (
        <View style={styles.categories}>
          {categories.map(
            (category, index) => category && <Category key={category.shortName ?? index} {...category} />,
          )}
        </View>
      ) : null}
    </Touchable>
  );
}

function Category({ numVisits, ...category }: Visited) {
  const styles = useSheet(sheet);
  // A name of up to 12 characters keeps the font size of 12, and from 13 on it gets 10. A missing
  // name counts as length 0.
  const { iconPrefix, shortName } = category;
  return (
    <View style={styles.category}>
      <CategoryDot
        size={40}
        pixels={88}
        prefix={iconPrefix}
        color={PlacesHelpers.getCategoryColor(category, '#475d80')}
      />
      <FittedText style={[styles.name, (shortName?.length ?? 0) > 12 && styles.longName]}>{shortName}</FittedText>
      {numVisits ? <Text style={styles.times}>{`${numVisits} time${plural(numVisits)}`}</Text> : null}
    </View>
  );
}

/**
 * `flex: 1` gives the categories columns of equal width, however many there are. `longName` only
 * changes the size, so it has to come after `name`.
 */
const sheet = defineSheet(({ colors, text }) => ({
  card: {
    gap: 6,
    marginHorizontal: GUTTER - 4,
    marginBottom: 10,
    padding: 16,
    borderRadius: 20,
    backgroundColor: colors.card,
  },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
  title: text.heading,
  steps: textStyle(medium, 15, colors.selected),
  visits: { ...text.detail, fontSize: 14 },
  categories: { flexDirection: 'row', gap: 4, marginTop: 8 },
  category: { flex: 1, alignItems: 'center' },
  name: { ...textStyle(medium, 12), alignSelf: 'stretch', marginTop: 6, textAlign: 'center' },
  longName: { fontSize: 10 },
  times: { ...text.caption, fontSize: 11, color: colors.textMuted },
}));
