import type { Context } from 'hono';
import { isLight } from '../page';

/** The colours of a map. */
export interface MapStyle {
  background: string;
  water: string;
  park: string;
  street: string;
  road: string;
  /** Land and sea on maps that show countries instead of streets. */
  land: string;
  sea: string;
  text: string;
  /** The background of texts and marks. */
  chip: string;
  /** Fields and blocks of houses, as seen from above. */
  patches?: readonly string[];
}

export const darkMapStyle: MapStyle = {
  background: '#0f1c29',
  water: '#0b3149',
  park: '#11332f',
  street: 'rgba(150,190,220,.10)',
  road: 'rgba(150,190,220,.24)',
  land: '#1b2f42',
  sea: '#091722',
  text: '#d5e8f5',
  chip: '#0b1723',
};
const light: MapStyle = {
  background: '#e8edf1',
  water: '#b4d5e8',
  park: '#cbe3cd',
  street: 'rgba(255,255,255,.8)',
  road: '#ffffff',
  land: '#f3f5f4',
  sea: '#c4dfee',
  text: '#123247',
  chip: '#ffffff',
};
const terrain: MapStyle = { ...light, background: '#e2e9d8', park: '#bfdcb4', land: '#e6ecdc' };
const satellite: MapStyle = {
  background: '#232d23',
  water: '#0e2638',
  park: '#1c3a22',
  street: 'rgba(235,228,205,.07)',
  road: 'rgba(235,228,205,.2)',
  land: '#2c3b2b',
  sea: '#0a1c2c',
  text: '#ffffff',
  chip: '#141c18',
  patches: ['#2b352a', '#2f332c', '#26352a', '#35372e', '#202b23', '#3a3a31'],
};

/**
 * Returns the map style for the query. `tiles` may be the name of a custom tile style, whose words say how it looks.
 * Returns undefined for `tiles=none`: then only the track is drawn, without a map.
 */
export function mapStyleOf(c: Context): MapStyle | undefined {
  // Points in the query are drawn as a line without a map, unless `tiles` is given.
  const tiles = c.req.query('tiles') ?? (c.req.query('points') ? 'none' : '');
  if (tiles === 'none') return undefined;
  if (/satellite/i.test(tiles)) return satellite;
  if (/terrain|outdoors/i.test(tiles)) return terrain;
  return isLight(c) || /light|street|route/i.test(tiles) ? light : darkMapStyle;
}
