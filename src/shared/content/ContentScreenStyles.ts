/*
 * Defines the look of one screen's modes: page, meditation, workout, tour and the sheet that
 * follows a meditation. The small fragments at the top (`player`, `headline`, `note`, `sheet`,
 * `action`, `film`) are spread into many entries, so a change to one of them reaches several modes
 * at once. In each entry, keys written after a spread replace those of the fragment, so their
 * order matters. Window size and notch are read once, when the module loads, and the numbers
 * derived from them stay fixed after that.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { bold, circle, iconStyle, ifSmall, lazySheet, medium, regular, square, textStyle } from '@/shared/styling';

/**
 * `W` leaves the header title 54 free on each side: in a window 390 wide it may take 282. That
 * clears the back button, which ends at 4 + 46 = 50 from the left.
 */
const { ipx, windowWidth: W, windowHeight: H } = getSizes();
/** Phones with round corners and a notch take more room at the top. */
const tall = <T>(withNotch: T, other: T): T => (ipx ? withNotch : other);

/**
 * The default colour of `note`. Entries that need white set `color` after the spread, since before
 * it this value would win.
 */
const SOFT = '#91c9e6';
/**
 * Centring keeps the tall films, which take 0.9 of the window's width, in the middle with a
 * twentieth free on each side.
 */
const player = { alignItems: 'center', paddingTop: tall(56, 24) } as const;
/**
 * The padding of 52 is just more than the 50 that the back button reaches from the left edge. It
 * applies to both sides, so that a long title stays centred on the screen.
 */
const headline = { ...textStyle(bold, ifSmall(20, 24)), textAlign: 'center', paddingHorizontal: 52 } as const;
const note = { ...textStyle(medium, ifSmall(13, 15), SOFT), textAlign: 'center' } as const;
/**
 * The gap separates the children, so the buttons need no margins. Under the title of the sheet,
 * its own bottom margin of 4 adds up to 14.
 */
const sheet = { padding: tall(24, 16), gap: 10 } as const;
/**
 * The radius is half of `minHeight`, which makes the ends of a button half circles. Change both
 * together, as `tourActionButtonBig` does with 56 and 28.
 */
const action = {
  minHeight: 48,
  borderRadius: 24,
  paddingHorizontal: 22,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: 'rgba(50,80,108,0.75)',
} as const;
/**
 * The height follows from the ratio: 390 wide at 1.77 gives about 220, and 351 at 0.64 about 548.
 * A ratio below 1 is therefore a film taller than wide.
 */
const film = (width: number, aspectRatio: number) =>
  ({ width, aspectRatio, overflow: 'hidden', backgroundColor: '#05080c' }) as const;

/** The screen that plays workouts, meditations and videos, or shows a page under a header. */
export const ContentScreenStyles = lazySheet({
  container: { flex: 1, backgroundColor: '#fff' },
  containerDark: { backgroundColor: '#000' },
  header: {
    height: 80,
    paddingTop: tall(42, 32),
    alignItems: 'center',
    backgroundColor: '#eef2f5',
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(20,50,80,0.1)',
  },
  headerTitle: { ...textStyle(bold, ifSmall(15, 17), '#0b1a26', 22), maxWidth: W - 2 * 54, textAlign: 'center' },
  backButton: {
    ...square(46),
    position: 'absolute',
    top: tall(28, 8),
    left: 4,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backArrow: iconStyle(22, '#2c6a8c'),
  backArrowDim: { tintColor: 'rgba(205,225,255,0.6)' },
  // A page brings a head of its own, which the header covers.
  content: { flex: 1, marginTop: -44, zIndex: -1 },
  calendarContent: { marginTop: 0 },
  embeddedWorkoutContent: { flex: 1, backgroundColor: '#000' },
  embeddedWorkoutContentDone: { alignItems: 'center', justifyContent: 'center' },

  meditation: { ...player, flex: 1 },
  meditationIcon: { ...circle(ifSmall(88, 120)), marginTop: 24, marginBottom: 18 },
  meditationTitle: headline,
  meditationSubtitle: { ...note, marginTop: 6 },
  meditationContentTitle: { ...note, color: '#fff', marginTop: 4 },
  meditationProgress: { position: 'absolute', top: ifSmall(0.1, 0.22) * H, left: 0, right: 0, alignItems: 'center' },
  currentLoading: { marginTop: 16 },
  currentTime: { ...textStyle(regular, ifSmall(30, 40)), textAlign: 'center', fontVariant: ['tabular-nums'] },
  currentTimeFinished: { color: '#4e9b1e' },
  savedStatus: { alignItems: 'center', padding: 20, gap: 14 },
  savedStatusText: { ...note, color: '#fff' },
  savedStatusBackButton: action,
  savedStatusBackButtonText: textStyle(bold, ifSmall(13, 15)),

  workout: { ...player, flex: 1 },
  workoutVideo: { ...film(W, 1.77), marginTop: 18 },
  workoutVideoTall: film(0.9 * W, 0.77),
  tourVideo: { ...film(W, 1.1), marginTop: 18 },
  tourVideoTall: film(0.9 * W, 0.64),
  workoutTitle: headline,
  workoutSubtitle: { ...note, marginTop: 4 },
  workoutContentTitle: { ...note, color: '#fff', marginTop: 10 },

  tourActions: { ...sheet, alignSelf: 'stretch' },
  tourActionButton: { ...action, overflow: 'hidden' },
  tourActionButtonBig: { minHeight: 56, borderRadius: 28, backgroundColor: '#0b6be3' },
  tourActionButtonBigText: { fontSize: ifSmall(15, 18), lineHeight: ifSmall(19, 23) },
  tourActionButtonText: textStyle(bold, ifSmall(13, 15)),
  tourActionButtonBackground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, resizeMode: 'stretch' },
  afterMeditationSheet: {
    ...sheet,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#0d1824',
  },
  afterMeditationSheetTitle: { ...textStyle(bold, ifSmall(17, 20)), textAlign: 'center', marginBottom: 4 },
  afterButton: action,
  afterButtonText: textStyle(bold, ifSmall(13, 15)),

  workoutsTopHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: tall(36, 8),
    paddingBottom: 10,
    paddingLeft: 50,
    paddingRight: 14,
    backgroundColor: '#0d1824',
  },
  workoutProgramInfo: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  workoutProgramInfoThumbnail: { ...square(36), borderRadius: 8, marginRight: 10 },
  workoutProgramInfoTitle: { ...textStyle(bold, ifSmall(14, 16)), flexShrink: 1 },
  workoutProgressTracker: { flexDirection: 'row', alignItems: 'center' },
  workoutProgressTime: { ...textStyle(regular, ifSmall(18, 22)), marginRight: 12, fontVariant: ['tabular-nums'] },
  workoutProgressButton: {
    borderRadius: 18,
    minHeight: 36,
    minWidth: 72,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#10cb35',
  },
  workoutProgressButtonGrey: { backgroundColor: '#2d4ead' },
  workoutProgressButtonRed: { backgroundColor: '#c2103e' },
  workoutProgressButtonText: textStyle(bold, ifSmall(13, 15)),
});
