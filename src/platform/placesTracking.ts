import { deviceStore } from './deviceStore';
import { findService, requireService } from './nativeService';

export type TrackingMode = 'high_accuracy' | 'low_power';

/** The native module that turns the tracking on and off on iOS. */
interface Bridge {
  placesEnabled(): Promise<boolean>;
  setPlacesEnabled(on: boolean): Promise<void>;
}

interface Monitor {
  /** `options` is for iOS only. */
  startMonitoring(options?: { firstTime: boolean }): Promise<void>;
  /**
   * Android only: "ok" if the phone's location settings are good enough for tracking, "cancel" if the user refused to
   * change them.
   */
  checkGpsSettings(): Promise<{ response: string }>;
  /** Android only: records the user's current location as a visit. */
  sendFirstVisit(): Promise<void>;
  getTrackingMode(): Promise<TrackingMode>;
  setTrackingMode(mode: TrackingMode): Promise<void>;
  /** In metres. The settings call this the "Visit Size". */
  getRadius(): Promise<number>;
  setRadius(metres: number): Promise<void>;
}

// Without the native modules, these simulations store the settings, but track nothing.
const bridgeService = findService<Bridge>('PlacesBridgeManager', {
  placesEnabled: async () => (await deviceStore.get('places.enabled')) === 'yes',
  setPlacesEnabled: (on) => (on ? deviceStore.set('places.enabled', 'yes') : deviceStore.remove('places.enabled')),
});

const monitorService = findService<Monitor>('NSLocationAuthorizationManager', {
  async startMonitoring() {},
  checkGpsSettings: async () => ({ response: 'ok' }),
  async sendFirstVisit() {},
  getTrackingMode: async () => ((await deviceStore.get('places.mode')) === 'low_power' ? 'low_power' : 'high_accuracy'),
  setTrackingMode: (mode) => deviceStore.set('places.mode', mode),
  getRadius: async () => Number(await deviceStore.get('places.radius')) || 160,
  setRadius: (metres) => deviceStore.set('places.radius', String(metres)),
});

const bridge = () => requireService(bridgeService, 'Places tracking');
const monitor = () => requireService(monitorService, 'Places tracking');

/** Detects visits and travels in the background. If `available` is false, every call rejects. */
export const placesTracking: Bridge & Monitor & { available: boolean } = {
  available: !!monitorService,
  placesEnabled: async () => bridge().placesEnabled(),
  setPlacesEnabled: async (on) => bridge().setPlacesEnabled(on),
  startMonitoring: async (...options) => monitor().startMonitoring(...options),
  checkGpsSettings: async () => monitor().checkGpsSettings(),
  sendFirstVisit: async () => monitor().sendFirstVisit(),
  getTrackingMode: async () => monitor().getTrackingMode(),
  setTrackingMode: async (mode) => monitor().setTrackingMode(mode),
  getRadius: async () => monitor().getRadius(),
  setRadius: async (metres) => monitor().setRadius(metres),
};
