type Text = string | null | undefined;

export { ordinal } from '@/core/time';

export const titleCase = (text: Text): string => (text ? text.charAt(0).toUpperCase() + text.slice(1) : '');

const FIRST_LETTERS = /(?<![\p{L}\p{N}_]['’]?)\p{L}/gu;

export const capitalize = (text: Text): string =>
  text ? text.toLowerCase().replace(FIRST_LETTERS, (letter) => letter.toUpperCase()) : '';

/**
 * Normalizes text for search. The iOS keyboard types ’ and adds a space after a completed word, while most names contain a
 * plain apostrophe.
 */
export const normalizeForSearch = (text: Text): string => (text ?? '').trim().toLowerCase().replaceAll('’', "'");

export function pluralize(word: Text): string {
  if (!word) return '';
  return word.endsWith('s') || word.includes('ial') ? word : `${word}s`;
}

export function getRandomItem<T>(list: readonly T[] | null | undefined): T | '' {
  return list?.[Math.floor(Math.random() * list.length)] ?? '';
}
