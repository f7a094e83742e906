import { processColor } from 'react-native';
import { clamp } from './numeric';

type Channels = [red: number, green: number, blue: number];

const asShare = (value: number) => clamp(value, 0, 1);

function channelsOf(color: string): Channels | undefined {
  const value = processColor(color);
  if (typeof value !== 'number') return undefined;
  return [((value >>> 16) & 255) / 255, ((value >>> 8) & 255) / 255, (value & 255) / 255];
}

/** Changes saturation and lightness by these amounts, where 1 is the whole range, and keeps the hue. */
function shift([red, green, blue]: Channels, saturation: number, lightness: number): Channels {
  const high = Math.max(red, green, blue);
  const low = Math.min(red, green, blue);
  const light = (high + low) / 2;
  const range = high - low;
  if (!range) {
    const grey = asShare(light + lightness);
    return [grey, grey, grey];
  }
  const newLight = asShare(light + lightness);
  const newRange = asShare(range / (1 - Math.abs(2 * light - 1)) + saturation) * (1 - Math.abs(2 * newLight - 1));
  const move = (channel: number) => asShare(newLight + ((channel - light) / range) * newRange);
  return [move(red), move(green), move(blue)];
}

const hex = (channel: number) =>
  Math.round(channel * 255)
    .toString(16)
    .padStart(2, '0');

/** The amounts are in percent. Returns an empty string if `color` is not a colour. */
export function boost(
  color: string,
  brighten?: number,
  saturate?: number,
  darken?: number,
  desaturate?: number,
): string {
  let channels = channelsOf(color);
  if (!channels) return '';
  if (saturate) channels = shift(channels, saturate / 100, 0);
  if (brighten) channels = channels.map((channel) => asShare(channel + brighten / 100)) as Channels;
  if (darken) channels = shift(channels, 0, -darken / 100);
  if (desaturate) channels = shift(channels, -desaturate / 100, 0);
  return `#${channels.map(hex).join('')}`;
}

function luminance(channels: Channels): number {
  const linear = (channel: number) => (channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(channels[0]) + 0.7152 * linear(channels[1]) + 0.0722 * linear(channels[2]);
}

/**
 * Whether text in one colour is readable on the other: level AA of WCAG 2.0, which requires less contrast for large text.
 */
export function isReadable(color: string, against: string, large = false): boolean {
  const [one, other] = [channelsOf(color), channelsOf(against)];
  if (!one || !other) return false;
  const contrast = (luminance(one) + 0.05) / (luminance(other) + 0.05);
  return Math.max(contrast, 1 / contrast) >= (large ? 3 : 4.5);
}

/** Returns the opaque colour that is seen if a transparent one lies on black. */
function onBlack(color: string): string {
  const opacity = (Number(processColor(color)) >>> 24) / 255;
  return `#${(channelsOf(color) ?? []).map((channel) => hex(opacity * channel)).join('')}`;
}

/**
 * Returns white for text on this background, or black if white isn't readable there. What is behind a transparent
 * background is assumed to be black.
 */
export const textColorOn = (background: string, large?: boolean): string =>
  isReadable('#ffffff', onBlack(background), large) ? '#ffffff' : '#000000';
