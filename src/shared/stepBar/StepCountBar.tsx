import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { User } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { CardLayoutHelpers } from '@/shared/cards';
import { bold, circle, medium, textStyle, useTheme } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

export interface StepCountBarProps {
  person: User;
  /** Decides the colours of the bar and of the figure. */
  steps: number;
  /** The width of the bar: see `stepCountBarLength`. */
  length: number;
  height?: number;
  /** The text beside the bar, such as "12,345 steps", and a second line below it. */
  figure: string;
  note?: string;
  /** The note has the same colour as the figure. */
  noteGraded?: boolean;
  /** Replaces the colour of the bar, which otherwise depends on the steps. */
  color?: string;
  /** Shown instead of the username. */
  badge?: ReactNode;
  hidePhoto?: boolean;
  /** Without `onPress`, the row can't be pressed. */
  onPress?: () => void;
}

/** From this number of steps on, the bar's colour is too bright for white text. */
const BRIGHT_FROM = 3000;

/** One person's row of a step leaderboard: a bar from the left edge with their name, and their steps at its end. */
export function StepCountBar({
  person,
  steps,
  length,
  height = 40,
  figure,
  note,
  onPress,
  ...options
}: StepCountBarProps) {
  const { colors } = useTheme();
  const { firstName, name, username = '', photoUrl } = person;
  const graded = CardLayoutHelpers.getStepsTextColor(steps) ?? colors.textMuted;
  const ink = { color: options.color || steps < BRIGHT_FROM ? '#fff' : '#000' };
  const bar = {
    width: length,
    height,
    borderTopRightRadius: height / 2,
    borderBottomRightRadius: height / 2,
    backgroundColor: options.color ?? CardLayoutHelpers.getStepsColorHex(steps),
  };
  const content = (
    <>
      <View style={[styles.bar, bar]}>
        <View style={styles.names}>
          <Text {...oneLine} style={[styles.name, ink, length < 150 && styles.nameSmall]}>
            {firstName || name?.split(' ')[0]}
          </Text>
          {options.badge ??
            (username ? (
              <Text {...oneLine} style={[styles.username, ink, username.length > 10 && styles.usernameSmall]}>
                {`@${username}`}
              </Text>
            ) : null)}
        </View>
        {photoUrl && !options.hidePhoto ? <RemoteImage source={{ uri: photoUrl }} style={circle(height - 8)} /> : null}
      </View>
      <View style={styles.names}>
        <Text {...oneLine} style={[styles.figure, { color: graded }]}>
          {figure}
        </Text>
        {note ? (
          <Text {...oneLine} style={[styles.note, { color: options.noteGraded ? graded : colors.textMuted }]}>
            {note}
          </Text>
        ) : null}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable label={`${name ?? username}, ${figure}`} onPress={onPress} style={styles.row}>
      {content}
    </Touchable>
  );
}

/** The bar's height is fixed, so its texts may neither wrap nor grow with the phone's font size. */
const oneLine = { numberOfLines: 1, allowFontScaling: false };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 4 },
  names: { flex: 1 },
  name: textStyle(bold, 15, '#fff', 18),
  nameSmall: { fontSize: 13 },
  username: textStyle(medium, 10, '#fff', 12),
  usernameSmall: { fontSize: 8.5 },
  figure: { fontFamily: bold, fontSize: 12.5, lineHeight: 15 },
  note: { fontFamily: medium, fontSize: 9.5, lineHeight: 12 },
});
