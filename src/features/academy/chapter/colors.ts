import { createLookupTable } from '@/core/text/tables/lookupTable';

interface Colors {
  ground: string;
  glow: string;
}

const BLUE = { ground: '#3762dd', glow: '#4886ec' };

/** `start` replaces colours on the start page of a chapter. They are stronger there, because a dark layer covers them. */
const COLORS = createLookupTable<Colors & { start?: Partial<Colors> }>({
  blue: BLUE,
  green: { ground: '#269657', glow: '#9ccd40' },
  purple: { ground: '#854cc5', glow: '#b276d8' },
  orange: { ground: '#b4582b', glow: '#f2ad1a', start: { ground: '#d05f28', glow: '#f28c09' } },
  yellow: { ground: '#bc9009', glow: '#f9dc1a', start: { glow: '#ebcf16' } },
  grey: { ground: '#353b57', glow: '#444c71' },
});

export const headerColors = (color: string | undefined): Colors => COLORS.get(color) ?? BLUE;

export function startPageColors(color: string | undefined): Partial<Colors> {
  const colors = COLORS.get(color);
  return colors ? { ...colors, ...colors.start } : { glow: '#050e28' };
}
