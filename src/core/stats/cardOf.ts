/** A card that was shared before is shared again with a mark in its slug: both are the same card. */
export const SHARED_AGAIN = '_alt';

export const cardOf = (slug = ''): string => slug.replace(SHARED_AGAIN, '');
