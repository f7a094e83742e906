/*
 * Draws one habit slot of a day as a row with a check box, a badge and a name. The box only
 * displays `logged`; a habit is logged through the separate "Mark as done" button, which hands
 * name and slot to the parent. The row keeps no state, so it changes when the parent passes a new
 * `logged`.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { HabitSlot } from '../../handlers/habits';

interface Props {
  /**
   * Shown as a number in the badge while the slot has no habit, and passed back when one is
   * logged.
   */
  slot: HabitSlot;
  /** The name of the habit in this slot, if there is one. */
  name?: string;
  /** Done on this day. */
  logged: boolean;
  /**
   * Other days get no "Mark as done" button, so their habits can be seen but not logged here.
   */
  isToday: boolean;
  light?: boolean;
  logHabitPress: (name: string, slot: HabitSlot) => void;
}

/**
 * A slot without a name becomes a dimmed invitation and has no button, because there would be
 * nothing to log.
 */
export function HabitRow({ slot, name, logged, isToday, light, logHabitPress }: Props) {
  const styles = sheet(light);
  return (
    <View style={styles.row}>
      <View
        accessible
        role="checkbox"
        aria-checked={logged}
        accessibilityLabel={name ?? 'Add a new habit'}
        style={[styles.box, logged && styles.boxDone]}
      >
        {logged && <Picture name="check.png" style={styles.tick} />}
      </View>
      <View style={styles.badge}>
        <Text style={styles.emoji}>{name ? TextUtils.getHabitIcon(name) : slot}</Text>
      </View>
      <Text numberOfLines={2} style={[styles.name, !name && styles.dimmed]}>
        {name || 'Add a new habit'}
      </Text>
      {name && isToday && !logged && (
        <Touchable label={`Mark as done: ${name}`} onPress={() => logHabitPress(name, slot)} style={styles.done}>
          <Picture name="check.png" style={styles.doneIcon} />
          <Text style={styles.doneText}>Mark as done</Text>
        </Touchable>
      )}
    </View>
  );
}

/** Between the parts of a row. */
const GAP = ifSmall(8, 12);

/**
 * The minimum height of 56 exceeds the badge (38), the button (34) and two lines of a name (2 × 20
 * = 40). At normal text size, a row therefore keeps its height when the button disappears after
 * logging.
 */
const sheet = defineSheet(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    borderWidth: 1.5,
    borderColor: colors.textSoft,
  },
  boxDone: { backgroundColor: '#30a569', borderColor: '#30a569' },
  tick: { width: 13, height: 13 },
  badge: {
    width: 38,
    height: 38,
    marginLeft: GAP,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.panel,
  },
  emoji: { fontFamily: fonts.bold, fontSize: 18, color: colors.text },
  name: {
    flex: 1,
    marginHorizontal: GAP,
    fontFamily: fonts.medium,
    fontSize: ifSmall(14.5, 16),
    lineHeight: 20,
    color: colors.text,
  },
  dimmed: { opacity: 0.42 },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP / 2,
    paddingHorizontal: GAP,
    height: 34,
    borderRadius: 17,
    backgroundColor: '#1d8550',
  },
  doneIcon: { width: 12, height: 12 },
  doneText: { fontFamily: fonts.medium, fontSize: ifSmall(12, 13), color: '#ffffff' },
}));
