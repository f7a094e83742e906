/*
 * Draws the lower part of a goal's screen from data that were prepared beforehand. `area.shows`
 * decides between three forms: a row for each day, a pair of web charts, or an empty state that
 * leads to the place where tracking is set up. A day's row in turn shows either a set of labels or
 * a bar with up to two lines of text. Nothing is fetched or stored here; only the web views load
 * pages of their own.
 */
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import type { GoalType } from '@/core/goals/records';
import type { User } from '@/core/user/records';
import { GoalHelpers } from '@/shared/goals';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, pillShape, useSheet } from '@/shared/styling';
import { Button, EmptyState } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import type { GoalDay, GoalWeekData } from './goalDays';

interface Props {
  area: GoalWeekData;
  goalType: GoalType;
  viewer: User;
}

/**
 * The checks on `area.shows` also narrow the type of `area`, so `days`, `wide`, `track` and `text`
 * can be read only in their own branch. Both hooks stay above the first return.
 */
export function GoalWeek({ area, goalType, viewer }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  if (area.shows === 'days')
    return area.days.map((day) => <DayRow key={day.date} day={day} goalType={goalType} wide={area.wide} />);

  if (area.shows === 'charts') {
    const page = path`${viewer.username}/weight_webview/10/`;
    // The same page is loaded twice, the second time with `bodyfat` switched on. The React keys
    // become "weight" and "on", so they stay distinct.
    return [{ small: 'true' }, { small: 'true', bodyfat: 'on' }].map((query) => (
      <View key={query.bodyfat ?? 'weight'} style={styles.chart}>
        <AuthWebView url={ApiClient.quorvelUri(page, query)} startInLoadingState />
      </View>
    ));
  }

  // Meditation has its own section in Analytics, where the data tab is opened; whatever else is
  // tracked leads to the general setup screen.
  const handleSetupPress = () =>
    area.track === 'meditation'
      ? navigation.navigate('Analytics', { section: 'meditation', from: 'goal', tab: 'data', userId: viewer.id ?? '' })
      : navigation.push('Setup', { from: 'goal' });
  return (
    <EmptyState title={area.text}>
      <Button label={`How to track ${area.track}`} kind="plain" onPress={handleSetupPress} style={styles.setup} />
    </EmptyState>
  );
}

function DayRow({ day, goalType, wide }: { day: GoalDay; goalType: GoalType; wide: boolean }) {
  const styles = useSheet(sheet);
  // `lines` may be missing, and the empty default then leaves both texts undefined. If `labels` is
  // given, even as an empty list, it replaces the bar and the lines.
  const { moment, share, lines: [first, second] = [], labels } = day;
  // The two parts of the bar divide its width by `flex`: a share of 0.25 gives 25 to 75. A share
  // of 0 still gets 1 against 100, so a sliver of colour remains. At a share of 1 the rest shrinks
  // to 0, except for steps, where it keeps 1. With an undefined share the bar is empty but still
  // takes up its width, which keeps the texts of all rows aligned.
  return (
    <View style={styles.row}>
      <View style={styles.day}>
        <Text style={styles.date}>{moment.format('DD')}</Text>
        <Text style={styles.weekday}>{moment.format('ddd').toUpperCase()}</Text>
      </View>
      {labels ? (
        <View style={styles.labels}>
          {labels.map((label, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two workouts of a day may read the same
            <View key={place} style={styles.label}>
              <Text style={styles.labelText}>{label}</Text>
            </View>
          ))}
        </View>
      ) : (
        <>
          <View style={styles.bar}>
            {share !== undefined && (
              <>
                <View style={[GoalHelpers.goalBackground(goalType), { flex: Math.max(1, 100 * share) }]} />
                <View style={[styles.rest, { flex: Math.max(Number(goalType === 'steps'), 100 - 100 * share) }]} />
              </>
            )}
          </View>
          <View style={{ width: wide ? 140 : 108 }}>
            {first ? <Text style={styles.first}>{first}</Text> : null}
            {second ? (
              <Text numberOfLines={1} style={styles.second}>
                {second}
              </Text>
            ) : null}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The grey of the track belongs to `rest`, not to `bar`, so a day without a share shows no track.
 * Labels take the fixed colour of `workout_count` whatever goal type is passed to the row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  chart: { flex: 1, minHeight: 150 },
  setup: { borderWidth: 1, borderColor: colors.selected },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 46, paddingRight: GUTTER - 8 },
  day: { width: ifSmall(40, 50), alignItems: 'flex-end' },
  date: { ...text.value, fontSize: 18, lineHeight: 21 },
  weekday: { ...text.overline, fontSize: 10, lineHeight: 12, letterSpacing: 0.3, color: colors.textQuiet },
  bar: { flex: 1, flexDirection: 'row', height: 4, borderRadius: 2, overflow: 'hidden' },
  rest: { backgroundColor: colors.panelSoft },
  first: { ...text.label, fontSize: 15, lineHeight: 19 },
  second: { ...text.caption, fontSize: 12, color: colors.textMuted },
  labels: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingVertical: 8 },
  label: pillShape(GoalHelpers.goalBackground('workout_count').backgroundColor),
  labelText: { ...text.label, fontSize: 14, lineHeight: 19, color: colors.onSelected },
}));
