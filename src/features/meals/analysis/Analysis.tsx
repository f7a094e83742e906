/*
 * Lets a user determine the nutrients of a food item by searching, editing amounts, repeating an
 * earlier item or marking it as fasting. `Analysis` finds the open item, starts a search for its
 * name and loads the history, while `AnalysisPanel` holds the edits and the current mode. Edits go
 * through `change` into a workspace, and `save` merges them with the latest stored amounts before
 * writing. When a save ends, its callbacks compare the workspace that was saved with the current
 * one, so that later edits aren't lost.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Failure, Outcome } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { askBeforeLeaving } from '@/shared/hooks/useAskBeforeLeaving';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { fetchFood } from '@/shared/logging';
import { ModalPanel } from '@/shared/modal';
import { ThemeProvider } from '@/shared/styling';
import { Button, IconButton, Page } from '@/shared/ui';
import { isAnalyzed } from '../items';
import type { MealDayState } from '../mealState';
import { type AnalysisMode, AnalysisModeButtons } from './AnalysisModeButtons';
import { FoodSearchForm } from './FoodSearchForm';
import { ItemHeader } from './ItemHeader';
import { ItemNutrients } from './ItemNutrients';
import { RepeatList } from './RepeatList';
import { findRepeatableItems } from './repeatableItems';
import { PADDING, PANEL_COLORS, panelStyles } from './styles';
import { type FoodSearch, useFoodSearch } from './useFoodSearch';
import { WorkspaceEditor } from './WorkspaceEditor';
import {
  CLEARED_WORKSPACE,
  hasEdits,
  mergeEdits,
  type Workspace,
  withFastingCalorie,
  withNonZeroCalories,
  withNutrientsOf,
  withoutEdits,
  withPortion,
  withSavedAmounts,
  workspaceOf,
} from './workspace';

interface Props {
  state: MealDayState;
  ownerId: string;
  /** The item whose panel is open. */
  itemId?: string;
  onEdit: (id: string) => void;
  /**
   * Handed to the write action by `save`, not called in this component.
   */
  onSaved: () => void;
  /**
   * Called as soon as "Fasting" is chosen, before the outcome of the save is known.
   */
  onFasting: () => void;
  onClose: () => void;
}

/** Renders the panel of the open item, and keeps the state that has to survive its closing. */
export function Analysis(props: Props) {
  const { state, ownerId, itemId } = props;
  const { isNutritionist } = state.roles;
  // The search is kept here because `AnalysisPanel` is unmounted when no item is open, and its key
  // gives every item a new instance.
  const foodSearch = useFoodSearch(state.roles);
  const item = state.foodItems.find(({ id }) => id === itemId);
  // A ref, because a change of it doesn't need a render. It limits the loading of the history to
  // once while this component is mounted.
  const hasHistory = useRef(false);

  // An effect event sees the current item without being a dependency of the effect. A reloaded
  // item therefore doesn't start the search again; only another `itemId` does.
  const handleStart = useEffectEvent(() => {
    const name = TextUtils.foodName(item?.caption) ?? '';
    // Names of up to two characters aren't searched: "egg" starts a search, "ei" doesn't. Users
    // who aren't nutritionists get no automatic search for an item that somebody has already
    // analyzed.
    if (item && name.length > 2 && (isNutritionist || !item.analyzedBy)) {
      foodSearch.setText(item, name);
      foodSearch.search(item, name);
    }
    if (hasHistory.current) return;
    hasHistory.current = true;
    // Nutritionists get 60 days of earlier food, others 40.
    fetchFood(ownerId, now().subtract(isNutritionist ? 60 : 40, 'days'), now(), !isNutritionist);
  });
  useEffect(() => {
    if (itemId) handleStart();
  }, [itemId]);

  // If the item is deleted on another device, its panel closes.
  return item ? <AnalysisPanel key={item.id} {...props} item={item} foodSearch={foodSearch} /> : null;
}

const { windowWidth, windowHeight } = getSizes();

/**
 * In a window 800 high, a nutritionist's panel is 720 high. For others it is 672 while repeating
 * or searching, which need room for lists, and 576 otherwise.
 */
function sizeOf(mode: AnalysisMode | undefined, isNutritionist: boolean) {
  if (isNutritionist) return { width: windowWidth, height: 0.9 * windowHeight };
  return { width: 0.95 * windowWidth, height: (mode === 'repeat' || mode === 'search' ? 0.84 : 0.72) * windowHeight };
}

/** `opened` is the stored analysis that the workspace started from. Without it, the workspace is a new analysis. */
type Work = { workspace: Workspace; opened?: Workspace };

