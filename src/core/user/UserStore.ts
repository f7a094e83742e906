/*
 * Keeps the state of the signed-in user and answers the API layer's questions about it. A loaded
 * or new token arrives as an action, is put into the session, and triggers a request for the
 * viewer, whose response fills the session and ends the boot phase. Later actions replace parts of
 * the viewer or other session fields, and the getters read them. The session is thrown away as a
 * whole at logout, while facts about the app outlive it.
 */
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { ApiClient, setCurrentUser } from '@/core/api';
import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux } from '@/core/flux';
import { now } from '@/core/time';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { Credentials } from './Credentials';
import { DefaultsStorage } from './DefaultsStorage';
import { demoViewer } from './demoViewer';
import { ChallengeFields } from './fields/ChallengeFields';
import { groupDnaByChromosome } from './groupDnaByChromosome';
import type {
  DisplayPreferences,
  DnaMarker,
  DnaSection,
  MaintenanceNotice,
  ReferralEntry,
  ReferralRedemption,
  User,
  VaultConfiguration,
  Viewer,
} from './records';
import { UserActionCreators } from './UserActionCreators';
import { UserActions } from './UserActions';

/**
 * This is a function so that every reset gets new arrays and a new dictionary. `takenUsernames` is
 * changed in place, so a shared constant would carry names over to the next user.
 */
const signedOut = () => ({
  offline: false,
  connections: 0,
  authToken: null as string | null,
  viewer: null as Viewer | null,
  viewerState: null as object | null,
  fbUserId: null as string | null,
  fbToken: null as string | null,
  latestError: null as unknown,
  takenUsernames: createDictionary() as Dictionary<boolean | undefined>,
  dnaMarkers: [] as DnaMarker[],
  dnaGender: '',
  fetchedDna: false,
  maintenance: false,
  maintenanceMessage: '',
  referrals: [] as ReferralEntry[] | 0,
  referralPoints: 0,
  referralRedemptions: [] as ReferralRedemption[],
});

/** What the DNA getters return until a response has arrived. */
type NothingYet = Record<string, never>;

/**
 * The signed-in user and the people around them. Creating the store loads the token, and so starts the sign-in. Its base
 * classes hold the labs, other people and competitions.
 */
class UserStoreModel extends ChallengeFields {
  /**
   * Anything that belongs to one user goes in here, so that a logout can't miss it.
   */
  private session = signedOut();
  /** A logout doesn't reset the fields below, because they are about the app, not about the user. */
  private booted = false;
  private firstBooted = false;
  private oldVersion = false;
  private oldVersionMessage = '';

  constructor() {
    super();
    console.log('Initializing a UserStore, loading Auth token and copying it over');
    // The token's arrival is itself an action, so the handlers are bound before loading begins:
    // `receiveAuthToken`, for example, ends up in `onReceiveAuthToken`.
    this.bindActions(UserActions);
    // `Credentials` and this store import each other, so `Credentials` can be used only after all modules have been
    // evaluated.
    Promise.resolve().then(() => {
      Credentials.loadAuthToken();
      Credentials.loadFacebookId();
    });
  }
  /**
   * The base classes hold state of their own, which replacing the session doesn't touch, so they
   * are reset separately.
   */
  private reset(): void {
    this.session = signedOut();
    this.resetPeople();
    this.resetChallenges();
    this.resetProgramme();
  }
  /**
   * Builds a new object, so a viewer that a caller already holds stays as it was. Before a viewer
   * has arrived, the change is dropped. A key that is present but undefined still overwrites the
   * old value.
   */
  private changeViewer(change: Partial<User>): void {
    if (this.session.viewer) this.session.viewer = { ...this.session.viewer, ...change };
  }

