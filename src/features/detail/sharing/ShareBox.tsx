/*
 * Draws the panel in which a card's preview shrinks into the top left corner while rows for the
 * saved card and the feed appear below it. It keeps no sharing state of its own: the `share`
 * object says what has happened, and presses go back to that object's handlers. Four timed
 * progress values, three started by the snapshot and one by the outcome of the save, are mapped to
 * opacity, scale and shift for the separate parts. The sheet uses the same size constants as the
 * animation, so the space kept free matches the preview's final place.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { NBSP } from '@/features/cards/entries/words';
import { inBrowser } from '@/platform/os';
import { RemoteImage } from '@/platform/RemoteImage';
import { CARD_SIZE, type CardColorInput, CardLayoutHelpers } from '@/shared/cards';
import { FallbackImage } from '@/shared/image';
import { ModalPanel } from '@/shared/modal';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, fill, iconStyle, ifSmall, square, textSize, useSheet } from '@/shared/styling';
import { Button, Spinner, Touchable } from '@/shared/ui';
import type { Sharing } from './useSharing';

const { getBackgroundStyles } = CardLayoutHelpers;

const PREVIEW = 0.88 * CARD_SIZE;
/**
 * The scale of the preview at the end of its animation. The sheet multiplies it by PREVIEW to
 * reserve room for the small card, so the heading beside it moves along when this changes.
 */
const SHRUNK = 0.3;
/**
 * Scaling works around the centre, so shrinking to 0.3 pulls each edge in by 0.35 of PREVIEW,
 * which is 0.308 of CARD_SIZE. Moving the preview back by 0.26 leaves 0.048 of CARD_SIZE between
 * it and the box's edges.
 */
const MOVED = 0.26 * CARD_SIZE;
/** The distance from the box's corner to the preview, once the preview has shrunk. */
const INSET = (PREVIEW * (1 - SHRUNK)) / 2 - MOVED;

/** Animates from 0 to 1 once `started` is true, and resets to 0 when it is false. */
function useProgress(started: boolean, delay: number, duration: number, ease = Easing.out) {
  // The initializer function runs once, so the same animated value lasts for the life of the
  // component and its progress survives renders.
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // When `started` turns false, the cleanup of the previous effect has already stopped the
    // animation, so nothing overwrites this 0.
    if (!started) return value.setValue(0);
    // `ease` is a dependency of the effect, so callers must pass a stable function such as
    // Easing.inOut. A function created during render would restart the animation each time.
    const easing = ease(Easing.exp);
    // The native driver can animate opacity and transforms but not layout properties such as
    // width, so the styles fed by this value must keep to those two. In the browser the animation
    // runs in JavaScript.
    const running = Animated.timing(value, { toValue: 1, delay, duration, easing, useNativeDriver: !inBrowser });
    running.start();
    return running.stop;
  }, [value, started, delay, duration, ease]);
  /** Maps the progress between `start` and `end` to a value between `from` and `to`. */
  return (start: number, end: number, from = 0, to = 1) =>
    value.interpolate({ inputRange: [start, end], outputRange: [from, to], extrapolate: 'clamp' });
}

/**
 * The function that maps progress to a style value, not a number. Child components receive it so
 * that they can pick their own part of the same animation.
 */
type Progress = ReturnType<typeof useProgress>;

interface Props {
  share: Sharing;
  layout: LayoutKey;
  data?: CardColorInput;
  avatar?: string;
}

