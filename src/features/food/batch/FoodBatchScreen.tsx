/*
 * Runs batch logging as one screen with three stages: selecting photos, labelling them and
 * uploading them. The stage follows from state alone, as uploads wins over a non-empty labelling,
 * which wins over selection. The date window is fixed on mount and feeds the store reads, the
 * photo hook and the timeline rows, so another window is reached by replacing the route. Captions
 * are kept here by asset id and survive going back from labelling to selection.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { fetchFood, rescheduleNextReminder } from '@/shared/logging';
import type { RouteParams, ScreenProps } from '@/shared/navigation';
import { Screen } from '@/shared/ui';
import { batchTimeRange, buildFoodBatchState, buildPhotoTimeline, findTimelineRow } from './batchState';
import { CaptionStage } from './CaptionStage';
import { type BatchNavigation, PhotoSelectionStage } from './PhotoSelectionStage';
import { type BatchUpload, UploadStage } from './UploadStage';
import { useBatchPhotos } from './useBatchPhotos';

const STORES = [TarrowStore, PlacesStore, UserStore];
const VISIT_ID_LENGTH = 36;

/** Logs meals from photos in the phone's library: the user selects, labels and uploads them. */
export default function FoodBatchScreen({ navigation, ...params }: ScreenProps<'FoodBatch'>) {
  // Computed once, since the default end is the current time and a fresh span on each render would
  // keep changing the dependencies below. Opened without parameters on the 15th, it runs from the
  // start of the 8th to the end of the 15th.
  const [span] = useState(() => batchTimeRange(params));
  const { start, end } = span;
  const oneDay = start.isSame(end, 'day');
  const { viewer, tw, items, savedCaptions } = useStableStores(STORES, () => buildFoodBatchState(span), [span]);
  const { assets, reload } = useBatchPhotos(span);
  const rows = useMemo(() => buildPhotoTimeline(items, assets ?? [], oneDay), [items, assets, oneDay]);

  function fetchWindow() {
    if (!viewer) return;
    const days = [viewer.id, viewer.username ?? '', start.dayKey(), end.dayKey()] as const;
    PlacesActionCreators.fetchSmartVisitsByDays(...days);
    PlacesActionCreators.fetchTravelsByDays(...days);
    fetchFood(viewer.id, start, end, false);
  }
  useDelayedFetches([[32, fetchWindow]]);
  const timers = useTimers();

  const [selected, setSelected] = useState<Record<string, boolean>>({});
  const [captions, setCaptions] = useState<Record<string, string>>({});
  const [labelling, setLabelling] = useState<readonly PhotoAsset[]>([]);
  const [uploads, setUploads] = useState<readonly BatchUpload[]>();
  usePreventReload(!uploads && Object.values(selected).some(Boolean));
  // Tapping a photo off stores false instead of deleting its id, so readers must test the values
  // and not the keys. The functional update needs no dependencies, which keeps the callback's
  // identity stable between renders.
  const toggle = useCallback(({ id }: PhotoAsset) => setSelected((all) => ({ ...all, [id]: !all[id] })), []);

  // The count on the Add button comes from selected alone, so without clearing it would go on
  // including ids that the reloaded list may lack.
  function handleReloadPress() {
    setSelected({});
    reload();
    timers.after(120, fetchWindow);
  }

  function handleContinuePress() {
    const byId = new Map(assets?.map((asset) => [asset.id, asset]));
    // Photos follow the order in which they were first tapped, except that JavaScript lists
    // integer-like keys first, in ascending order. An id that is set to false or not found in
    // assets yields an empty array, which flatMap drops.
    setLabelling(Object.keys(selected).flatMap((id) => (selected[id] && byId.get(id)) || []));
    rescheduleNextReminder();
  }

  function uploadOf(asset: PhotoAsset): BatchUpload {
    const row = findTimelineRow(items, asset);
    // A photo taken outside the visits, or during one whose id has another length, is uploaded
    // with an empty visitId.
    const visitId = row?.type === 'visit' && row.id.length === VISIT_ID_LENGTH ? row.id : '';
    return { asset, caption: captions[asset.id] ?? '', visitId };
  }

  // Lets one window change through: a second tap before this screen is gone would otherwise
  // replace the route again.
  const leaving = useRef(false);
  const loaded = Boolean(assets);
  const moves = useMemo((): BatchNavigation => {
    const go = (move: () => void) =>
      loaded ? move() : alert('Please wait', 'Photos for this day are still loading...');
    const toWindow = (next: RouteParams['FoodBatch']) =>
      go(() => {
        if (!leaving.current) navigation.replace('FoodBatch', next);
        leaving.current = true;
      });
    const toDay = (day: DateTime) => toWindow({ start: day.startOf('day'), end: day, daily: true });
    return {
      // Leaves out start, so batchTimeRange counts it back seven days from the new end. From a
      // window of the 15th to the 22nd, the new one ends on the 14th and starts on the 7th.
      previousWeek: () => toWindow({ end: start.subtract(1, 'day').endOf('day') }),
      nextWeek: () => toWindow({ end: end.add(6, 'days') }),
      previousDay: () => toDay(end.subtract(1, 'day')),
      nextDay: () => toDay(end.add(1, 'day')),
      openDay: () => go(() => navigation.navigate('Day', { date: start, title: 'day', from: 'food', tab: 'food' })),
      openVisit: (visitId) => go(() => navigation.navigate('Visit', { from: 'food', visitId })),
    };
  }, [loaded, navigation, start, end]);

  function stage() {
    if (uploads) {
      const previous = params.daily
        ? { label: `Previous Day (${end.subtract(1, 'day').format('dddd')})`, onPress: moves.previousDay }
        : { label: 'Previous week', onPress: moves.previousWeek };
      return <UploadStage uploads={uploads} previous={previous} />;
    }
    if (labelling.length)
      return (
        <CaptionStage
          assets={labelling}
          captions={captions}
          onCaption={({ id }, text) => setCaptions((all) => ({ ...all, [id]: text }))}
          onRemove={(asset) => setLabelling(labelling.filter((other) => other !== asset))}
          onBack={() => setLabelling([])}
          onSave={() => setUploads((started) => started ?? labelling.map(uploadOf))}
        />
      );
    return (
      <PhotoSelectionStage
        span={span}
        oneDay={oneDay}
        isToday={Boolean(params.end?.isSame(now(), 'day'))}
        viewer={viewer}
        tw={tw}
        manyRows={items.length > 3}
        rows={rows}
        assetsCount={assets?.length}
        selected={selected}
        savedCaptions={savedCaptions}
        moves={moves}
        onToggle={toggle}
        onReload={handleReloadPress}
        onContinue={handleContinuePress}
      />
    );
  }

  return (
    <Screen light={false} background="#000">
      {stage()}
    </Screen>
  );
}
