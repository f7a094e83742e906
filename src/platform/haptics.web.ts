/** Browsers buzz the whole phone where they can at all: worse than silence for a tick. */
const nothing = () => {};

export const Haptics = { l1: nothing, l2: nothing, l3: nothing };
