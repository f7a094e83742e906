import { useCallback } from 'react';
import { Text } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Button, EmptyState } from '@/shared/ui';
import type { DayHandlers } from '../../handlers';
import { HelixDay } from '../../helix';
import type { OpenDay } from '../../openDay';

interface Props {
  day: OpenDay;
  handlers: DayHandlers;
}

/** The whole day on one axis. */
export function DayReportTab({ day, handlers }: Props) {
  const { data, date, dayEnd, guest, initialDelay, light, startedSleepSave } = day;
  const summary = data.steps.count ? TextUtils.describeDay({ ...data, guest }, data.title, Boolean(guest)) : '';
  const renderParagraph = useCallback(
    () => (summary ? <Summary text={summary} light={light} /> : null),
    [summary, light],
  );

  if (!data.steps.count && !data.visits.length && !data.sleep?.duration && !data.computer?.total)
    return (
      <EmptyReport date={date} loading={!initialDelay} refreshing={day.refreshing} onReload={handlers.handleRefresh} />
    );

  const { handleRefresh, handleWorkoutPress } = handlers;
  const handleMealPress = data.coach ? handlers.handleMealPress : undefined;
  return (
    <HelixDay
      {...data}
      // Somebody else's day can only be read.
      {...(guest ? { handleRefresh, handleWorkoutPress, handleMealPress } : handlers)}
      title={date.format('MMMM D')}
      date={date}
      dayStart={date}
      dayEnd={dayEnd}
      percent={data.isToday ? TextUtils.getTimePercentOfDay(now(), date) : 100}
      today={data.isToday}
      guest={guest}
      showing
      fullscreen
      light={light}
      startedSleepSave={startedSleepSave}
      renderParagraph={renderParagraph}
    />
  );
}

interface EmptyReportProps {
  date: DateTime;
  /** What there is may still be on its way. */
  loading: boolean;
  refreshing: boolean;
  onReload: () => void;
}

function EmptyReport({ date, loading, refreshing, onReload }: EmptyReportProps) {
  return (
    <EmptyState
      icon="icons/icon_trend.png"
      title={loading ? 'Loading...' : `No data found on ${date.format('MMMM D')}`}
    >
      <Button kind="plain" label="Reload" disabled={refreshing} onPress={onReload} />
    </EmptyState>
  );
}

const LONG = 60;

/** The day in a sentence or two. */
function Summary({ text, light }: { text: string; light: boolean }) {
  const styles = sheet(light);
  return <Text style={[styles.text, text.length > LONG && styles.long]}>{text}</Text>;
}

const sheet = defineSheet(({ colors }) => ({
  text: {
    marginBottom: 20,
    marginHorizontal: 24,
    fontFamily: fonts.regular,
    fontSize: ifSmall(20, 24),
    lineHeight: ifSmall(26, 31),
    textAlign: 'center',
    color: colors.text,
  },
  long: { fontSize: ifSmall(16, 19), lineHeight: ifSmall(22, 26) },
}));
