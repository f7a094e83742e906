import { S } from '@/shared/statcard';
import {
  bold,
  fill,
  iconStyle,
  ifSmall,
  medium,
  pillShape,
  sheetPart,
  square,
  textShadow,
  textStyle,
} from '@/shared/styling';

/** A photo of one's own behind the data: what stands on it, and how it gets there. */
export const photos = sheetPart({
  photo1info: { position: 'absolute', left: ifSmall(14, 20), right: ifSmall(14, 20), bottom: ifSmall(14, 18) },
  photo1City: { ...textStyle(bold, ifSmall(17, 18)), ...textShadow(0.5) },
  photo1date: { ...textStyle(medium, ifSmall(12, 13), 'rgba(255,255,255,0.85)'), ...textShadow(0.5) },
  photo4HeartTitle: {
    position: 'absolute',
    left: ifSmall(14, 20),
    bottom: 0.3 * S,
    flexDirection: 'row',
    alignItems: 'center',
  },
  heartIcon: { ...iconStyle(18, '#ff5577'), marginRight: 6 },
  photo4HeartTitleText: { ...textStyle(medium, ifSmall(11, 12)), letterSpacing: 1, ...textShadow(0.5) },
  photo4HeartMax: {
    ...pillShape('rgba(4,17,28,0.6)'),
    position: 'absolute',
    top: ifSmall(14, 20),
    left: ifSmall(14, 20),
  },

  photoDelay: { ...fill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0ab7ff' },
  photoDownloadSpinner: { marginBottom: 14 },
  photoDownloadTitle: textStyle(bold, 20),
  photoDownloadText: textStyle(medium, 13, 'rgba(255,255,255,0.85)'),
  addPhotoView: { ...square(S), alignItems: 'center', justifyContent: 'center' },
  addPhotoButton: { borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.94)' },
  addPhotoButtonView: { alignItems: 'center', paddingHorizontal: 28, paddingVertical: 20 },
  addPhotoIcon: { ...iconStyle(48, '#2085e9'), marginBottom: 8 },
  addPhotoButtonText: { alignItems: 'center' },
  photoButtonTitle: { ...textStyle(bold, 18, '#2085e9'), letterSpacing: 1 },
  photoButtonSubtitle: { ...textStyle(medium, 12, '#5b7788'), textAlign: 'center', maxWidth: 200, marginTop: 4 },
});