  /**
   * The session gets the token before the viewer is requested, because the API layer reads it
   * through `getToken` below. If the token is null, nothing is copied to the device, but the
   * viewer is requested all the same.
   */
  onReceiveAuthToken(token: string | null) {
    this.session.authToken = token;
    DefaultsStorage.storeNSUserDefaultValue(token, 'noggle_token', (error) => {
      if (error) console.log('Copying the token failed', error);
    });
    UserActionCreators.fetchViewer();
  }
  onReceiveFacebookId(id: string | null) {
    this.session.fbUserId = id;
  }
  onReceiveFacebookLogin({ userId, token }: { userId: string; token: string }) {
    this.session.fbUserId = userId;
    this.session.fbToken = token;
    DefaultsStorage.storeNSUserDefaultValue(userId, 'facebook_id');
    AccountActionCreators.connectAccount('facebook', userId, token);
  }
  onReceiveUserLogout() {
    DefaultsStorage.clearDefaults();
    this.reset();
    responseCache?.clearAll();
  }
  /**
   * `false` means that the attempt ended without a viewer. It ends the boot phase too, but leaves
   * a viewer that is already there in place.
   */
  onReceiveViewer(user: User | false) {
    this.booted = true;
    if (user) this.keepViewer(user);
  }
  private keepViewer(user: User): void {
    // A response without an id changes nothing: the previous viewer and the offline state both
    // stay.
    if (!user.id) return;
    // This has to run before `offline` is cleared. Several offline reports followed by one viewer
    // count as one reconnection, and a viewer received while online counts as none.
    if (this.session.offline) this.session.connections += 1;
    this.session.offline = false;
    // `daysSinceSignup` is a fraction, worked out from seconds: 36 hours are 129600 / 86400 = 1.5.
    // It is fixed when the response arrives and doesn't grow until the next one. Without
    // `createdTime`, it stays undefined.
    this.session.viewer = {
      ...user,
      id: user.id,
      // For accounts without Facebook, the back end sends an id of its own here, which contains hyphens.
      facebookId: String(user.facebookId ?? '').includes('-') ? null : user.facebookId,
      lastReceived: now(),
      daysSinceSignup: user.createdTime && now().diff(user.createdTime, 'second') / 86400,
      ...(user.cover && { blurredBackground: user.cover.source }),
    };
    if (!this.firstBooted) DefaultsStorage.storeNSUserDefaultValue(user.id, 'user_id');
    this.firstBooted = true;
  }
  onReceiveViewerState(state: object) {
    this.session.viewerState = state;
  }
  /**
   * A failure also ends the boot phase. Otherwise, if the token couldn't be read, `isBooted` would
   * stay false.
   */
  onReceiveError(error: unknown) {
    this.session.latestError = error;
    this.booted = true;
  }
  /**
   * The state lasts until a viewer with an id arrives or the session is reset.
   */
  onReceiveOffline() {
    this.session.offline = true;
  }

  onReceiveTags(tags: string[]) {
    this.changeViewer({ tags });
  }
  onReceiveUsernameChange(username: string) {
    this.changeViewer({ username });
  }
  onReceiveVisibilityChange(visibility: string) {
    this.changeViewer({ visibility });
  }
  onReceiveStepsServiceChange(stepsService: string) {
    this.changeViewer({ stepsService });
  }
  onReceiveDisplayChange({ displayPreferences }: { displayPreferences?: DisplayPreferences }) {
    this.changeViewer({ displayPreferences });
  }
  onReceiveVaultChange({ configuration }: { configuration?: VaultConfiguration }) {
    this.changeViewer({ vaultConfiguration: configuration });
  }
  /**
   * `taken` may be undefined, which is stored as it is, so a name can be listed without a known
   * answer.
   */
  onReceiveUsernameTaken({ username, taken }: { username: string; taken?: boolean }) {
    if (username) this.session.takenUsernames[username] = taken;
  }

  onReceiveDnaFetched() {
    this.session.fetchedDna = true;
  }
  /**
   * Markers and gender are replaced together or not at all. An empty list of markers is accepted,
   * but an empty gender is not. The getters show the result only once `onReceiveDnaFetched` has
   * run as well.
   */
  onReceiveDna({ markers, gender }: { markers?: DnaMarker[]; gender?: string }) {
    if (!markers || !gender) return;
    this.session.dnaMarkers = markers;
    this.session.dnaGender = gender;
  }

