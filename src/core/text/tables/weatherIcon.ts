interface Reading {
  icon?: string;
  summary?: string;
}

/**
 * Characters of the Weather Icons font, each with the icons and summaries of a weather reading for which it is shown. A
 * reading may match several rows, and the first one is used. For example, "Partly Cloudy" comes before the icon "rain".
 */
const GLYPHS: readonly [glyph: string, icons: readonly string[], summaries?: readonly string[]][] = [
  ['\uf00d', ['sunny', 'clear-day'], ['Clear']],
  ['\uf02e', ['clear-night']],
  ['\uf002', [], ['Partly Cloudy']],
  ['\uf013', ['cloudy'], ['Mostly Cloudy', 'Cloudy', 'Humid', 'Humid and Partly Cloudy', 'Humid and Mostly Cloudy']],
  ['\uf086', ['cloudy-night']],
  ['\uf041', ['partly-cloudy-day', 'partly-cloudy-night']],
  ['\uf01b', ['snow'], ['Flurries']],
  ['\uf076', ['snow-night']],
  ['\uf01c', [], ['Drizzle']],
  ['\uf04e', [], ['Light Rain']],
  ['\uf01a', ['showers']],
  ['\uf029', ['showers-night']],
  ['\uf01b', [], ['Light Snow', 'Snow']],
  ['\uf019', ['rain']],
  ['\uf028', ['rain-night']],
  ['\uf0b5', ['sleet']],
  ['\uf0b3', ['sleet-night']],
  ['\uf050', ['wind']],
  ['\uf02f', ['wind-night']],
  ['\uf014', ['fog']],
  ['\uf04a', ['fog-night']],
  ['\uf016', ['thunderstorm']],
];

export function weatherIcon(reading: Reading | null | undefined): string {
  const { icon = '', summary = '' } = reading ?? {};
  const row = GLYPHS.find(([, icons, summaries]) => icons.includes(icon) || summaries?.includes(summary));
  return row?.[0] ?? '\uf041';
}
