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
    // iOS shows its prompt only once. After that, the user has to allow access in the Settings app, and then returns to
    // this screen.
    return isIos ? appState.listen((state) => state === 'active' && request()) : undefined;
  }, [request]);

  if (!status) return null;
  if (status === 'granted') return children;
  return (
    <View style={styles.denied}>
      <Text style={styles.text}>
        Permissions to media library must be granted in order to submit a photo of your meal.
      </Text>
      {isIos ? (
        <>
          <Text style={styles.text}>
            To proceed, you need to open Quorvel app settings in the system Settings app and grant read and write
            permissions for photos.
          </Text>
          <Button kind="secondary" label="Open Settings app" onPress={() => permissions.openSettings()} />
        </>
      ) : (
        <Button kind="secondary" label="Ask for permissions again" onPress={request} />
      )}
    </View>
  );
}

const sheet = defineSheet(({ text }) => ({ denied: { gap: 12 }, text: text.detail }));
