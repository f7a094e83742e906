import { Text, View } from 'react-native';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { bold, defineSheet, paleBlue, textStyle, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { Panel } from './Panel';

export const STREAK_GREEN = '#30a569';

interface Props {
  streak: number;
  /** What the user did on each day of the streak, such as "Tracked". */
  verb: string;
  /** The text below the title: for a streak of up to two days, and for a longer one. */
  advice: readonly [short: string, long: string];
  /** `text` is shown in the circle of the day, and is empty for a day that does not count. */
  days: readonly (DayRangeEntry & { text: string })[];
  button: string;
  handleDayPress: (date: string) => void;
  /** Undefined if the data belong to another user. */
  handleAddPress?: () => void;
}

export function StreakRow({ streak, verb, advice, days, button, handleDayPress, handleAddPress }: Props) {
  const styles = useSheet(sheet);
  return (
    <Panel
      centred
      title={streak > 1 ? `${verb} ${streak} days in a row!` : 'Streaks'}
      subtitle={advice[streak > 2 ? 1 : 0]}
    >
      <View style={styles.days}>
        {days.map(({ date, moment, text }) => (
          <Touchable
            key={date}
            label={moment.format('dddd, MMMM D')}
            onPress={() => handleDayPress(date)}
            style={styles.day}
          >
            <View style={[styles.circle, text ? styles.filled : null]}>
              <Text allowFontScaling={false} style={styles.text}>
                {text.replace(' ', '\n')}
              </Text>
            </View>
            <Text style={styles.letter}>{moment.format('ddd').charAt(0)}</Text>
          </Touchable>
        ))}
      </View>
      {handleAddPress && <Button label={button} underlay="#0aaf37" onPress={handleAddPress} style={styles.button} />}
    </Panel>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  days: { flexDirection: 'row', gap: 3, marginTop: 16 },
  day: { flex: 1, alignItems: 'center' },
  circle: {
    width: '100%',
    maxWidth: 40,
    maxHeight: 40,
    aspectRatio: 1,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: paleBlue(0.1),
  },
  filled: { backgroundColor: STREAK_GREEN },
  text: { ...textStyle(bold, 11, colors.onSelected, 11), textAlign: 'center' },
  letter: { ...text.caption, color: colors.textMuted, marginTop: 5 },
  button: { marginTop: 16, minHeight: 46, backgroundColor: STREAK_GREEN },
}));
