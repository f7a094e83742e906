/*
 * Shows the sheet on which a journal note is written, with a button to add it. The text belongs to
 * the parent: each edit goes out through `handleComposeChange` and comes back as `compose`. During
 * saving, the input is locked and the button is dimmed and marked as busy.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { isIos } from '@/platform/os';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { JournalDraft } from '../../handlers/journal';
import { paper } from './paper';

interface Props extends Omit<JournalDraft, 'writingPost'> {
  /** The day has notes already. */
  another: boolean;
  /**
   * Must store the text it gets, or the input falls back to the old `compose`.
   */
  handleComposeChange: (text: string) => void;
  handleJournalSubmitPress: () => void;
}

export function Composer({ compose, savingJournal, another, handleComposeChange, handleJournalSubmitPress }: Props) {
  // Reads "Add a note…" or "Add another note…", and also names the field for screen readers.
  const invitation = `Add a${another ? 'nother' : ''} note to your journal`;
  return (
    <View style={paper.sheet}>
      <TextInput
        multiline
        autoFocus
        autoCorrect
        maxLength={2000}
        returnKeyType={isIos ? 'default' : 'none'}
        placeholder={invitation}
        placeholderTextColor="#095df7"
        accessibilityLabel={invitation}
        // What is on its way can't change any more.
        editable={!savingJournal}
        value={compose}
        onChangeText={handleComposeChange}
        style={styles.text}
      />
      <Touchable
        label="Add Post"
        aria-busy={savingJournal}
        onPress={handleJournalSubmitPress}
        style={[styles.button, savingJournal && styles.pressed]}
      >
        <Text style={styles.buttonText}>Add Post</Text>
      </Touchable>
    </View>
  );
}

/**
 * The fixed height of 140 has room for five lines of 25. Without the top alignment, Android would
 * center a short note in it.
 */
const styles = StyleSheet.create({
  text: {
    height: 140,
    padding: 0,
    fontFamily: fonts.regular,
    fontSize: 18,
    lineHeight: 25,
    textAlignVertical: 'top',
    color: '#0b1a26',
    // The caret is mark enough.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  button: {
    alignSelf: 'flex-end',
    marginTop: 8,
    paddingHorizontal: 22,
    paddingVertical: 11,
    borderRadius: 22,
    backgroundColor: '#095df7',
  },
  pressed: { opacity: 0.6 },
  buttonText: { fontFamily: fonts.medium, fontSize: 16, color: '#ffffff' },
});
