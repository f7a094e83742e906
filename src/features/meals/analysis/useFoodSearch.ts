import { useState } from 'react';
import { encode } from '@/core/api/url';
import { type FoodDetails, lookUpFood, type SearchResult, searchFoods } from '@/core/food/foodDatabase';
import type { FoodItem } from '@/core/tarrow/records';
import { alert } from '@/platform/alert';
import { useTimers } from '@/shared/hooks/useTimers';
import type { ViewerRoles } from '../mealState';

export interface FoodSearch {
  textOf(item: FoodItem): string;
  setText(item: FoodItem, text: string): void;
  /** Items with the same caption share their results. */
  resultsOf(item: FoodItem): SearchResult[];
  /** Calls `onFailed` if the request fails, unless the results of an earlier search for the same text are there. */
  search(item: FoodItem, text: string, onFailed?: () => void): Promise<void>;
  detailsOf(result: SearchResult): FoodDetails | undefined;
  lookUp(result: SearchResult): Promise<void>;
}

const keyOf = ({ nix_item_id, food_name }: SearchResult): string => nix_item_id || food_name || '';

function useMap<T>() {
  const [map, setMap] = useState<ReadonlyMap<string, T>>(new Map());
  return [map, (key: string, value: T) => setMap((before) => new Map(before).set(key, value))] as const;
}

/** The results from the food database, kept while the meal is open. */
export function useFoodSearch({ viewerId, isNutritionist }: ViewerRoles): FoodSearch {
  const timers = useTimers();
  const [texts, setText] = useMap<string>();
  const [results, setResults] = useMap<{ text: string; foods: SearchResult[] } | undefined>();
  const [details, setDetails] = useMap<FoodDetails>();
  const [latestSearches] = useState(() => new Map<string, unknown>());

  async function search(item: FoodItem, text: string, onFailed?: () => void) {
    if (!text) return;
    const caption = item.caption ?? '';
    const asking = searchFoods(viewerId, text);
    latestSearches.set(caption, asking);
    const answer = await asking;
    if (timers.closed || latestSearches.get(caption) !== asking) return;
    // If the service reports an error, its response has no list.
    if (!answer?.common && results.get(caption)?.text !== text) {
      setResults(caption, undefined);
      if (!answer) onFailed?.();
    }
    if (!answer) return;
    const [common, branded] = [answer.common ?? [], answer.branded ?? []];
    if (!common.length)
      return alert(
        `No matches found for ${encode(text)}`,
        'Try searching again (it could be a problem with the Nutritionix website) or try a different search text',
      );
    // Nutritionists get ingredients first, because they compose meals from them. Members get products first, which they
    // look for more often.
    const foods = isNutritionist
      ? [...common.slice(0, 7), ...branded.slice(0, 10)]
      : [...branded.slice(0, 6), ...common.slice(0, 10)];
    setResults(caption, { text, foods });
  }

  async function lookUp(result: SearchResult) {
    if (!keyOf(result)) return alert('Missing ID');
    const found = await lookUpFood(viewerId, result);
    if (found) setDetails(keyOf(result), found);
  }

  return {
    textOf: ({ id }) => texts.get(id) ?? '',
    setText: ({ id }, text) => setText(id, text),
    resultsOf: ({ caption }) => results.get(caption ?? '')?.foods ?? [],
    search,
    detailsOf: (result) => details.get(keyOf(result)),
    lookUp,
  };
}
