/*
 * Draws one field of a competition, such as steps or sleep, as a card with the opponent's column
 * on the left and the viewer's on the right. The field's name selects a look from a table, and the
 * same component then draws both columns with it, reversing the rows of the viewer's. A column
 * runs from the average through at most eight days to the score and the bonuses.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { CompetitionDay, CompetitionField, CompetitionSide } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import { Card } from '@/shared/ui';

/**
 * How a field is coloured and worded. Without `average` the column has no average text, and
 * without `value` its days show just their letter and points.
 */
interface FieldLook {
  color: string;
  icon: PictureName;
  average?: (average: number) => string;
  value?: (day: CompetitionDay) => string;
}

/**
 * Makes a formatter for fields measured by duration. A duration of zero is treated like a missing
 * one: sleep then reads “Missing”, while workouts and meditation leave the text blank.
 */
const lasting = (missing: string) => (day: CompetitionDay) =>
  day.duration ? TextUtils.durationFormat(day.duration) : missing;

/**
 * The look of a field that is not in the table. It must be defined before FIELDS, which copies its
 * colour and icon for steps while the module loads.
 */
const UNKNOWN: FieldLook = { color: '#3ddc84', icon: 'icons/icon_steps.png' };
/**
 * The key type includes undefined so that a field without a name can be looked up too; it falls
 * back to UNKNOWN.
 */
const FIELDS = new Map<string | undefined, FieldLook>([
  [
    'steps',
    {
      ...UNKNOWN,
      average: (steps) => `${TextUtils.numberFormat(steps)} daily`,
      value: ({ steps }) => (steps ? `${TextUtils.stepCountFormat(steps)} steps` : 'No data'),
    },
  ],
  [
    'sleep',
    {
      color: '#b08cff',
      icon: 'icons/icon_sleep.png',
      average: (seconds) => `${TextUtils.durationFormat(seconds, true)} nightly`,
      value: lasting('Missing'),
    },
  ],
  ['workouts', { color: '#ff9f43', icon: 'icons/icon_gym.png', value: lasting('') }],
  ['meditation', { color: '#2fd6c8', icon: 'icons/icon_brain.png', value: lasting('') }],
]);

/**
 * Drops bonuses that are zero or missing. The titles also serve as React keys, so they must differ
 * from each other within a side.
 */
const bonusesOf = (side: CompetitionSide, own: boolean) =>
  [
    { points: side.consistencyBonus, title: 'Consistency Bonus' },
    { points: side.improvementBonus, title: own ? 'Improvement Bonus!' : 'Improvement Bonus' },
    { points: side.trackingBonus, title: 'Perfect tracking' },
    { points: side.heartBonus, title: 'Heart rate at\u00a0night' },
  ].filter(({ points }) => points);

/**
 * Returns nothing if neither side has a score, even if one has days or bonuses. If just one side
 * is missing, an empty object takes its place and its column shows 0 points.
 */
export function CompetitionFieldPanel({ field: { field, a, b } }: { field: CompetitionField }) {
  const styles = useSheet(sheet);
  if (!a?.score && !b?.score) return null;
  const look = FIELDS.get(field) ?? UNKNOWN;
  return (
    <Card style={styles.panel}>
      <View style={styles.middle}>
        <Picture name={look.icon} tint={look.color} style={styles.icon} />
        <Text role="heading" style={[styles.field, { color: look.color }]}>
          {field?.toUpperCase()}
        </Text>
      </View>
      <Side side={b ?? {}} look={look} own={false} />
      <Side side={a ?? {}} look={look} own />
    </Card>
  );
}

/** The column of one player. The viewer's `own` column is on the right, and mirrored. */
function Side({ side, look, own }: { side: CompetitionSide; look: FieldLook; own: boolean }) {
  const styles = useSheet(sheet);
  const tint = { color: look.color };
  // Shared by the day rows and the bonus rows. Mirroring moves the day letter to the outer edge
  // and the points towards the middle, but it does not align the text itself, so `right` is added
  // separately.
  const line = [styles.line, own && styles.mirrored];
  // An average needs at least three days: with two in the list it is hidden. If there is no list
  // of days at all, the count falls back to 3 and the average is shown.
  const average = side.average && (side.days?.length ?? 3) >= 3 ? look.average?.(side.average) : '';
  return (
    <View style={styles.side}>
      <View style={styles.top}>
        {average ? <Text style={[styles.average, own && styles.right]}>{average}</Text> : null}
      </View>
      {side.days?.slice(0, 8).map((day, place) => {
        // Points are cut, not rounded, so 7.9 shows as +7 and 0.6 shows nothing. A missing value
        // becomes NaN, which is falsy and hides the text as well.
        const points = Math.trunc(Number(day.points));
        return (
          <View key={day.day ?? place} style={line}>
            <Text style={styles.day}>{day.label?.charAt(0)}</Text>
            <Text
              numberOfLines={1}
              style={[styles.value, own && styles.right, !day.steps && !day.duration && styles.absent]}
            >
              {look.value?.(day)}
            </Text>
            {points ? <Text style={[styles.earned, tint]}>{`+${points}`}</Text> : null}
          </View>
        );
      })}
      <View style={[styles.sum, own && styles.end]}>
        <Text style={[styles.score, tint]}>{Math.round(side.score ?? 0)}</Text>
        <Text style={styles.unit}>POINTS</Text>
      </View>
      {bonusesOf(side, own).map(({ points, title }) => (
        <View key={title} style={[line, styles.bonus]}>
          <Text style={[styles.earned, tint]}>{`+${points}`}</Text>
          <Text style={[styles.bonusTitle, own && styles.right]}>{title}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * `middle` is positioned absolutely, so it takes no room in the row and the two sides share the
 * full width. The fixed height of `top` leaves space for it and, with the minimum height of
 * `line`, keeps the days of both columns level when an average or a value is absent.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: { flexDirection: 'row', gap: ifSmall(14, 28), marginHorizontal: GUTTER, padding: ifSmall(10, 14) },
  middle: { position: 'absolute', top: 12, left: 0, right: 0, alignItems: 'center', gap: 3 },
  icon: square(24),
  field: { ...text.overline, fontSize: 11 },
  side: { flex: 1 },
  top: { height: 50, justifyContent: 'center' },
  average: { ...text.label, fontSize: ifSmall(12, 14) },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  mirrored: { flexDirection: 'row-reverse' },
  right: { textAlign: 'right' },
  end: { alignItems: 'flex-end' },
  day: { ...text.caption, width: 12, textAlign: 'center' },
  value: { ...text.caption, flex: 1, fontSize: ifSmall(11.5, 13), color: colors.text },
  absent: { color: colors.textQuiet },
  earned: { ...text.label, fontSize: 13 },
  sum: { marginTop: 8, paddingVertical: 8, borderTopWidth: 1, borderColor: colors.hairline },
  score: { ...text.value, fontSize: 28, lineHeight: 32 },
  unit: { ...text.overline, fontSize: 10, color: colors.textMuted },
  bonus: { marginTop: 4, paddingHorizontal: 7, paddingVertical: 3, borderRadius: 8, backgroundColor: colors.panelSoft },
  bonusTitle: { ...text.caption, flex: 1, fontSize: 11, lineHeight: 14, color: colors.textMuted },
}));
