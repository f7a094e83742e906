/** When a card is shared again, its slug gets this suffix. Both are the same card. */
export const SHARED_AGAIN = '_alt';

export const cardOf = (slug = ''): string => slug.replace(SHARED_AGAIN, '');
