import { circle, escapeXml, glow, group, line, mix, path, picture, rect, slantedGradient } from '../drawing/svg';
import { dice } from '../life/seed';

/** The app's icon: the same mark as on its launch screen. */
export const appIcon = () =>
  picture(
    180,
    180,
    slantedGradient('ground', [0, '#123a63'], [1, '#050b14']),
    slantedGradient('tail', [0, '#8fe0ff'], [1, '#29befc']),
    rect(0, 0, 180, 180, 'url(#ground)'),
    group(
      { transform: 'translate(32 32) scale(2.75)' },
      '<path d="M27.26 34.26A16 16 0 1 1 35.22 24.94" fill="none" stroke="#fff" stroke-width="4.6"/>',
      path('M24.5 21H30.2L40 40H33.6Z', 'url(#tail)'),
    ),
  );

const marks: Record<string, string> = {
  moon: 'M112 44A50 50 0 1 0 138 116A42 42 0 1 1 112 44Z',
  tree: 'M90 30L134 92H112L142 132H98V152H82V132H38L68 92H46Z',
  leaf: 'M42 132C34 70 78 36 142 38C148 100 108 146 56 134L44 148Z',
  drop: 'M90 30C118 70 134 90 134 112A44 44 0 0 1 46 112C46 90 62 70 90 30Z',
  sun: 'M90 54A36 36 0 1 1 89 54ZM84 24h12v18h-12ZM84 138h12v18h-12ZM24 84h18v12h-18ZM138 84h18v12h-18Z',
};

/** The logo of another app: its own colours and mark, the same at every start. */
export function emblem(name: string): string {
  const luck = dice('emblem', name);
  const [light, dark] = luck.pick([
    ['#5aa9ff', '#2455c9'],
    ['#ffb25a', '#e2632d'],
    ['#63d6a5', '#1c7f6a'],
    ['#c39bff', '#6c46c9'],
    ['#ff8fa3', '#c73a62'],
    ['#6fd3e6', '#1d6f93'],
  ] as const);
  return picture(
    180,
    180,
    slantedGradient('ground', [0, light], [1, dark]),
    rect(0, 0, 180, 180, 'url(#ground)'),
    circle(90, 90, 64, '#ffffff', { opacity: '.12' }),
    path(luck.pick(Object.values(marks)), '#ffffff'),
  );
}

const charts: Record<string, (color: string, luck: ReturnType<typeof dice>) => string> = {
  bars: (color, luck) =>
    Array.from({ length: 14 }, (_, i) => {
      const height = luck.between(50, 230);
      return rect(62 + i * 35, 440 - height, 22, height, i % 7 > 4 ? mix(color, '#ffffff', 0.4) : color, { rx: 6 });
    }).join(''),
  curve: (color, luck) => {
    const points = Array.from(
      { length: 15 },
      (_, i) => `${60 + i * 34} ${Math.round(330 - luck.between(0, 130) - Math.sin(i / 2.4) * 50)}`,
    );
    return (
      path(`M60 440L${points.join('L')}L536 440Z`, color, { opacity: '.18' }) + line(`M${points.join('L')}`, color, 7)
    );
  },
  rings: (color, luck) =>
    [130, 98, 66]
      .map((radius, i) => {
        const length = 2 * Math.PI * radius;
        const tone = mix(color, '#ffffff', i * 0.3);
        const share = {
          'stroke-dasharray': `${Math.round(length * luck.between(0.45, 0.95))} 999`,
          transform: 'rotate(-90 300 310)',
        };
        const ring = `M${300 + radius} 310a${radius} ${radius} 0 1 1 0 -1`;
        return line(ring, tone, 20, { opacity: '.18' }) + line(ring, tone, 20, share);
      })
      .join(''),
  map: (color, luck) => {
    const streets = Array.from(
      { length: 9 },
      (_, i) => `M${i * 70} 150L${i * 70 + 60} 470M40 ${170 + i * 36}L560 ${150 + i * 36}`,
    ).join('');
    const route = Array.from({ length: 9 }, (_, i) => `${80 + i * 54} ${Math.round(luck.between(210, 420))}`).join('L');
    return (
      line(streets, '#5f7884', 2, { opacity: '.4' }) + line(`M${route}`, color, 9) + circle(80 + 8 * 54, 300, 0, color)
    );
  },
};

const themes: readonly [RegExp, keyof typeof charts, string, string][] = [
  [/sleep|bed/, 'bars', '#6f8bff', 'Sleep'],
  [/heart|hrv/, 'curve', '#ff5a7a', 'Heart rate'],
  [/mindmap|brain|comp|laptop/, 'bars', '#29befc', 'Focus'],
  [/weight|bodyfat|scale/, 'curve', '#ff9f43', 'Weight'],
  [/run|bike|motion|sport|moves|place|rome|earth/, 'map', '#3ddc84', 'Places'],
  [/meal|food|water/, 'rings', '#f5d547', 'Meals'],
  [/mood|med/, 'curve', '#b98cff', 'Mood'],
  [/music/, 'bars', '#ff8fc7', 'Music'],
  [/dna/, 'curve', '#63d6a5', 'DNA'],
  [/./, 'rings', '#29befc', 'Your day'],
];

/** Those of the website are shown in wide frames, which would cut the title off a square. */
const WIDTHS: readonly [RegExp, number][] = [
  [/^run-(annual|donuts)$/, 1440],
  [/^book$/, 1000],
  [/^(sport-lowres|fitness|moves-\w+|places|helix-(heart|brain)|weight-helix|music-report.*|brain|dna2|mood)$/, 870],
];

/** What a screen of the app looks like: for pages that show what a service will add. */
export function screenshot(name: string): string {
  const luck = dice('screenshot', name);
  const [, kind, color, title] = themes.find(([words]) => words.test(name)) ?? [/./, 'rings', '#29befc', 'Your day'];
  const width = WIDTHS.find(([names]) => names.test(name))?.[1] ?? 600;
  return picture(
    width,
    600,
    slantedGradient('ground', [0, '#14273a'], [1, '#060c14']),
    glow('light', [0, color, 0.28], [1, color, 0]),
    rect(0, 0, width, 600, 'url(#ground)'),
    circle(width - 120, 60, 380, 'url(#light)'),
    `<text x="60" y="92" fill="#fff" font-family="Barlow, sans-serif" font-size="46" font-weight="600">${escapeXml(title)}</text>`,
    rect(60, 112, 120, 5, color, { rx: 2 }),
    group(
      {
        transform:
          kind === 'rings'
            ? `translate(${(width - 600) / 2} 0)`
            : `translate(60 0) scale(${(width - 120) / 480} 1) translate(-60 0)`,
      },
      charts[kind]?.(color, luck) ?? '',
    ),
    line(`M60 500H${width - 60}`, '#5f7884', 2),
    [0, 1, 2, 3, 4]
      .map((quarter) => 60 + (quarter * (width - 120)) / 4)
      .map(
        (x, i) =>
          `<text x="${x}" y="534" text-anchor="middle" fill="#91c9e6" font-family="Barlow, sans-serif" font-size="22">${['12a', '6a', '12p', '6p', '12a'][i]}</text>`,
      )
      .join(''),
  );
}
