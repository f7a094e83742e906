/**
 * Whether an address begins with "http:" or "https:". Addresses may come from other users, and a "javascript:" or "file:"
 * address would have the app's rights.
 */
export const isWebAddress = (address: string | undefined): address is string => /^https?:\/\//i.test(address ?? '');

/**
 * Returns the error that `onError` gets. The error does not contain the address, because errors are logged, and an address
 * may contain the token.
 */
export const loadError = (why?: string | number): Error =>
  new Error(why === undefined ? 'The page could not be loaded' : `The page could not be loaded (${why})`);

export const NOT_A_WEB_ADDRESS = 'only http and https are shown';
