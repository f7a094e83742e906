/*
 * Offers the library's photos from the time of a meal. `rangeOf` turns the props into a time range
 * and a subtitle, and `MediaAssetGrid`, placed inside the permission gate, loads and shows the
 * photos of that range. The grid reports back when loading ends, and an empty result changes the
 * title.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { MediaAssetGrid } from './MediaAssetGrid';
import { MediaLibraryPermissionGate } from './MediaLibraryPermissionGate';

interface Props {
  date: DateTime;
  meal: string;
  /** The visit during which the meal was eaten: only photos from that time are offered. */
  visit?: { startTime?: DateTime; endTime?: DateTime } | null;
  onSelect?: (asset: PhotoAsset) => void;
}

/** The times of a visit are only approximate. */
const SLACK = 120_000;

/**
 * Uses the visit only if both of its times are known, or else the whole day of `date`. A visit
 * from 12:00 to 13:00 gives photos from 11:58 to 13:02, while the subtitle shows the times without
 * the slack.
 */
function rangeOf({ date, meal, visit }: Props) {
  const { startTime, endTime } = visit ?? {};
  if (startTime && endTime)
    return {
      afterTime: startTime.valueOf() - SLACK,
      beforeTime: endTime.valueOf() + SLACK,
      subtitle: `${TextUtils.displayTime(startTime)} — ${TextUtils.displayTime(endTime)}`,
    };
  return {
    afterTime: date.startOf('day').valueOf(),
    beforeTime: date.endOf('day').valueOf(),
    subtitle: `What did you eat for ${meal} on ${date.format('dddd, MMMM\u00a0D')}?`,
  };
}

/** Lets the user select a meal's photo from those in the phone's library that were taken at that time. */
export function MealMediaPicker(props: Props) {
  const styles = useSheet(sheet);
  const { afterTime, beforeTime, subtitle } = rangeOf(props);
  // A string, so that ranges compare by value. The state remembers which range was empty rather
  // than just that one was: when the range changes, 'No photos found' goes away at once, without a
  // reset.
  const range = `${afterTime} ${beforeTime}`;
  const [emptyRange, setEmptyRange] = useState<string>();
  return (
    <View style={styles.picker}>
      <View style={styles.header}>
        <Picture name="icons/icon_camera.png" style={styles.icon} />
        <View style={styles.titles}>
          <Text role="heading" style={styles.title}>
            {emptyRange === range ? 'No photos found' : 'Upload food photo'}
          </Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
      </View>
      <MediaLibraryPermissionGate>
        <MediaAssetGrid
          afterTime={afterTime}
          beforeTime={beforeTime}
          onSelect={props.onSelect}
          onLoaded={(assets) => setEmptyRange(assets.length ? undefined : range)}
        />
      </MediaLibraryPermissionGate>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  picker: { gap: 14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: iconStyle(30, colors.textSoft),
  titles: { flex: 1 },
  title: { ...text.heading, fontSize: ifSmall(17, 20) },
  subtitle: { ...text.caption, color: colors.textMuted },
}));
