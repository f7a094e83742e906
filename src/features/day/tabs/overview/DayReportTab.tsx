import { useCallback } from 'react';
import { Text } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { User } from '@/core/user/records';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Button, EmptyState, LoadFailure } from '@/shared/ui';
import type { DayData, Guest } from '../../data';
import { HelixDay, type HelixHandlers } from '../../helix';

interface Props {
  /** The first and the last instant of the day. */
  date: DateTime;
  dayEnd: DateTime;
  isToday: boolean;
  /** What the summary calls the day. */
  title: string;
  /** The day's owner. */
  viewer: User | null;
  guest?: Guest;
  light: boolean;
  /** Hints for beginners are on. */
  tw: boolean;
  data: DayData;
  /** Responses may still arrive, so a day without data isn't shown as empty yet. */
  loading: boolean;
  refreshing: boolean;
  /** The day's data could not be loaded. */
  isError: boolean;
  why?: string;
  startedSleepSave: boolean;
  /** A row without its handler only shows its data. */
  handlers: HelixHandlers;
}

/** The whole day on one axis. */
export function DayReportTab(props: Props) {
  const { date, dayEnd, isToday, title, viewer, guest, light, tw, data, loading, refreshing, handlers } = props;
  // Without the owner's name, the summary would sound as if it were about the signed-in user.
  const isNamed = !guest || Boolean(viewer?.firstName);
  const summary =
    data.isComplete && data.steps?.count && isNamed
      ? TextUtils.describeDay({ ...data, viewer, guest }, title, Boolean(guest))
      : '';
  const renderParagraph = useCallback(
    () => (summary ? <Summary text={summary} light={light} /> : null),
    [summary, light],
  );

  if (!data.steps?.count && !data.visits?.length && !data.sleep?.duration && !data.computer?.total)
    return props.isError && handlers.handleRefresh ? (
      <LoadFailure isFetching={refreshing} reason={props.why} refetch={handlers.handleRefresh} />
    ) : (
      <EmptyReport date={date} loading={loading} refreshing={refreshing} onReload={handlers.handleRefresh} />
    );

  return (
    <HelixDay
      {...data}
      // With only a part of the day's data, its goals would look missed.
      goalTodos={data.isComplete ? data.goalTodos : undefined}
      {...handlers}
      viewer={viewer}
      tw={tw}
      title={date.format('MMMM D')}
      date={date}
      dayStart={date}
      dayEnd={dayEnd}
      percent={isToday ? TextUtils.getTimePercentOfDay(now(), date) : 100}
      today={isToday}
      guest={guest}
      showing
      fullscreen
      light={light}
      startedSleepSave={props.startedSleepSave}
      renderParagraph={renderParagraph}
    />
  );
}

interface EmptyReportProps {
  date: DateTime;
  loading: boolean;
  refreshing: boolean;
  onReload?: () => void;
}

function EmptyReport({ date, loading, refreshing, onReload }: EmptyReportProps) {
  return (
    <EmptyState
      icon="icons/icon_trend.png"
      title={loading ? 'Loading...' : `No data found on ${date.format('MMMM\u00a0D')}`}
    >
      <Button kind="plain" label="Reload" disabled={refreshing} onPress={onReload} />
    </EmptyState>
  );
}

const LONG = 60;

/** A sentence or two about the day. */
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
