/*
 * Turns the key of a service into a round logo, with styles shared with the other stat cards. The
 * table lookup comes first, and its result decides whether a picture is laid over the shadow disc.
 * The empty states call this with the service alone, and so get the small icon without the
 * brighter variant.
 */
import { View } from 'react-native';
import { type Key, table } from '@/core/text/tables/table';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { StatCardStyles as styles } from '@/shared/statcard';

/**
 * The keys are also written out by the callers, such as healthkit or withings in the empty states.
 * Renaming one here alone makes its logo vanish, as a missing entry only gives undefined.
 */
const logos = table<PictureName>({
  moves: 'logos/moves.png',
  google: 'logos/google.png',
  foursquare: 'logos/foursquare.png',
  strava: 'logos/strava.png',
  runkeeper: 'logos/runkeeper.png',
  withings: 'logos/withings.png',
  fitbit: 'logos/fitbit.png',
  twitter: 'logos/twitter.png',
  instagram: 'logos/instagram.jpg',
  music: 'logos/music.png',
  facebook_music: 'logos/music.png',
  github: 'logos/github.png',
  rescuetime: 'logos/rescuetime.png',
  healthkit: 'logos/apple.png',
  '23andme': 'logos/23andme.png',
  lastfm: 'logos/lastfm.jpg',
  garmin: 'logos/garmin.jpg',
  places: 'logos/places.jpg',
  quorvel: 'logo.png',
  oura: 'logos/oura.jpg',
  meditation: 'logos/brain.jpg',
  sleep: 'logos/sleep.jpg',
  mood: 'logos/mood.jpg',
  samsung: 'logos/samsung.png',
});

export const getLogoImageSource = (service: Key): PictureName | undefined => logos.get(service);

/** The round logo of a service that data comes from. A connected one shows brighter. */
export function renderIcon(service: Key, bigger?: boolean, bright?: boolean) {
  const logo = getLogoImageSource(service);
  // Shadow and picture use the same list, so they cover each other exactly in both sizes.
  const circle = [styles.serviceIconInner, bigger && styles.serviceIconBigger];
  return (
    <View style={[styles.serviceIcon, bigger && styles.serviceIconBigger, bright && styles.serviceIconBright]}>
      {/* The logo brings its own shadow. */}
      <View style={[circle, service !== 'samsung' && styles.serviceIconShadow]} />
      {logo && <Picture name={logo} style={circle} />}
    </View>
  );
}
