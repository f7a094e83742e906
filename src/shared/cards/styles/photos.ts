import { S } from '@/shared/statcard';
import { bold, entries, fill, glyph, medium, pill, square, step, textShadow, words } from '@/shared/styling';

/** A photo of one's own behind the data: what stands on it, and how it gets there. */
export const photos = entries({
  photo1info: { position: 'absolute', left: step(14, 20), right: step(14, 20), bottom: step(14, 18) },
  photo1City: { ...words(bold, step(17, 18)), ...textShadow(0.5) },
  photo1date: { ...words(medium, step(12, 13), 'rgba(255,255,255,0.85)'), ...textShadow(0.5) },
  photo4HeartTitle: {
    position: 'absolute',
    left: step(14, 20),
    bottom: 0.3 * S,
    flexDirection: 'row',
    alignItems: 'center',
  },
  heartIcon: { ...glyph(18, '#ff5577'), marginRight: 6 },
  photo4HeartTitleText: { ...words(medium, step(11, 12)), letterSpacing: 1, ...textShadow(0.5) },
  photo4HeartMax: { ...pill('rgba(4,17,28,0.6)'), position: 'absolute', top: step(14, 20), left: step(14, 20) },

  photoDelay: { ...fill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0ab7ff' },
  photoDownloadSpinner: { marginBottom: 14 },
  photoDownloadTitle: words(bold, 20),
  photoDownloadText: words(medium, 13, 'rgba(255,255,255,0.85)'),
  addPhotoView: { ...square(S), alignItems: 'center', justifyContent: 'center' },
  addPhotoButton: { borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.94)' },
  addPhotoButtonView: { alignItems: 'center', paddingHorizontal: 28, paddingVertical: 20 },
  addPhotoIcon: { ...glyph(48, '#2085e9'), marginBottom: 8 },
  addPhotoButtonText: { alignItems: 'center' },
  photoButtonTitle: { ...words(bold, 18, '#2085e9'), letterSpacing: 1 },
  photoButtonSubtitle: { ...words(medium, 12, '#5b7788'), textAlign: 'center', maxWidth: 200, marginTop: 4 },
});
