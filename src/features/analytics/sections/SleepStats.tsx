/*
 * Answers questions about the user's recent sleep, each with a panel that holds a bar chart over
 * the same days. Averages fill the sentences, the score breakdown supplies the grades, and the
 * single nights give the bars. The charts differ in the measure that they look up in `SLEEP_BARS`,
 * so a new measure is added there first.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Dictionary } from '@/core/dictionary';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { Night, SleepAverages } from '@/core/sleep/records';
import { getLastDays } from '@/core/text/days';
import { fromUnix } from '@/core/time';
import { Deferred } from '@/shared/ui';
import { DayBars } from '../parts/DayBars';
import { QuestionPanel } from '../parts/Panel';
import { SLEEP_BARS } from './sleepBars';

interface Props {
  sleepAverages: SleepAverages;
  nightsByDay: Dictionary<Night>;
  daysToGoBack: number;
  /**
   * May be missing, in which case the panels get an undefined score. The bedtime and waking panels
   * take no score at all.
   */
  breakdown: HealthScoreRecord['scoreBreakdown'];
}

/**
 * Formats the hours since midnight as a time of day. Uses UTC, where every day has 24 hours, because today may have 23 or
 * 25 in the device's time zone.
 */
const clockAt = (hours: number) =>
  fromUnix(Math.round(3600 * hours))
    .toUtc()
    .format('h:mm a');

export const SleepStats = memo(function SleepStats({ sleepAverages, nightsByDay, daysToGoBack, breakdown }: Props) {
  // The duration is in seconds, so 27000 reads "7.5 hours". The start and end are in hours since
  // midnight: 23.5 becomes 84600 seconds and reads "11:30 pm". Hours past 24 run on into the next
  // day, so 24.5 reads "12:30 am".
  const { averageDuration, averageStart, averageEnd } = sleepAverages;
  const days = getLastDays(daysToGoBack);
  // The averages of no nights would read "0.0 hours" and "12:00 am".
  const ifSlept = (sentence: string) => (averageDuration ? sentence : 'No nights tracked yet');
  // Gives every chart the same `days`, so that a day has the same place in each of them.
  const bars = (measure: keyof typeof SLEEP_BARS) => ({
    days,
    slim: true,
    // A day without a night is looked up as an empty object, so each function in `SLEEP_BARS` must
    // cope with missing fields.
    fillOf: (date: string) => SLEEP_BARS[measure](nightsByDay[date] ?? {}),
  });
  return (
    <Deferred>
      <QuestionPanel
        icon="heart"
        title="Are you well rested?"
        subtitle="Your sleep score combines all the factors to show how well you rested"
        answer={{ score: breakdown?.sleep }}
      >
        <DayBars {...bars('quality')} />
      </QuestionPanel>
      <QuestionPanel
        icon="time"
        title="Are you sleeping consistently?"
        subtitle={ifSlept(`You are averaging around ${(averageDuration / 3600).toFixed(1)} hours of sleep recently.`)}
        answer={{ score: breakdown?.sleepDuration }}
      >
        <DayBars {...bars('duration')} />
      </QuestionPanel>
      <QuestionPanel
        icon="heart"
        title="Is your heart rate variability high?"
        subtitle="Higher HRV is usually better while sleeping and a sign of less stress"
        answer={{ score: breakdown?.heartHrv }}
      >
        <DayBars {...bars('hrv')} />
      </QuestionPanel>
      <QuestionPanel
        icon="heart"
        title="Is your heart beating slower while sleeping?"
        subtitle="A lower heart rate usually means better sleep and physical health"
        answer={{ score: breakdown?.heartResting }}
      >
        <DayBars {...bars('rhr')} />
      </QuestionPanel>
      <View style={styles.pair}>
        <QuestionPanel
          half
          icon="sunset"
          title="When are you going to sleep?"
          subtitle={ifSlept(`You typically fall asleep around ${clockAt(averageStart)}`)}
        >
          <DayBars {...bars('bedtime')} from="right" />
        </QuestionPanel>
        <QuestionPanel
          half
          icon="sun"
          title="What time do you usually wake up?"
          subtitle={ifSlept(`You are waking up around ${clockAt(averageEnd)}`)}
        >
          <DayBars {...bars('waking')} from="left" />
        </QuestionPanel>
      </View>
    </Deferred>
  );
});

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 10, marginHorizontal: 8 } });
