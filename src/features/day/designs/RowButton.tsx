/*
 * Draws pill-shaped text buttons and, built from them, the pair that acts on a detected night.
 * Nothing here holds state: the parent passes in whether saving has started and learns of presses
 * through callbacks.
 */
import { Text, View } from 'react-native';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  text: string;
  quiet?: boolean;
  onPress?: () => void;
}

export function RowButton({ text, quiet, onPress }: Props) {
  return (
    <Touchable label={text} onPress={onPress} style={[styles.button, quiet && styles.quiet]}>
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
}

interface SleepButtonsProps {
  startedSleepSave?: boolean;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
}

/** Lets the user save or adjust an automatically detected night. The night counts only once it is saved. */
export function SleepButtons({ startedSleepSave, handleSleepSave, handlePredictedSleepEdit }: SleepButtonsProps) {
  // Adjust disappears once saving has started, so that the night can't be edited from here while
  // it is being saved. The first button stays and only changes its text.
  return (
    <View style={styles.row}>
      <RowButton text={startedSleepSave ? 'Saving...' : 'Save'} onPress={handleSleepSave} />
      {!startedSleepSave && <RowButton quiet text="Adjust" onPress={handlePredictedSleepEdit} />}
    </View>
  );
}

const styles = lazySheet({
  row: { flexDirection: 'row', gap: 8 },
  button: { paddingHorizontal: 18, height: 34, justifyContent: 'center', borderRadius: 17, backgroundColor: '#0b6bd8' },
  quiet: { backgroundColor: '#3a6d92' },

  text: { fontFamily: fonts.medium, fontSize: 14, color: '#ffffff' },
});
