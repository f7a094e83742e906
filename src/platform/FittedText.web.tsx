import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

const SMALLEST = 0.5;

/** Browsers fit no text by themselves: it is measured at its own size, then written as much smaller as it takes. */
export function FittedText({ onLayout, ...props }: TextProps) {
  const ref = useRef<Text>(null);
  const size = StyleSheet.flatten(props.style)?.fontSize ?? 14;
  const shrink = () => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    // Written only to undo an earlier fitting: the browser would lay out the page anew for each text.
    if (element.style.fontSize) element.style.fontSize = `${size}px`;
    // Letters are fitted to whole pixels, so one step in proportion may not be enough.
    let fitted = size;
    while (element.scrollWidth > element.clientWidth && fitted > SMALLEST * size) {
      fitted = Math.max(SMALLEST * size, (fitted * (element.clientWidth - 2)) / element.scrollWidth);
      element.style.fontSize = `${fitted}px`;
    }
  };
  // Measuring makes the browser lay out the whole page. Just before the next paint it has to do that anyway.
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(shrink);
    return () => cancelAnimationFrame(frame);
  });
  return (
    <Text
      numberOfLines={1}
      {...props}
      ref={ref}
      onLayout={(event) => {
        shrink();
        onLayout?.(event);
      }}
    />
  );
}
