/*
 * Shows one of three things over a card: nothing, a progress message, or a button for adding a
 * photo. The card's own properties decide which, as no state is kept here. A press asks for
 * permission, then opens the picker, and hands the photo to the card's handleImageTap.
 */
import { ActivityIndicator, View } from 'react-native';
import { alert } from '@/platform/alert';
import { images } from '@/platform/images';
import { CardLayoutHelpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { dropShadow, fill, iconStyle, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { CardProps } from '../CardProps';
import { CardText } from '../parts/CardText';
import { pt } from '../parts/measures';
import { cardPhotoUri } from './palette';
import { requestPhotoPermission } from './requestPhotoPermission';

const BLUE = '#2085e9';

/** Covers a photo layout until the card has a photo, and lets the user add one. */
export function PhotoUpload(card: CardProps) {
  const { layout, uploadingPhoto, justAddedPhoto, handleImageTap, handlePhotoPermissionMissing } = card;
  // cardPhotoUri is also undefined while a photo is being deleted, so the button returns at that
  // moment.
  if (!CardLayoutHelpers.isPhotoLayout(layout) || cardPhotoUri(card)) return null;

  async function handleAddImage() {
    // The picker must not open before permission is given. Without it, the optional handler of the
    // card takes over.
    if (!(await requestPhotoPermission())) return handlePhotoPermissionMissing?.();
    const photo = await images
      .pickPhoto({ quality: 0.7, maxSize: 1500 })
      .catch(() => alert('This file could not be used', 'Please choose another photo, or free up some storage.'));
    if (photo) handleImageTap?.(photo);
  }

  // Uploading comes first: if both flags are set, the text is about the upload.
  if (uploadingPhoto || justAddedPhoto)
    return (
      <View style={[styles.middle, styles.progress]} aria-live="polite">
        <ActivityIndicator color="#fff" />
        <CardText kind="title">{uploadingPhoto ? 'Uploading' : 'Processing'}</CardText>
        <CardText>{uploadingPhoto ? 'Saving high resolution photo' : 'Enhancing photo & analyzing colors'}</CardText>
      </View>
    );
  // "box-none" lets touches beside the button reach the card below. The progress layer has no such
  // setting and covers the card.
  return (
    <View style={styles.middle} pointerEvents="box-none">
      <Touchable label="ADD A PHOTO" onPress={handleAddImage} style={styles.button}>
        <Picture name="camera.png" style={styles.camera} />
        <CardText kind="heading" color={BLUE} flat>
          ADD A PHOTO
        </CardText>
        <CardText size={12} color="#4a6577" centered flat>
          Upload a photo from your day to use this layout!
        </CardText>
      </Touchable>
    </View>
  );
}

/**
 * The button is centred including its bottom margin, so pt(70) lifts it by pt(35).
 */
const styles = lazySheet({
  middle: { ...fill, alignItems: 'center', justifyContent: 'center' },
  progress: { gap: pt(6), backgroundColor: '#0a93cf' },
  button: {
    width: pt(210),
    marginBottom: pt(70),
    alignItems: 'center',
    gap: pt(3),
    padding: pt(16),
    borderRadius: pt(18),
    backgroundColor: '#f4f8fb',
    ...dropShadow(0.3, 6, 18),
  },
  camera: iconStyle(pt(40), BLUE),
});
