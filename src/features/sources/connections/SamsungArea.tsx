/*
 * Turns the status reported by Samsung Health into a message and one button. The status is asked
 * for on mount and again through the return hook, because some steps send the user to another app.
 * Authorizing is the one step that also updates the status directly, and after a success it goes
 * on to connect the account. Failed native calls become the status 'UNKNOWN', which leads to a
 * message with a retry button.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { textColorOn } from '@/core/text/colors';
import { analytics } from '@/platform/analytics';
import { type ConnectionStatus, SamsungHealth } from '@/platform/health/samsung';
import { NotAvailableError } from '@/platform/nativeService';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { bold, defineSheet, useSheet } from '@/shared/styling';
import { Button, Spinner } from '@/shared/ui';
import { SAMSUNG_HEALTH } from './services';
import { useReturnToApp } from './useReturnToApp';

/**
 * Apart from 'authorize', which gets its own handler, `press` is the name of the `SamsungHealth`
 * method that the button calls, so a new value needs a method of that name.
 */
type Step = [message: string, button: string, press: 'authorize' | 'installApp' | 'runApp' | 'enableApp' | 'updateApp'];

const PASSWORD: Step = [
  'Samsung Health needs your credentials\nPress button below to open Samsung Health',
  'OPEN SAMSUNG HEALTH',
  'runApp',
];
/**
 * Stands in for a status that has no entry in `STEPS`, 'UNKNOWN' among them.
 */
const FAILED: Step = ['Error occurred during connection\nPlease try again', 'TRY AGAIN', 'authorize'];

// biome-ignore format: a table, one state to a line
const STEPS: Partial<Record<ConnectionStatus, Step>> = {
  NO_PERMISSIONS: ['Press button below to connect with Samsung Health', 'CONNECT SAMSUNG HEALTH', 'authorize'],
  SUCCESS: ['Press button below to update\nSamsung Health permissions', 'CHANGE OR REMOVE PERMISSIONS', 'authorize'],
  PLATFORM_NOT_INSTALLED: ['Samsung Health is not installed.\nPress button below to install it', 'INSTALL SAMSUNG HEALTH', 'installApp'],
  OLD_VERSION_PLATFORM: ['Samsung Health version installed on your device is obsolete\nPress button below to update it', 'UPDATE SAMSUNG HEALTH', 'installApp'],
  USER_AGREEMENT_NEEDED: ['You have to accept Samsung Health user agreement to connect\nPress button below to accept it', 'ACCEPT USER AGREEMENT', 'runApp'],
  PLATFORM_DISABLED: ['You have to enable Samsung Health to connect', 'ENABLE SAMSUNG HEALTH', 'enableApp'],
  OLD_VERSION_SDK: ['This Quorvel version is obsolete\nPlease update Quorvel', 'UPDATE QUORVEL', 'updateApp'],
  PLATFORM_SIGNATURE_FAILURE: ['Samsung Health signature is incorrect\nTry to reinstall it', 'REINSTALL SAMSUNG HEALTH', 'installApp'],
  USER_PASSWORD_NEEDED: PASSWORD,
  USER_PASSWORD_POPUP: PASSWORD,
};

/**
 * Used as a `catch` handler, so a rejected call yields a status instead of an unhandled rejection.
 */
const unknown = (): ConnectionStatus => 'UNKNOWN';

/** Samsung Health is connected on the device, not on the website. Shows the next step, with a button for it. */
export function SamsungArea() {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  // Undefined until the first answer arrives, which is what shows the spinner.
  const [status, setStatus] = useState<ConnectionStatus>();

  // `catch` comes before `then`, so a failure reaches `setStatus` as 'UNKNOWN'. `void` makes the
  // function return undefined. React would otherwise receive a promise where the effect may return
  // only a cleanup function.
  const updateSamsungStatus = () => void SamsungHealth.getStatus().catch(unknown).then(setStatus);
  useEffect(updateSamsungStatus, []);
  useReturnToApp(updateSamsungStatus);

  // Works in two stages: permission on the device first, then the account connection through
  // `write.run`. An answer such as 'USER_PASSWORD_NEEDED' ends it after the first stage and shows
  // the matching step.
  async function authorizeSamsung() {
    const answer = await SamsungHealth.authorize().catch(unknown);
    setStatus(answer);
    if (answer !== 'SUCCESS') return;
    const outcome = await write.run(AccountActionCreators.connectSamsungAccount, {
      alert: 'Samsung Health was not connected',
      // The status is already 'SUCCESS' by now, so a failed connection has to replace it.
      // Otherwise the text would offer to change permissions instead of a retry.
      onFailed: () => setStatus('UNKNOWN'),
    });
    if (outcome?.ok) analytics.logEvent('Connected', { type: 'Samsung' });
  }

  // The early returns have to stay below the hooks, which React needs in the same order on each
  // render.
  if (!SamsungHealth.available)
    return <Text style={styles.message}>{new NotAvailableError(SAMSUNG_HEALTH).message}</Text>;
  if (!status) return <Spinner color="#fff" style={[styles.button, styles.waiting]} />;
  // For example, 'PLATFORM_DISABLED' gives a button that calls `enableApp`, while 'UNKNOWN' falls
  // back to `FAILED`, whose button authorizes again.
  const [message, button, press] = STEPS[status] ?? FAILED;
  return (
    <View style={styles.area}>
      <Text style={styles.message}>{message}</Text>
      {status === 'NO_PERMISSIONS' && (
        <Text style={styles.note}>
          Please note Samsung Health syncing is only supported for users in the US due to Samsung restrictions. (Google
          Fit will work everywhere)
        </Text>
      )}
      <Button
        label={button}
        busy={write.busy}
        onPress={press === 'authorize' ? authorizeSamsung : () => SamsungHealth[press]().catch(unknown)}
        style={styles.button}
        textStyle={styles.buttonText}
      />
    </View>
  );
}

/**
 * Shared by the button's background and the calculation of its text color, so the two change
 * together.
 */
const BLUE = '#2f8cb9';

const sheet = defineSheet(({ colors, text }) => ({
  area: { gap: 14 },
  message: { ...text.label, minHeight: 55, textAlign: 'center' },
  note: { ...text.caption, textAlign: 'center', color: colors.poor },
  button: { backgroundColor: BLUE },
  buttonText: { fontFamily: bold, fontSize: 19, color: textColorOn(BLUE, true) },
  waiting: { height: 50, borderRadius: 25 },
}));
