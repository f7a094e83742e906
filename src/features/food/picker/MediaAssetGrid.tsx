/*
 * Shows the photos of a time range as a grid and loads them page by page. Loading is started by
 * setting `wanted`: for a new range, for more photos, or when the app resumes. The effect on
 * `wanted` then runs `loadPhotoPages`, and `report` stores the results. Once `wanted` changes, the
 * older run's results are ignored, so that two runs can't mix their photos.
 */
import { memo, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import { appState } from '@/platform/appState';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, medium, textShadow, textStyle, useSheet } from '@/shared/styling';
import { Button, Spinner, Touchable } from '@/shared/ui';
import { type LoadedPhotos, loadPhotoPages, NO_PHOTOS_YET } from '../photoPages';

const PAGE = 20;
/**
 * Up to here, pages load without a press: 20 pages of 20. After that, each press loads one more,
 * so 400 becomes 420.
 */
const MOST_AUTOMATIC = 400;

interface Props {
  afterTime: number;
  beforeTime: number;
  onSelect?: (asset: PhotoAsset) => void;
  /** Called each time that loading ends. */
  onLoaded?: (assets: readonly PhotoAsset[]) => void;
}

interface Wanted {
  afterTime: number;
  beforeTime: number;
  /** Loading continues after these photos. */
  from?: LoadedPhotos;
  /**
   * To find new photos, loading starts again from the first photo. Meanwhile, these photos stay visible, so that the grid
   * doesn't shrink.
   */
  shown?: LoadedPhotos;
}

export function MediaAssetGrid({ afterTime, beforeTime, onSelect, onLoaded }: Props) {
  const styles = useSheet(sheet);
  const [loaded, setLoaded] = useState(NO_PHOTOS_YET);
  const [wanted, setWanted] = useState<Wanted>({ afterTime, beforeTime });
  // Setting state while rendering makes React render again before anything is shown. This also
  // drops `from` and `shown`, which belong to the old range.
  if (wanted.afterTime !== afterTime || wanted.beforeTime !== beforeTime) setWanted({ afterTime, beforeTime });

  // When the app resumes, there may be a new photo from the phone's own camera app.
  const findNewPhotos = useEffectEvent(() =>
    setWanted({ afterTime, beforeTime, shown: loaded.isLoading ? undefined : loaded }),
  );
  useEffect(() => appState.listen((state) => state === 'active' && findNewPhotos()), []);

  // As an effect event, it calls the latest `onLoaded` without being a dependency. A parent that
  // passes a new function on each render therefore doesn't restart loading.
  const report = useEffectEvent((photos: LoadedPhotos) => {
    setLoaded(photos);
    if (!photos.isLoading) onLoaded?.(photos.assets);
  });
  useEffect(() => {
    const { from, shown } = wanted;
    const count = shown?.assets.length ?? 0;
    let current = true;
    let latest = from ?? shown ?? NO_PHOTOS_YET;
    async function load() {
      const query = { createdAfter: wanted.afterTime, createdBefore: wanted.beforeTime, first: PAGE };
      // With 420 photos shown, a limit of 400 would lose the last 20 when looking for new ones, so
      // the limit grows to `count`.
      for await (const photos of loadPhotoPages(query, Math.max(MOST_AUTOMATIC, count), from)) {
        if (!current) return;
        // While looking for new photos, skips results that would shrink the grid. The last result
        // passes even if it is shorter, as photos may have been deleted.
        if (photos.isLoading && photos.assets.length <= count) continue;
        latest = photos;
        report(latest);
      }
    }
    // Adds a spinner below the current photos, which stay visible until the first page has loaded. With `shown`, the grid
    // looks for new photos without a spinner.
    if (!shown) setLoaded((before) => ({ ...before, isLoading: true }));
    // After a failure, the photos reported last stay and the spinner ends.
    load().catch(() => current && report({ ...latest, isLoading: false }));
    return () => {
      current = false;
    };
  }, [wanted]);

  return (
    <>
      <View style={styles.grid}>
        {loaded.assets.map((asset) => (
          <MediaAssetTile key={asset.id} asset={asset} onPress={onSelect} />
        ))}
      </View>
      {loaded.isLoading && <Spinner />}
      {!loaded.isLoading && loaded.hasNextPage && (
        <Button kind="secondary" label="See more" onPress={() => setWanted({ afterTime, beforeTime, from: loaded })} />
      )}
    </>
  );
}

/**
 * `memo` spares the tiles already shown when a page is added, provided that `onPress` stays the
 * same function.
 */
const MediaAssetTile = memo(function MediaAssetTile(props: { asset: PhotoAsset; onPress: Props['onSelect'] }) {
  const { asset, onPress } = props;
  const styles = useSheet(sheet);
  const time = TextUtils.displayTime(DateTime.at(asset.creationTime));
  return (
    <Touchable label={`Photo taken at ${time}`} onPress={() => onPress?.(asset)} style={styles.cell}>
      <View style={styles.tile}>
        <RemoteImage source={{ uri: asset.uri }} resizeMode="cover" style={fill} />
        <Picture name="gradients/gradient_bottom.png" style={styles.shade} />
        <Text style={styles.add}>+</Text>
        <Text style={styles.time}>{time}</Text>
      </View>
    </Touchable>
  );
});

/**
 * The negative margin cancels the cells' padding at the outer edges, so that gaps appear only
 * between tiles.
 */
const sheet = defineSheet(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  cell: { width: '25%', aspectRatio: 3 / 4, padding: 2 },
  tile: { flex: 1, justifyContent: 'center', borderRadius: 10, overflow: 'hidden', backgroundColor: '#000' },
  shade: { ...fill, top: '45%', tintColor: '#000' },
  add: { ...textStyle(medium, 40, '#fff'), ...textShadow(0.7), textAlign: 'center' },
  time: { ...textStyle(medium, 11), ...textShadow(0.9), position: 'absolute', right: 6, bottom: 4 },
}));
