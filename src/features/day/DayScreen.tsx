import { useState } from 'react';
import { View } from 'react-native';
import { isIos } from '@/platform/os';
import { type ScreenProps, useOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { Spinner } from '@/shared/ui';
import { type DayHandlers, handlersOf } from './handlers';
import { DayHeader } from './header';
import { type OpenDay, useOpenDay } from './openDay';
import { handleOpened } from './opening';
import { skyColor, styles } from './styles';
import { DayTabBar } from './tabbar';
import { DayFoodTab } from './tabs/food/DayFoodTab';
import { DayHabitsTab } from './tabs/habits/DayHabitsTab';
import { DayMindTab } from './tabs/mind/DayMindTab';
import { DayReportTab } from './tabs/overview/DayReportTab';
import { DayPlacesTab } from './tabs/places/DayPlacesTab';

/** One day of somebody's life. */
export default function DayScreen(props: ScreenProps<'Day'>) {
  if (!props.date) return null;
  // The same day of somebody else comes as new parameters of the entry that is there.
  return <Day key={props.guest?.id} {...props} />;
}

function Day(props: ScreenProps<'Day'>) {
  const [day, getDay] = useOpenDay(props);
  const [handlers] = useState(() => handlersOf(getDay));
  useOpened(() => handleOpened(getDay));

  const { data, date, guest, light, preload, initialDelay, switching } = day;
  const arrived = data.fetched || initialDelay;
  // A paged day takes the place of the one before it: its bar stays under the finger.
  const hasTabBar = (!preload || switching) && !(guest && data.isNutritionist);
  const tracked = isIos && data.hasPlaces;
  return (
    <View style={[styles.screen, light && styles.screenLight]}>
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
        <Picture name="gradients/gradient_top.png" tint={skyColor(light)} style={styles.sky} />
        {preload || !arrived ? (
          <Spinner color={light ? 'rgba(0,0,0,0.33)' : '#5f7884'} style={styles.loading} />
        ) : (
          <Tab day={day} handlers={handlers} />
        )}
        <Picture name="gradients/gradient_top.png" tint={skyColor(light)} style={styles.mist} />
      </View>
      <Picture name="gradients/gradient_bottom.png" tint={light ? '#ffffff' : '#000000'} style={styles.edge} />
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
          foodBubble={arrived ? data.mealsMissing : 0}
          handleTabPress={handlers.handleTabPress}
          handleDayPaginationPress={handlers.handleDayPaginationPress}
        />
      )}
    </View>
  );
}

function Tab({ day, handlers }: { day: OpenDay; handlers: DayHandlers }) {
  // Each tab takes from the day what it needs.
  const props = { ...day, ...day.data, ...handlers };
  switch (day.tab) {
    case 'overview':
      return <DayReportTab day={day} handlers={handlers} />;
    case 'places':
      return <DayPlacesTab {...props} />;
    case 'journal':
      return <DayMindTab {...props} />;
    case 'habits':
      return <DayHabitsTab {...props} />;
    case 'food':
      return <DayFoodTab {...props} />;
    default:
      return null;
  }
}
