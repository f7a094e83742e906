import { getWebViewUrl } from '../frame/addresses';
import type { Card, LayoutGroup } from '../layoutGroup';
import { GradientOverlay } from '../parts/backgrounds';
import { Title } from '../parts/blocks';
import { enlargedMapStyles } from '../parts/measures';

const namesOf = ({ period, cities = [], passportCities = [] }: Card): string[] =>
  (period === 'year' ? passportCities.slice(0, 15) : cities.slice(0, 5)).flatMap(({ city }) => city || []);

const idOf = (city: string) => `city-${city}`;

function City(card: Card) {
  const city = namesOf(card).find((name) => idOf(name) === card.id);
  if (!city) return null;
  return (
    <>
      <GradientOverlay at="top" opacity={0.75} />
      <Title title={city} size={32} />
    </>
  );
}

export const cityLayouts: LayoutGroup<'cities'> = {
  drawings: { city_cluster: { Foreground: City } },
  pages: (card) =>
    // Cities in two countries may have the same name. They share one page, because two pages for the same name would have
    // the same React key.
    [...new Set(namesOf(card))].map((city) => ({
      on: 'city_cluster',
      item: idOf(city),
      url: getWebViewUrl(card, 'city_cluster', { id: city }),
      frame: enlargedMapStyles.normal,
    })),
};
