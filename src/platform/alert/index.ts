import { Alert } from 'react-native';
import { keepRunning } from '../frame/keepRunning';
import type { ShowAlert } from './types';

export type { AlertButton } from './types';

/** Android leaves out all buttons after these, and "Cancel" comes last. */
const BUTTONS_ON_ANDROID = 3;

export const alert: ShowAlert = (title, message, buttons) => {
  // It may say that something was not saved, and goes with the app.
  const finish = keepRunning();
  const answers = (buttons?.length ? buttons : [{ text: 'OK' }]).map((button) => ({
    ...button,
    onPress() {
      finish();
      button.onPress?.();
    },
  }));
  Alert.alert(title, message, answers, { cancelable: answers.length > BUTTONS_ON_ANDROID, onDismiss: finish });
};
