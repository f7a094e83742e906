import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { isIos } from '@/platform/os';
import type { ScreenProps } from '@/shared/navigation';
import { useOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { actionsOf, type DayActions } from './actions';
import { DayHeader } from './header';
import { type OpenDay, useOpenDay } from './openDay';
import { handleOpened } from './opening';
import { ReportTab } from './report';
import { styles } from './styles';
import { DayTabBar } from './tabbar';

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

  const { data, date, guest, light, initialDelay } = day;
  const ready = data.fetched || initialDelay;
  const tracked = isIos && data.hasPlaces;
  return (
    <View style={[styles.screen, light && styles.screenLight]}>
      <Picture name="gradients/gradient_radial_top.png" tint={light ? '#dcecf7' : '#0c1f31'} style={styles.glow} />
      <DayHeader
        date={date}
        daysAgo={data.daysAgo}
        light={light}
        viewer={data.viewer}
        guest={guest}
        showMap={ready && tracked && data.visits.length > 0}
        handleBackPress={actions.handleBackPress}
      />
      {day.preload || !ready ? (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={light ? 'rgba(0,0,0,0.33)' : 'rgba(205,225,255,0.5)'} />
        </View>
      ) : (
        <>
          <View style={styles.content}>
            <Tab day={day} actions={actions} />
          </View>
          <Picture name="gradients/gradient_bottom.png" tint={light ? '#ffffff' : '#000000'} style={styles.edge} />
          {!(guest && data.isNutritionist) && (
            <DayTabBar
              selected={day.tab}
              light={light}
              previousDay={date.subtract(1, 'day')}
              nextDay={data.isToday ? undefined : date.add(1, 'day')}
              isToday={data.isToday}
              tw={data.tw}
              hasPlaces={tracked}
              placesUnidentified={data.unidentifiedCount}
              showFood={data.foodTrackingStrategy !== 'off'}
              foodBubble={data.mealsMissing}
              handleTabPress={actions.handleTabPress}
              handleDayPaginationPress={actions.handleDayPaginationPress}
            />
          )}
        </>
      )}
    </View>
  );
}

function Tab({ day, actions }: { day: OpenDay; actions: DayActions }) {
  switch (day.tab) {
    case 'overview':
      return <ReportTab day={day} actions={actions} />;
    default:
      return null;
  }
}
