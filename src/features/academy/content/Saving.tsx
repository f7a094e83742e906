/*
 * Runs the write that stores a workout or a meditation and shows how it is going.
 * `useSaveActivity` reduces the write to a single state, and `SaveStatus` draws it as nothing, a
 * spinner, a check mark or a retry button.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import { alert } from '@/platform/alert';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Picture } from '@/shared/picture';
import { useSheet } from '@/shared/styling';
import { Button, Spinner } from '@/shared/ui';
import { ContentScreenStyles } from './ContentScreenStyles';

export type SaveState = 'unsaved' | 'saving' | 'saved' | 'failed';

/** Returns a function that saves a workout or a meditation, and the state of that write. */
export function useSaveActivity(errorTitle: string) {
  const write = useWriteRequest();
  // Holds only the latest outcome. Once a write has ended, it does not return to "unsaved".
  const [ending, setEnding] = useState<SaveState>('unsaved');
  const save = (send: () => Promise<Outcome<unknown>>, success?: string) =>
    write.run(send, {
      alert: errorTitle,
      onStored() {
        setEnding('saved');
        if (success) alert(success);
      },
      onFailed: () => setEnding('failed'),
    });
  // A running write takes precedence over the last outcome: during a retry `ending` is still
  // "failed", but the state reads "saving", so the spinner replaces the retry button.
  const state: SaveState = write.busy ? 'saving' : ending;
  return { state, save };
}

interface Props {
  state: SaveState;
  saving?: string;
  saved: string;
  onRetry?: () => void;
  onBack?: () => void;
}

/**
 * The guided workout passes no `onRetry`, since it renders this only while saving or saved. The
 * meditation passes no `onBack`, because its own sheet has that button.
 */
export function SaveStatus({ state, saving, saved, onRetry, onBack }: Props) {
  const styles = useSheet(ContentScreenStyles);
  if (state === 'unsaved') return null;
  return (
    <View style={styles.savedStatus}>
      {state === 'failed' ? (
        <Button kind="secondary" label="Try saving again" onPress={onRetry} />
      ) : (
        <View style={styles.savedLine}>
          {state === 'saving' ? <Spinner /> : <Picture name="check.png" style={styles.savedCheck} />}
          <Text style={styles.savedStatusText}>{state === 'saving' ? saving : saved}</Text>
        </View>
      )}
      {state === 'saved' && onBack && <Button label="Go Back" onPress={onBack} />}
    </View>
  );
}