/** Shows each step of sharing a card as it happens. */
export function ShareBox({ share, layout, data, avatar }: Props) {
  const { rawImageUri, saved, unsaved } = share;
  const styles = useSheet(sheet);
  // A snapshot is enough to start the sequence. The upload may still be running, or may fail
  // later.
  const taken = Boolean(rawImageUri);
  // Counted from the snapshot, the preview shrinks from 290 to 970 ms, the row for the saved card
  // and its bar run from 640 to 2440 ms, and the feed button appears from 1440 to 1800 ms. The bar
  // follows this clock, not the bytes sent.
  const shrinking = useProgress(taken, 290, 680);
  const uploading = useProgress(taken, 640, 1800, Easing.inOut);
  const revealing = useProgress(taken, 1440, 360);
  // Waits for either outcome. When both are cleared for another attempt, it returns to 0 and the
  // text about adding the card is visible again.
  const finishing = useProgress(Boolean(saved || unsaved), 40, 360);
  // Used for both axes, and ends at 0.88 like the scale, so the preview reaches its corner just as
  // it reaches its final size.
  const moved = shrinking(0, 0.88, 0, -MOVED);

  // The preview comes last in the box, so it covers the rows until it has shrunk, and it ignores
  // touches so that they reach what lies below. The feed button stays at an opacity of 0.25 until
  // the card is saved, and also after a failure. It disappears once the card has been removed.
  return (
    <ModalPanel isVisible={share.sharing} close={share.handleShareClosePress} style={styles.panel}>
      <View style={styles.box}>
        <View style={styles.top}>
          {taken && (
            <Animated.Text
              style={[
                styles.added,
                { opacity: shrinking(0.7, 1), transform: [{ translateX: shrinking(0.72, 0.9, -24, 0) }] },
              ]}
            >
              {`Card added to your${NBSP}camera${NBSP}roll!`}
            </Animated.Text>
          )}
          {!getSizes().smallPhone && (
            <Animated.View style={{ opacity: shrinking(0.88, 1), transform: [{ scale: shrinking(0.88, 1, 0.33) }] }}>
              <Picture name="controls/check.png" style={styles.check} />
            </Animated.View>
          )}
        </View>
        {taken && (
          <Animated.View
            style={[styles.row, { opacity: uploading(0, 0.4), transform: [{ scale: uploading(0, 0.18, 0.9) }] }]}
          >
            <Animated.View style={{ opacity: uploading(0.2, 0.6), transform: [{ scale: uploading(0.2, 0.5, 0.1) }] }}>
              <FallbackImage source={{ uri: avatar }} style={styles.avatar} />
            </Animated.View>
            <SavedCard share={share} uploading={uploading} finishing={finishing} />
          </Animated.View>
        )}
        {taken && unsaved !== 'removed' && (
          <Animated.View style={{ opacity: revealing(0, 1), transform: [{ scale: revealing(0, 1, 0.9) }] }}>
            <Animated.View style={{ opacity: finishing(0, 1, 0.25, unsaved ? 0.25 : 1) }}>
              <FeedButton {...share} />
            </Animated.View>
          </Animated.View>
        )}
        {saved && <Button label="Refresh Image" kind="plain" small onPress={share.handleShareResetPress} />}

        <Animated.View
          pointerEvents="none"
          style={[
            styles.preview,
            getBackgroundStyles(false, layout, data),
            { transform: [{ translateX: moved }, { translateY: moved }, { scale: shrinking(0, 0.88, 1, SHRUNK) }] },
          ]}
        >
          <Picture name="gradients/gradient_radial_dirty.png" style={[fill, getBackgroundStyles(true, layout, data)]} />
          {rawImageUri ? (
            <RemoteImage
              source={{ uri: addressOf(rawImageUri) }}
              accessible
              accessibilityLabel="Your card"
              style={fill}
            />
          ) : (
            !unsaved && <Spinner size="large" fill />
          )}
        </Animated.View>
      </View>
      <Button label="Done" kind="secondary" onPress={share.handleShareClosePress} style={styles.done} />
    </ModalPanel>
  );
}

/** On iOS and Android, the path of a snapshot comes without its scheme. */
const addressOf = (file: string): string => (file.startsWith('/') ? `file://${file}` : file);

/**
 * The keys are the values of `unsaved`, so a new reason there needs a text here.
 */
const ENDINGS = { removed: 'Removed from your profile', failed: 'Not added to your saved cards' };

