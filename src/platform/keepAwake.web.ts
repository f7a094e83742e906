/** In browsers, a page keeps running while the screen is off. */
export const keepAwake = (): (() => void) => () => {};
