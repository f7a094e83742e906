/*
 * Arranges album covers in wrapping rows, in a larger and a smaller size, each with a square and a
 * lower form. Cover widths are worked out from S so that a row fills exactly, which ties them to
 * the margins and the padding of the sheet.
 */
import { S } from '@/shared/statcard';
import { bold, fill, ifSmall, medium, sheetPart, square, textShadow, textStyle } from '@/shared/styling';

/** Three covers in a row, or four. */
const third = (S - 96) / 3;
/**
 * The 80 is 48 of row padding plus four times 8 of margins. With S at 400 a cover is 80 wide, and
 * four take 352, just what the padding leaves. Wider margins alone would wrap the fourth.
 */
const quarter = (S - 80) / 4;
/**
 * Clips the picture to the round corners.
 */
const cover = { overflow: 'hidden', borderRadius: 6, backgroundColor: 'rgba(205,225,255,0.1)' } as const;

/** The music that was played, as the covers of its albums. */
export const songs = sheetPart({
  songs: fill,
  songsTitle: { paddingTop: ifSmall(14, 20), paddingHorizontal: ifSmall(16, 24), paddingBottom: 10 },
  songRunTitleText: { ...textStyle(medium, ifSmall(11, 12), 'rgba(255,255,255,0.6)'), letterSpacing: 1.2 },
  songsTitleText: textStyle(bold, ifSmall(18, 20)),
  albumThumbs: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 24 },
  songBig: { ...cover, ...square(third), margin: 8 },
  songMedium: { ...cover, width: third, height: (S - 96) / 4, margin: 8 },
  songSmall: { ...cover, ...square(quarter), margin: 4 },
  songSmallest: { ...cover, width: quarter, height: (S - 80) / 5, margin: 4 },
  songImage: { ...fill, resizeMode: 'cover' },
  songLabel: { ...fill, justifyContent: 'flex-end', padding: 6, backgroundColor: 'rgba(0,10,20,0.28)' },
  songLabelText: { ...textStyle(bold, 11, '#fff', 13), ...textShadow(0.6) },
  smallSongLabelText: { ...textStyle(medium, 9, '#fff', 11), ...textShadow(0.6) },
});