function SavedCard({ share, uploading, finishing }: { share: Sharing; uploading: Progress; finishing: Progress }) {
  const styles = useSheet(sheet);
  const { saved, unsaved, removing } = share;
  // A reason for not being saved wins over a saved card. With neither, `ending` is undefined and
  // the bar stays visible.
  const ending = unsaved ? ENDINGS[unsaved] : saved && 'Added to your saved cards';
  // The ending lies over the bar instead of replacing it, so the row keeps its height while one
  // fades into the other. Once there is an ending, the faded text is hidden from screen readers.
  return (
    <View style={styles.status}>
      <Animated.View aria-hidden={Boolean(ending)} style={[styles.adding, { opacity: finishing(0, 0.3, 1, 0) }]}>
        <Text style={styles.quiet}>Adding to your saved cards...</Text>
        <View style={styles.bar}>
          <Animated.View style={[styles.filled, { transform: [{ scaleX: uploading(0.45, 1) }] }]} />
        </View>
      </Animated.View>
      {ending && (
        <Animated.View
          style={[
            styles.ending,
            { opacity: finishing(0.25, 1), transform: [{ translateX: finishing(0.25, 1, -16, 0) }] },
          ]}
        >
          <Text style={styles.label}>{ending}</Text>
          {saved && (
            <Touchable
              label="Remove from your saved cards"
              hitSlop={6}
              onPress={share.handleStatDeletePress}
              style={styles.remove}
            >
              {removing ? <Spinner /> : <Text style={styles.cross}>×</Text>}
            </Touchable>
          )}
        </Animated.View>
      )}
    </View>
  );
}

function FeedButton({ saved, feedItem, publishing, handleFeedSharePress }: Sharing) {
  const styles = useSheet(sheet);
  // A feed item for this image means that the card is already posted, so the button gives way to a
  // plain row with the time of the post.
  if (feedItem)
    return (
      <View style={styles.row}>
        <Picture name="logo.png" style={styles.avatar} />
        <View style={styles.status}>
          <Text style={styles.posted}>Added to the Quorvel feed</Text>
          <Text style={styles.quiet}>{TextUtils.measureTimestamp(feedItem.createdTime)}</Text>
        </View>
      </View>
    );
  // Posting needs the slug and id of the saved card, so the button stays disabled until the upload
  // has been stored.
  return (
    <Touchable
      label="Share on Quorvel"
      aria-busy={publishing}
      disabled={!saved}
      onPress={handleFeedSharePress}
      style={[styles.row, styles.feed]}
    >
      <Picture name="logo.png" style={styles.avatar} />
      <View style={styles.status}>
        <Text style={styles.feedTitle}>Share on Quorvel</Text>
        <Text style={styles.recommended}>RECOMMENDED</Text>
      </View>
      {publishing && <Spinner color="#fff" />}
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  const line = { ...text.label, ...textSize(ifSmall(14, 16), 20) };
  // The top row is as high as the shrunk preview, and its left padding is that same width plus 14,
  // which keeps the text clear of the picture. `filled` has its origin at the left because scaleX
  // would otherwise grow the bar from its middle.
  return {
    panel: { gap: 24 },
    box: { width: PREVIEW, minHeight: PREVIEW, gap: 10, padding: INSET, borderRadius: 24, backgroundColor: '#0c1826' },
    preview: { ...square(PREVIEW), position: 'absolute', top: 0, left: 0, borderRadius: 24, overflow: 'hidden' },
    top: {
      height: SHRUNK * PREVIEW,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      marginBottom: 6,
      paddingLeft: SHRUNK * PREVIEW + 14,
    },
    added: { ...text.heading, ...textSize(ifSmall(16, 18), 23), flex: 1 },
    check: iconStyle(26, colors.good),
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: ifSmall(8, 12),
      minHeight: 64,
      paddingHorizontal: ifSmall(10, 12),
      borderRadius: 16,
      backgroundColor: colors.card,
    },
    avatar: circle(ifSmall(32, 38)),
    status: { flex: 1 },
    adding: { gap: 7, paddingVertical: 10 },
    quiet: { ...text.caption, color: colors.textMuted },
    bar: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.hairline },
    filled: { height: 4, transformOrigin: 'left', backgroundColor: colors.selected },
    ending: { ...fill, flexDirection: 'row', alignItems: 'center', gap: 6 },
    label: { ...line, flex: 1 },
    posted: line,
    remove: { ...circle(32), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.panelSoft },
    cross: { ...text.heading, color: colors.textSoft, marginTop: -2 },
    feed: { backgroundColor: colors.selected },
    feedTitle: { ...text.label, color: colors.onSelected },
    recommended: { ...text.overline, fontSize: 10, color: colors.onSelected, opacity: 0.7 },
    done: { alignSelf: 'center', minWidth: 160, backgroundColor: '#1a2b3c' },
  };
});
