import { Platform } from 'react-native';

/** Import this before anything else, and the tests of the file run as on Android. */
Platform.OS = 'android';
