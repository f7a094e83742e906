/*
 * Draws the signed-in viewer's day reports and single-day cards, so that the designs can be
 * compared in one list. Days starts the fetches for yesterday and today in an effect, then hands
 * one shared host object to Reports in two designs and renders Cards once per title. Cards reads
 * its day through useDayState and passes the same props to DayCards and DaySimple. The fetches
 * return nothing to this code, so the cards depend on what the hook and the reports read for
 * themselves.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { DayCards, useDayState } from '@/features/day/entries/designs';
import { Reports } from '@/features/day/entries/report';
import { DaySimple } from '@/features/day/entries/simple';
import { alert } from '@/platform/alert';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const open = (section: string) => alert(`Opens ${section}`);
const noop = () => {};
const titles = ['today', 'yesterday'] as const;

/** Fetches what the reports don't fetch themselves. */
function useWholeDays(viewer: User | null) {
  // Runs after the first render and again when the viewer object changes. A viewer without an id
  // or username causes no fetch.
  useEffect(() => {
    if (!viewer?.id || !viewer.username) return;
    // The two keys serve first as the ends of a range and then, in the loop, as a list of two
    // single days, because steps are fetched day by day.
    const [from, to] = [now().subtract(1, 'day').dayKey(), now().dayKey()];
    TarrowActionCreators.fetchTarrowDateRangeData(viewer.id, from, to);
    PlacesActionCreators.fetchSmartVisitsByDays(viewer.id, viewer.username, from, to);
    MoodActionCreators.fetchMoodsForDays(viewer.id, from, to);
    for (const day of [from, to]) StepChunkActionCreators.fetchChunkedStepsForDay(viewer.id, day, viewer.stepsService);
  }, [viewer]);
}

export default function Days({ light }: SectionProps) {
  const viewer = UserStore.getViewer();
  // Must stay above the early return: hooks have to run in the same order on every render, which
  // is why this one accepts a null viewer.
  useWholeDays(viewer);
  if (!viewer) return null;
  const host = { viewer, light, showing: true, isFocused: true, handleDayPress: open, triggerRefresh: noop };
  return (
    <View style={styles.list}>
      {['simple', 'helix'].map((design) => (
        <Specimen key={design} name={`Reports, ${design}`}>
          <View style={styles.screen}>
            <Reports {...host} color={light ? 'light' : 'dark'} design={design} />
          </View>
        </Specimen>
      ))}
      {titles.map((title) => (
        <Cards key={title} title={title} viewer={viewer} light={light} />
      ))}
    </View>
  );
}

function Cards({ title, viewer, light }: SectionProps & { title: (typeof titles)[number]; viewer: User }) {
  // The position in titles is the number of days to go back: 'today' gives 0, 'yesterday' gives 1.
  // Reordering titles would therefore change the dates. The initializer runs once per mount, so
  // the date stays put even when midnight passes.
  const [date] = useState(() => now().startOf('day').subtract(titles.indexOf(title), 'days'));
  const data = useDayState(date);
  // The array is copied first because reverse works in place and would otherwise turn round the
  // visits that useDayState returned.
  const day = { ...data, visits: [...data.visits].reverse(), viewer, title, date, light, showing: true };
  return (
    <>
      <Specimen name={`DayCards, ${title}`}>
        <View style={styles.screen}>
          <DayCards {...day} old={title === 'yesterday'} handleDayPress={open} />
        </View>
      </Specimen>
      <Specimen name={`DaySimple as a guest sees it, ${title}`}>
        <View style={styles.screen}>
          <DaySimple {...day} guest />
        </View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({ list: { gap: 28, marginHorizontal: -14 }, screen: { height: 780 } });
