/*
 * Renders the timeline of a date window as a list, with photos to tap under the visits during
 * which they were taken. It holds no selection of its own: taps go up through onToggle, the parent
 * passes down a new selected record, and the count derived from it decides whether the floating
 * Add button appears. The introduction above the rows and the buttons below them lead to other
 * windows through moves, with day steps offered just when the window is a single day.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall } from '@/shared/styling';
import { Button, IconButton, List, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { BatchVisitRow } from './BatchVisitRow';
import type { BatchTimeRange, PhotoTimelineRow } from './batchState';
import { BatchDayHeader, BatchTravelRow } from './timelineRows';

/** Navigates to another time range or screen. */
export interface BatchNavigation {
  previousWeek(): void;
  nextWeek(): void;
  previousDay(): void;
  nextDay(): void;
  openDay(): void;
  openVisit(visitId: string): void;
}

interface Props {
  span: BatchTimeRange;
  oneDay: boolean;
  /**
   * Based on the end in the route parameters, so it is false when the screen was opened without
   * one, even though the default window ends today.
   */
  isToday: boolean;
  viewer?: Viewer | null;
  tw: boolean;
  manyRows: boolean;
  /**
   * Filled before the photos have loaded: until then each stay with an id has a single line with
   * no photos in it.
   */
  rows: readonly PhotoTimelineRow[];
  /** Unknown while photos load. */
  assetsCount?: number;
  selected: Record<string, boolean>;
  /**
   * Keyed by Unix seconds, not by asset id: a photo taken at 1,700,000,000,500 ms belongs to the
   * key 1700000000. If two foods share a second, the later one in the list wins.
   */
  savedCaptions: Record<number, string | undefined>;
  moves: BatchNavigation;
  onToggle: (asset: PhotoAsset) => void;
  onReload: () => void;
  onContinue: () => void;
}

export function PhotoSelectionStage(props: Props) {
  const { oneDay, viewer, rows, assetsCount, selected, savedCaptions, moves, onToggle, onReload } = props;
  const styles = sheet();
  const count = Object.values(selected).filter(Boolean).length;
  // Compared with undefined because 0 is a finished load without photos: 0 turns the header button
  // into Reload, while undefined shows the spinner.
  const loading = assetsCount === undefined;

  // After the two checks the type narrows to one line of photos, so a visit spans as many list
  // rows as its photos need. Ten photos are laid out in four columns and give three rows, of 4, 4
  // and 2.
  function renderRow({ item }: { item: PhotoTimelineRow }) {
    if (item.type === 'timestamp') return <BatchDayHeader day={item.moment} />;
    if (item.type === 'travel') return <BatchTravelRow travel={item} viewer={viewer} />;
    return (
      <BatchVisitRow
        line={item}
        loading={loading}
        selected={selected}
        savedCaptions={savedCaptions}
        onToggle={onToggle}
        onVisit={moves.openVisit}
      />
    );
  }

  return (
    <>
      <ScreenHeader
        leave="close"
        action={
          loading ? (
            <Spinner />
          ) : (
            <Button
              small
              kind="secondary"
              label={assetsCount ? `${assetsCount} photos` : 'Reload'}
              onPress={onReload}
            />
          )
        }
      />
      <List
        data={rows}
        renderItem={renderRow}
        initialNumToRender={6}
        maxToRenderPerBatch={3}
        windowSize={5}
        contentContainerStyle={styles.list}
        ListHeaderComponent={<Introduction {...props} />}
        ListFooterComponent={
          <View style={styles.footer}>
            {oneDay && (
              <View style={styles.pair}>
                <Button kind="secondary" label="Previous Day" onPress={moves.previousDay} style={styles.half} />
                <Button kind="secondary" label="Next Day" onPress={moves.nextDay} style={styles.half} />
              </View>
            )}
            <Button kind="secondary" label="View Previous Week" onPress={moves.previousWeek} />
          </View>
        }
      />
      {count > 0 && (
        <Button
          label={`Add ${count > 1 ? `these ${count} images` : 'this image'}`}
          onPress={props.onContinue}
          style={styles.add}
        />
      )}
    </>
  );
}

