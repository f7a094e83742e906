import { Platform } from 'react-native';

/** Import this before anything else: the tests of the file see the app as it behaves outside iPhones. */
Platform.OS = 'android';
