/*
 * Draws the ways to add food as radio buttons and keeps no state of its own. A tap in
 * `OptionButton` or `TurnedOff` runs through the one `choose` callback to the parent. The value
 * that comes back as a prop decides which button is marked and whether the notice about turned-off
 * tracking follows the group.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import {
  bold,
  buttonShape,
  centred,
  croppedToFill,
  lazySheet,
  medium,
  paleBlue,
  square,
  system,
  textStyle,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { PhotoBox } from './PhotoBox';

interface Props {
  /** The value of the selected option. If empty or missing, it is the camera. */
  foodTrackingStrategy?: string;
  /**
   * Called with the same slug and title for each option, so only the value differs.
   */
  handleChangeAttribute: (slug: string, title: string, value: string) => void;
}

interface Option {
  title: string;
  subtitle: string;
  /**
   * Must be unique, because it is the React key of the button and is compared with the selected
   * value. `FoodSettings` also refers to `camera` and `off` by these strings, so they have to
   * change together.
   */
  value: string;
  /** If missing, the button shows the word "Off" instead. */
  picture?: PictureName;
}

const OPTIONS: readonly Option[] = [
  {
    title: 'Food Camera',
    subtitle: 'Take pictures of your food in the app, directly in the app (from Food tab) before you eat a meal',
    value: 'camera',
    picture: 'meals/method_camera.png',
  },
  {
    title: 'Batch Upload',
    subtitle: 'Take pictures of your food on your phone, and upload them to the app in a convenient batch',
    value: 'batch',
    picture: 'meals/method_batch.png',
  },
  {
    title: 'Vad Idor',
    subtitle: 'Import calories and macros from other popular food apps that save data to Apple Health',
    value: 'healthkit',
    picture: 'meals/method_import.png',
  },
  {
    title: 'Text Input',
    subtitle: 'If you can’t take photos of your food, you can enter text with descriptions of your meals',
    value: 'text',
    picture: 'meals/method_text.png',
  },
  { title: 'Food Tracking Off', subtitle: 'Just enjoy life and use other automated trackers', value: 'off' },
];

/** Lets the user choose how to add food. A new choice is shown once the parent passes it as `foodTrackingStrategy`. */
export function FoodSettings({ foodTrackingStrategy, handleChangeAttribute }: Props) {
  // Does not check whether the value is selected already, so a tap on the marked option reports it
  // again.
  const choose = (value: string) => handleChangeAttribute('food_tracking_strategy', 'Food Tracker', value);
  // `||` covers the empty string too, which `??` would let through, leaving no button marked. A
  // value that matches no option has just that effect.
  const chosen = foodTrackingStrategy || 'camera';
  return (
    <>
      <PhotoBox title="How do you want to add food?" icon="icons/icon_camera.png">
        <View role="radiogroup" style={styles.foodSettingsVertical}>
          {OPTIONS.map((option) => (
            <OptionButton key={option.value} option={option} selected={option.value === chosen} onPress={choose} />
          ))}
        </View>
      </PhotoBox>
      {chosen === 'off' ? <TurnedOff onPress={() => choose('camera')} /> : null}
    </>
  );
}

interface OptionProps {
  option: Option;
  selected: boolean;
  onPress: (value: string) => void;
}

function OptionButton({ option: { title, subtitle, value, picture }, selected, onPress }: OptionProps) {
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      label={title}
      onPress={() => onPress(value)}
      style={[styles.foodSettingsOption, selected && styles.foodSettingsOptionSelected]}
    >
      <View style={[styles.foodSettingsOptionThumb, !picture && styles.foodSettingsOptionThumbSmall]}>
        {picture ? (
          <Picture name={picture} style={styles.foodSettingsOptionThumbImage} />
        ) : (
          <Text allowFontScaling={false} style={styles.foodSettingsOptionThumbText}>
            Off
          </Text>
        )}
      </View>
      <View style={styles.foodSettingsOptionContent}>
        <Text style={styles.foodSettingsOptionText}>{title}</Text>
        <Text style={styles.foodSettingsOptionSubtitle}>{subtitle}</Text>
      </View>
    </Touchable>
  );
}

/**
 * The paragraphs are their own React keys, so no two of them may be equal.
 */
const OFF = [
  'Your food tracking is currently turned off! Food history and the Food Tab will not be shown.',
  'If you only have a few minutes a day to spend in the app, focusing on the automated trackers like sleep, steps and meditation may be better. If you’re not tracking your food, we recommend tracking your weight more frequently (ideally daily) and auditing your food if you do notice significant changes.',
  'You can turn food back on later from the Customize screen in settings.',
];

/**
 * The parent decides what the button does: it selects the camera, not the method that was in use
 * before tracking was turned off.
 */
function TurnedOff({ onPress }: { onPress: () => void }) {
  const text = 'Turn food tracking back on';
  return (
    <View style={styles.foodSettingsDetails}>
      {OFF.map((paragraph) => (
        <Text key={paragraph} style={styles.foodSettingsDetailsText}>
          {paragraph}
        </Text>
      ))}
      <Touchable
        label={text}
        onPress={onPress}
        style={[styles.foodSettingsDetailsButton, styles.foodSettingsDetailsButtonMain]}
      >
        <Text style={styles.foodSettingsDetailsButtonText}>{text}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `as const` keeps the weight as the literal type `'500'`, since a style does not accept just any
 * string there. The colour is a default that the subtitle style overrides.
 */
const quiet = { fontFamily: system, fontWeight: '500', color: paleBlue(0.64) } as const;

/**
 * The small thumb takes up as much width as the big one, so the titles line up: 8 + 36 + 20 = 64
 * and 52 + 12 = 64. Its `marginRight` wins over `marginHorizontal` on that side. The transparent
 * border of an unselected option reserves its 2 points, so nothing moves when the border gets its
 * colour.
 */
const styles = lazySheet({
  foodSettingsVertical: { gap: 6 },
  foodSettingsOption: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    padding: 8,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  foodSettingsOptionSelected: { backgroundColor: 'rgba(0,0,0,0.64)', borderColor: '#266af3' },
  foodSettingsOptionThumb: { ...square(52), ...centred, borderRadius: 10, overflow: 'hidden', marginRight: 12 },
  foodSettingsOptionThumbSmall: {
    ...square(36),
    borderRadius: 8,
    marginHorizontal: 8,
    marginRight: 20,
    backgroundColor: paleBlue(0.88),
  },
  foodSettingsOptionThumbImage: croppedToFill,
  foodSettingsOptionThumbText: textStyle(bold, 13, '#0b0e11'),
  foodSettingsOptionContent: { flex: 1 },
  foodSettingsOptionText: textStyle(bold, 16),
  foodSettingsOptionSubtitle: { ...quiet, fontSize: 11, lineHeight: 14, color: paleBlue(0.8) },
  foodSettingsDetails: { padding: 16 },
  foodSettingsDetailsText: { ...textStyle(system, 13, paleBlue(0.8), 18), marginBottom: 10 },
  foodSettingsDetailsButton: { ...buttonShape(paleBlue(0.12)), minHeight: 44, borderRadius: 22 },
  foodSettingsDetailsButtonMain: { backgroundColor: '#0d70f7' },
  foodSettingsDetailsButtonText: textStyle(medium, 16),
});
