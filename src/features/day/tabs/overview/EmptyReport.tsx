/*
 * Stands in for a day with nothing to draw. The loading flag changes just the title; the button
 * depends on refreshing alone, so a reload is possible while loading.
 */
import type { DateTime } from '@/core/time';
import { Button, EmptyState } from '@/shared/ui';

interface Props {
  date: DateTime;
  /** What there is may still be on its way. */
  loading: boolean;
  refreshing: boolean;
  onReload: () => void;
}

export function EmptyReport({ date, loading, refreshing, onReload }: Props) {
  return (
    <EmptyState
      icon="icons/icon_trend.png"
      title={loading ? 'Loading...' : `No data found on ${date.format('MMMM D')}`}
    >
      <Button kind="plain" label="Reload" disabled={refreshing} onPress={onReload} />
    </EmptyState>
  );
}
