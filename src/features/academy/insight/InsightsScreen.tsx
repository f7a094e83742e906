/*
 * Renders one fixed line of text in the middle of an otherwise plain screen, and reads no store or
 * props.
 */
import { Text } from 'react-native';
import { centred, defineSheet } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Screen } from '@/shared/ui';

/** A placeholder for a list of all insights. */
export default function InsightsScreen() {
  return (
    <Screen background={colors.background} style={centred}>
      <Text style={sheet().line}>your list of insights here...</Text>
    </Screen>
  );
}

const sheet = defineSheet(({ text }) => ({ line: text.detail }));