  onReceiveReferrals(referrals: ReferralEntry[] | 0) {
    this.session.referrals = referrals;
  }
  onReceiveReferralPoints(points: number) {
    this.session.referralPoints = points;
  }
  onReceiveReferralRedemptions(redemptions: ReferralRedemption[]) {
    // The flag is written to the device when the item is among the redemptions. A later list
    // without the item doesn't remove it.
    if (redemptions.some(({ itemName }) => itemName === 'app_icon_1'))
      DefaultsStorage.storeNSUserDefaultValue('yes', 'referral_icon_1_unlocked');
    this.session.referralRedemptions = redemptions;
  }
  onReceiveMaintenanceStatus({ status, incident, iosMinBuildAllowed, iosLatestBuildNotes }: MaintenanceNotice) {
    // Any other status, or none, leaves the current notice as it is.
    if (status === 'not-ok' || status === 'ok') {
      this.session.maintenance = status === 'not-ok';
      this.session.maintenanceMessage = this.session.maintenance ? incident || 'maintenance' : '';
    }
    // The version check doesn't depend on the status. With a minimum of 120, build 119 is too old
    // and build 120 is not.
    if (!isIos || iosMinBuildAllowed === undefined) return;
    this.oldVersion = ApiClient.getCurrentIosBuild() < iosMinBuildAllowed;
    this.oldVersionMessage = this.oldVersion ? (iosLatestBuildNotes ?? '') : '';
  }

  /** Whether the first attempt to load the viewer has ended, successfully or not. */
  isBooted(): boolean {
    return this.booted;
  }
  getViewer(): Viewer | null {
    return this.session.viewer;
  }
  getDemoViewer(): Viewer {
    return demoViewer;
  }
  getViewerState(): object | null {
    return this.session.viewerState;
  }
  getTakenUsernames(): Dictionary<boolean | undefined> {
    return this.session.takenUsernames;
  }
  getAuthToken(): string | null {
    return this.session.authToken;
  }
  getFbUserId(): string | null {
    return this.session.fbUserId;
  }
  getFbToken(): string | null {
    return this.session.fbToken;
  }
  isOffline(): boolean {
    return this.session.offline;
  }
  /** How often the device has come back online since the sign-in. */
  getConnections(): number {
    return this.session.connections;
  }

  getDnaFetched(): boolean {
    return this.session.fetchedDna;
  }
  /**
   * The empty object is truthy, so callers can't use a plain truth test to tell whether data has
   * arrived; `getDnaFetched` answers that.
   */
  getDnaGender(): string | NothingYet {
    return this.session.fetchedDna ? this.session.dnaGender : {};
  }
  getDnaMarkers(): DnaMarker[] | NothingYet {
    return this.session.fetchedDna ? this.session.dnaMarkers : {};
  }
  getDnaMarkersByChromosome(): DnaSection[] | NothingYet {
    return this.session.fetchedDna ? groupDnaByChromosome(this.session.dnaMarkers) : {};
  }
  /**
   * A count of 0 means that a response has arrived without markers, unlike the empty object.
   */
  getDnaCount(): number | NothingYet {
    return this.session.fetchedDna ? this.session.dnaMarkers.length : {};
  }

  /** Returns the text of the maintenance notice, or false if there is no maintenance. */
  getMaintenance(): string | false {
    return this.session.maintenance && (this.session.maintenanceMessage || 'maintenance');
  }
  getOldVersion(): boolean {
    return this.oldVersion;
  }
  getOldVersionMessage(): string {
    return this.oldVersionMessage;
  }
  getReferrals(): ReferralEntry[] | 0 {
    return this.session.referrals;
  }
  getReferralPoints(): number {
    return this.session.referralPoints;
  }
  getReferralRedemptions(): ReferralRedemption[] {
    return this.session.referralRedemptions;
  }
}

export const UserStore = Flux.createStore(UserStoreModel, 'UserStore');

// Passes functions instead of values, so that each call reads the session of that moment, even
// after a logout or a change of user.
setCurrentUser({
  getToken: () => UserStore.getAuthToken(),
  getId: () => UserStore.getViewer()?.id,
  getUsername: () => UserStore.getViewer()?.username,
  getUtcOffset() {
    // The zone may be a number or a string: "5.5" gives 5.5. Without a viewer, the text is
    // "undefined", which parses to NaN and is returned as undefined. An offset of 0 is valid and
    // is kept.
    const zone = Number.parseFloat(String(UserStore.getViewer()?.timezone));
    return Number.isFinite(zone) ? zone : undefined;
  },
  confirmSession: () => UserActionCreators.fetchViewer(true),
  isOffline: () => UserStore.isOffline(),
  reportOffline: UserActions.receiveOffline,
  listen: (changed) => UserStore.listen(changed),
  unlisten: (changed) => UserStore.unlisten(changed),
});
