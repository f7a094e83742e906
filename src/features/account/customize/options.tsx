/*
 * Supplies the building blocks shared by the preference sections: a titled block, a radio group, a
 * radio button and a complete row of options. A row takes its options from the section table and
 * its state from a choice, and passes a press back through `choose`. The components hold no state,
 * so the selection follows the value given by the parent.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Haptics } from '@/platform/haptics';
import { isIos } from '@/platform/os';
import { circle, defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Option } from './sections';
import type { Choice } from './useChoices';

/** The background of the selected option, dark enough for white text. */
export const SELECTED_OPTION_COLOR = '#0c5e9b';

export function TitledSection({ title, subtitle, children }: { title: string; subtitle: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.topic}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      {children}
    </View>
  );
}

/**
 * The role belongs to the buttons inside, which have the role `radio`: together they are announced
 * as one group of alternatives.
 */
export function OptionGroup({ children }: { children: ReactNode }) {
  return (
    <View role="radiogroup" style={useSheet(sheet).group}>
      {children}
    </View>
  );
}

/**
 * `label` is what screen readers announce and is not drawn. The visible text has to be passed as
 * `children`.
 */
interface ButtonProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function OptionButton({ label, selected, onPress, style, children }: ButtonProps) {
  const styles = useSheet(sheet);
  // The vibration comes first and also occurs when the press changes nothing, such as a press on
  // the option already selected.
  const handlePress = () => {
    Haptics.l1();
    onPress();
  };
  // `selected` comes last in the style list, so its background wins over one passed in `style`.
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={selected}
      onPress={handlePress}
      style={[styles.option, style, selected && styles.selected]}
    >
      {children}
    </Touchable>
  );
}

/**
 * If the value of the choice matches none of the options, the row is shown with nothing selected.
 */
export function OptionRow({ options, choice }: { options: Option[]; choice: Choice }) {
  const styles = useSheet(sheet);
  // A choice that cannot be made replaces the whole row with its explanation. The hook above has
  // to stay before this return, because React needs the same hooks in each render.
  if (choice.unavailable) return <Text style={styles.unavailable}>{choice.unavailable}</Text>;
  return (
    <OptionGroup>
      {options
        .filter(({ iosOnly }) => isIos || !iosOnly)
        .map(({ value, label, swatch }) => (
          <OptionButton
            key={value}
            label={label}
            selected={value === choice.value}
            onPress={() => choice.choose(value)}
          >
            {swatch ? <View style={[styles.swatch, { backgroundColor: swatch }]} /> : null}
            <Text style={[styles.label, value === choice.value && styles.selectedLabel]}>{label}</Text>
          </OptionButton>
        ))}
    </OptionGroup>
  );
}

/**
 * `flex: 1` gives the options of a row equal widths whatever the length of their labels, and
 * `minHeight` keeps those with a short label easy to press.
 */
const sheet = defineSheet(({ colors, text }) => ({
  topic: { gap: 8 },
  title: { ...text.title, ...ifSmall(textSize(22, 26), textSize(32, 36)) },
  subtitle: { ...text.detail, marginTop: -4, marginBottom: 6 },
  group: { flexDirection: 'row', padding: 4, borderRadius: 18, backgroundColor: colors.card },
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 42,
    paddingVertical: 10,
    paddingHorizontal: 4,
    borderRadius: 14,
  },
  selected: { backgroundColor: SELECTED_OPTION_COLOR },
  swatch: { ...circle(28), borderWidth: 1, borderColor: 'rgba(255,255,255,0.4)' },
  label: { ...text.label, ...textSize(ifSmall(12, 13), 17), textAlign: 'center', color: colors.textMuted },
  selectedLabel: { color: colors.text },
  unavailable: { ...text.detail, color: colors.fair },
}));
