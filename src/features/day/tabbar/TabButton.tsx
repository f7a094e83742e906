/*
 * Draws one tab of the bar, with its icon, an optional name and an optional count. Selection comes
 * from the parent and changes both the colours and what a screen reader is told.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { tabSheet } from './styles';

interface Props {
  label: string;
  icon: PictureName;
  selected: boolean;
  light?: boolean;
  /** Shows its name under the icon. */
  labelled?: boolean;
  /**
   * How many entries are missing. Zero or undefined shows no bubble, while 3 on Places shows the
   * number and is read out as “Places, 3 missing”, since the bubble has no label of its own.
   */
  bubble?: number;
  onPress: () => void;
}

export function TabButton({ label, icon, selected, light, labelled, bubble = 0, onPress }: Props) {
  const styles = tabSheet(light);
  return (
    <Touchable
      role="tab"
      aria-selected={selected}
      label={bubble > 0 ? `${label}, ${bubble} missing` : label}
      onPress={onPress}
      style={styles.tab}
    >
      <View>
        <Picture name={icon} style={[styles.icon, selected && styles.iconSelected]} />
        {bubble > 0 && (
          <View style={[styles.bubble, selected && styles.bubbleSelected]}>
            <Text allowFontScaling={false} style={[styles.bubbleText, selected && styles.bubbleTextSelected]}>
              {bubble}
            </Text>
          </View>
        )}
      </View>
      {labelled && (
        <FittedText allowFontScaling={false} style={[styles.label, selected && styles.labelSelected]}>
          {label}
        </FittedText>
      )}
    </Touchable>
  );
}
