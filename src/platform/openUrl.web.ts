/**
 * The app opens only addresses with these schemes. A "javascript:" address would run with the rights of the app's page. The
 * URL schemes of other apps are missing, because browsers can't tell whether an installed app would open them.
 */
const OPENABLE = /^(https?|mailto|tel|sms):/i;

export const canOpenUrl = async (address: string): Promise<boolean> => OPENABLE.test(address);

/**
 * In ms. A double press calls `openUrl` twice. Without this limit, the browser would open two tabs, or refuse the
 * second mail.
 */
const DOUBLE_PRESS = 1000;
let last = { address: '', time: 0 };

/** Opens a web page in a new tab, so that the app stays as it is. Resolves to false if the browser refuses. */
export async function openUrl(address: string): Promise<boolean> {
  if (!OPENABLE.test(address)) return false;
  const time = performance.now();
  if (address === last.address && time - last.time < DOUBLE_PRESS) return true;
  const opened = openInBrowser(address);
  if (opened) last = { address, time };
  return opened;
}

function openInBrowser(address: string): boolean {
  // Addresses such as "mailto:" open in another app. In a new tab, they would leave an empty page behind.
  if (!/^https?:/i.test(address)) {
    window.location.href = address;
    return true;
  }
  // With the option `noopener`, `window.open` returns null even if the tab opens. So the code below removes the new page's
  // access to the app instead.
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}
