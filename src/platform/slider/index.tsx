import NativeSlider from '@react-native-community/slider';
import { controlColors } from '../controlColors';
import { isIos } from '../os';
import type { SliderProps } from './types';

export function Slider({ label, value, min, max, step, onChange, onRelease, color, light, style }: SliderProps) {
  const { accent, track } = controlColors(light);
  return (
    <NativeSlider
      accessibilityLabel={label}
      value={value}
      minimumValue={min}
      maximumValue={max}
      step={step}
      tapToSeek
      onValueChange={onChange}
      onSlidingComplete={onRelease}
      minimumTrackTintColor={color ?? accent}
      maximumTrackTintColor={track}
      thumbTintColor={isIos ? undefined : (color ?? accent)}
      style={[{ height: 44 }, style]}
    />
  );
}
