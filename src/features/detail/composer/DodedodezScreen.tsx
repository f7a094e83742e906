/*
 * Runs the composer: it owns the design, the open tab, the add menu, the drag position and the
 * progress of a save. Choosing a background on the first tab stores it, switches to the elements
 * tab and may start placing a first element. From there an element is pending until it is added or
 * removed, and only one can be pending at a time. Saving goes through a flag: a render without
 * controls comes first, then a timer takes the snapshot of the canvas, and a second timer brings
 * the controls back.
 */
import { memo, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { alert } from '@/platform/alert';
import { IsViewCapturedContext } from '@/platform/capture/IsViewCapturedContext';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useTimers } from '@/shared/hooks/useTimers';
import type { RouteParams, StackResetProps } from '@/shared/navigation';
import { ShareHelpers } from '@/shared/share';
import { circle, defineSheet, dropShadow, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { BackButton, Button, Page, Screen, Touchable } from '@/shared/ui';
import { useWorkoutDelete } from '../data/workout';
import { DodedodezAddMenu } from './DodedodezAddMenu';
import { DodedodezBackground } from './DodedodezBackground';
import { DodedodezBackgroundPicker } from './DodedodezBackgroundPicker';
import { DodedodezForeground, useDrag } from './DodedodezForeground';
import {
  type Background,
  BLANK_DESIGN,
  DESIGN_ELEMENTS,
  type ElementSlug,
  isPlaced,
  placePendingElement,
  withBackground,
} from './design';
import { useComposerData, useGallery } from './useComposerData';

/**
 * Each pair is the value kept in state and the title shown. `as const` keeps the literal strings,
 * from which `Tab` is derived, so a new tab is added here.
 */
const TABS = [
  ['background', 'Background'],
  ['foreground', 'Elements'],
] as const;
type Tab = (typeof TABS)[number][0];

/** Before a snapshot is taken, the canvas re-renders without its controls. This is the time for it, in milliseconds. */
const REDRAW = 42;
const SAVED =
  'Image added to your phone in the Quorvel album!\n\nYou can post it from your photos to your story, in a message, or anywhere else...';

/** Turns a workout into a portrait picture: a background, and elements that the user places on it. */
export default function DodedodezScreen({
  id,
  type,
  ownerId,
  resetToHome,
}: RouteParams['Dodedodez'] & Pick<StackResetProps, 'resetToHome'>) {
  const styles = sheet(false);
  const data = useComposerData({ id, type, ownerId });
  const assets = useGallery(data?.startTime, data?.endTime);
  const [tab, setTab] = useState<Tab>('background');
  const [design, setDesign] = useState(BLANK_DESIGN);
  const [showAddMenu, setShowAddMenu] = useState(false);
  const drag = useDrag();
  const designing = tab === 'foreground';

  const handleAddElement = useCallback(
    (slug: ElementSlug) => {
      // Moves the shared drag position before the element becomes pending, so that its first
      // render is at its own anchor and not where the previous element was left. Callers must make
      // sure that the slug isn't placed yet, because slugs serve as React keys.
      drag.moveTo(DESIGN_ELEMENTS[slug].anchor);
      setDesign((before) => ({ ...before, pending: slug }));
      setShowAddMenu(false);
    },
    [drag],
  );
  const handleMenuChoice = useCallback(
    (slug: ElementSlug) =>
      isPlaced({ items: design.items }, slug)
        ? alert('Already added!', 'Select another element')
        : handleAddElement(slug),
    [design.items, handleAddElement],
  );
  // Reads the position at the time of the press, since the design doesn't hold it during a drag.
  // Without a pending element, `placePendingElement` returns the design unchanged.
  const handleAddPress = useCallback(() => {
    const at = drag.position();
    setDesign((before) => placePendingElement(before, at));
    setShowAddMenu(false);
  }, [drag]);
  const handleCancelPress = useCallback(() => setDesign((before) => ({ ...before, pending: undefined })), []);
  // Goes back to the watermark alone, and keeps the background and any pending element.
  const handleClearAll = useCallback(() => setDesign((before) => ({ ...before, items: BLANK_DESIGN.items })), []);

  // With a pending element, the button places it and opens the menu for the next one; otherwise it
  // toggles the menu. The order matters: `handleAddPress` closes the menu, and the later
  // `setShowAddMenu` overrides that. `design` is still the value of this render, so `pending` is
  // set in both lines.
  function handleAddMenuPress() {
    if (design.pending) handleAddPress();
    setShowAddMenu(Boolean(design.pending) || !showAddMenu);
  }
  function handleLayoutPress(background: Background, photo?: string) {
    const workout = { points: data?.points.length ?? 0, heartrates: data?.heart.count ?? 0 };
    // `starter` is split off so that it isn't stored in the design. It goes through
    // `handleAddElement` below, whose updater runs on top of `next`. For example, a dark map on a
    // blank design makes `basics` pending at its anchor.
    const { starter, ...next } = withBackground(design, background, photo, workout);
    setDesign(next);
    setTab('foreground');
    if (starter) handleAddElement(starter);
  }

  const canvas = useRef<View>(null);
  const timers = useTimers();
  const [startedSave, setStartedSave] = useState(false);
  const [saved, setSaved] = useState(design);
  // Compares by identity, and an edit creates a new design object, so a change after a save counts
  // as unsaved again. A length of 1 is the watermark alone, which isn't worth holding on to.
  usePreventReload(design.items.length > 1 && design !== saved);
  // Reads the design of the latest render without making it a dependency of the effect below. As a
  // dependency, a change of design during a save would run the effect again and schedule a second
  // snapshot.
  const noteSaved = useEffectEvent(() => setSaved(design));
  // Runs after the render in which `startedSave` became true, so the delay starts once the
  // controls are already left out. When the flag goes back to false, the effect runs again and
  // returns at once.
  useEffect(() => {
    if (!startedSave) return;
    timers.after(REDRAW, async () => {
      try {
        // The output has the same 9:16 shape as the canvas, so nothing is stretched: a window 360
        // wide gives a canvas of 360 by 640, which is enlarged three times.
        await ShareHelpers.saveViewSnapshotToGallery(canvas, { width: 1080, height: 1920 });
        noteSaved();
        alert('Photo saved', SAVED);
      } catch (error) {
        console.log('The picture was not saved to the gallery', error);
        alert('There was a problem saving your image.');
      }
      // Reached after a failure as well as after a success. Without it, the controls would stay
      // hidden and another press on Save would set a flag that is already true.
      timers.after(REDRAW, () => setStartedSave(false));
    });
  }, [startedSave, timers]);
  // On the background tab the canvas shows the picker instead of the picture, so there is nothing
  // to save yet.
  const handleSavePress = useCallback(
    () => (designing ? setStartedSave(true) : alert('Set up your design before saving!')),
    [designing],
  );

  const { deleting, deleteWorkout } = useWorkoutDelete(data?.viewer.id ?? '', data?.sport, type);
  const handleDeletePress = () =>
    deleteWorkout(() => {
      alert('This workout has been deleted', 'Pull to refresh to make sure you are seeing only the latest data.');
      resetToHome();
    });

  // The canvas shows either the picker or the picture, and stays empty until the data has loaded.
  // The add button and its menu are placed beside the canvas, not inside it, and are also taken
  // away during a save.
  return (
    <Screen light={false} background="#101b27">
      {/* The page doesn't scroll while an element can be dragged. */}
      <Page bounces={false} scrollEnabled={!(designing && design.pending)} showsVerticalScrollIndicator={false}>
        <DodedodezHeader tab={tab} itemCount={design.items.length} onTabPress={setTab} onSavePress={handleSavePress} />
        <View style={styles.sheet}>
          <View ref={canvas} collapsable={false} testID="canvas" style={styles.canvas}>
            {data && !designing && (
              <DodedodezBackgroundPicker
                data={data}
                assets={assets}
                deleting={deleting}
                onLayoutPress={handleLayoutPress}
                onDeletePress={handleDeletePress}
              />
            )}
            {data && designing && (
              <IsViewCapturedContext value>
                <DodedodezBackground data={data} background={design.background} photo={design.backgroundPhoto} />
                <DodedodezForeground
                  data={data}
                  design={design}
                  drag={drag}
                  startedSave={startedSave}
                  onAddPress={handleAddPress}
                  onCancelPress={handleCancelPress}
                />
              </IsViewCapturedContext>
            )}
          </View>
          {data && designing && !startedSave && (
            <>
              <Touchable
                label="Add an element"
                aria-expanded={showAddMenu}
                onPress={handleAddMenuPress}
                style={styles.plus}
              >
                <Text style={styles.plusSign}>{showAddMenu ? '×' : '+'}</Text>
              </Touchable>
              {showAddMenu && !design.pending && (
                <DodedodezAddMenu data={data} items={design.items} onAdd={handleMenuChoice} onClear={handleClearAll} />
              )}
            </>
          )}
        </View>
      </Page>
    </Screen>
  );
}

interface HeaderProps {
  tab: Tab;
  /**
   * Counts the watermark too, so 1 means that the user hasn't added anything, and Save is
   * highlighted from 2 on.
   */
  itemCount: number;
  onTabPress: (tab: Tab) => void;
  onSavePress: () => void;
}

const DodedodezHeader = memo(function DodedodezHeader({ tab, itemCount, onTabPress, onSavePress }: HeaderProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.header}>
      <BackButton close />
      <View role="tablist" style={styles.tabs}>
        {TABS.map(([key, title]) => (
          <Touchable
            key={key}
            label={title}
            role="tab"
            aria-selected={key === tab}
            onPress={() => onTabPress(key)}
            style={[styles.tab, key === tab && styles.openTab]}
          >
            <Text style={[styles.tabTitle, key === tab && styles.openTabTitle]}>{title}</Text>
          </Touchable>
        ))}
      </View>
      <Button label="Save" small kind={itemCount > 1 ? 'primary' : 'secondary'} onPress={onSavePress} />
    </View>
  );
});

