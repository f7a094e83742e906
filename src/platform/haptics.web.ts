/** Browsers can only vibrate the whole phone, if at all. For such light feedback, that is worse than nothing. */
const nothing = () => {};

export const Haptics = { l1: nothing, l2: nothing, l3: nothing };
