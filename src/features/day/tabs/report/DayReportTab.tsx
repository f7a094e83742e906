/*
 * Draws the day as a helix with a short text about it, or a placeholder if there is nothing to
 * draw. State comes in through day and callbacks through actions, which are cut down for a guest.
 */
import { useCallback } from 'react';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { DayActions } from '../../actions';
import { HelixDay } from '../../helix';
import type { OpenDay } from '../../openDay';
import { EmptyReport } from './EmptyReport';
import { Summary } from './Summary';

interface Props {
  day: OpenDay;
  actions: DayActions;
}

/** The whole day on one axis. */
export function DayReportTab({ day, actions }: Props) {
  const { data, date, dayEnd, guest, initialDelay, light, startedSleepSave } = day;
  // Without steps there is no text, even if other data still fill the helix.
  const summary = data.steps.count ? TextUtils.describeDay({ ...data, guest }, data.title, Boolean(guest)) : '';
  const renderParagraph = useCallback(
    () => (summary ? <Summary text={summary} light={light} /> : null),
    [summary, light],
  );

  // One of the four is enough: no steps but one visit still draws the helix. This return must stay
  // below useCallback, since hooks have to run on every render.
  if (!data.steps.count && !data.visits.length && !data.sleep?.duration && !data.computer?.total)
    return (
      <EmptyReport
        date={date}
        light={light}
        loading={!initialDelay}
        refreshing={day.refreshing}
        onReload={actions.handleRefresh}
      />
    );

  const { handleRefresh, handleWorkoutPress } = actions;
  // Matters for a guest's day alone, as otherwise all actions are passed on, with or without a
  // coach.
  const handleMealPress = data.coach ? actions.handleMealPress : undefined;
  // The named props follow the spread data and win over it, so the helix gets the date as its
  // title, not data.title.
  return (
    <HelixDay
      {...data}
      // Somebody else's day can only be read.
      {...(guest ? { handleRefresh, handleWorkoutPress, handleMealPress } : actions)}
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
