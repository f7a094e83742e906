/*
 * Chooses what fills the day screen below its header, and hands each tab its part of the day's
 * state and handlers. The report and the other tabs take separate paths: `PersistentReport` keeps
 * the report alive once it was seen, while `OtherTab` draws only the selected one of the rest and
 * goes away when another is chosen. Nothing is loaded or stored here apart from the memory of
 * whether the report was shown.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/time';
import { invisible } from '@/shared/styling';
import { Deferred } from '@/shared/ui';
import type { DisplayedDay } from './displayedDay';
import type { DayHandlers } from './handlers';
import { DayFoodTab } from './tabs/food/DayFoodTab';
import { DayHabitsTab } from './tabs/habits/DayHabitsTab';
import { DayMindTab } from './tabs/mind/DayMindTab';
import { DayReportTab } from './tabs/overview/DayReportTab';
import { DayPlacesTab } from './tabs/places/DayPlacesTab';

/**
 * Compared with the full hour, so 11:59 still counts as morning and 12:00 doesn't.
 */
const NOON = 12;

interface Props {
  day: DisplayedDay;
  handlers: DayHandlers;
}

/** Renders the selected tab. The report stays mounted behind the other tabs. */
export function DayTabs({ day, handlers }: Props) {
  const { data } = day;
  // On the report's own tab this renders nothing. On the others, the key given to `Deferred` below
  // makes each tab start afresh, so one tab's deferred content isn't carried over to the next.
  const other = <OtherTab day={day} handlers={handlers} />;
  return (
    <>
      <PersistentReport shown={day.tab === 'overview'}>
        <DayReportTab
          date={day.date}
          dayEnd={day.dayEnd}
          isToday={data.isToday}
          title={data.title}
          viewer={data.viewer}
          guest={day.guest}
          light={day.light}
          tw={data.tw}
          data={data}
          loading={!day.initialDelay}
          refreshing={day.refreshing}
          isError={day.isError}
          why={day.why}
          startedSleepSave={day.startedSleepSave}
          handlers={day.guest ? readingHandlers(handlers, data.coach) : handlers}
        />
      </PersistentReport>
      {/* The journal isn't deferred: it has a text field, in which typing has to show at once. */}
      {day.tab === 'journal' ? other : <Deferred key={day.tab}>{other}</Deferred>}
    </>
  );
}

/** Another user's day is read-only. Its workouts can be opened, but its meals only by a coach. */
function readingHandlers({ handleRefresh, handleWorkoutPress, handleMealPress }: DayHandlers, coach: boolean) {
  // The report gets no other handler for a guest, so it has nothing to call for saving a night or
  // opening sleep details. A handler that is added to the report later stays unavailable on
  // another user's day until it is listed here.
  return { handleRefresh, handleWorkoutPress, handleMealPress: coach ? handleMealPress : undefined };
}

/**
 * Once shown, the report stays mounted behind the other tabs: remounting would load the web pages of all its charts again.
 */
function PersistentReport({ shown, children }: { shown: boolean; children: ReactNode }) {
  // Starts as false when the screen opens on another tab, for example the journal. The report then
  // costs nothing until it is first selected.
  const [wasShown, setWasShown] = useState(shown);
  // Setting state while rendering makes React render this component again at once, before its
  // children. The condition keeps that from repeating. Nothing sets the state back to false, which
  // is what keeps the report mounted.
  if (shown && !wasShown) setWasShown(true);
  if (!wasShown) return null;
  // The hidden report keeps its place and size under the other tab. `aria-hidden` takes it away
  // from screen readers too, and `paused` holds back its deferred updates until it is shown again.
  return (
    <View aria-hidden={!shown} style={[StyleSheet.absoluteFill, !shown && invisible]}>
      <Deferred paused={!shown}>{children}</Deferred>
    </View>
  );
}

/**
 * Passes the handlers on whole, even for a guest, as `readingHandlers` only applies to the report.
 * Places, journal and habits get `guest` to tell whose day it is, and food gets `self` and `coach`
 * instead.
 */
