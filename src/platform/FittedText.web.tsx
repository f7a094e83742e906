import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

const SMALLEST = 0.5;
/** In points: less than any browser counts as too wide. */
const HAIR = 0.01;

/** The texts to be fitted before the next paint, with their own sizes. */
const waiting = new Map<HTMLElement, number>();

/**
 * How many times as wide as its room a text is. The browser's own `scrollWidth` is in whole points, and a text is cut
 * for a fraction of one. Where a card is drawn smaller than it is, so is what the two rectangles say.
 */
function excess(element: HTMLElement): number {
  const { width, paddingLeft, paddingRight } = getComputedStyle(element);
  const own = Number.parseFloat(width);
  const text = document.createRange();
  text.selectNodeContents(element);
  const scale = element.getBoundingClientRect().width / own;
  const room = own - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight);
  return (text.getBoundingClientRect().width / scale - HAIR) / room;
}

/** All are measured before any is written: else the browser would lay out the page anew for each of them. */
function fitAll(): void {
  let texts = [...waiting];
  waiting.clear();
  for (const [{ style }, size] of texts) if (style.fontSize) style.fontSize = `${size}px`;
  // Letters may be fitted to whole pixels, so one step in proportion is not always enough.
  while (texts.length) {
    const wide = texts.map(([element, size]) => [element, size, excess(element)] as const).filter(([, , by]) => by > 1);
    texts = [];
    for (const [element, size, by] of wide) {
      const now = Number.parseFloat(element.style.fontSize) || size;
      const fitted = Math.max(SMALLEST * size, Math.floor((10 * now) / by) / 10);
      element.style.fontSize = `${fitted}px`;
      if (fitted > SMALLEST * size) texts.push([element, size]);
    }
  }
}

/** Browsers fit no text by themselves: it is measured at its own size, then written as much smaller as it takes. */
export function FittedText({ onLayout, ...props }: TextProps) {
  const ref = useRef<Text>(null);
  const size = StyleSheet.flatten(props.style)?.fontSize ?? 14;
  const fitSoon = () => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    // Measuring makes the browser lay out the whole page. Just before the next paint it has to do that anyway.
    if (!waiting.size) requestAnimationFrame(fitAll);
    waiting.set(element, size);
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
