import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { controlColors } from '../controlColors';
import type { SliderProps } from './types';

const THUMB = `appearance: none; width: 24px; height: 24px; border: 0; border-radius: 12px; background: #fff;
  box-shadow: 0 0 0 1px rgba(0,0,0,0.12), 0 2px 6px rgba(0,0,0,0.35)`;
// The thumb can only be styled in a style sheet, and each browser has its own selector for it.
const SHEET = `.slider { appearance: none; width: 100%; height: 44px; margin: 0; cursor: pointer }
  .slider::-webkit-slider-thumb { ${THUMB} } .slider::-moz-range-thumb { ${THUMB} }`;

export function Slider(props: SliderProps) {
  const { label, value, min, max, step, inWords, onChange, onRelease, color, light, style } = props;
  const input = useRef<HTMLInputElement>(null);
  const [held, hold] = useState<number>();
  const release = useEffectEvent(() => {
    if (input.current) onRelease?.(held ?? input.current.valueAsNumber);
    hold(undefined);
  });
  // React calls `onChange` at every move of the thumb. Only the browser's own "change" event tells that the user has
  // released the thumb.
  useEffect(() => {
    const element = input.current;
    const listener = () => release();
    element?.addEventListener('change', listener);
    return () => element?.removeEventListener('change', listener);
  }, []);

  const { accent, track } = controlColors(light);
  const shown = held ?? value;
  const filled = `calc(12px + (100% - 24px) * ${(shown - min) / (max - min || 1)})`;
  const background = `linear-gradient(90deg, ${color ?? accent} ${filled}, ${track} 0) center / 100% 4px no-repeat`;
  return (
    <View style={style}>
      <style href="slider" precedence="default">
        {SHEET}
      </style>
      <input
        ref={input}
        type="range"
        className="slider"
        aria-label={label}
        aria-valuetext={inWords?.(Math.round(shown))}
        {...{ min, max, step }}
        value={shown}
        onChange={({ target, nativeEvent }) => {
          // React also calls this for the browser's "change" event, after the thumb was released. If the slider began
          // between two of its steps, `target` may then have the former value, which must not replace the chosen one.
          if (nativeEvent.type !== 'input') return;
          hold(target.valueAsNumber);
          onChange?.(target.valueAsNumber);
        }}
        style={{ background }}
      />
    </View>
  );
}
