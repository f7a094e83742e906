import { memo, useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, medium, textShadow, textStyle, useSheet } from '@/shared/styling';
import { Button, Spinner, Touchable } from '@/shared/ui';
import { type LoadedPhotos, NO_PHOTOS_YET, photoPages } from '../photoPages';

const PAGE = 20;
const MOST_UNASKED = 400;

interface Props {
  afterTime: number;
  beforeTime: number;
  onSelect?: (asset: PhotoAsset) => void;
  /** Each time that loading stops. */
  onLoaded?: (assets: readonly PhotoAsset[]) => void;
}

export function MediaAssetGrid({ afterTime, beforeTime, onSelect, onLoaded }: Props) {
  const styles = useSheet(sheet);
  const [loaded, setLoaded] = useState(NO_PHOTOS_YET);
  const [wanted, setWanted] = useState<{ afterTime: number; beforeTime: number; from?: LoadedPhotos }>({
    afterTime,
    beforeTime,
  });
  if (wanted.afterTime !== afterTime || wanted.beforeTime !== beforeTime) setWanted({ afterTime, beforeTime });

  const report = useEffectEvent((photos: LoadedPhotos) => {
    setLoaded(photos);
    if (!photos.isLoading) onLoaded?.(photos.assets);
  });
  useEffect(() => {
    let current = true;
    let latest = wanted.from ?? NO_PHOTOS_YET;
    async function load() {
      const query = { createdAfter: wanted.afterTime, createdBefore: wanted.beforeTime, first: PAGE };
      for await (latest of photoPages(query, MOST_UNASKED, wanted.from)) {
        if (!current) return;
        report(latest);
      }
    }
    // The photos that show stay until the first page has come.
    setLoaded((shown) => ({ ...shown, isLoading: true }));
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
        <Button kind="secondary" label="See more" onPress={() => setWanted({ ...wanted, from: loaded })} />
      )}
    </>
  );
}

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

const sheet = defineSheet(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  cell: { width: '25%', aspectRatio: 3 / 4, padding: 2 },
  tile: { flex: 1, justifyContent: 'center', borderRadius: 10, overflow: 'hidden', backgroundColor: '#000' },
  shade: { ...fill, top: '45%', tintColor: '#000' },
  add: { ...textStyle(medium, 40, '#fff'), ...textShadow(0.7), textAlign: 'center' },
  time: { ...textStyle(medium, 11), ...textShadow(0.9), position: 'absolute', right: 6, bottom: 4 },
}));
