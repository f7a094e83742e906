import NativeSlider from '@react-native-community/slider';
import { type ReactNode, useRef, useState } from 'react';
import { type AccessibilityActionEvent, View } from 'react-native';
import { controlColors } from '../controlColors';
import { isIos } from '../os';
import type { SliderProps } from './types';

export function Slider(props: SliderProps) {
  const { label, value, min, max, step, onChange, onRelease, color, light, style } = props;
  const { accent, track } = controlColors(light);
  const sliding = useRef(false);
  const slider = (
    <NativeSlider
      accessibilityLabel={isIos ? undefined : label}
      value={value}
      minimumValue={min}
      maximumValue={max}
      step={step}
      tapToSeek
      onSlidingStart={() => {
        sliding.current = true;
      }}
      onValueChange={(next) => {
        onChange?.(next);
        // TalkBack and keyboards set a value without a slide, of which the end would tell.
        if (!sliding.current) onRelease?.(next);
      }}
      onSlidingComplete={(next) => {
        sliding.current = false;
        onRelease?.(next);
      }}
      minimumTrackTintColor={color ?? accent}
      maximumTrackTintColor={track}
      thumbTintColor={isIos ? undefined : (color ?? accent)}
      style={[{ height: 44 }, !isIos && style]}
    />
  );
  return isIos ? <ForVoiceOver {...props}>{slider}</ForVoiceOver> : slider;
}

/** VoiceOver reads no value of the slider inside, and cannot move it: its double tap would set it to the middle. */
function ForVoiceOver(props: SliderProps & { children: ReactNode }) {
  const { label, value, min, max, step, inWords = String, onChange, onRelease, style, children } = props;
  // A sound tells its new position only once it has got there. Until then, what was set is what the next swipe changes.
  const [latest, setLatest] = useState({ given: value, shown: value });
  if (!Object.is(latest.given, value)) setLatest({ given: value, shown: value });

  function handleAction({ nativeEvent: { actionName } }: AccessibilityActionEvent) {
    // A twentieth of the way, as with TalkBack.
    const steps = Math.max(1, Math.round((max - min) / step / 20));
    const from = Math.round((latest.shown - min) / step);
    const to = min + (actionName === 'increment' ? from + steps : from - steps) * step;
    const next = Math.min(max, Math.max(min, to));
    setLatest({ given: value, shown: next });
    onChange?.(next);
    onRelease?.(next);
  }

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ text: inWords(Math.round(latest.shown)) }}
      onAccessibilityAction={handleAction}
      onAccessibilityTap={() => {}}
      style={style}
    >
      {children}
    </View>
  );
}
