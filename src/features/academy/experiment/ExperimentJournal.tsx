/*
 * Lists the log entries and notes of an experiment below two buttons for adding more. The items
 * are drawn in the order in which they arrive, so sorting is up to the caller. The buttons only
 * call back, and the caller decides what opens and when the list is refreshed.
 */
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { bold, centred, circle, defineSheet, iconStyle, ifSmall, textStyle, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { DONE_BACKGROUND, rowStyle } from '../parts';
import type { JournalItem } from './experimentState';

interface Props {
  /**
   * Each `key` must be unique across both kinds, because React tells the rows apart by it.
   */
  items: readonly JournalItem[];
  onLog: () => void;
  onNote: () => void;
}

/**
 * A log entry is shown as "Did" and its activity, next to a check mark, and a note as its bare
 * text next to a quotation mark. An item without a time leaves the date column empty, but the
 * column keeps its width, so the badges stay aligned. A note of 41 characters or more gets the
 * smaller font.
 */
export function ExperimentJournal({ items, onLog, onNote }: Props) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.journal}>
      <Text role="heading" style={styles.heading}>
        Experiment Journal
      </Text>
      <View style={styles.buttons}>
        <Button label="Log Progress" onPress={onLog} style={styles.button} />
        <Button kind="secondary" label="Add Notes" onPress={onNote} style={styles.button} />
      </View>
      {items.map(({ key, kind, time, text }) => (
        <View key={key} style={styles.row}>
          <View style={styles.when}>
            <Text style={styles.weekday}>{time?.format('dddd').toUpperCase()}</Text>
            <Text style={styles.time}>{time?.format('MMMM D')}</Text>
            <Text style={styles.time}>{time?.format('h:mm a')}</Text>
          </View>
          {kind === 'log' ? (
            <>
              <View style={[styles.badge, styles.logBadge]}>
                <Picture name="check.png" style={styles.check} />
              </View>
              <Text style={styles.log}>Did {text}</Text>
            </>
          ) : (
            <>
              <View style={[styles.badge, styles.noteBadge]}>
                <Text style={styles.quote}>“</Text>
              </View>
              <Text style={[styles.note, text.length > 40 && styles.longNote]}>{text}</Text>
            </>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * `longNote` has to come after `note` in the style array to replace its font size. `flex: 1` on
 * `log` and `note` gives them the width left by the date and badge, so long texts wrap there.
 */
const sheet = defineSheet(({ colors, text }) => ({
  journal: { gap: 16 },
  heading: { ...text.value, textAlign: 'center' },
  buttons: rowStyle(10),
  button: { flex: 1, paddingHorizontal: 8 },
  row: rowStyle(ifSmall(10, 14)),
  when: { width: 86, alignItems: 'flex-end' },
  weekday: { ...text.overline, fontSize: 11, color: colors.textMuted },
  time: text.caption,
  badge: { ...centred, ...circle(34) },
  logBadge: { backgroundColor: DONE_BACKGROUND },
  noteBadge: { backgroundColor: '#1668e3' },
  check: iconStyle(18),
  quote: { ...textStyle(bold, 32, colors.text, 32), marginTop: 10 },
  log: { ...text.label, flex: 1, color: colors.good },
  note: { ...text.body, flex: 1, color: colors.selected },
  longNote: { fontSize: 14, lineHeight: 19 },
}));
