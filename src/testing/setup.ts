jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => require('./phone').secureStore);

jest.mock('expo-notifications', () => require('./phone').notifications);
jest.mock('@react-native-community/datetimepicker', () => require('./phone').dateTimePicker);
jest.mock('@react-native-community/slider', () => require('./phone').Slider);
jest.mock('expo-audio', () => require('./phone').audio);
jest.mock('expo-camera', () => require('./phone').camera);
jest.mock('expo-clipboard', () => ({ setStringAsync: async () => true }));
jest.mock('expo-image', () => ({ Image: require('./phone').ExpoImage }));
jest.mock('expo-image-manipulator', () => require('./phone').imageManipulator);
jest.mock('expo-image-picker', () => require('./phone').imagePicker);
jest.mock('expo-keep-awake', () => require('./phone').keepAwake);
jest.mock('expo-location', () => require('./phone').location);
jest.mock('expo-media-library', () => require('./phone').mediaLibrary);
jest.mock('expo-sensors', () => require('./phone').sensors);
jest.mock('expo-video', () => require('./phone').video);
jest.mock('react-native-view-shot', () => require('./phone').viewShot);

jest.mock('react-native-webview', () => ({ WebView: require('./phone').WebView }));

// Responses are cached in memory, as in a browser, so that no test leaves files behind.
jest.mock('@/platform/responseCache', () => require('@/platform/responseCache/index.web'));

// The browser's replacement for the health platform.
jest.mock('@/platform/health/store', () => require('@/platform/health/store.web'));

// Turns off automatic retries: tests count requests, and check at once what a failed one leads to.
process.env.EXPO_PUBLIC_REQUEST_AGAIN = '0';

// Requests stay pending until a test provides responses: see `answerWith` in ./backend.
globalThis.fetch = () => new Promise(() => undefined);

// Timeouts of pending requests don't keep Jest running after the last test.
const { setTimeout: schedule } = globalThis;
globalThis.setTimeout = ((run: () => void, delay?: number, ...values: []) => {
  const timer = schedule(run, delay, ...values);
  return (delay ?? 0) < 30_000 ? timer : timer.unref();
}) as typeof setTimeout;

// The app logs what it does, but tests should only print what is wrong. Use `console.info` for debugging.
console.log = () => undefined;
