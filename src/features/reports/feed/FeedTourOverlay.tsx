/*
 * Draws one stage of a guided tour over the feed: a shaded area, a panel with text and, for some
 * stages, an arrow towards the thing to tap. The stage number picks an entry from a table, and the
 * entry decides where the shade lies and on which side of the panel the arrow goes. Positions are
 * computed from the header's height and `SHORTCUTS_POSITION`, so they follow when the layout
 * constants change. The component keeps no state; the parent owns the stage and moves it on.
 */
import { Text, View, type ViewStyle } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, ifSmall, ThemeProvider } from '@/shared/styling';
import { HEADER_HEIGHT } from '@/shared/tabFrame';
import { Button } from '@/shared/ui';
import { SHORTCUTS_POSITION } from './LatestReports';
import { TOUR_STAGES } from './tourStages';

interface Stage {
  title: string;
  text: string;
  /** The darkened part of the screen, which contains the panel. What the panel points at is outside, and stays bright. */
  room: ViewStyle;
  /**
   * With `up` the arrow is placed above the panel, otherwise below it. `left` is where the arrow's
   * centre goes, not its edge.
   */
  pointer?: { up: boolean; left: ViewStyle['left'] };
}

/**
 * A room that ends above its target uses 'flex-end' to push the panel down to it; a room that
 * begins below its target needs nothing, since the panel starts at its upper edge. For the day
 * stage, a `SHORTCUTS_POSITION.top` of -16 ends the shade 16 above the header's bottom, where the
 * heading of the shortcuts begins.
 */
const STAGES: Record<number, Stage> = {
  [TOUR_STAGES.welcome]: {
    title: 'Welcome to Quorvel!',
    text: 'This Reports tab shows all the latest reports and data in your account. The header always shows your latest stats for the day. You can scroll down to see more details and review the last few weeks.',
    room: { top: 0, bottom: 0, justifyContent: 'center' },
  },
  [TOUR_STAGES.day]: {
    title: 'Tap here to open the daily reports',
    text: 'It will show the entire day’s data — steps, places, computer, sleep, music, and more...',
    room: { top: 0, height: HEADER_HEIGHT + SHORTCUTS_POSITION.top, justifyContent: 'flex-end' },
    pointer: { up: false, left: isIos ? '14%' : '23%' },
  },
  [TOUR_STAGES.places]: {
    title: 'Tap here to open Places',
    text: 'Your Places timeline will show the locations and transportation for today. Places tracking is not required, but will add useful context to your\u00a0health\u00a0reports.',
    // Only iOS has the "Places" box at which the panel points. On a short screen there is no room for the panel below the
    // box, so it is above.
    ...(isIos && getSizes().windowHeight >= 740
      ? { room: { top: HEADER_HEIGHT + SHORTCUTS_POSITION.bottom + 6, bottom: 0 }, pointer: { up: true, left: '86%' } }
      : {
          room: { top: 0, height: HEADER_HEIGHT + SHORTCUTS_POSITION.top, justifyContent: 'flex-end' },
          pointer: isIos ? { up: false, left: '86%' } : undefined,
        }),
  },
  [TOUR_STAGES.mood]: {
    title: 'Tap here to track Mood',
    text: 'Review this daily to detect important metrics like happiness, stress, energy and more.',
    room: { top: 0.22 * HEADER_HEIGHT + 48, bottom: 0 },
    pointer: { up: true, left: ifSmall('92%', '86%') },
  },
  [TOUR_STAGES.scroll]: {
    title: 'Scroll down for more insights',
    text: 'Each day you’ll get new sleep scores, workouts, weekly reports, and more!',
    room: { top: 0, height: HEADER_HEIGHT, justifyContent: 'center' },
  },
};

export function FeedTourOverlay({ stage, onContinue }: { stage: number; onContinue: () => void }) {
  const styles = sheet();
  const shown = STAGES[stage];
  // The record's type promises a stage for every number, but a number without an entry gives
  // undefined at runtime, and then no overlay is drawn.
  if (!shown) return null;
  const { title, text, room, pointer } = shown;
  const last = stage === TOUR_STAGES.scroll;
  // One element for both directions. It is rendered before or after the panel below, and that
  // order alone puts it above or below.
  const arrow = pointer && (
    <Picture
      name={pointer.up ? 'arrows/arrow-up.png' : 'arrows/arrow-down.png'}
      style={[styles.pointer, { left: pointer.left }]}
    />
  );
  // The welcome stage catches touches, so the feed behind it cannot be used yet. In the other
  // stages 'box-none' and the untouchable shade let touches through, and only the panel takes
  // them.
  return (
    <View pointerEvents={stage === TOUR_STAGES.welcome ? 'auto' : 'box-none'} style={[styles.room, room]}>
      <View pointerEvents="none" style={styles.shade} />
      {pointer?.up && arrow}
      <View role="dialog" aria-label={title} style={styles.panel}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
        {/* On iOS, the stages between the first and the last have no button. The user passes them by doing what they ask
            for. */}
        {(!isIos || last || stage === TOUR_STAGES.welcome) && (
          <ThemeProvider light={false}>
            <Button label={last ? 'Get Started' : 'Continue'} onPress={onContinue} style={styles.button} />
          </ThemeProvider>
        )}
      </View>
      {pointer && !pointer.up && arrow}
    </View>
  );
}

/**
 * The pointer's margin of -12 is half its width of 24, which centres it on `left`. The shade's
 * shadow has the shade's own colour, so its edge looks soft.
 */
const sheet = defineSheet(({ colors, text }) => ({
  room: { position: 'absolute', left: 0, right: 0, paddingHorizontal: 16 },
  shade: { ...fill, backgroundColor: 'rgba(2,7,14,0.78)', boxShadow: '0 0 14px 4px rgba(2,7,14,0.78)' },
  panel: {
    gap: 6,
    padding: ifSmall(14, 20),
    borderRadius: 22,
    borderWidth: 1.5,
    borderColor: colors.selected,
    backgroundColor: '#0c2340',
  },
  title: { ...text.heading, fontSize: ifSmall(18, 22), lineHeight: ifSmall(23, 27) },
  text: { ...text.detail, color: colors.textSoft },
  button: { marginTop: 8, minHeight: 44 },
  pointer: { ...iconStyle(24, colors.selected), marginLeft: -12 },
}));
