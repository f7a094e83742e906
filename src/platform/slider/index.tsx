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
        // TalkBack and keyboards change the value without a finger on the slider. `onSlidingComplete` is not called then.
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

/**
 * VoiceOver can't read the value of the native slider, and a double tap would set it to the middle. So this view replaces
 * the slider for VoiceOver.
 */
function ForVoiceOver(props: SliderProps & { children: ReactNode }) {
  const { label, value, min, max, step, inWords = String, onChange, onRelease, style, children } = props;
  // If the slider controls a player, the player reports its new position with a delay. So this remembers the value that the
  // last swipe has set, and the next swipe starts from there.
  const [latest, setLatest] = useState({ given: value, shown: value });
  if (!Object.is(latest.given, value)) setLatest({ given: value, shown: value });

  function handleAction({ nativeEvent: { actionName } }: AccessibilityActionEvent) {
    // One swipe changes the value by a twentieth of the range, as with TalkBack.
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