/**
 * Read once when the module loads, so the canvas keeps this width if the window changes later.
 */
const { windowWidth } = getSizes();

/**
 * `canvas` has a fixed 16:9 height for its width and hides overflow, so an element dragged past
 * the edge is cut off there, as it is at the border of a picture.
 */
const sheet = defineSheet(({ colors }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 62, paddingHorizontal: ifSmall(8, 12) },
  tabs: { flex: 1, flexDirection: 'row', alignSelf: 'flex-end', justifyContent: 'center' },
  tab: {
    height: 50,
    paddingTop: 9,
    paddingHorizontal: ifSmall(10, 16),
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
  },
  openTab: { backgroundColor: '#000' },
  tabTitle: textStyle(medium, ifSmall(14, 16), colors.textMuted, 20),
  openTabTitle: { color: colors.text },
  sheet: { flexGrow: 1, backgroundColor: '#000' },
  canvas: { width: windowWidth, height: (windowWidth * 16) / 9, overflow: 'hidden', backgroundColor: '#000' },
  plus: {
    ...circle(50),
    ...dropShadow(0.4, 3, 10),
    position: 'absolute',
    top: 30,
    left: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.selected,
  },
  plusSign: { ...textStyle(medium, 34, colors.onSelected, 40), marginTop: -5 },
}));
