import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

/** In points: less than any browser counts as too wide. */
const HAIR = 0.01;
/** Where a text has too many lines, nothing says how much smaller it must be: it gets there in these steps. */
const STEP = 1.08;

interface Sizes {
  own: number;
  least: number;
}

/** The texts to be fitted before the next paint. */
const waiting = new Map<HTMLElement, Sizes>();

/**
 * How many times too large a text is. The browser's own `scrollWidth` is in whole points, and a text is cut for a
 * fraction of one. Where a card is drawn smaller than it is, so is what the two rectangles say.
 */
function excess(element: HTMLElement): number {
  const { width, paddingLeft, paddingRight, webkitLineClamp } = getComputedStyle(element);
  const own = Number.parseFloat(width);
  const text = document.createRange();
  text.selectNodeContents(element);
  const scale = element.getBoundingClientRect().width / own;
  const room = own - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
  const tooWide = (text.getBoundingClientRect().width / scale - HAIR) / room;
  const lines = Number.parseInt(webkitLineClamp, 10);
  const tooLong = element.scrollHeight / element.clientHeight > 1 + 0.5 / lines;
  return tooLong ? Math.max(STEP, tooWide) : tooWide;
}

/** All are measured before any is written: else the browser would lay out the page anew for each of them. */
function fitAll(): void {
  let texts = [...waiting];
  waiting.clear();
  for (const [{ style }, { own }] of texts) if (style.fontSize) style.fontSize = `${own}px`;
  // Letters may be fitted to whole pixels, so one step in proportion is not always enough.
  while (texts.length) {
    const large = texts.map(([element, sizes]) => ({ element, sizes, by: excess(element) })).filter(({ by }) => by > 1);
    texts = [];
    for (const { element, sizes, by } of large) {
      const size = Number.parseFloat(element.style.fontSize) || sizes.own;
      const fitted = Math.max(sizes.least, Math.floor((10 * size) / by) / 10);
      element.style.fontSize = `${fitted}px`;
      if (fitted > sizes.least) texts.push([element, sizes]);
    }
  }
}

/** Browsers fit no text by themselves: it is measured at its own size, then written as much smaller as it takes. */
export function FittedText({ onLayout, minimumFontScale = 0.5, ...props }: TextProps) {
  const ref = useRef<Text>(null);
  const own = StyleSheet.flatten(props.style)?.fontSize ?? 14;
  const fitSoon = () => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    // Measuring makes the browser lay out the whole page. Just before the next paint it has to do that anyway.
    if (!waiting.size) requestAnimationFrame(fitAll);
    waiting.set(element, { own, least: minimumFontScale * own });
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
