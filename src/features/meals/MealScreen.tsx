/*
 * Shows one meal of one day and coordinates the panels for adding, analyzing and editing its food.
 * What it displays is built from the stores by `buildMealState`; the fetches are started here, and
 * their results come back through those stores. `answer` follows the request for the day itself
 * and decides between spinner, failure and empty meal. Three local states say which panel is open,
 * and the child components set them through callbacks.
 */
import { useCallback, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { fetchFood } from '@/shared/logging';
import type { ScreenProps } from '@/shared/navigation';
import { Deferred, LoadFailure, Page, Screen, Spinner } from '@/shared/ui';
import { DraftPanel } from './adding/DraftPanel';
import { EntryOptions } from './adding/EntryOptions';
import { useAddFood } from './adding/useAddFood';
import { Analysis } from './analysis/Analysis';
import { CoachNotes, Feedback } from './Feedback';
import { GlucoseInsights } from './glucose/GlucoseInsights';
import { MealInsights } from './insights/MealInsights';
import { MealFooter, MealHeader } from './MealHeader';
import { buildMealState, isTimeForMeal, MEAL_STORES } from './mealState';
import type { MealSlot } from './neighbours';
import { CaptionEditor } from './rows/CaptionEditor';
import { FoodRows } from './rows/FoodRows';

const WAITING = { minHeight: 180 };

/**
 * One meal of one day. Typed text is kept in the state of child components, so that typing doesn't re-render the whole
 * screen.
 */
export default function MealScreen(props: ScreenProps<'Meal'>) {
  const { userId, date, dateString, meal, subject, light, navigation } = props;
  const address = { userId, date, dateString, meal, subject };
  const state = useStableStores(MEAL_STORES, () => buildMealState(address), [userId, dateString, meal, subject]);
  const { owner, roles, foodItems } = state;
  // Decided once when the screen mounts, so a meal left open past its time keeps the answer.
  // Switching meals mounts a new screen and decides again.
  const [currentMeal] = useState(() => isTimeForMeal(address));

  // Around June 10 a nutritionist loads June 6 to 14, others May 29 to June 22.
  const reach = roles.isNutritionist ? 4 : 12;
  const [from, to] = [date.subtract(reach, 'days'), date.add(reach, 'days')];
  const loadItems = () => fetchFood(userId, from, to, true);
  const answer = useRequest(() => TarrowActionCreators.fetchTarrowDataByDay(userId, dateString, true));
  // Also handed to `useAddFood`, so that added food appears through the same requests as at
  // opening.
  function loadMeals() {
    loadItems();
    answer.refetch();
    InsightActionCreators.fetchXFeedItems(userId, from.dayKey(), to.dayKey(), true);
  }
  async function loadPlaces() {
    // A coach may have opened the meal with only its owner's id.
    if (!owner.username) await UserActionCreators.getUserById(userId);
    // Read from the store again, because `owner` belongs to the render before the request and
    // would still lack the name.
    const { username } = UserStore.getUserById(userId);
    if (username) PlacesActionCreators.fetchSmartVisitsByDays(userId, username, dateString, dateString, true);
  }
  // Visits to other people's meals aren't logged. The reset undoes the `switching` flag that
  // `onSwitch` gives the new screen.
  function settle() {
    if (roles.self) analytics.logEvent('Meal_screen', { meal });
    navigation.setParams({ switching: false });
  }
  // The food goes first. `settle` is marked as once because a repetition would log the same visit
  // again.
  useDelayedFetches([
    [128, loadMeals],
    [220, loadPlaces],
    [220, settle, 'once'],
  ]);

  const [drafting, setDrafting] = useState(false);
  const [analyzing, setAnalyzing] = useState<string>();
  const [editing, setEditing] = useState<string>();
  // Looked up by id in each render, so the editor gets the current version of the item and
  // disappears when the item is deleted.
  const editingItem = foodItems.find(({ id }) => id === editing);
  const adding = useAddFood({ date, meal }, loadMeals);
  const page = useRef<ScrollView>(null);
  // Keeps its identity between renders, as React's own setters do, so the callbacks for the rows
  // don't change while the screen re-renders.
  const openDraft = useCallback(() => setDrafting(true), []);
  const { bottom } = useInsets();

  const ways = {
    date,
    meal,
    onDayPress() {
      // `id` follows the spread, so the guest has the right id even while the rest of the owner
      // isn't loaded.
      const guest = roles.self ? {} : { guest: { ...owner, id: userId } };
      const day = { date, title: 'day', from: 'food', light, userId, tab: 'food', ...guest };
      navigation.navigate('Day', day);
    },
    onSwitch(slot: MealSlot) {
      const day = { dateString: slot.date.dayKey(), title: slot.date.format('MMMM DD') };
      // Replaces the screen instead of adding one, so that going back leaves the meals however
      // many were visited. June 9 gets the title "June 09".
      navigation.replace('Meal', { ...slot, ...day, userId, light, switching: true });
    },
  };
  const hasItems = foodItems.length > 0;
  // A fast has items but nothing to evaluate. Without insights there is no footer, and the page
  // itself pads the bottom.
  const hasInsights = hasItems && !state.isFast;
  // Until the response arrives, a meal only seems to be empty, and a single press would mark it as skipped.
  const skippable = !answer.isPending && !answer.isError && !hasItems;
  // False for viewers other than the owner, so they get no way to add food. The same element is
  // used below the rows or, in an empty meal, on its own.
  const options = roles.self && (
    <EntryOptions {...{ date, meal, currentMeal, hasItems, skippable, adding }} fts={state.fts} onDraft={openDraft} />
  );

  // After a failed load, an empty meal shows the failure together with the options, so food can
  // still be added. The owner may comment once no analysis is outstanding, coaches and
  // nutritionists at any time. The draft key names owner, day and meal, which keeps an unsent
  // comment with its meal.
  return (
    <Screen light={light} edges="none">
      <Page ref={page} contentContainerStyle={{ paddingBottom: hasInsights ? 0 : bottom + 24 }}>
        <MealHeader
          {...ways}
          firstName={roles.self ? undefined : owner.firstName}
          finished={roles.isNutritionist && state.mealsMissing.length === 0}
        />
        {roles.isNutritionist && hasItems && <CoachNotes notes={state.notes} />}
        {state.subject ? (
          <Feedback
            ownerId={userId}
            subject={state.subject}
            draftKey={`comment on meal ${userId} ${dateString} ${meal}`}
            responses={state.responses}
            mayWrite={roles.isNutritionist || roles.coach || (roles.self && state.mealsMissing.length === 0)}
          />
        ) : null}
        <Deferred>
          {hasItems && (
            <FoodRows
              items={foodItems}
              roles={roles}
              currentMeal={currentMeal}
              options={options}
              onDraft={openDraft}
              onAnalyze={setAnalyzing}
              onEdit={setEditing}
            />
          )}
          {!hasItems && answer.isError && !state.isDayComplete && <LoadFailure {...answer} />}
          {!hasItems && (answer.isPending ? <Spinner style={WAITING} /> : options)}
          {state.bloodsugar.range ? (
            <GlucoseInsights clusters={state.clusters} readings={state.bloodsugar.items?.length ?? 0} />
          ) : null}
          {hasInsights && (
            <MealInsights state={state}>
              <MealFooter {...ways} quiet={state.mealsMissing.length > 0} />
            </MealInsights>
          )}
        </Deferred>
      </Page>

      <Deferred>
        {roles.self && (
          <DraftPanel
            {...{ date, meal, adding }}
            visits={state.visits}
            daysOnX={state.daysOnX}
            open={drafting}
            onClose={() => setDrafting(false)}
          />
        )}
        <Analysis
          state={state}
          ownerId={userId}
          itemId={analyzing}
          onEdit={setEditing}
          onSaved={loadItems}
          onFasting={() => page.current?.scrollTo({ y: 0, animated: true })}
          onClose={() => setAnalyzing(undefined)}
        />
      </Deferred>
      {editingItem && (
        <CaptionEditor
          ownerId={userId}
          item={editingItem}
          mayRate={roles.coach || roles.isNutritionist}
          onClose={() => setEditing(undefined)}
        />
      )}
    </Screen>
  );
}
