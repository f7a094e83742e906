/** When a card is shared again, its slug may get this suffix. "day" and "day_alt" are the same card. */
export const RESHARE_SUFFIX = '_alt';

export const removeReshareSuffix = (slug = ''): string => slug.replace(RESHARE_SUFFIX, '');
