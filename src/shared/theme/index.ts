/**
 * The look: a dark, precise instrument. Near-black grounds, translucent blue-grey panels, quiet text,
 * white for what matters, one vivid blue for what is selected. Green to red only grade a value.
 */
export const colors = {
  ground: '#000000',
  groundRaised: '#070e18',
  panel: 'rgba(50,80,108,0.75)',
  panelSoft: 'rgba(50,80,108,0.35)',
  hairline: 'rgba(205,225,255,0.14)',
  text: '#ffffff',
  textSoft: '#91c9e6',
  textQuiet: '#5f7884',
  selected: '#29befc',
  good: '#3ddc84',
  fair: '#f5d547',
  poor: '#ff9f43',
  bad: '#ff5a5f',
} as const;

/** The light look is the same instrument by day. */
export const daylight = {
  ...colors,
  ground: '#ffffff',
  groundRaised: '#f2f6fa',
  panel: 'rgba(214,228,240,0.75)',
  panelSoft: 'rgba(214,228,240,0.45)',
  hairline: 'rgba(20,50,80,0.14)',
  text: '#0b1a26',
  textSoft: '#2c6a8c',
  textQuiet: '#6b8494',
  selected: '#0a93cf',
} as const;

export const fonts = {
  bold: 'DINPro-Bold',
  medium: 'DINPro-Medium',
  regular: 'DINPro-Regular',
  /** Small explanatory text. */
  system: 'System',
  weather: 'WeatherIcons-Regular',
} as const;
