import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { isIos } from '@/platform/os';
import { type ScreenProps, useOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { actionsOf, type DayActions } from './actions';
import { DayFoodTab } from './food';
import { DayHeader } from './header';
import { type OpenDay, useOpenDay } from './openDay';
import { handleOpened } from './opening';
import { skyColor, styles } from './styles';
import { DayTabBar } from './tabbar';
import { DayHabitsTab, DayMindTab, DayPlacesTab, DayReportTab } from './tabs';

/** One day of somebody's life. */
export default function DayScreen(props: ScreenProps<'Day'>) {
  if (!props.date) return null;
  // The same day of somebody else comes as new parameters of the entry that is there.
  return <Day key={props.guest?.id} {...props} />;
}

function Day(props: ScreenProps<'Day'>) {
  const [day, getDay] = useOpenDay(props);
  const [actions] = useState(() => actionsOf(getDay));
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
        handleBackPress={actions.handleBackPress}
      />
      <View style={styles.content}>
        <Picture name="gradients/gradient_top.png" tint={skyColor(light)} style={styles.sky} />
        {preload || !arrived ? (
          <ActivityIndicator size="small" color={light ? 'rgba(0,0,0,0.33)' : '#5f7884'} style={styles.loading} />
        ) : (
          <Tab day={day} actions={actions} />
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
          handleTabPress={actions.handleTabPress}
          handleDayPaginationPress={actions.handleDayPaginationPress}
        />
      )}
    </View>
  );
}

function Tab({ day, actions }: { day: OpenDay; actions: DayActions }) {
  // Each tab takes from the day what it needs.
  const props = { ...day, ...day.data, ...actions };
  switch (day.tab) {
    case 'overview':
      return <DayReportTab day={day} actions={actions} />;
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
