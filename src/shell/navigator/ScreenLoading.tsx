import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { defineSheet, useSheet } from '@/shared/styling';
// File by file: the kit's index would bring its lists and forms into what is read at every start.
import { Button } from '@/shared/ui/Button';
import { EmptyState } from '@/shared/ui/EmptyState';
import { Spinner } from '@/shared/ui/Spinner';

/** Modules come within a blink: only a slow one shows that it is on its way. */
const PATIENCE = 400;

interface Props {
  failed: boolean;
  onRetry: () => void;
  onBack?: () => void;
}

/** Stands in for a screen whose module is still on its way, which only browsers know. */
export function ScreenLoading({ failed, onRetry, onBack }: Props) {
  const styles = useSheet(sheet);
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE);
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
