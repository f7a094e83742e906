/*
 * Lets the viewer choose a profile photo and uploads it. Opening the screen refreshes the viewer
 * and settles the permission for photos. A press on the button then leads from the permission
 * through the picker to the upload, which runs in `useWriteRequest`, so its `busy` state replaces
 * the button with a progress line. The new photo reaches the screen through the refreshed viewer,
 * not through local state.
 */
import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { useAnnouncement } from '@/platform/accessibility';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { images, type PickedFile } from '@/platform/images';
import { isIos } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { canPickPhotos } from '@/platform/permissions/photos';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import type { ScreenProps } from '@/shared/navigation';
import { centred, circle, defineSheet, GUTTER, ifSmall } from '@/shared/styling';
import { Button, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { refreshViewer, useViewer } from './parts/viewer';

const UPLOADING = 'Uploading photo...';
/**
 * In bytes, as it is compared with `fileSize`.
 */
const LARGEST_ON_IOS = 5_000_000;

/**
 * Only looks up the current permission and never prompts. The prompt comes from
 * `permissions.request`.
 */
const mayPickPhotos = async (): Promise<boolean> => canPickPhotos(await permissions.check('photo'));

/**
 * Returns undefined if no photo was chosen, if it is too big, or if the picker failed. The last
 * two have already raised their alert here, so the caller can simply stop.
 */
async function pickPhoto(): Promise<PickedFile | undefined> {
  try {
    const photo = await images.pickPhoto({ maxSize: 800, quality: 1 });
    // An unknown size counts as 0 and passes. So does a closed picker, where `photo` itself is
    // undefined. A file of exactly 5,000,000 bytes is still accepted.
    if (!isIos || (photo?.fileSize ?? 0) <= LARGEST_ON_IOS) return photo;
    alert('This file is too big');
  } catch (error) {
    console.log('Picking a profile photo failed', error);
    alert('This file could not be used', 'Please choose another photo, or free up some storage.');
  }
  return undefined;
}

/** Refreshes the viewer after the upload, even if this screen was closed, so that other screens show the new photo. */
function upload(photo: PickedFile) {
  analytics.logEvent('Upload_avatar');
  return StatActionCreators.uploadProfilePicture(photo, () => {
    refreshViewer();
    if (!isIos) refreshViewer();
  });
}

export default function AvatarUploadScreen({ navigation }: ScreenProps<'AvatarUpload'>) {
  const styles = sheet();
  const photoUrl = useViewer()?.photoUrl;
  const write = useWriteRequest();

  // A ref and not state, because nothing on the screen depends on it. It is read only at the next
  // press.
  const refused = useRef(false);
  useEffect(() => {
    refreshViewer();
    const ask = async () => {
      // Set before the prompt, so while the question is open, or if asking fails, the photos count
      // as refused.
      refused.current = !(await mayPickPhotos());
      // Prompts only if the permission is not there yet, and keeps the answer for `choose`.
      if (refused.current) refused.current = !canPickPhotos(await permissions.request('photo'));
    };
    ask().catch((error) => console.log('Asking for the photos failed', error));
  }, []);

  const choose = async () => {
    refreshViewer();
    // Checks the permission again, because the user may have allowed it in the system's settings.
    if (refused.current && !(await mayPickPhotos()))
      return alert(
        'Missing photos permissions',
        'To upload a photo from your phone, photo permissions must be enabled in settings. Otherwise, the app won’t be able to show you any photos to select.',
      );
    // The picker runs outside `write`, so the screen is not busy while the user is still choosing.
    const photo = await pickPhoto();
    if (photo) write.run(() => upload(photo), { alert: 'Your photo was not uploaded' });
  };

  // Passes the text only during the upload and `false` otherwise.
  useAnnouncement(write.busy && UPLOADING);
  return (
    <Screen>
      <ScreenHeader title="Add your profile photo" />
      <View style={styles.stage}>
        <View style={[styles.ring, styles.outer]}>
          <View style={[styles.ring, styles.inner]}>
            <Avatar uri={photoUrl} size={140} />
          </View>
        </View>
      </View>
      <View style={styles.buttons}>
        {write.busy ? (
          <View role="status" style={styles.progress}>
            <Spinner color={styles.progressText.color} />
            <Text allowFontScaling={false} style={styles.progressText}>
              {UPLOADING}
            </Text>
          </View>
        ) : (
          <Button
            icon="camera.png"
            label={`Upload a ${photoUrl ? 'new ' : ''}photo of yourself`}
            onPress={choose}
            style={styles.upload}
            textStyle={styles.uploadText}
          />
        )}
        {photoUrl ? <Button kind="secondary" label="Go back" onPress={navigation.goBack} /> : null}
      </View>
    </Screen>
  );
}

/**
 * The progress line is 50 high with a radius of 25, which makes its ends half circles.
 */
const sheet = defineSheet(({ colors, text }) => ({
  stage: { ...centred, flex: 1 },
  ring: { ...centred, borderWidth: 1 },
  outer: { ...circle(236), borderColor: colors.card },
  inner: { ...circle(184), borderColor: colors.hairline, backgroundColor: colors.selectedSoft },
  buttons: { gap: 10, padding: GUTTER, paddingBottom: 32 },
  upload: { paddingHorizontal: 12 },
  uploadText: { fontSize: ifSmall(15, 17) },
  progress: { ...centred, flexDirection: 'row', gap: 8, minHeight: 50, borderRadius: 25, backgroundColor: colors.good },
  progressText: { ...text.label, color: colors.onSelected },
}));
