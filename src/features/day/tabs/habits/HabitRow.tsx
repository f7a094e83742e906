import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { colors, daylight, fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import type { HabitSlot } from '../../handlers/habits';

interface Props {
  slot: HabitSlot;
  /** Of the habit in the slot, when there is one. */
  name?: string;
  /** Done on this day. */
  logged: boolean;
  isToday: boolean;
  light?: boolean;
  logHabitPress: (name: string, slot: HabitSlot) => void;
}

export function HabitRow({ slot, name, logged, isToday, light, logHabitPress }: Props) {
  const look = light ? daylight : colors;
  return (
    <View style={styles.row}>
      <View
        accessible
        role="checkbox"
        aria-checked={logged}
        accessibilityLabel={name ?? 'Add a new habit'}
        style={[styles.box, { borderColor: look.textSoft }, logged && styles.boxDone]}
      >
        {logged && <Picture name="check.png" style={styles.tick} />}
      </View>
      <View style={[styles.badge, { backgroundColor: look.panel }]}>
        <Text style={[styles.emoji, { color: look.text }]}>{name ? TextUtils.getHabitIcon(name) : slot}</Text>
      </View>
      <Text numberOfLines={2} style={[styles.name, { color: look.text }, !name && styles.dimmed]}>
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

export function InstallButton({ onPress }: { onPress: () => void }) {
  return (
    <Touchable label="Install a habit" onPress={onPress} style={styles.install}>
      <Text style={styles.installText}>Install a habit</Text>
    </Touchable>
  );
}

const { smallPhone } = getSizes();
/** Between the parts of a row. */
const GAP = smallPhone ? 8 : 12;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  box: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 5, borderWidth: 1.5 },
  boxDone: { backgroundColor: '#30a569', borderColor: '#30a569' },
  tick: { width: 13, height: 13 },
  badge: { width: 38, height: 38, marginLeft: GAP, alignItems: 'center', justifyContent: 'center', borderRadius: 19 },
  emoji: { fontFamily: fonts.bold, fontSize: 18 },
  name: { flex: 1, marginHorizontal: GAP, fontFamily: fonts.medium, fontSize: smallPhone ? 14.5 : 16, lineHeight: 20 },
  dimmed: { opacity: 0.42 },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP / 2,
    paddingHorizontal: GAP,
    height: 34,
    borderRadius: 17,
    backgroundColor: '#30a569',
  },

  doneIcon: { width: 12, height: 12 },
  doneText: { fontFamily: fonts.medium, fontSize: smallPhone ? 12 : 13, color: '#ffffff' },
  install: {
    height: 48,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '#095df7',
  },
  installText: { fontFamily: fonts.medium, fontSize: 17, color: '#ffffff' },
});
