import { type Drawing, gradientStops, type Shape } from './drawing';

const [WIDTH, HEIGHT] = [300, 190];
const WEEKS = 52;

/** A year's number over a bar for each of its weeks. The bars have a different pattern every year. */
function artwork(year: number, from: string, to: string): Drawing {
  const bars = Array.from({ length: WEEKS }, (_, week) => {
    const swell = Math.sin(week / 5 + 2 * year) + 0.5 * Math.sin(week / 1.7 + year);
    const height = Math.sin((Math.PI * (week + 1)) / (WEEKS + 1)) * (30 + 14 * swell);
    return `M${(10 + week * 5.5).toFixed(1)} ${HEIGHT - 6}v${-height.toFixed(1)}`;
  });
  const number = { x: WIDTH / 2, y: 118, fontFamily: 'DINPro-Bold', fontSize: 118, textAnchor: 'middle' };
  const across = { id: 'year', gradientUnits: 'userSpaceOnUse', x1: 20, y1: 0, x2: WIDTH - 20, y2: 0 };
  const shapes: Shape[] = [
    ['defs', {}, [['linearGradient', across, gradientStops(from, to)]]],
    ['path', { d: bars.join(''), fill: 'none', stroke: 'url(#year)', strokeWidth: 2.5, strokeLinecap: 'round' }],
    ['text', { ...number, fill: 'url(#year)' }, String(year)],
  ];
  return { width: WIDTH, height: HEIGHT, color: '#ffffff', fit: 'contain', shapes };
}

/** The title pictures of the annual reports. */
export const years = {
  '2019.png': artwork(2019, '#ffd166', '#ff6b6b'),
  '2020.png': artwork(2020, '#3ddc84', '#29befc'),
  '2021.png': artwork(2021, '#29befc', '#b57bff'),
};
