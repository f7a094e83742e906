/*
 * A controlled field for a journal note, with its submit button below. The parent owns the draft:
 * each edit leaves through handleComposeChange and shows up only once it comes back as compose. A
 * press on the button passes no text along, so the parent submits the draft that it holds. While
 * savingJournal is set, the field is locked and the button is busy.
 */
import { View } from 'react-native';
import { isIos } from '@/platform/os';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Button, Input } from '@/shared/ui';
import { paperStyles } from './paper';

interface Props {
  compose: string;
  savingJournal: boolean;
  /** The day has notes already. */
  another: boolean;
  handleComposeChange: (text: string) => void;
  handleJournalSubmitPress: () => void;
}

export function NoteInput({ compose, savingJournal, another, handleComposeChange, handleJournalSubmitPress }: Props) {
  // The "a" in front serves both wordings: "Add a note to your journal", or "Add another note to
  // your journal" once the day has one.
  const invitation = `Add a${another ? 'nother' : ''} note to your journal`;
  return (
    <View style={paperStyles.sheet}>
      <Input
        bare
        multiline
        // The keyboard would cover a note that the user has written before.
        autoFocus={!compose}
        autoCorrect
        maxLength={2000}
        returnKeyType={isIos ? 'default' : 'none'}
        placeholderTextColor="#095df7"
        label={invitation}
        // Locked while saving, because the field closes then.
        editable={!savingJournal}
        value={compose}
        onChangeText={handleComposeChange}
        style={styles.text}
      />
      <Button
        label="Add Post"
        busy={savingJournal}
        onPress={handleJournalSubmitPress}
        style={styles.button}
        textStyle={styles.buttonText}
      />
    </View>
  );
}

const styles = lazySheet({
  text: {
    height: 140,
    padding: 0,
    fontFamily: fonts.regular,
    fontSize: 18,
    lineHeight: 25,
    textAlignVertical: 'top',
    color: '#0b1a26',
  },
  button: { alignSelf: 'flex-end', minHeight: 42, marginTop: 8, backgroundColor: '#095df7' },
  buttonText: { fontSize: 16, color: '#ffffff' },
});
