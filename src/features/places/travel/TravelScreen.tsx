/*
 * Shows a single travel with its map, its end points and a list of modes to correct it, along with
 * buttons to delete it or turn it into a workout or a visit. The state is rebuilt from the stores
 * and from the mode just chosen, so a new choice is visible before it is saved. Child components
 * only draw that state and pass presses on to the write actions, which receive the same viewer and
 * travel that are on screen.
 */
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import { TextUtils } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { square, useSheet } from '@/shared/styling';
import { Button, Divider, Page, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { visitAndTravelSheet } from '../parts/visitAndTravelSheet';
import { RouteMap, RouteStrip } from './route';
import { buildTravelState, type TravelState, type TravelTypeEntry } from './travelState';
import { type TravelWrites, useTravelWrites } from './useTravelWrites';

/**
 * Kept outside the component, so the array is the same one on each render.
 */
const STORES = [PlacesStore, UserStore];

/**
 * Shown while the speed and distance fit the mode; the other text below replaces it when
 * validation fails.
 */
const DETECTED =
  'Walking, driving & flying are automatically detected. Other\u00a0kinds of\u00a0travel can be selected from this list:';
const IMPLAUSIBLE =
  'We weren’t automatically able to determine what kind of travel this was, due to strange data in speed and motion signatures. Select the correct type from the list below!';

/** One travel: its route, its mode, and what else it may have been. */
export default function TravelScreen({ travelId }: ScreenProps<'Travel'>) {
  const writes = useTravelWrites();
  // Defined only between choosing a mode and the end of its request. It must stay in the
  // dependency list below, or the screen would go on showing the earlier mode.
  const { mode } = writes;
  // Undefined without a viewer or when the store lacks a complete travel; just an empty header is
  // drawn then.
  const state = useStores(STORES, () => buildTravelState(travelId, mode), [travelId, mode]);
  useOnOpened(() => analytics.logEvent('Travel'));
  // While the delete runs, the page gives way to a spinner, so no other action can be started from
  // it. If the delete fails and the travel is still stored, the page comes back.
  const deleting = writes.working === 'delete';
  return (
    <Screen light background="#fff">
      {state && !deleting ? <TravelPage state={state} writes={writes} /> : <ScreenHeader />}
      {deleting && <Spinner fill />}
    </Screen>
  );
}

function TravelPage({ state, writes }: { state: TravelState; writes: TravelWrites }) {
  const styles = useSheet(visitAndTravelSheet);
  // `validated` is computed for the activity in `travel`, which may be the mode chosen a moment
  // ago. Picking another mode can thus change the explanation and make the workout button appear
  // or vanish: it needs a validated travel that is running or cycling.
  const { viewer, travel, validated, travelTypes } = state;
  const { activity, startTime, endTime } = travel;
  return (
    <>
      <ScreenHeader
        title={TextUtils.titleCase(activity)}
        subtitle={[startTime, endTime].map((time) => TextUtils.time(time.format('LT'))).join(' – ')}
        action={<Button small kind="danger" label="Delete" onPress={() => writes.confirmDelete(viewer, travel)} />}
      />
      <Page contentContainerStyle={styles.page}>
        {travel.points?.length ? <RouteMap {...state} /> : null}
        <RouteStrip {...state} />
        <View style={styles.block}>
          <Text role="heading" style={styles.heading}>
            How did you get there?
          </Text>
          <Text style={styles.detail}>{validated ? DETECTED : IMPLAUSIBLE}</Text>
        </View>
        {travelTypes.map((mode) => (
          <ModeRow
            key={mode.name}
            mode={mode}
            selected={mode.name === activity}
            onPress={() => writes.chooseMode(viewer, travel, mode.name)}
          />
        ))}
        <Divider />
        <View style={styles.block}>
          <Text role="heading" style={styles.heading}>
            Advanced options
          </Text>
          {validated && (activity === 'running' || activity === 'cycling') && (
            <Button
              label={`Add as ${activity} workout`}
              busy={writes.working === 'workout'}
              onPress={() => writes.saveWorkout(viewer, travel)}
            />
          )}
          <Button
            kind="secondary"
            label="Convert to a visit"
            busy={writes.working === 'visit'}
            onPress={() => writes.confirmConversion(viewer, travel)}
          />
        </View>
      </Page>
    </>
  );
}

/**
 * `count` covers the last 14 days and is shown from 2 upwards, so a mode used once looks the same
 * as an unused one.
 */
function ModeRow({ mode, selected, onPress }: { mode: TravelTypeEntry; selected: boolean; onPress: () => void }) {
  const styles = useSheet(visitAndTravelSheet);
  const label = TextUtils.titleCase(mode.name);
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={selected}
      onPress={onPress}
      style={[styles.row, selected && styles.selectedRow]}
    >
      <Picture
        name={PlacesHelpers.getIconForType(mode.name)}
        tint={selected ? '#4169ff' : '#9ab0c2'}
        style={square(26)}
      />
      <Text style={[styles.rowTexts, styles.rowName, selected && { color: '#0d40ff' }]}>{label}</Text>
      {mode.count > 1 && <Text style={styles.rowValue}>{`${mode.count}x`}</Text>}
    </Touchable>
  );
}