/**
 * Both hints depend on tw, and the one about grouping also needs manyRows, which means more than
 * three feed items.
 */
function Introduction({ span: { start, end }, oneDay, isToday, tw, manyRows, moves }: Props) {
  const styles = sheet();
  return (
    <View style={styles.introduction}>
      <Picture name="meals/method_batch.png" style={styles.picture} />
      <Text role="heading" style={styles.title}>
        Upload Food Photos
      </Text>
      {oneDay ? (
        <BatchDayPagination title={isToday ? 'Today' : start.format('dddd, MMMM D')} today={isToday} moves={moves} />
      ) : (
        <Text style={styles.subtitle}>{`${start.format('MMMM D')}–${end.format('MMMM D')}`}</Text>
      )}
      {tw && (
        <Text style={styles.hint}>
          {
            'You can take photos of your food quickly while you eat, and then upload them to Quorvel later in a batch. If\u00a0you forgot to get a photo of something, you can also enter a text description from that meal page.'
          }
        </Text>
      )}
      {tw && manyRows && (
        <Text style={styles.hint}>
          Your photos are grouped by the places you went to let you easily find your meals and skip photos while
          outdoors or traveling. Screenshots are also hidden for you to make it easier to find your food photos.
        </Text>
      )}
      <Text style={styles.start}>To get started, tap all your food photos...</Text>
      {!oneDay && (
        <View style={styles.pair}>
          <Button small kind="secondary" label="Previous Week" onPress={moves.previousWeek} />
          <Button small kind="secondary" label="Next Week" onPress={moves.nextWeek} />
        </View>
      )}
    </View>
  );
}

/**
 * For today the right arrow gives way to an empty view of width 40. Without it the row would be
 * narrower on that side and the centred title would shift.
 */
function BatchDayPagination({ title, today, moves }: { title: string; today: boolean; moves: BatchNavigation }) {
  const styles = sheet();
  return (
    <View style={styles.pair}>
      <IconButton label="Day before" icon="arrows/arrow_left.png" onPress={moves.previousDay} />
      <Touchable label={title} onPress={moves.openDay} style={styles.pill}>
        <Text numberOfLines={1} style={styles.pillText}>
          {title}
        </Text>
        <Picture name="arrows/arrow_right.png" style={styles.pillArrow} />
      </Touchable>
      {today ? (
        <View style={styles.noArrow} />
      ) : (
        <IconButton label="Day after" icon="arrows/arrow_right.png" onPress={moves.nextDay} />
      )}
    </View>
  );
}

/**
 * The Add button is positioned over the list, so the footer's bottom padding of 240 lets the last
 * buttons scroll clear of it. The day title and its pill may shrink, so that a long date is cut to
 * one line instead of pushing the arrows out.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingHorizontal: getSizes().ipad ? '20%' : 0 },
  introduction: { alignItems: 'center', gap: 10, paddingHorizontal: GUTTER, paddingBottom: 24 },
  picture: { width: 64, height: 64, borderRadius: 16, overflow: 'hidden' },
  title: text.title,
  subtitle: { ...text.label, color: colors.textSoft },
  hint: { ...text.detail, textAlign: 'center' },
  start: { ...text.body, marginVertical: 4, textAlign: 'center' },
  pair: { flexDirection: 'row', gap: 10, maxWidth: '100%' },
  half: { flex: 1, paddingHorizontal: 8 },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: colors.panelSoft,
  },
  pillText: { ...text.label, flexShrink: 1, fontSize: ifSmall(13, 16) },
  pillArrow: iconStyle(14, colors.textSoft),
  noArrow: { width: 40 },
  footer: { gap: 10, paddingHorizontal: GUTTER, paddingTop: 32, paddingBottom: 240 },
  add: { position: 'absolute', left: GUTTER, right: GUTTER, bottom: 32, boxShadow: '0 4px 24px #000' },
}));
