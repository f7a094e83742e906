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
    element.style.fontSize = `${size}px`;
    const scale = element.clientWidth / element.scrollWidth;
    if (scale < 1) element.style.fontSize = `${Math.floor(10 * size * Math.max(SMALLEST, scale)) / 10}px`;
  };
  useLayoutEffect(shrink);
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
