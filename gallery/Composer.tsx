/*
 * Shows one of three full screens under a segmented control. Only the chosen screen is mounted, so
 * switching away drops its component state. Resetting the composer moves on to the annual report.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { UserStore } from '@/core/user/UserStore';
import { DodedodezScreen, ReportScreen, WeeklyReportScreen } from '@/features/detail/entries/screens';
import { SegmentedControl, Spinner } from '@/shared/ui';
import { useLatestRun } from './useLatestRun';

const SCREENS = ['Composer', 'Annual', 'Weekly'].map((value) => ({ value, label: value }));

/** The workout composer and the two report screens, as they look in the app. */
export default function Composer() {
  const [shown, show] = useState('Composer');
  const userId = UserStore.getViewer()?.id ?? '';
  // Called whichever screen is shown, as hooks must run on every render. Until it yields a run,
  // the composer's place is taken by a spinner, because that screen needs the run's id.
  const run = useLatestRun(userId);
  return (
    <>
      <SegmentedControl options={SCREENS} value={shown} onChange={show} />
      <View style={styles.room}>
        {shown === 'Composer' &&
          (run ? (
            <DodedodezScreen ownerId={userId} type="run" id={run.id} resetToHome={() => show('Annual')} />
          ) : (
            <Spinner />
          ))}
        {shown === 'Annual' && <ReportScreen userId={userId} />}
        {shown === 'Weekly' && <WeeklyReportScreen />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ room: { height: getSizes().windowHeight - 46, marginHorizontal: -14 } });
