/** When a card is shared again, its slug may get this suffix. "day" and "day_alt" are the same card. */
export const SHARED_AGAIN_SUFFIX = '_alt';

export const originalCardSlug = (slug = ''): string => slug.replace(SHARED_AGAIN_SUFFIX, '');
