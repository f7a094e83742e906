/*
 * Projects the outlines of the continents onto a disc and paints them between a shaded sea and the
 * shadow of night. The layers are stacked from back to front: space, stars, a halo of air, sea,
 * land and night.
 */
import { circle, glow, group, path, polygon, rect, svgDocument } from '../drawing/svg';
import { seededRandom } from '../life/seed';
import { continents } from '../pages/map/continents';

const RADIANS = Math.PI / 180;
/**
 * The point in the middle of the disc: 32 degrees north, 42 degrees west.
 */
const [LAT, LON] = [32 * RADIANS, -42 * RADIANS];

/** Draws the globe as seen from far away, over the Atlantic. */
export function earth(): string {
  const radius = 430;
  const lands = continents.flatMap((coast) => {
    const points = coast.map(([lon, lat]) => {
      // Latitude, and longitude counted from the middle of the view.
      const [a, b] = [lat * RADIANS, lon * RADIANS - LON];
      const x = Math.cos(a) * Math.sin(b);
      const y = Math.cos(LAT) * Math.sin(a) - Math.sin(LAT) * Math.cos(a) * Math.cos(b);
      // This is the cosine of the angle between the point and the middle of the view: 1 in the
      // middle, 0 on the horizon, negative behind it.
      const isSeen = Math.sin(LAT) * Math.sin(a) + Math.cos(LAT) * Math.cos(a) * Math.cos(b) > 0;
      // Points behind the horizon are moved to its edge.
      const stretch = isSeen ? 1 : 1 / Math.hypot(x, y);
      // A hidden point at (0.3, 0.4) has length 0.5, so it is doubled to (0.6, 0.8) on the rim.
      // The minus turns north upwards, as y grows downwards in SVG.
      return { isSeen, at: [600 + x * stretch * radius, 470 - y * stretch * radius] as const };
    });
    // A coast with no visible point is dropped; otherwise it would be drawn as a false shape along
    // the rim.
    return points.some(({ isSeen }) => isSeen) ? [path(polygon(points.map(({ at }) => at)), '#3d7a5b')] : [];
  });
  const luck = seededRandom('stars');
  const stars = Array.from({ length: 160 }, () =>
    circle(luck.between(0, 1200), luck.between(0, 900), luck.between(0.5, 1.8), '#fff', { opacity: '.7' }),
  );
  return svgDocument(
    1200,
    900,
    glow('air', [0.8, '#5fc3ff', 0.55], [1, '#5fc3ff', 0]),
    glow('sea', [0, '#2f8fd0'], [0.7, '#135a94'], [1, '#0a2c52']),
    '<radialGradient id="night" cx=".32" cy=".3" r=".85"><stop offset=".5" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000714" stop-opacity=".88"/></radialGradient>',
    rect(0, 0, 1200, 900, '#02060e'),
    stars.join(''),
    circle(600, 470, 486, 'url(#air)'),
    circle(600, 470, radius, 'url(#sea)'),
    group({}, lands.join('')),
    circle(600, 470, radius, 'url(#night)'),
  );
}
