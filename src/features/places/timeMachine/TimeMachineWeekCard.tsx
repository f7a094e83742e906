/*
 * Draws one week of the time machine as a card that links to its details, and lays a line over the
 * current week at the present moment. The week's dates and title go both to the link and to the
 * card inside it. When the week is marked as a preview, a marker is placed as a child of the card,
 * and its share of the elapsed week decides its position, its texts and their size.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { type DateTime, now } from '@/core/time';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, GUTTER, ifSmall, regular, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { WeekCard, type WeekCardProps } from '@/shared/week';
import { describeWeekProgress, type Week } from './calendar';

/**
 * Seven days in milliseconds: 7 × 86,400,000. It has to stay in the unit that `diff` returns
 * without a unit argument.
 */
const WEEK = 604_800_000;

/**
 * `preview` is taken out here so that the spread below does not hand it to WeekCard.
 */
export function TimeMachineWeekCard({ preview, ...week }: Week & Pick<WeekCardProps, 'viewer' | 'handleDayPress'>) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { fontScale } = useWindowDimensions();
  const { start, end, title } = week;
  return (
    <Touchable
      role="link"
      accessible={false}
      label={title}
      pressedOpacity={0.85}
      onPress={() => navigate('Details', { section: 'overview', period: 'week', date: start, end, title })}
      style={styles.card}
    >
      <WeekCard {...week} multiplier={fontScale}>
        {preview && <PresentMarker start={start} />}
      </WeekCard>
    </Touchable>
  );
}

/** Marks where the week's data end. */
function PresentMarker({ start }: { start: DateTime }) {
  const styles = useSheet(sheet);
  const present = now();
  // Wednesday at noon is 60 of 168 hours after Monday 0:00, so the line stands at 35.7% of the
  // width.
  const percent = (100 * present.diff(start)) / WEEK;
  if (percent < 10) return null;
  // Either text can be empty and is then left out: 50% gives the plain weekday and the share, 90%
  // only the share.
  const { greeting, share } = describeWeekProgress(percent, present.format('dddd'));
  return (
    <View pointerEvents="none" style={[styles.marker, { left: `${percent}%` }]}>
      <Picture name="gradients/gradient_corner_top_left.png" tint="#1c6fa5" style={fill} />
      <View style={[styles.texts, percent < 55 && styles.higher]}>
        {greeting ? (
          <Text allowFontScaling={false} style={[styles.greeting, percent > 80 && styles.small]}>
            {greeting}
          </Text>
        ) : null}
        {share ? (
          <Text allowFontScaling={false} style={[styles.share, percent >= 70 && styles.small]}>
            {share}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors }) => ({
  card: { marginHorizontal: GUTTER - 10, marginBottom: 16 },
  marker: {
    position: 'absolute',
    top: '5%',
    right: 0,
    height: 240,
    maxWidth: 240,
    borderLeftWidth: 1,
    borderColor: colors.selected,
  },
  texts: { gap: 2, marginTop: 40, paddingLeft: 5 },
  higher: { marginTop: 12 },
  greeting: textStyle(bold, ifSmall(11, 13)),
  share: textStyle(regular, 13, colors.textSoft),
  small: { fontSize: 10, lineHeight: 13 },
}));
