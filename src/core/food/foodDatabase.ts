import { encode } from '@/core/api/url';
import { send } from '@/platform/http';
import { settings } from '@/settings';
import type { NutrientEntry } from './records';

/** The service's records keep the keys with which it sends them. */
export interface SearchResult {
  food_name?: string;
  brand_name?: string | null;
  tag_name?: string;
  serving_qty?: number;
  serving_unit?: string;
  nf_calories?: number | null;
  /** Branded foods only. */
  nix_item_id?: string | null;
}

export interface ServingOption {
  /** Grams. */
  serving_weight?: number | null;
  measure?: string;
  qty?: number;
}

export interface FoodDetails {
  nf_calories?: number | null;
  serving_qty?: number;
  serving_unit?: string;
  serving_weight_grams?: number | null;
  photo?: { highres?: string | null } | null;
  alt_measures?: ServingOption[] | null;
  /** In the food's own serving. */
  full_nutrients?: NutrientEntry[] | null;
}

export interface SearchAnswer {
  common?: SearchResult[];
  branded?: SearchResult[];
}

/**
 * Gives nothing when no answer could be read. It goes past `ApiClient`: the service must not see the
 * sign-in token, and the app is not offline only because the service is.
 */
async function ask<T>(viewerId: string, path: string, body?: object): Promise<T | undefined> {
  const { base, appId, appKey } = settings.foodDatabase;
  const headers = {
    'x-app-id': appId,
    'x-app-key': appKey,
    'x-remote-user-id': viewerId,
    'Content-Type': 'application/json',
  };
  try {
    const request = body ? { method: 'POST', body: JSON.stringify(body) } : { method: 'GET' };
    const { text } = await send(base + path, { ...request, headers });
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

export const searchFoods = (viewerId: string, text: string) =>
  ask<SearchAnswer>(viewerId, `v2/search/instant?query=${encode(text)}`);

/** A branded food is found by its id, a common one by its name. */
export async function lookUpFood(viewerId: string, result: SearchResult): Promise<FoodDetails | undefined> {
  const answer = await (result.nix_item_id
    ? ask<{ foods?: FoodDetails[] }>(viewerId, `v2/search/item?nix_item_id=${encode(result.nix_item_id)}`)
    : ask<{ foods?: FoodDetails[] }>(viewerId, 'v2/natural/nutrients/', { query: result.food_name }));
  return answer?.foods?.[0];
}
