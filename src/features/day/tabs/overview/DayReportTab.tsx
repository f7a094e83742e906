import { useCallback } from 'react';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { DayHandlers } from '../../handlers';
import { HelixDay } from '../../helix';
import type { OpenDay } from '../../openDay';
import { EmptyReport } from './EmptyReport';
import { Summary } from './Summary';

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
