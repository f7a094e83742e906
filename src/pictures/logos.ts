/*
 * Builds square logos, and one wordmark, as a table from file name to Drawing. `initial` and `own`
 * both start with the shapes of `ground` and put a letter or an icon on top, so these logos share
 * one size and one shading. `word` stands apart: it has no ground and is drawn in the tint.
 */
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as eighthNotes } from 'lucide-react-native/icons/eighth-notes';
import { __iconData as faceSlightlySmiling } from 'lucide-react-native/icons/face-slightly-smiling';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as map } from 'lucide-react-native/icons/map';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

const SIDE = 64;

/**
 * Returns bare shapes, not a Drawing, so that callers can spread them below their own. A layer
 * from white to black at 16% shades the flat colour: a channel of 100 becomes about 125 at the top
 * and 84 at the bottom.
 */
function ground(color: string): Shape[] {
  return [
    [
      'defs',
      {},
      [['linearGradient', { id: 'light', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#ffffff', '#000000')]],
    ],
    ['rect', { width: SIDE, height: SIDE, fill: color }],
    ['rect', { width: SIDE, height: SIDE, fill: 'url(#light)', fillOpacity: 0.16 }],
  ];
}

/** The logo of another company's service: an initial on a colour of our own choosing, never the trade mark. */
function initial(letter: string, color: string): Drawing {
  // `y` is the baseline of the text, not its middle: a capital 24 units high spans 20 to 44 and
  // has 20 units free above and below. The anchor centres '23' as well as a single letter.
  const text = { x: SIDE / 2, y: 44, fontSize: 34, fontFamily: 'DINPro-Bold', fontWeight: '700', textAnchor: 'middle' };
  return croppedDrawing(SIDE, SIDE, [...ground(color), ['text', { ...text, fill: '#ffffff' }, letter]]);
}

/** The logo of one of the app's own data sources: an icon of what it measures. */
function own(data: Parameters<typeof icon>[0], color: string): Drawing {
  // The shares add up to the whole side: 0.22 + 0.56 + 0.22 = 1, so the icon stays centred if SIDE
  // changes.
  const glyph = icon(data, { size: SIDE * 0.56, stroke: 2 });
  return croppedDrawing(SIDE, SIDE, [
    ...ground(color),
    ['g', { transform: `translate(${SIDE * 0.22} ${SIDE * 0.22})` }, glyph.shapes],
  ]);
}

/** A service's name in the app's own font. */
function word(name: string): Drawing {
  // Nothing measures the name or shrinks it, so it must fit into 80 units at this font size.
  const text = { x: 40, y: 17, fontSize: 20, fontFamily: 'DINPro-Bold', textAnchor: 'middle', fill: TINT_PLACEHOLDER };
  return { width: 80, height: 20, color: '#ffffff', fit: 'contain', shapes: [['text', text, name]] };
}

export const logos = {
  '23andme.png': initial('23', '#7c5cc4'),
  'apple.png': own(heart, '#12a594'),
  'brain.jpg': own(brain, '#8b62e0'),
  'fitbit.png': initial('F', '#1f9fa8'),
  'foursquare.png': initial('F', '#d4587f'),
  'garmin.jpg': initial('G', '#2b6ca8'),
  'github.png': initial('G', '#39465a'),
  'google.png': initial('G', '#3f7ee0'),
  'instagram.jpg': initial('I', '#c2528b'),
  'lastfm.jpg': initial('L', '#b8434a'),
  'mapbox.png': own(map, '#2d5b8c'),
  'mood.jpg': own(faceSlightlySmiling, '#e08a2e'),
  'moves.png': initial('M', '#2fa866'),
  'music.png': own(eighthNotes, '#d2477c'),
  'oura.jpg': initial('O', '#59636f'),
  'places.jpg': own(mapPin, '#2f9bd8'),
  'rescuetime.png': initial('R', '#3267a6'),
  'runkeeper.png': initial('R', '#2a9db0'),
  'samsung.png': initial('S', '#3a55b8'),
  'sleep.jpg': own(moon, '#4a56c8'),
  'strava.png': initial('S', '#d96a35'),
  'strava_text.png': word('STRAVA'),
  'twitter.png': initial('T', '#3b93c9'),
  'withings.png': initial('W', '#3d5a73'),
};
