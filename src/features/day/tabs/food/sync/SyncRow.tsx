/*
 * Supplies the row, the check mark and the button from which both columns of the food sync are
 * built. The row knows nothing about syncing: its caller decides whether a mark, a button or
 * nothing goes below the lines. The button passes its `send` to `useWriteRequest` and takes its
 * busy look from there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import { textColorOn } from '@/core/text/colors';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface RowProps {
  title: string;
  /**
   * Each line is also its own key, so the lines of one row must differ.
   */
  lines: readonly string[];
  /** The food has no name. */
  dim?: boolean;
  /** The food was imported from the health platform. */
  imported?: boolean;
  children?: ReactNode;
}

/** A food item of the app or of the health platform. `children` is its button or its check mark. */
export const SyncRow = ({ title, lines, dim, imported, children }: RowProps) => (
  <View style={styles.row}>
    <Text numberOfLines={imported ? 1 : 2} style={[styles.title, dim && styles.dim, imported && styles.imported]}>
      {title}
    </Text>
    {lines.map((line) => (
      <Text key={line} style={styles.line}>
        {line}
      </Text>
    ))}
    {children}
  </View>
);

/** The food is both in the app and in the health platform. */
export const SyncedMark = () => (
  <View style={styles.ring}>
    <Picture name="check.png" tint="#12e29f" style={styles.check} accessibilityLabel="Synced" />
  </View>
);

/**
 * The keys are both the permitted names of a button and its visible text, so another kind of
 * button starts with an entry here.
 */
const GROUNDS = { Export: '#0f7aff', Import: '#e74155' };

interface ButtonProps {
  name: keyof typeof GROUNDS;
  /**
   * Completes the accessible label, as in "Export Salmon", which tells the buttons of different
   * rows apart. The visible text is only the name.
   */
  food: string;
  send: () => Promise<Outcome>;
}

/**
 * While the write is busy, the button is dimmed and marked as busy, but it is not disabled here.
 * The busy state belongs to this mounted button. The sends given by `FoodSync` return the pending
 * write if the same food is sent again.
 */
export function SyncButton({ name, food, send }: ButtonProps) {
  const write = useWriteRequest();
  return (
    <Touchable
      label={`${name} ${food}`}
      aria-busy={write.busy}
      onPress={() => write.run(send)}
      style={[styles.button, { backgroundColor: GROUNDS[name] }, write.busy && styles.pressed]}
    >
      <Text style={[styles.buttonText, { color: textColorOn(GROUNDS[name]) }]}>{name}</Text>
    </Touchable>
  );
}

/**
 * `ring` is a circle because its radius of 12 is half its width and height.
 */
const styles = lazySheet({
  row: {
    alignItems: 'flex-start',
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(205,225,255,0.14)',
  },
  title: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 18, color: '#ffffff' },
  dim: { opacity: 0.6 },
  imported: { color: '#58a784' },
  line: { marginTop: 2, fontFamily: fonts.regular, fontSize: 11.5, lineHeight: 15, color: 'rgba(205,225,255,0.64)' },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    marginTop: 8,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: '#12e29f',
  },
  check: { width: 13, height: 13 },
  button: { marginTop: 8, paddingHorizontal: 16, paddingVertical: 7, borderRadius: 15 },
  pressed: { opacity: 0.5 },
  buttonText: { fontFamily: fonts.medium, fontSize: 13 },
});
