import { alert } from './alert';
import { openUrl } from './openUrl';

/**
 * Opens a web page outside the app, and resolves to whether it has opened. If not, an alert says so: Screen Time or a work
 * profile may leave a phone without a browser, and browsers may block new tabs.
 */
export async function openWebPage(address: string): Promise<boolean> {
  const opened = await openUrl(address);
  if (!opened) alert('The page could not be opened', 'Please check that your browser may open it, and try again.');
  return opened;
}
