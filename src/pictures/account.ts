/*
 * Builds the account's pictures from three kinds of drawing: bare icons, icons on a coloured tile,
 * and a ring of rays. The extension is part of a key: `lock.png` is the bare icon and `lock.jpg`
 * the tile. Tiles have fixed colours, whereas the ring of rays uses the tint placeholder, so one
 * drawing can serve years of different colours.
 */
import { __iconData as circlePlay } from 'lucide-react-native/icons/circle-play';
import { __iconData as droplet } from 'lucide-react-native/icons/droplet';
import { __iconData as eyeOff } from 'lucide-react-native/icons/eye-off';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as hourglass } from 'lucide-react-native/icons/hourglass';
import { __iconData as lockKeyhole } from 'lucide-react-native/icons/lock-keyhole';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as map } from 'lucide-react-native/icons/map';
import { __iconData as mapPinned } from 'lucide-react-native/icons/map-pinned';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as thermometer } from 'lucide-react-native/icons/thermometer';
import { __iconData as vault } from 'lucide-react-native/icons/vault';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

/**
 * Both kinds of picture share this square. The offsets and radii below are written for 100 units,
 * so a new side alone would push the icon off centre.
 */
const SIDE = 100;
const MIDDLE = SIDE / 2;

/** An icon on a background that darkens downwards, with rings around it. */
function tile(data: Parameters<typeof icon>[0], from: string, to: string): Drawing {
  const ring = { cx: MIDDLE, cy: MIDDLE, fill: 'none', stroke: '#ffffff', strokeWidth: 0.7 };
  // Later shapes cover earlier ones, so the ground comes first and the icon last. The ring of
  // radius 60 passes the edges, 50 from the middle, and shows only towards the corners. An icon of
  // 40 moved by 30 leaves 30 on each side.
  return croppedDrawing(SIDE, SIDE, [
    ['defs', {}, [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0.4, y2: 1 }, gradientStops(from, to)]]],
    ['rect', { width: SIDE, height: SIDE, fill: 'url(#ground)' }],
    ...[34, 47, 60].map((r, index): Shape => ['circle', { ...ring, r, strokeOpacity: 0.2 - index * 0.06 }]),
    ['g', { transform: 'translate(30 30)' }, icon(data, { size: 40, stroke: 1.6 }).shapes],
  ]);
}

/** The weeks of a year as rays around a circle, which leaves space for the year's number. */
function year(): Drawing {
  // A single path, because each shape takes time to render, and the account shows up to eight years.
  const rays = Array.from({ length: 52 }, (_, week) => {
    const angle = (week / 52) * 2 * Math.PI;
    // Two sine waves of different pace make the rays look irregular, yet the same in every run.
    // The length stays between 1.6 and 12.4, so a ray ends at most 43.4 from the middle, inside
    // the square.
    const reach = 7 + 3 * Math.sin(week * 0.36) + 2.4 * Math.sin(week * 2.3);
    // Sine for x and minus cosine for y put week 0 at the top and run clockwise: week 13 points
    // right.
    const point = (radius: number) =>
      `${(MIDDLE + radius * Math.sin(angle)).toFixed(2)} ${(MIDDLE - radius * Math.cos(angle)).toFixed(2)}`;
    return `M${point(31)}L${point(31 + reach)}`;
  });
  const whole = { width: SIDE, height: SIDE };
  return croppedDrawing(SIDE, SIDE, [
    ['rect', { ...whole, fill: '#070e18' }],
    ['rect', { ...whole, fill: TINT_PLACEHOLDER, fillOpacity: 0.14 }],
    ['path', { d: rays.join(''), fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 1.7, strokeLinecap: 'round' }],
  ]);
}

/** Pictures for the account's main screen, its tools and its vault. */
export const account = {
  'hidden.png': icon(eyeOff),
  'lock.png': icon(lockKeyhole),
  'mail.png': icon(mail),
  'play.png': icon(circlePlay),
  'target.png': icon(target),
  'vault.png': icon(vault, { stroke: 1.4 }),
  'blood.jpg': tile(droplet, '#e2515c', '#5e1226'),
  'city_map.jpg': tile(map, '#5a6cf0', '#1b1f63'),
  'health_sync.jpg': tile(heartPulse, '#f2749a', '#7d1b4a'),
  'lock.jpg': tile(lockKeyhole, '#7b8c9b', '#27323d'),
  'places.jpg': tile(mapPinned, '#2bb3e8', '#0c3c66'),
  'symptoms.jpg': tile(thermometer, '#f0a13c', '#7a3510'),
  'time_machine.jpg': tile(hourglass, '#9a6cf0', '#34186b'),
  'year.jpg': year(),
};
