/**
 * The colours of one kind of box. In the light color scheme, the background is `fillLight`, which `BoxGradient` covers with
 * a dark gradient. In the dark one, all kinds have the same background.
 */
interface BoxKind {
  accent: string;
  accentLight: string;
  fillLight: string;
  pressedLight: string;
  /** Its background is orange or yellow. */
  warm?: boolean;
  goalBorder?: string;
  goalFill?: string;
}

const BOX_KINDS = {
  sleep: {
    accent: '#2993ff',
    accentLight: '#7fbcfa',
    fillLight: '#2424b2',
    pressedLight: '#43a1e3',
    goalBorder: '#1067bf',
    goalFill: '#2065ab',
  },
  computer: {
    accent: '#25bb96',
    accentLight: '#4fe8bb',
    fillLight: '#12a058',
    pressedLight: '#3fd083',
    goalBorder: '#076e6d',
    goalFill: '#07725a',
  },
  heart: { accent: '#ec64a4', accentLight: '#ff89dc', fillLight: '#d02565', pressedLight: '#ee5c92' },
  meditation: {
    accent: '#ab5ec8',
    accentLight: '#f17bff',
    fillLight: '#7127c4',
    pressedLight: '#9a55e6',
    goalBorder: '#80339d',
    goalFill: '#721595',
  },
  food: { accent: '#91c9e6', accentLight: '#91c9e6', fillLight: '#20274b', pressedLight: '#ffe346' },
  steps: {
    accent: '#419fa7',
    accentLight: '#ffc67d',
    fillLight: '#cc5c19',
    warm: true,
    pressedLight: '#e98445',
    goalBorder: '#246f75',
    goalFill: '#126c74',
  },
  workouts: {
    accent: '#fb9a28',
    accentLight: '#ffc67d',
    fillLight: '#cc5c19',
    warm: true,
    pressedLight: '#f5b01c',
    goalBorder: '#c96f06',
    goalFill: '#a56316',
  },
  runs: {
    accent: '#fb9a28',
    accentLight: '#ffc67d',
    fillLight: '#cc5c19',
    warm: true,
    pressedLight: '#f5b01c',
    goalBorder: '#4fc906',
    goalFill: '#19a516',
  },
  weight: { accent: '#fb9a28', accentLight: '#ffec70', fillLight: '#c3a30f', warm: true, pressedLight: '#e0c232' },
  music: { accent: '#9340b2', accentLight: '#bf4edf', fillLight: '#491fc0', pressedLight: '#6b41e0' },
} as const satisfies Record<string, BoxKind>;

export type BoxKindName = keyof typeof BOX_KINDS;

export const kindOf = (name: BoxKindName): BoxKind => BOX_KINDS[name];

/** The background of every box in the dark color scheme. */
export const DARK_BOX_COLOR = 'rgba(13,22,40,0.5)';
export const DARK_PRESSED_BOX_COLOR = '#0065e1';
