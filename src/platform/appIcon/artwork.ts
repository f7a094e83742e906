type Ornament = 'rings' | 'lanes' | 'spokes' | 'stitches' | 'weave' | 'cross' | 'stars';
type Design = readonly [top: string, bottom: string, ring: string | readonly string[], tail: string, Ornament];

const RAINBOW = ['#ff5a5f', '#ff9f43', '#f5d547', '#3ddc84', '#29befc', '#a66bff'];
const GOLD = ['#fff0b8', '#d9a531'];

const DESIGNS = {
  Original: ['#1c3448', '#04080d', '#fff', '#29befc', 'rings'],
  Blue: ['#3cc6ff', '#0b5fd0', '#fff', '#06284d', 'rings'],
  Rainbow: ['#1b2030', '#05060a', RAINBOW, '#fff', 'rings'],
  Orange: ['#ffb347', '#f0561d', '#fff', '#5c1c05', 'rings'],
  Pink: ['#ff8ac2', '#d31f7a', '#fff', '#54082e', 'rings'],
  Silver: ['#f7f9fb', '#b4bfc9', '#26333f', '#6b8494', 'rings'],
  Green: ['#4fe29a', '#0b8a5a', '#fff', '#053b28', 'rings'],
  RunDark: ['#2b2233', '#08060b', '#fff', '#ff9f43', 'lanes'],
  RunBlue: ['#2f8cff', '#10307e', '#fff', '#8fe0ff', 'lanes'],
  BikeDark: ['#17332e', '#040a09', '#fff', '#3ddc84', 'spokes'],
  OG: ['#3b2f7a', '#0d0a24', '#fff', '#b9a6ff', 'stars'],
  OGGold: ['#33280f', '#0a0702', GOLD, '#fff', 'stars'],
  IronMan: ['#d7263d', '#650b18', GOLD, '#fff', 'spokes'],
  Hulk: ['#79c843', '#24591a', '#f2ffe6', '#3d1466', 'lanes'],
  Black: ['#1d1d1f', '#000', '#fff', '#8e8e93', 'rings'],
  Leather: ['#96592f', '#4a2510', '#f7e3c6', '#d9a566', 'stitches'],
  Bronze: ['#e0a272', '#84461f', '#fff3e6', '#45200a', 'rings'],
  DarkSilver: ['#8995a1', '#2d353d', '#fff', '#cfd8e0', 'rings'],
  Gold: ['#ffe58a', '#c48a12', '#3d2a00', '#fff', 'rings'],
  GoldRings: ['#ffd95e', '#a86b00', '#fff', '#3d2a00', 'spokes'],
  Carbon: ['#30343a', '#0a0b0d', '#fff', '#ff5a5f', 'weave'],
  XBlue: ['#1467c9', '#061a3d', '#fff', '#29befc', 'cross'],
  XBlackGold: ['#1f1c15', '#000', GOLD, '#f5d547', 'cross'],
  WhiteRainbow: ['#fff', '#e9eef3', RAINBOW, '#26333f', 'rings'],
} as const satisfies Record<string, Design>;

export type AppIconKey = keyof typeof DESIGNS;

export const isAppIconKey = (name: string | null): name is AppIconKey => name !== null && Object.hasOwn(DESIGNS, name);

export const APP_ICONS: readonly AppIconKey[] = Object.keys(DESIGNS).filter(isAppIconKey);

const repeated = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** SVG elements on a square whose coordinates go from -50 to 50. */
const ORNAMENTS: Record<Ornament, string> = {
  rings: '<circle r="34" stroke-width=".5"/><circle r="42" stroke-width=".3"/>',
  lanes: repeated(4, (lane) => `<circle cx="50" cy="50" r="${46 + lane * 22}" stroke-width="1.6"/>`),
  spokes: `<circle r="42" stroke-width="2"/>${repeated(24, (spoke) => `<path d="M0 31V42" transform="rotate(${spoke * 15})"/>`)}`,
  stitches: '<rect x="-42" y="-42" width="84" height="84" rx="15" stroke-width="2" stroke-dasharray="4 3"/>',
  weave: repeated(20, (thread) => `<path d="M${thread * 10 - 150} -50l100 100" stroke-width="2" opacity=".4"/>`),
  cross: '<path d="M-50-50 50 50M50-50-50 50" stroke-width="12" opacity=".5"/>',
  stars: repeated(12, (star) => `<circle cy="38" r=".9" stroke-width="1.8" transform="rotate(${star * 30})"/>`),
};

const gradient = (id: string, colors: readonly string[], across: number) =>
  `<linearGradient id="${id}" x2="${across}" y2="1">${colors
    .map((color, index) => `<stop offset="${index / Math.max(1, colors.length - 1)}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;

/** Returns an icon as SVG. After a change here, run scripts/drawIcons.ts to create the files for phones. */
export function appIconDrawing(key: AppIconKey): string {
  const [top, bottom, ring, tail, ornament]: Design = DESIGNS[key];
  const ringColors = typeof ring === 'string' ? [ring] : ring;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="360" viewBox="-50 -50 100 100">
    ${gradient('ground', [top, bottom], 0)}${gradient('ring', ringColors, 1)}
    <rect x="-50" y="-50" width="100" height="100" fill="url(#ground)"/>
    <g fill="none" stroke="${ringColors[0]}" opacity=".22">${ORNAMENTS[ornament]}</g>
    <g transform="scale(1.31) translate(-21.6 -21.8)">
      <path d="M27.26 34.26A16 16 0 1 1 35.22 24.94" fill="none" stroke="url(#ring)" stroke-width="4.6"/>
      <path d="M24.5 21H30.2L40 40H33.6Z" fill="${tail}"/>
    </g>
  </svg>`;
}

/** Returns an icon as a data URL, for a preview with `RemoteImage`. */
export const appIconAddress = (key: AppIconKey): string => `data:image/svg+xml;base64,${btoa(appIconDrawing(key))}`;
