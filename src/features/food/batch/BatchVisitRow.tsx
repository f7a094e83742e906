/*
 * Renders one row of the photo timeline: times and a bubble on the left, a heading and selectable
 * photo tiles on the right. The row keeps no state. It looks up each photo in the records for
 * selected and uploaded photos and reports presses through `onToggle` and `onVisit`. A stay that
 * isn't a visit has no name, category or button, so the helpers check the type before reading
 * those.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, iconStyle, ifSmall, square, textShadow } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { PhotoRow, TimelineStay } from './batchState';
import { RAIL_WIDTH, TIMES_WIDTH } from './timelineRows';

interface Props {
  line: PhotoRow;
  loading: boolean;
  /**
   * The key is the id of the photo.
   */
  selected: Record<string, boolean>;
  /**
   * The key is the photo's creation time in whole seconds, so photos taken within the same second
   * share an entry.
   */
  savedCaptions: Record<number, string | undefined>;
  onToggle: (asset: PhotoAsset) => void;
  onVisit: (visitId: string) => void;
}

/**
 * Returns an empty string for a stay that isn't a visit and for a name that is missing or blank.
 * The components below test for that to tell identified visits from unidentified ones.
 */
const nameOf = (stay: TimelineStay): string => (stay.type === 'visit' && stay.name?.trim()) || '';

/**
 * A row of photos of one visit. The first row also shows the visit's name and a bubble: an oval with the icon of the
 * visit's category. Longer visits have taller bubbles.
 */
