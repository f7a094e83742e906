import { decode } from 'jpeg-js';
import { mixColors } from '../drawing/svg';

const COUNT = 10;
/** The main colour if the file can't be decoded, for example because it is not a JPEG. */
const SLATE = '#5f7884';

function pixelsOf(bytes: ArrayBuffer | undefined): Uint8Array {
  try {
    return bytes ? decode(bytes, { useTArray: true, maxResolutionInMP: 25 }).data : new Uint8Array();
  } catch {
    return new Uint8Array();
  }
}

/** The colours that cover most of a picture, the commonest first. Similar ones count as one. */
function commonColors(pixels: Uint8Array): string[] {
  const groups = new Map<number, { count: number; sums: number[] }>();
  const stride = 4 * Math.max(1, Math.floor(pixels.length / 4 / 20_000));
  for (let at = 0; at < pixels.length; at += stride) {
    const channels = [...pixels.subarray(at, at + 3)];
    const key = channels.reduce((bits, channel) => (bits << 3) | (channel >> 5), 0);
    const { count, sums } = groups.get(key) ?? { count: 0, sums: [] };
    groups.set(key, { count: count + 1, sums: channels.map((channel, index) => channel + (sums[index] ?? 0)) });
  }
  const hex = (value: number) => Math.round(value).toString(16).padStart(2, '0');
  return [...groups.values()]
    .sort((a, b) => b.count - a.count)
    .map(({ count, sums }) => `#${sums.map((sum) => hex(sum / count)).join('')}`);
}

/**
 * Ten colours of a photo. The last two are a light and a dark one, so that a card always has a readable colour for its
 * text.
 */
export function paletteOf(bytes: ArrayBuffer | undefined): string[] {
  const colors = commonColors(pixelsOf(bytes));
  const [main = SLATE] = colors;
  const found = Array.from(
    { length: COUNT - 2 },
    (_, index) => colors[index] ?? mixColors(main, '#000000', index / COUNT),
  );
  return [...found, mixColors(main, '#ffffff', 0.75), mixColors(main, '#000000', 0.7)];
}