function OtherTab({ day, handlers }: Props) {
  const { data, date, guest, light } = day;
  switch (day.tab) {
    // Places have an error state of their own, `hasPlacesError`, so a failure of the main data
    // doesn't mark this tab as failed.
    case 'places':
      return (
        <DayPlacesTab
          date={date}
          guest={guest}
          light={light}
          viewer={data.viewer}
          title={data.title}
          hasPlaces={data.hasPlaces}
          visits={data.visits}
          mergedActivity={data.mergedActivity}
          places={data.places}
          travels={data.travels}
          weather={data.weather}
          initialDelay={day.initialDelay}
          isError={day.hasPlacesError}
          refreshing={day.refreshing}
          showMap={day.showMap}
          placeSelected={day.placeSelected}
          handleVisitPress={handlers.handleVisitPress}
          handleTravelPress={handlers.handleTravelPress}
          handlePlaceSelect={handlers.handlePlaceSelect}
          handlePlaceDeselect={handlers.handlePlaceDeselect}
          handleFullscreenMapPress={handlers.handleFullscreenMapPress}
          handleRefresh={handlers.handleRefresh}
        />
      );
    case 'journal':
      return (
        <DayMindTab
          date={date}
          guest={guest}
          light={light}
          isToday={data.isToday}
          moods={data.moods}
          journalItems={data.journalItems}
          request={day.journalRequest}
          refreshing={day.refreshing}
          writingPost={day.writingPost}
          compose={day.compose}
          savingJournal={day.write.isBusy('journal')}
          handleMoodPress={handlers.handleMoodPress}
          handleJournalAddPress={handlers.handleJournalAddPress}
          handleComposeChange={handlers.handleComposeChange}
          handleJournalSubmitPress={handlers.handleJournalSubmitPress}
          handleRefresh={handlers.handleRefresh}
        />
      );
    // An error shows only if loading failed and the day isn't complete. Today at 9:00 with four
    // known goals, the list is shown in spite of a failure. At 14:00, or when `totalCount` is zero
    // or missing, the same failure shows as an error.
    case 'habits':
      return (
        <DayHabitsTab
          date={date}
          guest={guest}
          light={light}
          viewer={data.viewer}
          isToday={data.isToday}
          daysAgo={data.daysAgo}
          reached={data}
          isComplete={data.isComplete}
          goalTodos={data.goalTodos}
          weight={data.weight}
          attributes={data.attributes}
          habitLogs={data.habitLogs}
          foodTrackingStrategy={data.foodTrackingStrategy}
          // In the morning, known goals are listed even without the day's data, because hardly any can be reached yet. Later,
          // goals that were reached would look open.
          isError={
            day.isError && !data.isComplete && !(data.isToday && now().hour() < NOON && data.goalTodos.totalCount)
          }
          refreshing={day.refreshing}
          navigation={day.navigation}
          handleRefresh={handlers.handleRefresh}
          handleGoalCreatePress={handlers.handleGoalCreatePress}
          handleLabsPress={handlers.handleLabsPress}
          logHabitPress={handlers.logHabitPress}
        />
      );
    case 'food':
      return (
        <DayFoodTab
          date={date}
          viewer={data.viewer}
          self={data.self}
          coach={data.coach}
          isToday={data.isToday}
          isError={day.isError}
          isComplete={data.isComplete}
          why={day.why}
          refreshing={day.refreshing}
          handleRefresh={handlers.handleRefresh}
          meals={data.meals}
          quality={data.quality}
          attributes={data.attributes}
          handleMealPress={handlers.handleMealPress}
          handleMealPressFull={handlers.handleMealPressFull}
          handleFoodBatchPress={handlers.handleFoodBatchPress}
          refetchNutrition={handlers.refetchNutrition}
        />
      );
    // Reached for `overview`, which `DayTabs` draws through `PersistentReport`.
    default:
      return null;
  }
}
