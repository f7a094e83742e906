import type { Context } from 'hono';
import { escapeXml, type Point, roundCoordinate, withOpacity } from '../../drawing/svg';
import { embeddedPage, pageColorsOf } from '../page';
import { backgroundOf } from './background';
import { mapStyleOf } from './mapStyles';
import type { Place, Viewport } from './view';

/** Returns a number of the query within its limits, or the default. */
export function numberInQuery(c: Context, name: string, usual: number, least: number, most: number): number {
  const value = Number.parseFloat(c.req.query(name) ?? '');
  return Number.isFinite(value) ? Math.min(most, Math.max(least, value)) : usual;
}

/** Returns the colour of the query, which has hex digits without "#", or the default. */
export function colorInQuery(c: Context, usual: string): string {
  // Some URLs of the app contain `color` twice. The last one counts.
  const color = c.req.queries('color')?.at(-1)?.replace(/\/$/, '') ?? '';
  return /^([\da-f]{3}|[\da-f]{6})$/i.test(color) ? `#${color}` : usual;
}

/** A mark that has the same size at every scale of the map. */
export interface MapMark {
  place: Place;
  /** Width in points. */
  size: number;
  color: string;
  kind: 'dot' | 'ring' | 'number' | 'end';
  text?: string;
}

function markOf(view: Viewport, { place, size, color, kind, text = '' }: MapMark): string {
  const [x, y] = view.at(place);
  return `<i class="${kind}" data-x="${roundCoordinate(x)}" data-y="${roundCoordinate(y)}" style="--c:${color};--soft:${withOpacity(color, 0.3)};width:${roundCoordinate(size)}px;height:${roundCoordinate(size)}px">${escapeXml(text)}</i>`;
}

export interface MapLabel {
  place: Place;
  text: string;
}

/**
 * How much of a map the app covers with text, as shares of its width or height: at the left, the top, the right and the
 * bottom.
 */
type Room = readonly [number, number, number, number];
const copies: Record<string, Room> = {
  bottom: [0, 0, 0, 0.16],
  left: [0.3, 0, 0, 0],
  topleft: [0, 0.18, 0, 0],
  both: [0, 0.1, 0, 0.14],
};
const NO_COPY: Room = [0, 0, 0, 0];
/**
 * The default space for text on square maps. The app shows these on cards, which have a title at the top and often figures
 * at the bottom.
 */
const CARD_COPY: Room = [0.03, 0.13, 0.03, 0.17];

/**
 * Returns the script that fits the map into its frame. The whole section in `view` is visible, and the background fills the
 * rest of the frame. Marks and labels are HTML elements, so they are not scaled.
 */
const laidOut = (view: Viewport, padding: number, copy: Room, copyIfSquare: Room, uprightRoom: number) => `
const lay=()=>{const W=innerWidth,H=innerHeight;if(!W||!H)return;
const [L,T,R,B]=Math.abs(W-H)<2?[${copyIfSquare}]:[${copy}];
const p=Math.min(${roundCoordinate(padding)}+(H>1.5*W?W*${uprightRoom}:0),W*.3,H*.3),l=p+W*L,t=p+H*T,r=p+W*R,b=p+H*B;
const k=Math.max(${roundCoordinate(view.width)}/Math.max(W-l-r,9),${roundCoordinate(view.height)}/Math.max(H-t-b,9));
const x=-(l+(W-l-r)/2)*k,y=-(t+(H-t-b)/2)*k;
document.querySelector('svg').setAttribute('viewBox',[x,y,W*k,H*k].join(' '));
for(const m of document.querySelectorAll('[data-x]')){m.style.left=(m.dataset.x-x)/k+'px';m.style.top=(m.dataset.y-y)/k+'px'}};
lay();new ResizeObserver(lay).observe(document.documentElement)`;

interface MapContent {
  tracks: string;
  marks?: MapMark[];
  labels?: MapLabel[];
  leastPadding?: number;
  /** Additional padding in an upright frame, as a share of its width. */
  uprightRoom?: number;
}

/** A map with tracks, marks and labels on the background that the query asks for. */
export function mapPage(
  c: Context,
  view: Viewport,
  { tracks, marks = [], labels = [], leastPadding = 0, uprightRoom = 0 }: MapContent,
): Response {
  const mapStyle = mapStyleOf(c);
  const copy = copies[(c.req.query('copy') ?? '').replace(/\/$/, '')];
  const background = mapStyle ? backgroundOf(view, mapStyle, numberInQuery(c, 'opacity', 1, 0, 1)) : '';
  const half = 500;
  const rings = marks.filter(({ kind }) => kind === 'ring');
  return embeddedPage(c, {
    style: `svg{overflow:hidden}[data-x]{position:absolute;box-sizing:border-box;transform:translate(-50%,-50%);display:grid;place-items:center;border-radius:50%;font-style:normal}
.dot{background:var(--c);box-shadow:0 0 0 1.5px ${mapStyle?.chip ?? '#fff'}}
.ring{background:var(--soft);border:1.5px solid var(--c)}
.number{background:${mapStyle?.chip ?? '#fff'};border:2px solid var(--c);color:${mapStyle?.text ?? '#000'};font-size:10px;font-weight:700}
.end{background:${mapStyle?.chip ?? '#fff'};border:3px solid var(--c)}
b[data-x]{white-space:nowrap;border-radius:9px;padding:2px 8px;background:${withOpacity(mapStyle?.chip ?? pageColorsOf(c).background, 0.76)};color:${mapStyle?.text ?? pageColorsOf(c).text};font-size:12px;letter-spacing:.03em}`,
    body: `<svg viewBox="${-half} ${-half} ${2 * half} ${2 * half}" aria-hidden="true">${background}${tracks}</svg>${marks.map((mark) => markOf(view, mark)).join('')}${labels
      .map(({ place, text }) => {
        const [x, y] = view.at(place);
        return `<b data-x="${roundCoordinate(x)}" data-y="${roundCoordinate(y)}">${escapeXml(text)}</b>`;
      })
      .join('')}`,
    script: laidOut(
      view,
      // The padding is measured from the centres of places. A ring around a place at the edge needs half its width in
      // addition, to be visible as a whole.
      numberInQuery(c, 'padding', 24, leastPadding, 200) + Math.max(0, ...rings.map(({ size }) => size / 2)),
      copy ?? NO_COPY,
      copy ?? (mapStyle ? CARD_COPY : NO_COPY),
      uprightRoom,
    ),
  });
}

export const svgPathOf = (points: readonly Point[]): string =>
  points.map(([x, y], i) => `${i ? 'L' : 'M'}${Math.round(x * 2) / 2} ${Math.round(y * 2) / 2}`).join('');

export const drawTrack = (d: string, color: string, width: number, more = ''): string =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" vector-effect="non-scaling-stroke" ${more}/>`;
