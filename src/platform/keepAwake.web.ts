/** In browsers, a page goes on while the screen is off. */
export const keepAwake = (): (() => void) => () => {};
