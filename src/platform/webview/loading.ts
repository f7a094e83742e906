/** Addresses come from other people too, and one such as "javascript:" or "file:" would have the app's rights. */
export const isWebAddress = (address: string | undefined): address is string => /^https?:\/\//i.test(address ?? '');

/** What `onError` gets. It names no address: errors are logged, and an address can hold the token. */
export const loadError = (why?: string | number): Error =>
  new Error(why === undefined ? 'The page could not be loaded' : `The page could not be loaded (${why})`);

export const NO_WEB_ADDRESS = 'only http and https are shown';
