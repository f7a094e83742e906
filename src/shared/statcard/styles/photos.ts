/*
 * Styles a photo card from the loading and adding screens to the titles, graphs and photo tiles.
 * The tiles are built on thirds of S so that they fill the square grid exactly: at 390, a big
 * photo of 390 by 260 leaves one row for three tiles of 130. A margin on a tile would make the row
 * wrap early. Bottom graphs come in a first, second and solo position, each with a label entry to
 * match. The first graph spans 30 to 86 from the bottom and the second starts at 88, so they just
 * clear each other.
 */
import { bold, entries, glyph, medium, pill, regular, square, step, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

/**
 * Fills the tile and keeps the photo's proportions, cropping what sticks out. A 400 by 300 photo
 * in a 390 by 260 tile is scaled by 0.975, the larger of the two ratios, to 390 by 292.5, and
 * loses 32.5 of its height. The const assertion keeps the type as the literal 'cover', since
 * resizeMode does not accept a plain string.
 */
const cover = { resizeMode: 'cover' } as const;

/** A photo of one's own behind the data, from adding it to what stands on it. */
export const photos = entries({
  photoDelay: {
    ...square(S),
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0ab7ff',
  },
  photoDownloadSpinner: {},
  photoDownloadTitle: { ...words(bold, 20), marginTop: 14 },
  photoDownloadText: words(medium, 13, 'rgba(255,255,255,0.85)'),
  addPhotoView: { ...square(S), alignItems: 'center', justifyContent: 'center' },
  addPhotoButton: { borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.94)' },
  addPhotoButtonView: { alignItems: 'center', paddingHorizontal: 28, paddingVertical: 20 },
  addPhotoIcon: { ...glyph(48, '#2085e9'), marginBottom: 8 },
  addPhotoButtonText: { alignItems: 'center' },
  photoButtonTitle: { ...words(bold, 18, '#2085e9'), letterSpacing: 1 },
  photoButtonSubtitle: { ...words(medium, 12, '#5b7788'), textAlign: 'center', maxWidth: 200, marginTop: 4 },

  photoTitle: { ...pill('rgba(4,17,28,0.5)'), position: 'absolute', top: step(14, 20), left: step(14, 20) },
  photoTitleText: { ...words(bold, step(12, 14)), letterSpacing: 1 },
  photoStepsTitle: { ...words(bold, 28), position: 'absolute', left: 20, bottom: 0.2 * S, ...textShadow(0.4, 2, 8) },
  photoBottomLabel: { position: 'absolute', left: 12, bottom: 34, width: 0.18 * S, alignItems: 'center' },
  photoBottomLabel2: { bottom: 96 },
  photoBottomLabelSolo: { bottom: 44 },
  photoBottomLabelText: { ...words(medium, 11), textAlign: 'center', ...textShadow(0.45) },
  photoBottomLabelTextMedium: { fontSize: 13, lineHeight: 16 },
  photoBottomLabelTextGreen: { color: '#74dc20' },
  photoBottomLabelTextBigger: { fontFamily: bold, fontSize: 18, lineHeight: 22 },
  photoBottomGraph: { position: 'absolute', left: 0, right: 0, bottom: 30, height: 56 },
  photoBottomGraph2: { bottom: 88 },
  photoBottomGraphSolo: { bottom: 36 },
  photoBottomHeartgraphStretch: { height: 72 },
  photoBottomGraphContainer: { flex: 1, marginLeft: 0.2 * S, marginRight: 16 },
  photoBottomGraphContainerSteps: { height: 52 },
  photoBottomGraphMiddleLine: { ...band(26, 1), backgroundColor: 'rgba(255,255,255,0.3)' },
  photoBottomGraphIcon: { ...glyph(20), position: 'absolute', right: 12, top: 0, opacity: 0.8 },
  photoStepChunkBar: { position: 'absolute', borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.85)' },

  photosGrid: { flexDirection: 'row', flexWrap: 'wrap', width: S, height: S },
  innerPhotoContainer: { overflow: 'hidden', backgroundColor: 'rgba(205,225,255,0.08)' },
  innerPhotoImage: { ...cover, width: '100%', height: '100%' },
  bigPhoto: { width: S, height: (2 / 3) * S },
  bigPhotoSingle: square(S),
  bigThirdPhoto: square((2 / 3) * S),
  thirdPhoto: square(S / 3),

  slantedBottomDetails: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 0.3 * S,
    justifyContent: 'flex-end',
    padding: 16,
  },
  slantedWhiteBackdrop: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  slantedWhiteBackdropImage: { width: S, height: 0.3 * S, resizeMode: 'stretch', tintColor: '#fff' },
  yearDonutCount: { ...words(regular, 0.26 * S), textAlign: 'center', marginTop: 0.18 * S, ...textShadow(0.4, 4, 14) },
});
