/*
 * Shows the mood surveys of the last 60 days, grouped under a heading for each day. `useHistory`
 * fetches the range and reads the grouped scores back from the store, so the list is drawn from
 * stored data and not from the response. Each day then becomes a heading followed by one row per
 * score, and the button in the list header opens the survey itself.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import type { MoodScore } from '@/core/mood/records';
import { now } from '@/core/time';
import type { ScreenProps } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { Button, EmptyState, List, Screen } from '@/shared/ui';
import { Chips } from '../mood/Chips';
import { getMoodChips, HISTORY_CHIP_RULES, moodGradeColor } from '../mood/moodChips';
import { PageHeading } from '../PageHeading';
import { DayHeading } from './DayHeading';
import { useHistory } from './useHistory';

/**
 * Defined once outside the component, so each render hands `useHistory` the same array.
 */
const STORES = [MoodStore];

export default function MoodHistoryScreen({ navigation }: ScreenProps<'MoodHistory'>) {
  // `now` is passed uncalled, so React runs it on the first render only, and the fetched range
  // stays the same however often the screen renders.
  const [end] = useState(now);
  const start = end.subtract(60, 'days');
  // The store is read up to the present moment instead of `end`; otherwise a mood recorded after
  // this screen opened would lie beyond the range and not be listed.
  const { entries: days, request } = useHistory(
    STORES,
    () => MoodStore.getMoodByDayBetween(start, now()),
    (userId) => MoodActionCreators.fetchMoodsForDays(userId, start.dayKey(), end.dayKey()),
  );
  const styles = sheet(false);
  return (
    <Screen edges="top">
      <List
        data={days}
        empty={<EmptyState request={request} title="No moods in the last 60 days" />}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <PageHeading icon="icons/icon_mood.png" title="Mood Scores" line="History of your mood over time">
            <Button
              label="Check your mood now!"
              onPress={() => navigation.push('MoodAdd', { from: 'history' })}
              style={styles.add}
            />
          </PageHeading>
        }
        renderItem={({ item: { key, data } }) => (
          <>
            <DayHeading day={key} />
            {data.map((score) => (
              <Survey key={score.key} score={score} />
            ))}
          </>
        )}
      />
    </Screen>
  );
}

/**
 * A score without a total counts as 0. The number is cut off, not rounded, so 69.8 shows as 69,
 * while its color comes from the uncut value.
 */
function Survey({ score }: { score: MoodScore }) {
  const styles = useSheet(sheet);
  const { time, total = 0, emojis } = score;
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{time?.format('LT')}</Text>
      <Text style={[styles.total, { color: moodGradeColor(total) }]}>{Math.trunc(total)}</Text>
      <View style={styles.details}>
        <Chips chips={getMoodChips(score, HISTORY_CHIP_RULES)} />
        {emojis ? <Text style={styles.emojis}>{emojis}</Text> : null}
      </View>
    </View>
  );
}

/**
 * Time and total have fixed shares of the width, so they line up from row to row, and the details
 * take what is left.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingBottom: 64 },
  add: { marginTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6, paddingRight: GUTTER },
  time: { ...text.caption, width: '18%', fontSize: ifSmall(11, 12), textAlign: 'right', color: colors.textMuted },
  total: { ...text.numeral, width: '22%', fontSize: ifSmall(32, 38), textAlign: 'center' },
  details: { flex: 1, gap: 6 },
  emojis: { ...text.body, fontSize: 18, lineHeight: 24, letterSpacing: 2 },
}));
