/*
 * Shows the trend card twice for the viewer, once reaching back 90 days for sleep and once for the
 * current year's weight, and then the loading state by itself.
 */
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { AnalyticsParts } from '@/shared/analytics';
import { Specimen } from './Specimen';

const { Loading, TrendCard } = AnalyticsParts;

export default function Analytics() {
  const viewer = UserStore.getViewer();
  return (
    <>
      <Specimen name="TrendCard">
        <TrendCard data="sleep" user={viewer} daysToGoBack={90} />
      </Specimen>
      <Specimen name="TrendCard: of a year">
        <TrendCard data="weight" user={viewer} year={now().year()} />
      </Specimen>
      <Specimen name="Loading">
        <Loading />
      </Specimen>
    </>
  );
}
