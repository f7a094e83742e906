/*
 * Finds the logo of a service by its key and draws it as a round icon. The icon is a wrapper with
 * two discs on top of each other: the lower one carries the shadow, the upper one the picture.
 * Size and brightness are chosen by adding variants after the base styles, where the later entry
 * wins.
 */
import { StyleSheet, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { createLookupTable, type LookupKey } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { circle, dropShadow } from '@/shared/styling';

const logos = createLookupTable<PictureName>({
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

export const getLogoImageSource = (service: LookupKey): PictureName | undefined => logos.get(service);

/** The round logo of a service that data comes from. `bright` is for connected services. */
export function renderIcon(service: LookupKey, bigger?: boolean, bright?: boolean) {
  // A service without an entry gives undefined. The icon then keeps its size and its lower disc,
  // but has no picture.
  const logo = getLogoImageSource(service);
  // Both discs share this list, and the wrapper takes the same bigger style, so all three grow
  // together. React Native skips the false or undefined entry when `bigger` is not set.
  const disc = [styles.serviceIconInner, bigger && styles.serviceIconBigger];
  return (
    <View style={[styles.serviceIcon, bigger && styles.serviceIconBigger, bright && styles.serviceIconBright]}>
      {/* This disc casts the shadow of the logo. Samsung's logo has no shadow. */}
      <View style={[disc, service !== 'samsung' && styles.serviceIconShadow]} />
      {logo && <Picture name={logo} style={disc} />}
    </View>
  );
}

/**
 * The screen size is read once, when the module loads. Bigger icons are 56 wide on big phones and
 * 48 on others, against the usual 36.
 */
const styles = StyleSheet.create({
  serviceIcon: { width: 36, height: 36, opacity: 0.84 },
  serviceIconBigger: circle(getSizes().bigPhone ? 56 : 48),
  serviceIconBright: { opacity: 0.96 },
  serviceIconInner: { ...circle(36), position: 'absolute', top: 0, left: 0 },
  serviceIconShadow: { ...dropShadow(0.3, 2, 5), backgroundColor: '#000' },
});
