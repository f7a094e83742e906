/*
 * Styles shared by the screens that show a web page, a meditation, a workout or a video, and by
 * the save status below them. The sheet is a function of the theme's colors and text styles, and
 * components read it through `useSheet`. Sizes given as a pair through `ifSmall` have the value
 * for a small phone first.
 */
import {
  bold,
  circle,
  defineSheet,
  GUTTER,
  iconStyle,
  ifSmall,
  medium,
  regular,
  square,
  textStyle,
} from '@/shared/styling';

/**
 * Sets only the width and leaves the height to the aspect ratio: on a 360 point wide parent,
 * `video` is about 203 high, and `videoTall`, 324 wide, about 421. A ratio below 1 therefore means
 * an upright film.
 */
const film = (width: `${number}%`, aspectRatio: number) =>
  ({ width, aspectRatio, marginVertical: 18, overflow: 'hidden', backgroundColor: '#05080c' }) as const;
/**
 * The halo is built from this size too: its padding of 14 and border of 1 on both sides add up to
 * the 30 in `ICON + 30`. Change these numbers together, or the picture no longer fits its ring.
 */
const ICON = ifSmall(88, 120);

/**
 * The header's `zIndex` keeps it above a page that `underHeader` pulls up beneath it. The clocks
 * use `tabular-nums`, which gives digits equal widths, so the text does not shift as the seconds
 * change.
 */
export const ContentScreenStyles = defineSheet(({ colors, text }) => ({
  header: { zIndex: 1, borderBottomWidth: 1, borderBottomColor: colors.hairline, backgroundColor: colors.background },
  page: { flex: 1 },
  // A page of the website has a header of its own, which the app's header covers.
  underHeader: { marginTop: -44 },
  hidden: { display: 'none' },

  player: { alignItems: 'center', justifyContent: 'center', paddingBottom: ifSmall(0, 48) },
  title: { ...textStyle(bold, ifSmall(20, 24)), textAlign: 'center', paddingHorizontal: GUTTER },
  subtitle: { ...textStyle(medium, ifSmall(13, 15), colors.textSoft), marginTop: 6, textAlign: 'center' },
  currentTime: { ...textStyle(regular, ifSmall(30, 40)), textAlign: 'center', fontVariant: ['tabular-nums'] },
  currentTimeFinished: { color: '#4e9b1e' },
  savedStatus: { alignItems: 'center', paddingHorizontal: GUTTER, paddingVertical: ifSmall(10, 20), gap: 20 },
  savedLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  savedCheck: iconStyle(18, colors.good),
  savedStatusText: { ...text.label, flexShrink: 1 },

  meditationHalo: { ...circle(ICON + 30), padding: 14, marginBottom: 18, borderWidth: 1, borderColor: colors.hairline },
  // A small phone has no room for both the picture and the buttons under "What’s next?".
  makingRoom: ifSmall({ display: 'none' } as const, {}),
  meditationIcon: circle(ICON),
  audio: { alignSelf: 'stretch', minHeight: 64, margin: GUTTER },
  afterMeditationSheet: { padding: GUTTER, gap: 10, borderRadius: 20, backgroundColor: '#0d1824' },
  afterMeditationSheetTitle: { ...textStyle(bold, ifSmall(17, 20)), textAlign: 'center', marginBottom: 4 },

  video: film('100%', 1.77),
  videoTall: film('90%', 0.77),
  tourVideo: film('100%', 1.1),
  tourVideoTall: film(ifSmall('76%', '90%'), 0.64),
  // Reserves its height while it is empty, or the video would jump as it starts to play.
  filmStatus: { minHeight: ifSmall(40, 52) },

  workoutBar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(8, 10),
    paddingVertical: 12,
    paddingHorizontal: GUTTER,
  },
  workoutThumbnail: { ...square(36), borderRadius: 8 },
  workoutProgram: { ...textStyle(bold, ifSmall(14, 16)), flex: 1 },
  workoutTime: { ...textStyle(regular, ifSmall(18, 22)), fontVariant: ['tabular-nums'] },
  workoutButtonText: { color: '#fff', fontFamily: bold, minWidth: 44 },
  startButton: { backgroundColor: '#10cb35' },
  startButtonText: { color: '#000' },
  runningButton: { backgroundColor: '#2d4ead' },
  finishButton: { backgroundColor: '#c2103e' },
  workoutDone: { flex: 1, justifyContent: 'center' },
}));
