import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** In points. No browser truncates a text that is too wide by less than this. */
const TOLERANCE = 0.01;
/**
 * If a text has too many lines, its measured size does not tell how much smaller the font must be. So the font shrinks in
 * steps of this factor.
 */
const STEP = 1.08;

interface Sizes {
  own: number;
  least: number;
}

/** The texts to be fitted before the next paint. */
const pending = new Map<HTMLElement, Sizes>();

/**
 * Returns the factor by which a text is too large for its element. `scrollWidth` would not do, because it is rounded to
 * whole points, and a text is truncated even if only a fraction of a point is missing. The text and the element may be
 * inside a card that is scaled down. Dividing by `scale` undoes this.
 */
function excessFactor(element: HTMLElement): number {
  const { width, paddingLeft, paddingRight, webkitLineClamp } = getComputedStyle(element);
  const own = Number.parseFloat(width);
  const text = document.createRange();
  text.selectNodeContents(element);
  const scale = element.getBoundingClientRect().width / own;
  const room = own - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
  const tooWide = (text.getBoundingClientRect().width / scale - TOLERANCE) / room;
  const lines = Number.parseInt(webkitLineClamp, 10);
  const tooLong = element.scrollHeight / element.clientHeight > 1 + 0.5 / lines;
  return tooLong ? Math.max(STEP, tooWide) : tooWide;
}

/** Measures all texts before it changes any. Otherwise the browser would lay out the page again for each of them. */
function fitAll(): void {
  let texts = [...pending];
  pending.clear();
  for (const [{ style }, { own }] of texts) if (style.fontSize) style.fontSize = `${own}px`;
  // Browsers may round the widths of letters to whole pixels, so that scaling the text once is not always enough.
  while (texts.length) {
    const large = texts
      .map(([element, sizes]) => ({ element, sizes, by: excessFactor(element) }))
      .filter(({ by }) => by > 1);
    texts = [];
    for (const { element, sizes, by } of large) {
      const size = Number.parseFloat(element.style.fontSize) || sizes.own;
      const fitted = Math.max(sizes.least, Math.floor((10 * size) / by) / 10);
      element.style.fontSize = `${fitted}px`;
      if (fitted > sizes.least) texts.push([element, sizes]);
    }
  }
}

/**
 * Browsers have no `adjustsFontSizeToFit`. So the text is measured at its own size, and then shrunk as far as necessary.
 */
export function FittedText({ onLayout, minimumFontScale = 0.5, ...props }: TextProps) {
  const ref = useRef<Text>(null);
  const own = StyleSheet.flatten(props.style)?.fontSize ?? 14;
  const fitSoon = () => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    // Measuring forces a layout of the whole page. Just before the next paint, the browser has to do that anyway.
    if (!pending.size) requestAnimationFrame(fitAll);
    pending.set(element, { own, least: minimumFontScale * own });
  };
  useLayoutEffect(fitSoon);
  return (
    <Text
      numberOfLines={1}
      {...props}
      ref={ref}
      onLayout={(event) => {
        fitSoon();
        onLayout?.(event);
      }}
    />
  );
}
