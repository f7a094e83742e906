/**
 * The design: a dark, precise instrument. Near-black backgrounds, translucent blue-grey panels, quiet text, white for what
 * matters, one vivid blue for what is selected. Green, yellow, orange and red say how good a value is. Every text colour
 * keeps a contrast of 4.5 to 1 on the backgrounds and cards of its theme.
 */
export const colors = {
  background: '#000000',
  backgroundRaised: '#070e18',
  panel: 'rgba(50,80,108,0.75)',
  panelSoft: 'rgba(50,80,108,0.35)',
  /** The background of a card or a field. It stands out from both screen backgrounds, but only just. */
  card: 'rgba(70,110,150,0.17)',
  hairline: 'rgba(205,225,255,0.14)',
  /** Laid over a row while it is pressed. */
  pressed: 'rgba(205,225,255,0.08)',
  /** Laid over the screen behind a panel. */
  scrim: 'rgba(0,0,0,0.6)',
  text: '#ffffff',
  textSoft: '#91c9e6',
  textMuted: '#9db2c0',
  textQuiet: '#7f97a6',
  selected: '#29befc',
  selectedSoft: 'rgba(41,190,252,0.14)',
  /** The colour of text on a background in the selected colour. */
  onSelected: '#04121b',
  good: '#3ddc84',
  fair: '#f5d547',
  poor: '#ff9f43',
  bad: '#ff5a5f',
  badSoft: 'rgba(255,90,95,0.14)',
} as const;

export type Palette = Record<keyof typeof colors, string>;

/** The light theme: the same design by day. */
export const lightColors: Palette = {
  background: '#ffffff',
  backgroundRaised: '#f2f6fa',
  panel: 'rgba(214,228,240,0.75)',
  panelSoft: 'rgba(214,228,240,0.45)',
  card: 'rgba(60,110,160,0.075)',
  hairline: 'rgba(20,50,80,0.14)',
  pressed: 'rgba(20,50,80,0.06)',
  scrim: 'rgba(10,30,45,0.4)',
  text: '#0b1a26',
  textSoft: '#2c6a8c',
  textMuted: '#485f6e',
  textQuiet: '#566e7e',
  selected: '#0670ad',
  selectedSoft: 'rgba(6,112,173,0.1)',
  onSelected: '#ffffff',
  good: '#0c7c43',
  fair: '#8a6c00',
  poor: '#b05400',
  bad: '#c42730',
  badSoft: 'rgba(220,58,66,0.1)',
};

export const fonts = {
  bold: 'DINPro-Bold',
  medium: 'DINPro-Medium',
  regular: 'DINPro-Regular',
  /** The system's own font, for small explanatory text. */
  system: 'System',
  weather: 'WeatherIcons-Regular',
} as const;

function textStyles({ text, textSoft, textMuted, textQuiet }: Palette) {
  const { bold, medium, regular } = fonts;
  return {
    /** The one big value of a screen or a card. */
    numeral: { fontFamily: bold, fontSize: 44, lineHeight: 50, color: text },
    /** A value among others. */
    value: { fontFamily: bold, fontSize: 24, lineHeight: 29, color: text },
    title: { fontFamily: bold, fontSize: 28, lineHeight: 34, color: text },
    heading: { fontFamily: medium, fontSize: 20, lineHeight: 25, color: text },
    /** The name of a row or a button. */
    label: { fontFamily: medium, fontSize: 17, lineHeight: 22, color: text },
    body: { fontFamily: regular, fontSize: 16, lineHeight: 23, color: text },
    /** What explains a label or a heading. */
    detail: { fontFamily: regular, fontSize: 15, lineHeight: 21, color: textMuted },
    caption: { fontFamily: regular, fontSize: 13, lineHeight: 17, color: textQuiet },
    /** Small capitals over a section or a field. */
    overline: {
      fontFamily: medium,
      fontSize: 12,
      lineHeight: 16,
      letterSpacing: 1.1,
      textTransform: 'uppercase',
      color: textSoft,
    },
  } as const;
}

/** All that differs between dark and light. */
export interface Theme {
  light: boolean;
  colors: Palette;
  text: ReturnType<typeof textStyles>;
  /**
   * Returns the first value in the dark theme and the second one in the light theme. Use it for values that `colors`
   * doesn't contain.
   */
  pick<T>(dark: T, light: T): T;
}

const darkTheme: Theme = { light: false, colors, text: textStyles(colors), pick: (dark) => dark };
const lightTheme: Theme = {
  light: true,
  colors: lightColors,
  text: textStyles(lightColors),
  pick: (_, light) => light,
};

export const themeOf = (light?: boolean): Theme => (light ? lightTheme : darkTheme);
