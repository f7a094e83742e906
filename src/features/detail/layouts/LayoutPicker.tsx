/*
 * Draws the horizontal strip of layouts that the user can choose from, and scrolls it to the
 * selected one. The list comes from the card's data, with an extra entry while a photo can be
 * deleted. The scroll position and the last handled selection live in refs, so updating them
 * causes no render. After each render an effect compares the selection and the number of entries
 * with those refs and scrolls if either has changed.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { isIos } from '@/platform/os';
import { CardLayoutHelpers } from '@/shared/cards';
import { useOnOpened } from '@/shared/navigation';
import { bold, defineSheet, textStyle, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { generateKey, type LayoutPickerProps, type LayoutStripEntry } from './entries';
import { LayoutPodHeader, LayoutThumbnail, type OnLayoutPress } from './LayoutThumbnail';
import { getLayoutList } from './lists';
import { ENTRY_WIDTHS, isInView, LAYOUT_STRIP_MARGIN, scrollOffsetFor } from './position';

const { windowWidth } = getSizes();
const { isTightenedLayout, isZoomedLayout } = CardLayoutHelpers;

interface Props {
  card: LayoutPickerProps;
  layout: LayoutKey;
  id?: string;
  justDeletedPhoto: boolean;
  onLayoutPress: OnLayoutPress;
  deletePhoto: () => void;
}

/** The strip under the card: every layout that its data can fill. */
export const LayoutPicker = memo(function LayoutPicker(props: Props) {
  const { card, layout, id, justDeletedPhoto, onLayoutPress, deletePhoto } = props;
  const styles = useSheet(sheet);
  const layouts = useMemo(() => getLayoutList(card), [card]);
  // The justDeletedPhoto flag hides the delete block at once, even while the card still holds the
  // uri of the processed photo.
  const removable = card.image?.processedUri && !justDeletedPhoto;
  // The extra entry draws nothing in the tab list; its block is rendered after the tabs. It is in
  // the array so that the position helpers know of it and so that adding or removing a photo
  // changes the count that the effect watches.
  const entries: LayoutStripEntry[] = removable ? [...layouts, { layoutType: 'remove', key: 'remove_photo' }] : layouts;
  const selectedKey = generateKey(layout, id);

  const strip = useRef<ScrollView>(null);
  const offset = useRef(0);
  // Does nothing if the selected entry is already in view, unless the caller insists. The previous
  // key is handed to scrollOffsetFor along with the new one.
  function showSelected(previousKey?: string, evenIfInView = false) {
    if (!evenIfInView && isInView(entries, selectedKey, offset.current, windowWidth)) return;
    strip.current?.scrollTo({ x: scrollOffsetFor(entries, selectedKey, previousKey, windowWidth), animated: true });
  }
  useOnOpened(showSelected);
  const before = useRef({ key: selectedKey, count: entries.length });
  // There is no dependency list on purpose: the effect runs after every render and does its own
  // comparison with the values saved in before.
  useEffect(() => {
    const { key, count } = before.current;
    // Some maps have variants that are zoomed in or out. They are selected with buttons in the screen's header, and have no
    // entries in the strip. So the strip doesn't scroll when a variant is selected.
    const isVariant = isTightenedLayout(layout) || isZoomedLayout(layout);
    // A variant keeps the old count. If the count goes from 8 to 9 while a variant is selected,
    // the difference is still there when a normal layout is selected next, and the strip scrolls
    // then.
    before.current = { key: selectedKey, count: isVariant ? count : entries.length };
    if (!isVariant && (key !== selectedKey || count !== entries.length)) showSelected(key, count !== entries.length);
  });

  return (
    <ScrollView
      ref={strip}
      horizontal
      removeClippedSubviews={!isIos}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
      }}
      style={styles.strip}
      contentContainerStyle={styles.entries}
    >
      <View role="tablist" removeClippedSubviews={!isIos} style={styles.tabs}>
        {entries.map(({ key, ...entry }) => {
          // The key is taken out of the entry because React doesn't accept it in a spread as a
          // normal prop, so it is passed on its own.
          if (entry.layoutType === undefined)
            return (
              <LayoutThumbnail key={key} {...entry} selected={key === selectedKey} onLayoutPress={onLayoutPress} />
            );
          if (entry.layoutType === 'pod') return <LayoutPodHeader key={key} {...entry} onLayoutPress={onLayoutPress} />;
          return entry.layoutType === 'endpod' && <View key={key} style={styles.podEnd} />;
        })}
      </View>
      {removable ? (
        <View style={styles.remove}>
          <Text style={styles.added}>Added photo!</Text>
          <Button label="Delete Photo" small kind="secondary" pressedStyle={styles.deleting} onPress={deletePhoto} />
        </View>
      ) : null}
    </ScrollView>
  );
});

/**
 * The width and right margin of podEnd add up to ENTRY_WIDTHS.endpod. Change them together, or the
 * drawn strip no longer matches the shared widths.
 */
const sheet = defineSheet(({ colors }) => ({
  strip: { flexGrow: 0 },
  entries: { paddingHorizontal: LAYOUT_STRIP_MARGIN },
  tabs: { flexDirection: 'row' },
  podEnd: {
    width: 10,
    marginRight: ENTRY_WIDTHS.endpod - 10,
    marginVertical: 16,
    borderRightWidth: 1,
    borderColor: colors.hairline,
  },
  remove: { alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 12 },
  added: textStyle(bold, 15, colors.text),
  deleting: { backgroundColor: colors.bad },
}));
