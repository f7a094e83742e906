/** Does nothing, because a browser's page keeps running while the screen is off. */
export const keepAwake = (): (() => void) => () => {};
