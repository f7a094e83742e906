/** Browsers can at most vibrate the whole phone. That is too strong for such light feedback. */
const nothing = () => {};

export const Haptics = { l1: nothing, l2: nothing, l3: nothing };
