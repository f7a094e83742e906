/** A browser's page goes on in the dark. */
export const keepAwake = (): (() => void) => () => {};
