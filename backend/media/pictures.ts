import { icon } from '../drawing/icon';
import { svgDocument } from '../drawing/svg';
import { albumCover } from './album';
import { guideCover } from './covers';
import { earth } from './earth';
import { appIcon, appLogo, screenshot } from './emblem';
import { flag } from './flags';
import { mealPicture } from './food';
import { bathroomScale, workoutPicture } from './gear';
import { landmark } from './landmarks';
import { landscape, landscapeScenes } from './landscape';
import { aiCoachPortrait, defaultPortrait, portrait } from './portrait';
import { sweetsPicture } from './treats';

const scenery = (name: string) => {
  const number = Number(/\d+/.exec(name)?.[0] ?? name.length);
  return landscape(name, landscapeScenes[number % landscapeScenes.length] ?? 'mountains');
};

/** Draws a white icon for a name such as "heart_icon" or "sunset_icon". Other names, such as "time_icon", get a clock. */
const badge = (name: string) => {
  const [glyph = 'clock'] = ['sunset', 'sun', 'heart'].filter((one) => name.startsWith(one));
  return svgDocument(96, 96, icon(glyph, 12, 12, 72, '#ffffff'));
};

/** The folders below `images/` and the functions that draw their pictures. The first match counts. */
const folders: readonly (readonly [RegExp, (name: string) => string])[] = [
  [/^account\/avatar$/, defaultPortrait],
  [/^ai\//, aiCoachPortrait],
  [/^(team|people|account|coaches)\//, portrait],
  [/^tarrow\/180x180$/, appIcon],
  [/^places\/flags\//, flag],
  [/^places\/earth$/, earth],
  [/^company\/logos\//, appLogo],
  [/^reports\/sleep\//, badge],
  [/^help\//, screenshot],
  [/^meditations\/\d+$/, scenery],
  [/^meditations\//, appLogo],
  [/^workouts\//, workoutPicture],
  [/^store\/products\//, bathroomScale],
  [/^(academy|tarrow\/help)\//, guideCover],
  [/^bramwick\/elevation\//, landmark],
  [/^bramwick\//, sweetsPicture],
  [/^(food|meals|dishes)\//, mealPicture],
  [/^(albums|artists|music|songs)\//, albumCover],
];

/**
 * Draws the picture for a path of the media host, given without "images/" and the extension. An unknown path gets a
 * landscape.
 */
export function pictureAt(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const draw = folders.find(([folder]) => folder.test(path))?.[1] ?? scenery;
  return draw(name);
}