function AnalysisPanel(props: Props & { item: FoodItem; foodSearch: FoodSearch }) {
  const { state, ownerId, item, foodSearch, onEdit, onSaved, onFasting, onClose } = props;
  const { roles } = state;
  const { busy, choose } = useChoiceWriteRequest();
  /** `source` is where the amounts of the last save come from: the id of an earlier item, "fasting" or "workspace". */
  const [lastSave, setLastSave] = useState<{ source: string; workspace: Workspace }>();
  // Without a mode, an analyzed item shows its nutrients and any other item shows the choice of
  // modes. "edit" shows that choice for an analyzed item too, "search" and "workspace" show the
  // amounts for editing, and "repeat" lists earlier items.
  const [mode, setMode] = useState<AnalysisMode>();
  const analyzed = isAnalyzed(item);
  // Derived from the item in each render, so it follows the store as long as `work` is undefined.
  const stored = workspaceOf(item);
  /** Undefined until an amount is changed here, so that another user's analysis can still arrive and be shown. */
  const [work, setWork] = useState<Work>();
  // Lets `onStored` see the work of the latest render, while its own `work` is still the one from
  // the start of the save.
  const latestWork = useRef(work);
  latestWork.current = work;
  // Without work, both are the stored amounts, so nothing counts as an edit.
  const { workspace, opened } = work ?? { workspace: stored, opened: stored };
  // The start of the time spent on the analysis, which is sent along with the nutrients in
  // seconds.
  const [started, setStarted] = useState(now);
  const isReading = analyzed && !mode;
  const ground = isReading ? PANEL_COLORS.reading : PANEL_COLORS.editing;
  const editsAmounts = mode === 'search' || mode === 'workspace';
  const hasBack = editsAmounts || mode === 'repeat';

  // The first change fixes the stored amounts as the starting point, and later changes keep that
  // `opened`. For an item that wasn't analyzed it stays undefined, so `save` has nothing to merge
  // with. The updater form lets several changes in a row build on each other.
  function change(by: (before: Workspace) => Workspace) {
    const start = { workspace: stored, opened: analyzed ? stored : undefined };
    setWork((before = start) => ({ ...before, workspace: by(before.workspace) }));
  }

  /**
   * When the user repeats an earlier item or chooses "Fasting", the amounts are saved without being added to the workspace
   * first. Otherwise, a retry after a failure would add them twice.
   */
  function save(amounts: Workspace, source = 'workspace') {
    // This is the workspace on the screen, not `amounts`, which may also contain a repeated item.
    // `handleClose` needs it to recognize edits made during the save.
    setLastSave({ source, workspace });
    const seconds = now().diff(started, 'seconds');
    // What is actually written, after merging. `onStored` reads it later, so it has to live
    // outside `store`. Merging starts from `amounts` each time, so a second run doesn't add the
    // edits twice.
    let found = amounts;
    async function store({ id, date }: FoodItem): Promise<Outcome> {
      // The amounts that weren't edited here may have been changed on another device.
      if (opened && !amounts.events) {
        const { fetchEndpointDateRangeData } = TarrowActionCreators;
        // The day has to be loaded first, because the next step reads it from the local store. If
        // loading fails, the save ends here and nothing is written.
        if (!(await fetchEndpointDateRangeData(ownerId, date, date, 'food-item', true)))
          return { ok: false, reason: 'lost' };
        // If the item isn't in the loaded day, `found` keeps the amounts as they were passed in.
        const latest = TarrowStore.getFoodByDay(ownerId, date).food?.find((each) => each.id === id);
        if (latest) found = mergeEdits(workspaceOf(latest), amounts, opened);
      }
      const { viewerId } = roles;
      return TarrowActionCreators.updateFoodNutrients(
        ownerId,
        id,
        withNonZeroCalories(found),
        item,
        seconds,
        viewerId,
        onSaved,
      );
    }
    function onStored() {
      // Each change creates a new object, so the same object means that nothing was changed during
      // the save. This also holds if both are undefined, as when an earlier item is repeated
      // without any edits.
      if (latestWork.current === work) return onClose();
      // Amounts that the user has changed in the meantime are not saved yet, so the panel stays open.
      setWork(
        (last) =>
          last && { workspace: withSavedAmounts(last.workspace, workspace, found), opened: last.opened && found },
      );
    }
    // After other failures the work stays as it is, so the user can simply save again.
    function onFailed({ reason }: Failure) {
      // If only the response was lost, the edits may be stored. An amount that is now changed back is then still an edit.
      if (reason === 'lost' && !amounts.events)
        setWork((last) => (last?.opened ? { ...last, opened: withoutEdits(last.opened, amounts) } : last));
    }
    const options = { alert: 'The nutrients were not saved', onStored, onFailed };
    // `source` tells which choice started the save. `RepeatList` gets the same value while the
    // save is running, to mark the item that was picked.
    choose(`nutrients ${item.id}`, source, () => store(item), options);
  }
  function handleRepeat(earlier: FoodItem) {
    // The sum is passed directly to `save`, so the workspace on the screen stays without the
    // earlier item's amounts.
    if (earlier.nutrients) save(withNutrientsOf(workspace, earlier), earlier.id);
    else alert('Missing nutrition info on this item..');
  }
  function handleFasting() {
    onFasting();
    save(withFastingCalorie(workspace), 'fasting');
  }
  function handleClear() {
    // Leaving out `opened` makes this a new analysis: the next save replaces the stored amounts
    // instead of merging with them. The time spent is counted from here as well.
    setWork({ workspace: CLEARED_WORKSPACE });
    setStarted(now());
  }
  function handleClose() {
    // During a save, only changes made since its start count as unsaved. Otherwise the workspace
    // is compared with what it started from, or with the stored amounts for a new or cleared
    // analysis.
    const saved = busy ? lastSave?.workspace : opened;
    // After "Cancel Analysis", the stored amounts are shown again, and the user has already decided.
    if (!isReading && hasEdits(workspace, saved ?? stored)) askBeforeLeaving(onClose);
    else onClose();
  }

  // "Cancel Analysis" and the back button change only the mode. The work is kept, so the edits are
  // there again when the user returns to the amounts.
  return (
    <ModalPanel
      isVisible
      close={handleClose}
      preventFromEscaping={isIos || roles.isNutritionist}
      useScaleAnimation
      style={[styles.panel, sizeOf(mode, roles.isNutritionist), { backgroundColor: ground }]}
    >
      <ThemeProvider light={false}>
        <Page bounces={false} contentContainerStyle={styles.content}>
          <ItemHeader
            item={item}
            large={roles.isNutritionist}
            ground={ground}
            underBack={hasBack}
            onEdit={() => onEdit(item.id)}
          />
          {hasBack && (
            <IconButton
              label="Other ways to analyze"
              icon="arrows/arrow_left.png"
              onPress={() => setMode('edit')}
              style={styles.back}
            />
          )}
          {editsAmounts && (
            <WorkspaceEditor
              workspace={workspace}
              hadCalories={(item.calories ?? 0) > 0}
              saving={busy}
              onChange={(changed) => change(() => changed)}
              onSave={() => save(workspace)}
              onClear={handleClear}
            />
          )}
          {(mode === 'edit' || (!mode && !analyzed)) && (
            <AnalysisModeButtons
              analyzed={analyzed}
              repeats={findRepeatableItems(item, state.oldFoodItems)}
              onMode={setMode}
              onFasting={handleFasting}
            />
          )}
          {mode === 'search' && (
            <FoodSearchForm
              item={item}
              foodSearch={foodSearch}
              onPortion={(portion) => change((before) => withPortion(before, portion))}
            />
          )}
          {mode === 'repeat' && (
            <RepeatList
              repeats={findRepeatableItems(item, state.oldFoodItems)}
              savingId={busy ? lastSave?.source : undefined}
              onPick={handleRepeat}
              onBack={() => setMode(undefined)}
            />
          )}
          {isReading && (
            <ItemNutrients
              item={item}
              roles={roles}
              ownerName={state.owner.firstName}
              onChange={() => setMode('edit')}
            />
          )}
          {(editsAmounts || mode === 'edit') && (
            <Button
              small
              kind="secondary"
              label="Cancel Analysis"
              onPress={() => setMode(undefined)}
              style={panelStyles.quietButton}
            />
          )}
        </Page>
        <View style={styles.foot}>
          <Button kind="plain" label={analyzed ? 'Done' : 'Cancel'} onPress={handleClose} textStyle={styles.footText} />
        </View>
      </ThemeProvider>
    </ModalPanel>
  );
}

/**
 * The back button lies on top of the header, which learns about it through `underBack`. The
 * panel's size and background aren't set here because they depend on the mode and the role.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: 22, overflow: 'hidden' },
  content: { paddingBottom: 28 },
  back: {
    position: 'absolute',
    top: 10,
    left: PADDING - 4,
    width: 34,
    height: 34,
    backgroundColor: PANEL_COLORS.editing,
  },
  foot: { borderTopWidth: 1, borderColor: 'rgba(255,255,255,0.14)', backgroundColor: PANEL_COLORS.well },
  footText: { color: '#fff' },
});
