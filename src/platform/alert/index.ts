import { Alert } from 'react-native';
import type { ShowAlert } from './types';

export type { AlertButton } from './types';

/** Android leaves out all buttons after these, and "Cancel" comes last. */
const BUTTONS_ON_ANDROID = 3;

export const alert: ShowAlert = (title, message, buttons) =>
  buttons && buttons.length > BUTTONS_ON_ANDROID
    ? Alert.alert(title, message, buttons, { cancelable: true })
    : Alert.alert(title, message, buttons);
