/*
 * Turns dispatched actions into changes of one state object and gives screens the functions that
 * read it. The handlers mostly check that a payload names a user and then leave the storing to a
 * function in `intake/`, which changes the state in place. Small changes, such as those of
 * locations, workout zones and month counts, are made here. A deletion by the user only adds an ID
 * to a set, so a failed one is undone by taking the ID out again.
 */
import { Flux, Store, type StoreOf } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import { bindTarrowGetters, type TarrowGetters } from './getters';
import { storeInjuries, storeSymptoms } from './intake/ailments';
import { removeDeleted } from './intake/deletions';
import { markFetched } from './intake/fetchedDays';
import { storeNewRecords } from './intake/newRecords';
import { storeEndpointData, storeTarrowData } from './intake/responses';
import { storeSports } from './intake/sports';
import { removeUnsharedTopics } from './intake/unshared';
import { storeWeightForecast } from './intake/weights';
import type { SportLocation } from './records';
import { TarrowState } from './state';
import { TarrowActions } from './TarrowActions';

type Payload = Payloads<typeof TarrowActions>;

/**
 * What people's days were like: weights, steps, workouts, meals, heart rates. This class stores the data; `getters/` has
 * the functions with which screens read it, by topic.
 */
class TarrowStoreModel extends Store<typeof TarrowActions> {
  private state = new TarrowState();

  constructor() {
    super();
    // Handlers are matched to actions by name: `receiveKetones` calls `onReceiveKetones`, so
    // renaming one without the other breaks the link.
    this.bindActions(TarrowActions);
    // The getters receive a function rather than the state itself, because `reset` puts a new
    // object in its place. With the object itself, they would go on reading the data of the user
    // who logged out.
    Object.assign(
      this,
      bindTarrowGetters(() => this.state),
    );
  }
  reset() {
    this.state = new TarrowState();
  }
  onReceiveUserLogout() {
    this.reset();
  }
  onReceiveError(error: unknown) {
    console.log('TarrowStore:', error);
  }

  onReceiveTarrowData(data: Payload['receiveTarrowData']) {
    if (data.userId) storeTarrowData(this.state, data.userId, data);
  }
  onReceiveTarrowSports({ userId, sports }: Payload['receiveTarrowSports']) {
    if (userId && sports) storeSports(this.state, userId, sports);
  }
  onReceiveExtraEndpointData({ userId, data, endpoint }: Payload['receiveExtraEndpointData']) {
    if (userId && data) storeEndpointData(this.state, userId, endpoint, data);
  }
  onReceiveComputerData({ userId, activity }: Payload['receiveComputerData']) {
    if (userId) storeNewRecords(this.state, userId, 'rawComputer', activity);
  }
  onReceiveBloodsugars({ userId, bloodsugars }: Payload['receiveBloodsugars']) {
    if (userId) storeNewRecords(this.state, userId, 'bloodsugar', bloodsugars);
  }
  onReceiveKetones({ userId, ketones }: Payload['receiveKetones']) {
    if (userId) storeNewRecords(this.state, userId, 'ketones', ketones);
  }
  onReceiveBloodpressureData({ userId, bloodpressures }: Payload['receiveBloodpressureData']) {
    if (userId) storeNewRecords(this.state, userId, 'bloodpressure', bloodpressures);
  }
  onReceiveSymptoms({ userId, symptoms }: Payload['receiveSymptoms']) {
    if (userId) storeSymptoms(this.state, symptoms);
  }
  onReceiveInjuries({ userId, injuries }: Payload['receiveInjuries']) {
    if (userId) storeInjuries(this.state, injuries);
  }
  onReceiveWeather({ userId, weather }: Payload['receiveWeather']) {
    if (userId) storeNewRecords(this.state, userId, 'weather', weather);
  }
  onReceiveWeightForecast({ userId, weights }: Payload['receiveWeightForecast']) {
    if (userId && weights) storeWeightForecast(this.state, userId, weights);
  }
  onReceiveMonths({ userId, months }: Payload['receiveMonths']) {
    const user = this.state.user(userId);
    user.months = months ?? user.months;
    // Set even if the response had no months and the previous counts were kept, so it tells that
    // an answer was handled, not that there are counts.
    user.monthsFetched = true;
  }

  onReceiveRunLocation(location: SportLocation) {
    // The first location with an ID stays, and a later one with the same ID is ignored. Runs and
    // bike rides share this map.
    if (!this.state.locations.has(location.id)) this.state.locations.set(location.id, location);
  }
  onReceiveBikeLocation(location: SportLocation) {
    this.onReceiveRunLocation(location);
  }
  onReceiveWorkoutZones({ id, zones: response }: Payload['receiveWorkoutZones']) {
    if (response?.zones && !this.state.zones.has(id)) this.state.zones.set(id, response.zones);
  }

  onReceiveUnshared({ userId, topics }: Payload['receiveUnshared']) {
    removeUnsharedTopics(this.state, userId, new Set(topics));
  }
  onReceiveRemoteDeletions(ids: Payload['receiveRemoteDeletions']) {
    removeDeleted(this.state, new Set(ids));
  }

  onReceiveConfirmation({ userId, date, lost }: Payload['receiveConfirmation']) {
    // A single day is a range that starts and ends on the same date.
    if (userId && date) markFetched(this.state.user(userId), [date, date], lost);
  }
  onReceiveConfirmationRange({ userId, range, lost }: Payload['receiveConfirmationRange']) {
    if (userId && range) markFetched(this.state.user(userId), range, lost);
  }
  onReceiveFetched(kind: Payload['receiveFetched']) {
    if (kind === 'bloodsugar' || kind === 'ketones') this.state.fetchedKinds.add(kind);
  }

  onReceiveSportDelete({ id }: Payload['receiveSportDelete']) {
    this.hide(id);
  }
  onReceiveWeightDelete({ id }: Payload['receiveWeightDelete']) {
    this.hide(id);
  }
  onReceiveMeditationDelete({ id }: Payload['receiveMeditationDelete']) {
    this.hide(id);
  }
  onReceiveSymptomDelete(id: string) {
    this.hide(id);
  }
  onReceiveInjuryDelete(id: string) {
    this.hide(id);
  }
  onReceiveFoodDelete(id: string) {
    this.hide(id);
  }
  onReceiveDeleteFailed(id: string) {
    // Hiding didn't take the record itself out of the state, so it shows again once its ID leaves
    // the set.
    this.state.deletedIds.delete(id);
  }
  /** Deleted records are only hidden, because a later response may contain them again. */
  private hide(id: string) {
    // Records of different kinds share this set, so undoing a deletion needs only the ID. An empty
    // ID is ignored.
    if (id) this.state.deletedIds.add(id);
  }
}

/**
 * The class doesn't declare the getters, because its constructor adds them at run time; the cast
 * makes them known to the type checker.
 */
export const TarrowStore = Flux.createStore(TarrowStoreModel, 'TarrowStore') as StoreOf<TarrowStoreModel> &
  TarrowGetters;
