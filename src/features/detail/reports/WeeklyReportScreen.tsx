import { analytics } from '@/platform/analytics';
import { useOnOpened } from '@/shared/navigation';
import { EmptyState, Screen, ScreenHeader } from '@/shared/ui';

/** A placeholder for a weekly report. Nothing navigates here: a week's cards are on the detail screen. */
export default function WeeklyReportScreen() {
  useOnOpened(() => analytics.logEvent('New Screen'));
  return (
    <Screen light background="#fff">
      <ScreenHeader />
      <EmptyState
        icon="icons/icon_clock.png"
        title="No weekly report here"
        message="Your weeks are on the Reports tab."
      />
    </Screen>
  );
}
