/*
 * Shows a button with the current choice and, while open, a list of options below it. The parent
 * owns the value and learns of a choice through `onChoose`; only whether the list is open is kept
 * here. A parent can therefore close the list by giving the component another `key`.
 */
import { useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props<T> {
  caption: string;
  /** The text on the button, which names the current choice. */
  title: string;
  /**
   * Compared with the options by `===`. While it is undefined, an option with a defined value is
   * not highlighted.
   */
  value: T | undefined;
  /**
   * The labels serve as React keys, so they must differ from each other.
   */
  options: readonly { value: T; label: string }[];
  /**
   * Also called when the current choice is pressed again.
   */
  onChoose: (value: T) => void;
  /** Whether the list stays open if the user chooses the current choice again. */
  closesOnChangeOnly?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A dropdown that lies on a map. Always dark. */
export function Dropdown<T>({ caption, title, value, options, onChoose, closesOnChangeOnly, style }: Props<T>) {
  const styles = sheet();
  const [open, setOpen] = useState(false);
  const choose = (chosen: T) => {
    // With `closesOnChangeOnly` and the value "dark", pressing "dark" leaves the list open and
    // pressing "light" closes it. Without the flag both close it.
    if (!closesOnChangeOnly || chosen !== value) setOpen(false);
    onChoose(chosen);
  };
  return (
    <View style={[styles.box, style]}>
      <Touchable
        label={`${caption}: ${title}`}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.button}
      >
        <Text allowFontScaling={false} style={styles.caption}>
          {caption}
        </Text>
        <View style={styles.current}>
          <Text allowFontScaling={false} numberOfLines={1} style={styles.text}>
            {title}
          </Text>
          <Picture name="arrows/arrow-down.png" style={styles.arrow} />
        </View>
      </Touchable>
      {open &&
        options.map((option) => (
          <Touchable
            key={option.label}
            label={option.label}
            aria-selected={option.value === value}
            onPress={() => choose(option.value)}
            style={[styles.option, option.value === value && styles.chosen]}
          >
            <Text allowFontScaling={false} style={[styles.text, option.value === value && styles.chosenText]}>
              {option.label}
            </Text>
          </Touchable>
        ))}
    </View>
  );
}

/**
 * The box is positioned absolutely but has no offsets, so the caller places it through `style`.
 * `overflow` clips the highlighted option to the rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => ({
  box: { position: 'absolute', zIndex: 2, borderRadius: 16, overflow: 'hidden', backgroundColor: 'rgba(0,0,0,0.66)' },
  button: { alignItems: 'center', paddingVertical: 6, paddingHorizontal: 16 },
  caption: { ...text.overline, fontSize: 9, lineHeight: 12 },
  current: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...text.label, fontSize: 16, lineHeight: 20 },
  arrow: iconStyle(10, colors.textSoft),
  option: { alignItems: 'center', paddingVertical: 11, borderTopWidth: 1, borderColor: colors.hairline },
  chosen: { backgroundColor: '#3eacdd' },
  chosenText: { color: colors.onSelected },
}));
