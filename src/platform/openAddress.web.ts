/** A script as an address would run with the rights of the app's page, and other apps' links can't be tried. */
const OPENABLE = /^(https?|mailto|tel|sms):/i;

export const canOpenAddress = async (address: string): Promise<boolean> => OPENABLE.test(address);

/** A double press asks twice: the browser would open two tabs, or refuse the second mail. */
const DOUBLE_PRESS = 1000;
let last = { address: '', time: 0 };

/** Opens a web page in a tab of its own, so that the app stays as it is. False when the browser refuses. */
export async function openAddress(address: string): Promise<boolean> {
  if (!OPENABLE.test(address)) return false;
  const time = performance.now();
  if (address === last.address && time - last.time < DOUBLE_PRESS) return true;
  const opened = handOver(address);
  if (opened) last = { address, time };
  return opened;
}

function handOver(address: string): boolean {
  // Another app takes these: a tab for them would stay empty.
  if (!/^https?:/i.test(address)) {
    window.location.href = address;
    return true;
  }
  // With `noopener` a browser answers null even when the tab opens, so cut the tie by hand.
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}
