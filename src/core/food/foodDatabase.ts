import { encode } from '@/core/api/url';
import { send } from '@/platform/http';
import { settings } from '@/settings';
import type { NutrientEntry } from './records';

/** The keys are in snake case, as in the service's responses, because `request` doesn't convert them. */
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
  /** For one serving of the food. */
  full_nutrients?: NutrientEntry[] | null;
}

export interface SearchResponse {
  common?: SearchResult[];
  branded?: SearchResult[];
}

/**
 * Resolves to undefined if there is no valid response. Doesn't use `ApiClient`: it would send the auth token to this
 * service, and would take a failure of this service as a sign that the app is offline.
 */
async function request<T>(viewerId: string, path: string, body?: object): Promise<T | undefined> {
  const { base, appId, appKey } = settings.foodDatabase;
  const headers = {
    'x-app-id': appId,
    'x-app-key': appKey,
    'x-remote-user-id': viewerId,
    'Content-Type': 'application/json',
  };
  try {
    const options = body ? { method: 'POST', body: JSON.stringify(body) } : { method: 'GET' };
    const { text } = await send(base + path, { ...options, headers });
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

export const searchFoods = (viewerId: string, text: string) =>
  request<SearchResponse>(viewerId, `v2/search/instant?query=${encode(text)}`);

/** Finds a branded food by its id, and a common one by its name. */
export async function lookUpFood(viewerId: string, result: SearchResult): Promise<FoodDetails | undefined> {
  const response = await (result.nix_item_id
    ? request<{ foods?: FoodDetails[] }>(viewerId, `v2/search/item?nix_item_id=${encode(result.nix_item_id)}`)
    : request<{ foods?: FoodDetails[] }>(viewerId, 'v2/natural/nutrients/', { query: result.food_name }));
  return response?.foods?.[0];
}
