/*
 * Builds the layers of the place maps: web pages that show the maps, and a native foreground with
 * the title and, for some layouts, a list of categories. `placeMaps` takes layout keys and returns
 * both parts from the same keys. The pages depend on the card's visits, while the foreground is
 * drawn by `MapOverlay`, which decides from the card's layout and period what to show.
 */
import { View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { PlaceCategoryGroup } from '@/core/places/summaries';
import { HOME_ICON } from '@/core/places/visitIcon';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { lazySheet, square } from '@/shared/styling';
import { getWebViewUrl } from '../frame/addresses';
import { type Card, type EmbeddedWebPage, layoutsWithSameLayers } from '../layoutGroup';
import type { LayoutKey } from '../layoutKeys';
import { dateRange, inCapitals, monthTitle } from '../texts/figures';
import { GradientOverlay } from './backgrounds';
import { Title } from './blocks';
import { CardText } from './CardText';
import { CARD_SIZE, enlargedMapStyles, MARGIN, pt, row } from './measures';

/**
 * `prefix` is an address without its ending, because `64.png` is appended here. A complete address
 * would not work.
 */
export const VenueIcon = ({ prefix, color = '#fff' }: { prefix: string; color?: string }) => (
  <RemoteImage source={{ uri: `${prefix}64.png` }} tintColor={color} resizeMode="contain" style={styles.icon} />
);

/** With satellite imagery, these maps show a larger area. */
const WIDE_FROM_ABOVE: readonly LayoutKey[] = ['map1_week', 'map1_month'];

/**
 * A week or a month keeps its title even without visits, because the period is checked first. Of
 * the remaining cards, only `map1` goes without a title when there are no visits.
 */
function MapTitle(card: Card) {
  const { period, layout, title, date, visits } = card;
  if (period === 'month') return <Title title={monthTitle(card)} />;
  if (period === 'week') return <Title title={TextUtils.titleCase(title)} subtitle={dateRange(card)} />;
  if (layout === 'map1' && !visits?.length) return null;
  return <Title title={date.format('dddd')} subtitle={inCapitals(date, 'MMM D, YYYY')} />;
}

/**
 * Later children cover earlier ones, so the title comes last and stays above both gradients.
 */
export const MapOverlay = (card: Card) => (
  <>
    <GradientOverlay at="top" opacity={0.75} />
    {card.layout.startsWith('map2') && <Categories categories={card.categories} />}
    <MapTitle {...card} />
  </>
);

/**
 * Maps of the places where a user was, for a day, a week or a month. The layouts that begin with "map2" also list the
 * categories of the places.
 */
export function placeMaps<Key extends LayoutKey>(keys: readonly Key[]) {
  return {
    drawings: layoutsWithSameLayers(keys, { Foreground: MapOverlay }),
    // Without visits the list is empty, so no web page is requested for any key. Otherwise each
    // key gets its own page. The larger frame needs both satellite imagery and a key in
    // `WIDE_FROM_ABOVE`.
    pages: (card: Card): EmbeddedWebPage[] =>
      (card.visits?.length ? keys : []).map((key) => ({
        on: key,
        url: getWebViewUrl(card, key),
        frame: card.satellite && WIDE_FROM_ABOVE.includes(key) ? enlargedMapStyles.oversize : enlargedMapStyles.normal,
      })),
  };
}

/**
 * "Movie Theater" has exactly 13 characters, so it is never shortened. A longer name gives way to
 * `shortName`, unless that is missing or empty. A count of 3 puts "3 times - " before the
 * duration, and a count of 1 leaves the duration alone.
 */
function categoryTexts({ name, shortName, time, count }: PlaceCategoryGroup) {
  const called = name === 'Multiplex' || name === 'Cineplex' ? 'Movie Theater' : (name ?? '');
  return {
    name: called.length > 13 ? shortName || called : called,
    detail: [count > 1 && `${count} times`, TextUtils.durationFormat(time)].filter(Boolean).join(' - '),
  };
}

/**
 * The list is anchored at its bottom and grows upwards. From five categories on, the gap shrinks
 * from 12 to 6.5 points, and those after the eighth are dropped.
 */
function Categories({ categories = [] }: Pick<Card, 'categories'>) {
  if (!categories.length) return null;
  return (
    <>
      <GradientOverlay at="left" opacity={0.9} />
      <View style={[styles.categories, categories.length > 4 && styles.taller]}>
        {categories.slice(0, 8).map((category) => {
          const { name, detail } = categoryTexts(category);
          return (
            <View key={category.id ?? name} style={styles.category}>
              {/* A copy, because `getCategoryColor` changes its argument. */}
              <VenueIcon
                prefix={category.icon || HOME_ICON}
                color={PlacesHelpers.getCategoryColor({ ...category }, '#00aeef')}
              />
              <View>
                <CardText kind="strong" lines={1}>
                  {name}
                </CardText>
                <CardText kind="note" size={10}>
                  {detail}
                </CardText>
              </View>
            </View>
          );
        })}
      </View>
    </>
  );
}

const styles = lazySheet({
  icon: square(pt(26)),
  categories: { position: 'absolute', left: MARGIN, bottom: pt(22), width: 0.5 * CARD_SIZE, gap: pt(12) },
  taller: { gap: pt(6.5) },
  category: { ...row, gap: pt(9) },
});
