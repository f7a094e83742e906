/*
 * Shows one visit with its map and a list of places, and lets the user say where it was or delete
 * it. The visit id, the search text and the `searched` flag go into buildVisitScreenState, which
 * reads the stores and returns the rows to list. Pressing a row goes through useIdentifying and
 * the custom form through useCustomPlace, and both write through one shared choice. Results are
 * not passed back by the lookups: they reach the screen when PlacesStore changes and the state is
 * built again.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { NearbyPlace, Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { Haptics } from '@/platform/haptics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { centred, defineSheet, ifSmall } from '@/shared/styling';
import { Button, List, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { CustomPlaceForm } from './CustomPlaceForm';
import { Introduction } from './Introduction';
import { useCustomPlace } from './useCustomPlace';
import { useIdentifying } from './useIdentifying';
import { usePlaceChoice } from './usePlaceChoice';
import { VisitMap } from './VisitMap';
import { PlaceRow, PlacesFooter, PlacesHeader } from './venues';
import { buildVisitScreenState, visitNameOf } from './visitState';

/**
 * Kept outside the component, so that each render passes the same array.
 */
const STORES = [PlacesStore];
/** In seconds. A stay as short as this is usually a stop at a red light. */
const BRIEF = 300;

/** One visit, and the question where it was. */
export default function VisitScreen({ visitId, firstTime = false }: ScreenProps<'Visit'>) {
  const styles = sheet(true);
  const [searchText, setSearchText] = useState('');
  // True only while the text is exactly the one that was searched for. All changes of the text
  // therefore go through `type`, which resets it.
  const [searched, setSearched] = useState(false);
  const state = useStores(STORES, () => buildVisitScreenState(visitId, searchText, searched), [
    visitId,
    searchText,
    searched,
  ]);
  // `searchFetched` is also true for a search that found nothing. The rows then fall back to the
  // nearby places that match the text.
  const { viewer, visit, nearbyPlacesFetched, searchFetched, filteredPlaces } = state;
  // The two hooks below share this choice, so `pendingName` can come from either. useCustomPlace
  // has to run before useIdentifying, which needs to know whether the form is open.
  const choice = usePlaceChoice(visit);
  const custom = useCustomPlace(viewer, visit, choice);
  const { otherVisits, choosePlace } = useIdentifying(viewer, visit, choice, custom.isOpen);
  const deleting = useWriteRequest();

  function lookupNearbyPlaces() {
    // The alert is held back during a deletion, when the user no longer needs a list of places.
    if (viewer && visit?.latitude && visit.longitude)
      PlacesActionCreators.getIdentificationsForLatLong(viewer.id, visit.latitude, visit.longitude);
    else if (!deleting.busy) alert('Invalid location to look up');
  }
  // The second entry is a retry, which sends nothing once the nearby places have been fetched.
  useDelayedFetches([
    [0, lookupNearbyPlaces, 'once'],
    [4000, () => nearbyPlacesFetched || lookupNearbyPlaces(), 'once'],
  ]);
  useOnOpened(() => analytics.logEvent('Visit'));

  // After a search for "cafe", typing "cafes" brings back the filtered nearby places and the offer
  // to search, because the old results do not belong to the new text.
  function type(text: string) {
    setSearchText(text);
    setSearched(false);
  }
  function search() {
    if (!viewer || !visit) return;
    const { latitude, longitude } = visit;
    setSearched(true);
    // Results that the store already holds for this spot and text are shown without another
    // request.
    if (!PlacesStore.getSearchFetched(latitude, longitude, searchText))
      PlacesActionCreators.getIdentificationsForLatLongSearch(viewer.id, latitude, longitude, searchText);
  }
  function pressPlace(place: NearbyPlace) {
    // Clearing the text brings back the full list. `place` was taken from the pressed row, so the
    // change of rows does not affect what is chosen.
    if (searchText) type('');
    else Haptics.l1();
    choosePlace(place);
  }
  function confirmDelete() {
    if (!viewer || !visit) return;
    // Shared by the immediate deletion and the confirmed one. The screen closes only after the
    // deletion is stored; a failure shows the alert and leaves the user here.
    const remove = () =>
      deleting.run(() => PlacesActionCreators.deleteVisit(viewer.id, viewer.username ?? '', visit), {
        onStored: deleting.goBack,
        alert: 'This visit was not deleted',
      });
    // A visit of 300 seconds is deleted without a question, one of 301 seconds only after the user
    // confirms.
    if (visit.duration <= BRIEF) return remove();
    Haptics.l1();
    alert(
      'This will remove this visit',
      'Do you really want to delete this visit? If you stopped here, you should choose a location from the list (or add a custom name) instead of deleting it. Deleting a visit cannot be reversed.',
      [
        { text: 'Delete it forever', style: 'destructive', onPress: remove },
        { text: 'Cancel', style: 'cancel' },
      ],
    );
  }
  // A single character is too short to be a useful name, so the form starts empty. With "ca" it
  // starts with that text.
  const openCustom = () => custom.open(searchText.length >= 2 ? searchText : '');

  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order at each render.
  if (deleting.busy)
    return (
      <Screen light style={styles.waiting}>
        <Spinner size="large" color="#00aeef" />
        <Text style={styles.wait}>Please wait...</Text>
      </Screen>
    );
  // Without a viewer this counts as a new user. On day 8 the introduction shows without the map
  // label, from day 9 to 29 both can show, and from day 30 only the label.
  const daysSinceSignup = viewer?.daysSinceSignup ?? 0;
  // A row is marked as soon as it is pressed, because `pendingName` takes precedence over the
  // stored name. The check that the row has a name keeps a nameless place from matching a nameless
  // visit.
  return (
    <View style={styles.screen}>
      <Screen light background="#fff">
        {visit ? <VisitHeader visit={visit} onDelete={firstTime ? undefined : confirmDelete} /> : <ScreenHeader />}
        <List
          data={filteredPlaces}
          keyExtractor={({ locationId, name }, index) => `${locationId?.id ?? name}-${index}`}
          renderItem={({ item }) => (
            <PlaceRow
              place={item}
              selected={Boolean(item.name) && item.name === (choice.pendingName ?? visit?.name)}
              onPress={() => pressPlace(item)}
            />
          )}
          ListHeaderComponent={
            <>
              {visit && (
                <VisitMap
                  visit={visit}
                  username={viewer?.username ?? ''}
                  otherVisits={otherVisits}
                  firstTime={firstTime}
                  labelled={!firstTime && daysSinceSignup > 8}
                  countryCode={state.countryCode}
                />
              )}
              {visit && daysSinceSignup < 30 && (
                <Introduction
                  visit={visit}
                  busy={choice.pendingName === 'Home'}
                  onHome={custom.saveHome}
                  onOther={openCustom}
                />
              )}
              {nearbyPlacesFetched && <PlacesHeader searched={searchFetched} text={searchText} onChangeText={type} />}
            </>
          }
          ListFooterComponent={
            visit && (
              <PlacesFooter
                fetched={nearbyPlacesFetched}
                text={searchText}
                nothingFound={filteredPlaces.length === 0}
                service={visit.service}
                onSearch={searchFetched ? undefined : search}
                onCustom={openCustom}
              />
            )
          }
        />
      </Screen>
      <CustomPlaceForm
        form={custom}
        firstTime={firstTime}
        onClose={() => {
          custom.close();
          // Also resets `searched`, so the list is back to nearby places after the form closes.
          type('');
        }}
      />
    </View>
  );
}

/**
 * Without `onDelete`, as on the first visit, the header has no button. The weekday comes from the
 * start time alone, so a stay past midnight is listed under the day it began.
 */
function VisitHeader({ visit, onDelete }: { visit: Visit; onDelete?: () => void }) {
  const { startTime, endTime } = visit;
  const [from, until] = [startTime, endTime].map((time) => TextUtils.time(time.format('LT')));
  // Gives the Delete button a larger, outlined shape for short stays. An unknown duration counts
  // as 0 and so as brief.
  const brief = (TextUtils.getDuration(visit) ?? 0) < BRIEF;
  return (
    <ScreenHeader
      title={visitNameOf(visit) ?? 'Unknown place'}
      subtitle={`${startTime.format(ifSmall('ddd', 'dddd'))} ${from} – ${until}`}
      action={
        onDelete && <Button small kind="danger" label="Delete" onPress={onDelete} style={brief && sheet(true).urged} />
      }
    />
  );
}

const sheet = defineSheet(({ text }) => ({
  screen: { flex: 1 },
  waiting: { ...centred, gap: 14 },
  wait: text.detail,
  urged: { minHeight: 42, paddingHorizontal: 18, borderWidth: 2, borderColor: '#f51131' },
}));
