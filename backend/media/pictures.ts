import { icon } from '../drawing/icon';
import { picture } from '../drawing/svg';
import { album } from './album';
import { cover } from './covers';
import { earth } from './earth';
import { appIcon, emblem, screenshot } from './emblem';
import { flag } from './flags';
import { food } from './food';
import { bathroomScale, workout } from './gear';
import { landmark } from './landmarks';
import { landscape, landscapeScenes } from './landscape';
import { machine, nobody, portrait } from './portrait';
import { treat } from './treats';

const scenery = (name: string) => {
  const number = Number(/\d+/.exec(name)?.[0] ?? name.length);
  return landscape(name, landscapeScenes[number % landscapeScenes.length] ?? 'mountains');
};

/** Small white icons: "time_icon". */
const badge = (name: string) => {
  const [glyph = 'clock'] = ['sunset', 'sun', 'heart'].filter((one) => name.startsWith(one));
  return picture(96, 96, icon(glyph, 12, 12, 72, '#ffffff'));
};

/** The folders below `images/` and the functions that draw their pictures. The first match counts. */
const folders: readonly (readonly [RegExp, (name: string) => string])[] = [
  [/^account\/avatar$/, nobody],
  [/^ai\//, machine],
  [/^(team|people|account|coaches)\//, portrait],
  [/^tarrow\/180x180$/, appIcon],
  [/^places\/flags\//, flag],
  [/^places\/earth$/, earth],
  [/^company\/logos\//, emblem],
  [/^reports\/sleep\//, badge],
  [/^help\//, screenshot],
  [/^meditations\/\d+$/, scenery],
  [/^meditations\//, emblem],
  [/^workouts\//, workout],
  [/^store\/products\//, bathroomScale],
  [/^(academy|tarrow\/help)\//, cover],
  [/^bramwick\/elevation\//, landmark],
  [/^bramwick\//, treat],
  [/^(food|meals|dishes)\//, food],
  [/^(albums|artists|music|songs)\//, album],
];

/** Draws the picture for a path of the media host, without "images/" and the extension. Every path has one. */
export function pictureAt(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const draw = folders.find(([folder]) => folder.test(path))?.[1] ?? scenery;
  return draw(name);
}
