/*
 * Opens an alert that credits the providers of maps and data, with buttons that lead to their
 * pages at the addresses from the settings.
 */
import { alert } from '@/platform/alert';
import { openWebPage } from '@/platform/openWebPage';
import { settings } from '@/settings';

const TITLE = 'Maps are powered by Mapbox\n\nVenue data\nfrom Foursquare\n\nWeather history\nfrom Dark Sky';

/** Shows the sources of maps and data, as their terms require. */
export function handleAttributionPress(): void {
  const { maps, openData, imagery, feedback } = settings.mapAttribution;
  // `void` drops the promise of `openWebPage`, so the button's handler returns nothing and doesn't
  // wait for the page.
  const page = (text: string, address: string) => ({ text, onPress: () => void openWebPage(address) });
  alert(
    TITLE,
    'Thanks for using Quorvel Places to track your life! And special thanks to our partners for helping power the app.',
    [
      page('© Mapbox', maps),
      page('© OpenStreetMap', openData),
      page('© DigitalGlobe', imagery),
      page('Improve this map', feedback),
      { text: 'Dismiss', style: 'cancel' },
    ],
  );
}
