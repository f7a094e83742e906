/** Opens an address in a tab of its own, so that the app stays as it is. False when the browser refuses. */
export async function openAddress(address: string): Promise<boolean> {
  // A script as an address would run with the rights of the app's page.
  if (!/^(https?|mailto|tel|sms):/i.test(address)) return false;
  // With `noopener` a browser answers null even when the tab opens, so cut the tie by hand.
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}
