/*
 * Lists the science guides and marks those that the member has read. The rows are built once from
 * the tables in `shelves`, while the marks come from the member's feed items in `InsightStore`.
 * When the screen opens it fetches those items, and the store then supplies the new marks to the
 * rows. Presses on covers, circles and tiles all pass a guide key up to `open`, which turns it
 * into a title and an address.
 */
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { textColorOn } from '@/core/text/colors';
import { TextUtils } from '@/core/text/TextUtils';
import { mediaAddress } from '@/core/text/tables/media';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { getGuidesRead, guidePartKey, isGuideRead, nextGuidePart, type SeenContent } from '@/shared/guides';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  centred,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  paleBlue,
  textShadow,
  useSheet,
} from '@/shared/styling';
import { List, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { DONE_BACKGROUND, rowStyle } from '../parts';
import { GUIDE_SHELVES, LONG_GUIDE_CARDS, type LongGuideCard, type ShelfGuide } from './shelves';

/**
 * Declared outside the component, so that the hook gets the same array on every render.
 */
const STORES = [UserStore, InsightStore];
/**
 * Only feed items from this many days are searched, so a guide that was read earlier appears as
 * unread.
 */
const REMEMBERED_DAYS = 180;

/**
 * Each kind of row has a property that the others lack, and `GuidesRow` tells them apart by it.
 */
type Row = { heading: string } | { topic: LongGuideCard } | { pair: readonly ShelfGuide[] };

/**
 * Each even index starts a pair, and each odd one yields an empty array that `flatMap` removes.
 * Three tiles give a pair from index 0 and a last "pair" with only the tile at index 2.
 */
const pairsOf = (tiles: readonly ShelfGuide[]) =>
  tiles.flatMap((_, index) => (index % 2 ? [] : { pair: tiles.slice(index, index + 2) }));

/**
 * Headings, cards and pairs are flattened into one list, so that the list can render them in small
 * batches. The present tables give 16 rows: 4 for the long guides, then 7, 2 and 3 for the
 * shelves.
 */
const ROWS: readonly Row[] = [
  { heading: 'COMMON GOALS' },
  ...LONG_GUIDE_CARDS.map((topic) => ({ topic })),
  ...GUIDE_SHELVES.flatMap(({ heading, tiles }) => [{ heading }, ...pairsOf(tiles)]),
];
/**
 * An index is a stable key here because `ROWS` never changes its order or length.
 */
const keyOf = (_: Row, index: number) => String(index);

/**
 * Reads the stores and the clock but changes nothing. The same range of days serves the lookup
 * here and, as day keys, the fetch, so the screen requests the days that it displays.
 */
function buildGuidesState() {
  const userId = UserStore.getViewer()?.id ?? '';
  const [from, to] = [now().subtract(REMEMBERED_DAYS, 'days'), now()];
  const guidesRead = getGuidesRead(InsightStore.getAllFeedItems(userId, TextUtils.getDayRange(from, to)));
  return { userId, from: from.dayKey(), to: to.dayKey(), guidesRead };
}

export default function GuidesScreen({ navigation }: ScreenProps<'Guides'>) {
  const styles = sheet();
  const { userId, from, to, guidesRead } = useStableStores(STORES, buildGuidesState, []);
  // Waits for a signed-in user, because without a viewer `userId` is empty and there is nobody to
  // fetch for.
  useDelayedFetches([[0, () => InsightActionCreators.fetchXFeedItems(userId, from, to, true)]], {
    when: Boolean(userId),
  });

  // The same lookup returns the title, or the address if its second argument is true. A key that
  // lacks either one opens nothing.
  const open = (key: string) => {
    const [title, url] = [TextUtils.getGuideInfo(key), TextUtils.getGuideInfo(key, true)];
    if (title && url) navigation.navigate('Content', { url, title, from: 'guides' });
  };

  // The first render covers three rows, which are the heading and two long guides. The others
  // follow at most two at a time, as their large pictures make them costly.
  return (
    <Screen>
      <ScreenHeader title="Science Guides" />
      <List
        padded
        bounces={false}
        data={ROWS}
        keyExtractor={keyOf}
        renderItem={({ item }) => <GuidesRow row={item} guidesRead={guidesRead} onOpen={open} />}
        initialNumToRender={3}
        maxToRenderPerBatch={2}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

type Open = (key: string) => void;

/**
 * The test for `heading` looks at the row itself. A long guide has its heading inside `topic`, so
 * it does not match there. What remains after both tests is a pair.
 */
function GuidesRow({ row, guidesRead, onOpen }: { row: Row; guidesRead: SeenContent; onOpen: Open }) {
  const styles = useSheet(sheet);
  if ('topic' in row) return <TopicCard topic={row.topic} guidesRead={guidesRead} onOpen={onOpen} />;
  if ('heading' in row)
    return (
      <Text role="heading" style={styles.section}>
        {row.heading}
      </Text>
    );
  // `guidesRead` is indexed by the title of a guide, not by its key, hence the lookup of the title
  // first.
  return (
    <View style={styles.tiles}>
      {row.pair.map((tile) => (
        <GuideTile
          key={tile[1]}
          tile={tile}
          readAt={guidesRead[TextUtils.getGuideInfo(tile[1]) ?? '']}
          onOpen={onOpen}
        />
      ))}
    </View>
  );
}

/** `raised` extends the picture beyond the top edge, so that the text at the bottom does not cover its subject. */
function Cover({ file, raised }: { file: string; raised: number }) {
  const styles = useSheet(sheet);
  // The card or tile around it hides its overflow, which cuts off the raised part of the picture.
  // The gradient comes after the picture so that it darkens it, and callers put their text after
  // both.
  return (
    <>
      <RemoteImage
        source={{ uri: mediaAddress(`images/academy/covers/${file}`) }}
        resizeMode="cover"
        style={[fill, { top: -raised }]}
      />
      <Picture name="gradients/gradient_bottom.png" tint="#02070b" style={styles.shade} />
    </>
  );
}

/**
 * The cover continues at the part that `nextGuidePart` picks from what was read, while a circle
 * opens its own part whether or not it was read.
 */
function TopicCard({ topic, guidesRead, onOpen }: { topic: LongGuideCard; guidesRead: SeenContent; onOpen: Open }) {
  const styles = useSheet(sheet);
  const { guide, cover, heading, line, note, circles, color } = topic;
  // Needed only on circles that were read, since these are filled with the guide's colour.
  const ink = textColorOn(color);
  return (
    <View style={styles.topic}>
      <Touchable
        label={heading}
        onPress={() => onOpen(guidePartKey(guide, nextGuidePart(guide, guidesRead)))}
        style={styles.cover}
      >
        <Cover file={cover} raised={64} />
        <Text style={styles.heading}>{heading}</Text>
        <Text style={styles.line}>{line}</Text>
      </Touchable>
      <Text style={styles.note}>{note}</Text>
      <View style={styles.circles}>
        {Array.from({ length: circles }, (_, index) => index + 1).map((part) => {
          // Parts count from 1, so index 0 becomes part 1 in the key, the label and the circle.
          const key = guidePartKey(guide, part);
          // The state goes into the label as well as the colour, because a screen reader cannot
          // convey the colour.
          const read = isGuideRead(key, guidesRead);
          return (
            <Touchable
              key={key}
              label={`${heading}, part ${part}${read ? ', read' : ''}`}
              hitSlop={3}
              onPress={() => onOpen(key)}
              style={[styles.circle, read && { backgroundColor: color }]}
            >
              <Text style={[styles.part, read && { color: ink }]}>{part}</Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Marks the tile as read only if `readAt` is present. The badge then takes up room at the bottom,
 * so the picture is raised by 44 to keep its subject visible.
 */
function GuideTile({
  tile: [label, key, cover],
  readAt,
  onOpen,
}: {
  tile: ShelfGuide;
  readAt?: DateTime;
  onOpen: Open;
}) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={() => onOpen(key)} style={styles.tile}>
      <Cover file={cover} raised={readAt ? 44 : 0} />
      <Text style={styles.label}>{label}</Text>
      {readAt && (
        <View style={styles.read}>
          <Picture name="check.png" style={styles.check} />
          <FittedText style={styles.readText}>{`Read ${TextUtils.measureTimestamp(readAt)}`}</FittedText>
        </View>
      )}
    </Touchable>
  );
}

/**
 * Two tiles of 48% leave a gap of 4% between them, and a single tile in a row stays on the left.
 * The height follows from the width: a tile 176 wide is 200 high.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { gap: 14 },
  section: { ...text.overline, marginTop: 12 },
  shade: { ...fill, opacity: 0.92 },
  topic: { borderRadius: 18, overflow: 'hidden', backgroundColor: colors.card },
  cover: { minHeight: 250, justifyContent: 'flex-end', padding: 16, gap: 2 },
  heading: { ...text.value, ...textShadow(0.5) },
  line: { ...text.detail, ...textShadow(0.5), color: paleBlue(0.92) },
  note: { ...text.caption, color: colors.textMuted, paddingHorizontal: 16, paddingTop: 12 },
  circles: { ...rowStyle(ifSmall(4, 6)), flexWrap: 'wrap', padding: 16, paddingTop: 12 },
  circle: { ...centred, ...circle(ifSmall(28, 33)), backgroundColor: paleBlue(0.09) },
  part: { ...text.label, fontSize: 15, color: colors.textMuted },
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    width: '48%',
    aspectRatio: 0.88,
    justifyContent: 'flex-end',
    padding: ifSmall(9, 12),
    gap: 6,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.card,
  },
  label: { ...text.heading, ...textShadow(0.5), fontSize: ifSmall(17, 20) },
  read: {
    ...rowStyle(4),
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 11,
    paddingHorizontal: ifSmall(6, 8),
    paddingVertical: 3,
    backgroundColor: DONE_BACKGROUND,
  },
  check: iconStyle(12),
  readText: { ...text.caption, flexShrink: 1, fontSize: ifSmall(11, 12), color: colors.text },
}));
