import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { defineSheet, useSheet } from '@/shared/styling';
// Imported file by file: the index of the UI kit would add its lists and forms to the code that is loaded at every start.
import { Button } from '@/shared/ui/Button';
import { EmptyState } from '@/shared/ui/EmptyState';
import { Spinner } from '@/shared/ui/Spinner';

/** In milliseconds. Most modules load faster, and need no spinner. */
const SPINNER_DELAY = 400;

interface Props {
  failed: boolean;
  onRetry: () => void;
  onBack?: () => void;
}

/** Shown while a screen's module is loading, which takes time only in browsers. */
export function ScreenLoading({ failed, onRetry, onBack }: Props) {
  const styles = useSheet(sheet);
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  if (!failed) return <View style={styles.room}>{slow && <Spinner fill />}</View>;
  return (
    <EmptyState
      icon="controls/offline.png"
      title="This screen could not be loaded"
      message="Check your connection and try again."
      style={styles.room}
    >
      <Button label="Try again" onPress={onRetry} />
      {onBack && <Button kind="plain" label="Go back" onPress={onBack} />}
    </EmptyState>
  );
}

const sheet = defineSheet(({ colors }) => ({ room: { flex: 1, backgroundColor: colors.background } }));
