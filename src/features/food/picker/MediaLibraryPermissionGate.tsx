import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { appState } from '@/platform/appState';
import { isIos } from '@/platform/os';
import { type Permission, permissions } from '@/platform/permissions';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';

/** Renders its children once the app may read the photo library. */
export function MediaLibraryPermissionGate({ children }: { children: ReactNode }) {
  const styles = useSheet(sheet);
  const [status, setStatus] = useState<Permission>();
  const request = useCallback(() => void permissions.request('photo').then(setStatus), []);
  useEffect(() => {
    request();
    // After a final refusal, the user has to allow access in the Settings app, and then returns to this screen. Android
    // pauses the app for each request, so a request after each resume would never end.
    const check = () => permissions.check('photo').then((found) => found === 'granted' && setStatus(found));
    return appState.listen((state) => state === 'active' && (isIos ? request() : check()));
  }, [request]);

  if (!status) return null;
  if (status === 'granted') return children;
  return (
    <View style={styles.denied}>
      <Text style={styles.text}>
        Permissions to media library must be granted in order to submit a photo of your meal.
      </Text>
      {(isIos || status === 'blocked') && (
        <>
          <Text style={styles.text}>
            To proceed, you need to open Quorvel app settings in the system Settings app and grant read and write
            permissions for photos.
          </Text>
          <Button kind="secondary" label="Open Settings app" onPress={() => permissions.openSettings()} />
        </>
      )}
      {!isIos && <Button kind="secondary" label="Ask for permissions again" onPress={request} />}
    </View>
  );
}

const sheet = defineSheet(({ text }) => ({ denied: { gap: 12 }, text: text.detail }));
