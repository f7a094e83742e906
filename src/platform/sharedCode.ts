/** A phone has all of the app's code at hand. */
export {};
