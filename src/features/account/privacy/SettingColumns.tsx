import { Text, View } from 'react-native';
import type { VaultConfiguration } from '@/core/user/records';
import { defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

export interface BooleanSetting {
  label: string;
  flag: keyof VaultConfiguration;
  /** The labels of the button that sets the flag, and of the one that clears it. */
  set: string;
  clear: string;
}

interface Props {
  /** The headings of the two columns. The left column shows the cleared flags, the right column the set flags. */
  headings: [cleared: string, set: string];
  rows: readonly BooleanSetting[];
  vault: VaultConfiguration | undefined;
  /** The background of a card whose flag is set. */
  setColor: string;
  busy: boolean;
  onChange: (change: VaultConfiguration) => void;
}

/**
 * Shows each flag as a card: cleared ones in the left column, set ones in the right. The button beside a card moves it to
 * the other column.
 */
export function SettingColumns({ headings, rows, vault, setColor, busy, onChange }: Props) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.columns}>
      <View style={styles.row}>
        {headings.map((heading) => (
          <Text key={heading} style={styles.heading}>
            {heading}
          </Text>
        ))}
      </View>
      {rows.map(({ label, flag, set, clear }) => {
        const isSet = vault?.[flag] === true;
        const action = isSet ? clear : set;
        return (
          <View key={flag} style={[styles.row, styles.track, isSet && styles.reversed]}>
            <View style={[styles.cell, styles.card, isSet && { backgroundColor: setColor }]}>
              <Text style={styles.label}>{label}</Text>
            </View>
            <Touchable
              label={`${label}: ${action}`}
              aria-busy={busy}
              onPress={() => onChange({ [flag]: !isSet })}
              style={[styles.cell, busy && styles.waiting]}
            >
              <Text style={styles.action}>{action}</Text>
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  columns: { gap: 10 },
  row: { flexDirection: 'row' },
  track: { padding: 4, borderRadius: 18, backgroundColor: colors.card },
  reversed: { flexDirection: 'row-reverse' },
  heading: { ...text.overline, flex: 1, fontSize: ifSmall(11, 12), textAlign: 'center' },
  cell: { flex: 1, minHeight: ifSmall(48, 56), paddingHorizontal: 6, justifyContent: 'center', borderRadius: 14 },
  card: { backgroundColor: colors.panel },
  label: { ...text.label, ...ifSmall(textSize(14, 18), textSize(16, 21)), textAlign: 'center' },
  action: { ...text.label, fontSize: ifSmall(14, 15), textAlign: 'center', color: colors.selected },
  waiting: { opacity: 0.4 },
}));
