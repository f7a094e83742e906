/*
 * Draws one button of the tab bar: an icon, with an optional score and bubble over it and an
 * optional name below. It also composes the label for screen readers, which carries the score and
 * the count in words.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui/Touchable';
import { buttonSheet } from './tabBarStyles';

interface Props {
  label: string;
  icon: PictureName;
  selected: boolean;
  light: boolean;
  /** Shows its name under the icon. */
  labelled: boolean;
  /** The icon has its own colours, so it is not tinted. */
  untinted: boolean;
  /**
   * Missing and 0 both mean no bubble.
   */
  bubble?: number;
  /** Shown over the icon. */
  score?: string;
  onPress: () => void;
}

export function TabButton({ label, icon, selected, light, labelled, untinted, bubble = 0, score, onPress }: Props) {
  const styles = buttonSheet(light);
  // Applied last in the icon's style, and only if the icon isn't `untinted`.
  const tint = selected ? styles.tintedSelected : styles.tinted;
  // A score is spoken only if it has a digit, so the signs "!" and "?" are left out. Empty parts
  // are filtered before joining: a score of 72 gives "Health, score 72", and a bubble of 2 gives
  // "Coach, 2 new".
  const said = [label, score && /\d/.test(score) ? `score ${score}` : '', bubble > 0 ? `${bubble} new` : ''];
  // An empty score becomes null in the ternary, so no empty text area is drawn over the icon.
  // Styles for the selected state follow the base ones in order to override them.
  return (
    <Touchable
      role="tab"
      aria-selected={selected}
      label={said.filter(Boolean).join(', ')}
      onPress={onPress}
      style={styles.button}
    >
      <View>
        <Picture name={icon} style={[styles.icon, selected && styles.iconSelected, !untinted && tint]} />
        {score ? (
          <View style={styles.scoreArea}>
            <Text allowFontScaling={false} style={[styles.score, selected && styles.selected]}>
              {score}
            </Text>
          </View>
        ) : null}
        {bubble > 0 ? (
          <View style={[styles.bubble, selected && styles.bubbleSelected]}>
            <Text allowFontScaling={false} style={[styles.bubbleText, !selected && styles.bubbleTextDim]}>
              {bubble}
            </Text>
          </View>
        ) : null}
      </View>
      {labelled ? (
        <FittedText allowFontScaling={false} style={[styles.label, selected && styles.selected]}>
          {label}
        </FittedText>
      ) : null}
    </Touchable>
  );
}
