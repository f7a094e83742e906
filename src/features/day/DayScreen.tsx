/*
 * Puts together the screen of one day: header, content, and a tab bar when one applies.
 * `useDisplayedDay` supplies both the state to draw and `getDay`, which the press handlers, the
 * stepwise loading on opening and the refetching of stale data share. The state from the first
 * decides whether a spinner or the tabs are drawn.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { isIos } from '@/platform/os';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { ThemeProvider } from '@/shared/styling';
import { Spinner } from '@/shared/ui';
import { DayTabs } from './DayTabs';
import { useDisplayedDay } from './displayedDay';
import { createDayHandlers } from './handlers';
import { DayHeader } from './header/DayHeader';
import { loadDayInSteps } from './opening';
import { fetchDay } from './requests';
import { dayScreenSheet } from './styles';
import { DayTabBar } from './tabbar';

/** One day of a user. */
export default function DayScreen(props: ScreenProps<'Day'>) {
  // Without a date there is nothing to load. The check is made here and not in `Day`, whose hooks
  // have to run on every render.
  if (!props.date) return null;
  // Opening the same date for another user reuses this screen with new params, so the key resets its state.
  return <Day key={props.guest?.id} {...props} />;
}

function Day(props: ScreenProps<'Day'>) {
  const [day, getDay] = useDisplayedDay(props);
  // The initializer runs once, so the handlers keep their identity across renders. They are given
  // `getDay` and not `day`, which would stay at the values of the first render.
  const [handlers] = useState(() => createDayHandlers(getDay));
  useOnOpened(() => loadDayInSteps(getDay));
  useRefetchWhenStale(() => fetchDay(getDay));

  const { data, date, guest, light, preload, initialDelay, switching } = day;
  const styles = dayScreenSheet(light);
  // A day whose data is already in the store needs no waiting. Otherwise the spinner stays until
  // `initialDelay` is set, after which the tabs are drawn even without data and can show that it
  // is missing.
  const arrived = data.fetched || initialDelay;
  // The tab bar appears after the opening animation. When the user switches between days, it is there at once, so that its
  // arrows can be pressed repeatedly.
  const hasTabBar = (!preload || switching) && !(guest && data.isNutritionist);
  // Places need both iOS and a user who has them. This decides on the Places tab as well as on the
  // map in the header, which also needs at least one visit.
  const tracked = isIos && data.hasPlaces;
  return (
    <ThemeProvider light={light}>
      <View style={styles.screen}>
        <NavigationBarStyle light={light} />
        <DayHeader
          date={date}
          daysAgo={data.daysAgo}
          light={light}
          viewer={data.viewer}
          guest={guest}
          showMap={arrived && tracked && data.visits.length > 0}
          handleBackPress={handlers.handleBackPress}
        />
        <View style={styles.content}>
          <Picture name="gradients/gradient_top.png" style={styles.sky} />
          {preload || !arrived ? <Spinner fill /> : <DayTabs day={day} handlers={handlers} />}
          <Picture name="gradients/gradient_top.png" style={styles.mist} />
        </View>
        <Picture name="gradients/gradient_bottom.png" style={styles.edge} />
        {hasTabBar && (
          <DayTabBar
            selected={day.tab}
            light={light}
            previousDay={day.previousDay}
            nextDay={data.isToday ? undefined : day.nextDay}
            isToday={data.isToday}
            tw={data.tw}
            hasPlaces={tracked}
            placesUnidentified={data.unidentifiedCount}
            showFood={data.foodTrackingStrategy !== 'off'}
            foodBubble={data.isComplete ? data.mealsMissing : 0}
            handleTabPress={handlers.handleTabPress}
            handleDayPaginationPress={handlers.handleDayPaginationPress}
          />
        )}
      </View>
    </ThemeProvider>
  );
}