export function BatchVisitRow({ line, loading, selected, savedCaptions, onToggle, onVisit }: Props) {
  const { stay, photos, columns, first } = line;
  const styles = sheet();
  // The views above the button let touches through wherever there is no photo, so pressing the
  // bubble, the heading or a gap opens the visit. Later rows keep the button for touch but hide it
  // from screen readers and keyboard focus, so a visit is announced once.
  return (
    <View style={[styles.row, first && styles.firstRow]}>
      {/* This button is behind the photos, not around them, because a button must not contain other buttons. */}
      {stay.type === 'visit' && (
        <Touchable
          label={`Open ${nameOf(stay) || 'this visit'}`}
          aria-hidden={!first}
          focusable={first}
          onPress={() => onVisit(stay.id)}
          style={fill}
        />
      )}
      {first ? <Bubble stay={stay} /> : <View style={styles.indent} />}
      <View pointerEvents="box-none" style={styles.content}>
        {first && (
          <Heading stay={stay} note={photos.length ? undefined : loading ? 'Loading photos...' : 'No photos found'} />
        )}
        <View pointerEvents="box-none" style={styles.photos}>
          {photos.map((asset) => (
            <BatchPhotoTile
              key={asset.id}
              asset={asset}
              columns={columns}
              selected={Boolean(selected[asset.id])}
              savedAs={savedCaptions[Math.floor(asset.creationTime / 1000)]}
              onPress={onToggle}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * Takes seconds. A stay of 20 minutes (1200) gives 42, one hour gives 64, three hours (10,800)
 * give 75 and six hours (21,600) give 140. A long name raises these to 90, or to 160 above five
 * hours. The limits are strict, so exactly 7200 still gives 64.
 */
function bubbleHeight(seconds: number, longName: boolean): number {
  if (seconds > 18_000) return longName ? 160 : 140;
  if (longName) return 90;
  if (seconds > 7200) return 75;
  return seconds < 1800 ? 42 : 64;
}

const Bubble = memo(function Bubble({ stay }: { stay: TimelineStay }) {
  const styles = sheet();
  const { duration, startTime, endTime } = stay;
  const visit = stay.type === 'visit' ? stay : undefined;
  const name = nameOf(stay);
  // The category counts only for a visit with a name. An unnamed visit gets a white border and a
  // question mark instead of a guessed icon.
  const category = name ? visit?.categories?.[0] : undefined;
  const color = category ? PlacesHelpers.getCategoryColor(category) : '#fff';
  // The height is a minimum, and the bubble also grows to fill its row, so a tall heading or tall
  // photos stretch it further. Names count as long from 26 characters.
  const size = { width: duration < 1800 ? 36 : 56, minHeight: bubbleHeight(duration, name.length > 25) };
  // The end time stands above the start time. A stay of five minutes (300 seconds) shows only its
  // start, because the end needs more than 600 seconds, and one of a minute or less shows neither.
  // An end or start marked as truncated is left out, and so is the end of a stay of a full day or
  // more.
  return (
    <View pointerEvents="none" style={styles.stay}>
      <View style={styles.times}>
        <Text style={styles.time}>
          {!visit?.truncatedEnd && duration > 600 && duration < 86_400 ? TextUtils.displayTime(endTime) : ''}
        </Text>
        <Text style={styles.time}>
          {!visit?.truncatedStart && duration > 60 ? TextUtils.displayTime(startTime) : ''}
        </Text>
      </View>
      <View style={styles.rail}>
        <View style={[styles.bubble, size, { borderColor: color }, name ? styles.identified : null]}>
          {category?.iconPrefix ? (
            <RemoteImage source={{ uri: `${category.iconPrefix}64.png` }} tintColor={color} style={square(28)} />
          ) : null}
          {visit && !name && <Text style={styles.unknown}>?</Text>}
        </View>
      </View>
    </View>
  );
});

function lengthOf({ duration, startTime }: TimelineStay): string {
  // 86,040 seconds are 23 hours and 54 minutes, so a stay that falls a few minutes short of a full
  // day still counts as one.
  if (duration >= 86_040) return 'All day';
  // A stay of a minute or less is described by its moment, not its length.
  return duration > 60 ? `For ${TextUtils.durationFormat(duration)}` : `At ${TextUtils.displayTime(startTime)}`;
}

const Heading = memo(function Heading({ stay, note }: { stay: TimelineStay; note?: string }) {
  const styles = sheet();
  const name = nameOf(stay);
  const unidentified = stay.type === 'visit' && !name;
  // Later styles override earlier ones, so a name of 45 characters matches both conditions and
  // ends up with font size 14. The lengths don't include the "At " in front.
  const nameStyle = [styles.name, name.length > 20 && styles.longName, name.length > 40 && styles.longestName];
  const title = `At ${name}`;
  // Names under 25 characters go into FittedText, longer ones into a plain Text that can wrap. The
  // conditions yield false or null for an empty name, never the empty string itself, because React
  // Native accepts strings only inside a Text.
  return (
    <View pointerEvents="none" style={styles.heading}>
      <View style={styles.titles}>
        {name.length >= 25 && <Text style={nameStyle}>{title}</Text>}
        {name && name.length < 25 ? <FittedText style={nameStyle}>{title}</FittedText> : null}
        {unidentified && stay.service === 'quorvel' && <Text style={styles.name}>New Place!</Text>}
        <Text style={styles.length}>{lengthOf(stay)}</Text>
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </View>
      {unidentified && <Text style={styles.identify}>Identify</Text>}
    </View>
  );
});

interface TileProps {
  asset: PhotoAsset;
  columns: number;
  selected: boolean;
  /** The caption that the photo was uploaded with earlier, which may be empty. */
  savedAs?: string;
  onPress: (asset: PhotoAsset) => void;
}

/**
 * The tile gets its own boolean and caption instead of the whole records, and the shared `onPress`
 * instead of a closure made for it. With a stable `onToggle`, selecting one photo therefore leaves
 * the other tiles in the row unrendered.
 */
const BatchPhotoTile = memo(function BatchPhotoTile({ asset, columns, selected, savedAs, onPress }: TileProps) {
  const styles = sheet();
  // Compares with undefined because an empty caption also means that the photo was uploaded. Such
  // a tile gets the check mark but no caption.
  const saved = savedAs !== undefined;
  const taken = DateTime.at(asset.creationTime);
  // With four columns, each cell is 25% wide. Being uploaded outranks being selected: the photo
  // fades to 0.3 and shows the check mark, although the frame still appears when it is selected.
  return (
    <Touchable
      role="checkbox"
      aria-checked={selected}
      label={`Photo of ${taken.format('MMMM D')}, ${TextUtils.displayTime(taken)}${saved ? ', uploaded' : ''}`}
      onPress={() => onPress(asset)}
      style={[styles.cell, { width: `${100 / columns}%` }]}
    >
      <View style={styles.tile}>
        <RemoteImage
          source={{ uri: asset.uri }}
          resizeMode="cover"
          style={[fill, { opacity: saved ? 0.3 : selected ? 1 : 0.8 }]}
        />
        {selected && <View style={styles.frame} />}
        {(selected || saved) && <PhotoMark saved={saved} />}
        {savedAs ? (
          <Text numberOfLines={2} style={styles.caption}>
            {savedAs.slice(0, 45)}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
});

export function PhotoMark({ saved }: { saved: boolean }) {
  const styles = sheet();
  return (
    <View style={[styles.mark, saved && styles.markSaved]}>
      <Picture name={saved ? 'controls/check.png' : 'controls/add.png'} style={iconStyle(18)} />
    </View>
  );
}

/**
 * `indent` is as wide as the times and the rail together, so the photos in later rows line up with
 * those in the first. A cell's height follows from its width through the 3:4 ratio, so fewer
 * columns make taller rows.
 */
const sheet = defineSheet(({ colors, text }) => ({
  row: { flexDirection: 'row', paddingRight: 12 },
  firstRow: { marginTop: 4 },
  indent: { width: TIMES_WIDTH + RAIL_WIDTH, pointerEvents: 'none' },
  stay: { flexDirection: 'row', marginBottom: 4 },
  times: { width: TIMES_WIDTH, justifyContent: 'space-between', paddingVertical: 2 },
  time: { ...text.caption, fontSize: ifSmall(10, 11), textAlign: 'right', color: colors.textMuted },
  rail: { width: RAIL_WIDTH, alignItems: 'center' },
  bubble: { ...centred, flexGrow: 1, borderRadius: 28, borderWidth: 3, backgroundColor: '#fff' },
  identified: { backgroundColor: 'rgba(255,255,255,0.9)' },
  unknown: { ...text.value, color: '#e0b000' },
  content: { flex: 1, justifyContent: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 2, paddingVertical: 4 },
  titles: { flex: 1 },
  name: { ...text.heading, fontSize: 18, lineHeight: 23 },
  longName: { fontSize: 16, lineHeight: 20 },
  longestName: { fontSize: 14, lineHeight: 18 },
  length: { ...text.caption, color: colors.textSoft },
  note: text.caption,
  identify: {
    ...text.caption,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: colors.fair,
    color: colors.fair,
  },
  photos: { flexDirection: 'row' },
  cell: { aspectRatio: 3 / 4, padding: 2 },
  tile: { ...centred, flex: 1, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  frame: { ...fill, borderRadius: 10, borderWidth: 2, borderColor: colors.selected },
  mark: { ...centred, ...circle(30), backgroundColor: '#1684ff' },
  markSaved: { backgroundColor: '#17a35c' },
  caption: {
    ...text.body,
    ...textShadow(0.9),
    position: 'absolute',
    left: 4,
    right: 4,
    bottom: 3,
    fontSize: 10,
    lineHeight: 12,
  },
}));
