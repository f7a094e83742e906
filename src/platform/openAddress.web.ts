/**
 * A "javascript:" address would run with the rights of the app's page. For the URL schemes of other apps, browsers can't
 * tell whether one would open.
 */
const OPENABLE = /^(https?|mailto|tel|sms):/i;

export const canOpenAddress = async (address: string): Promise<boolean> => OPENABLE.test(address);

/** In ms. A double press calls `openAddress` twice: the browser would open two tabs, or refuse the second mail. */
const DOUBLE_PRESS = 1000;
let last = { address: '', time: 0 };

/** Opens a web page in a new tab, so that the app stays as it is. Resolves to false if the browser refuses. */
export async function openAddress(address: string): Promise<boolean> {
  if (!OPENABLE.test(address)) return false;
  const time = performance.now();
  if (address === last.address && time - last.time < DOUBLE_PRESS) return true;
  const opened = openInBrowser(address);
  if (opened) last = { address, time };
  return opened;
}

function openInBrowser(address: string): boolean {
  // These open in another app: a tab for them would stay empty.
  if (!/^https?:/i.test(address)) {
    window.location.href = address;
    return true;
  }
  // With `noopener`, `window.open` returns null even if the tab opens. So `opener` is cleared by hand.
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}
