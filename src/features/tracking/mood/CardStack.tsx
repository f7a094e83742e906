/*
 * Shows the mood cards as a stack and turns a swipe or a button press into a vote. The deck
 * belongs to the parent: each new deck gives a new top card with its own position and gestures,
 * and a vote is reported through `onChange` only when the card's exit animation ends. The parent
 * then passes the next deck back, which puts the following card on top. The cards behind and the
 * progress appear once the first card has slid in.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { useAnnouncement } from '@/platform/accessibility';
import { inBrowser, isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, ifSmall, square, textShadow, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { type Deck, type MoodTrait, markVote, readSwipe, undoVote } from './deck';

const { windowWidth, windowHeight } = getSizes();
/**
 * The height of the question above and the buttons below. In a low browser window, this limits the size of the cards more
 * than the width does.
 */
const AROUND = 250;
/**
 * Worked out once, when the module loads. A 390 by 844 window gives min(320, 312, 594) = 312; a
 * browser window of 1280 by 500 gives min(320, 1024, 250) = 250.
 */
const SIDE = Math.min(320, 0.8 * windowWidth, windowHeight - AROUND);
const MOST_BEHIND = 6;
const REST = { x: 0, y: 0 };
/**
 * Where the first card starts, in the units of `slidingCardStyle`. In a window 400 wide, x = 150
 * is 300 points to the right, where the card is still partly visible.
 */
const OUTSIDE = { x: 150, y: -50 };
/**
 * Shared by all animations below, because a value that has once been animated natively cannot be
 * animated from JavaScript afterwards.
 */
const driver = { useNativeDriver: isIos && !inBrowser };

interface Props {
  deck: Deck;
  /** Whether the screen's transition has ended. Only then does the first card slide in. */
  opened: boolean;
  /** Called when a card has left the stack or has come back to it. */
  onChange: (deck: Deck) => void;
}

/**
 * Maps the position to the look of the card. An x of 200 stands for a full window width, at which
 * the card is transparent, so in a window 400 wide a drag of 50 moves the card by 100. It tilts
 * more to the right than to the left: 10 degrees at x = 100, but 4 at x = -100.
 */
const slidingCardStyle = ({ x, y }: Animated.ValueXY) => ({
  opacity: x.interpolate({
    inputRange: [-200, -80, 0, 80, 200],
    outputRange: [0, 0.88, 1, 0.88, 0],
    extrapolate: 'clamp',
  }),
  transform: [
    { translateX: Animated.multiply(x, windowWidth / 200) },
    { translateY: Animated.multiply(y, 100 / 150) },
    {
      rotate: x.interpolate({
        inputRange: [-500, 0, 200],
        outputRange: ['-20deg', '0deg', '20deg'],
        extrapolate: 'clamp',
      }),
    },
  ],
});

/**
 * The gestures and animations of a single top card. Nothing re-renders while the card moves, and only the first vote on it
 * counts.
 */
function topCardOf(deck: Deck, from: typeof REST, onChange: Props['onChange']) {
  const position = new Animated.ValueXY(from);
  // Never reset: a card that has been voted on stays closed to input, and the next deck brings a
  // fresh flag.
  let leaving = false;
  // The flag is set before the animation starts, so input during the exit is ignored. The parent
  // keeps the old deck until the animation has ended.
  const leave = (value: boolean, velocity: number, movement: Animated.CompositeAnimation) => {
    leaving = true;
    const next = markVote(deck, value, velocity);
    movement.start(() => onChange(next));
  };
  const release = (_: unknown, { dx, vx, vy }: PanResponderGestureState) => {
    if (leaving) return;
    const value = readSwipe(dx, vx, windowWidth);
    if (value === undefined)
      return Animated.spring(position, { toValue: REST, friction: 7, tension: 8, ...driver }).start();
    // The speed towards the chosen side, held between 3 and 8. A vote for yes with vx = -0.5 gets
    // 3, so the card still moves right even if the finger was drifting back.
    const speed = Math.min(8, Math.max(3, value ? vx : -vx));
    const velocity = { x: value ? speed : -speed, y: vy };
    leave(value, vx, Animated.decay(position, { velocity, deceleration: 0.65, ...driver }));
  };
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // `setValue` stops a running animation, so without the check a touch during the exit would
    // pull the card back and end the exit early.
    onPanResponderGrant: () => leaving || position.setValue(REST),
    onPanResponderMove: (_, { dx, dy }) => leaving || position.setValue({ x: dx, y: dy }),
    onPanResponderRelease: release,
    onPanResponderTerminate: release,
  });
  return {
    panHandlers,
    style: slidingCardStyle(position),
    // If the card is already leaving, a new animation on the same position would cut its exit
    // short, so `done` is called directly. `start` also calls it when a touch interrupts the
    // slide, so the stack is revealed in that case too.
    introduce: (done: () => void) =>
      leaving ? done() : Animated.timing(position, { toValue: REST, duration: 240, ...driver }).start(done),
    // Starts from rest, whatever drag or slide was under way. The target of 280 lies beyond 200,
    // where the card has faded out. The vote's velocity is 0, as there was no swipe.
    answer(value: boolean) {
      if (leaving) return;
      position.setValue(REST);
      const toValue = { x: value ? 280 : -280, y: 0 };
      leave(value, 0, Animated.timing(position, { toValue, duration: value ? 240 : 260, ...driver }));
    },
    // Ignored during an exit, whose pending `onChange` would overwrite the restored deck.
    undo() {
      if (!leaving) onChange(undoVote(deck));
    },
  };
}

export function CardStack({ deck, opened, onChange }: Props) {
  const styles = useSheet(sheet);
  // Kept to recognise the initial deck by identity: only its card starts outside, while the cards
  // of later decks start at rest.
  const [firstDeck] = useState(deck);
  const [revealed, setRevealed] = useState(false);
  // The top card is rebuilt only when the deck changes, so it reaches the callback through this
  // ref; otherwise it could call one from an earlier render.
  const latestChange = useRef(onChange);
  latestChange.current = onChange;
  const top = useMemo(
    () => topCardOf(deck, deck === firstDeck ? OUTSIDE : REST, (next) => latestChange.current(next)),
    [deck, firstDeck],
  );
  useEffect(() => {
    if (opened && !revealed) top.introduce(() => setRevealed(true));
  }, [opened, revealed, top]);

  const [trait, ...others] = deck.cards;
  // The next card lies exactly under the top one at full opacity, so it does not jump when it
  // moves up. At depth 2 the offsets are 6 and 4 and the opacity is 0.8. The order is reversed
  // below because later siblings are drawn over earlier ones.
  const behind = revealed ? others.slice(0, MOST_BEHIND) : [];
  const answered = deck.doneCards.length;
  const question = trait && `Feeling ${trait.label}?`;
  useAnnouncement(opened && question);
  return (
    <>
      <View style={styles.stack}>
        {behind
          .map((card, depth) => (
            <View
              key={card.label}
              aria-hidden
              style={[styles.place, { left: 3 * depth, top: 2 * depth, opacity: 1 - depth / 10 }]}
            >
              <Card trait={card} />
            </View>
          ))
          .reverse()}
        {trait && (
          <Animated.View
            key={trait.label}
            accessible
            accessibilityLabel={question}
            {...top.panHandlers}
            style={[styles.place, top.style]}
          >
            <Card trait={trait} />
          </Animated.View>
        )}
      </View>
      <View style={styles.buttons}>
        <Button label="No" kind="danger" onPress={() => top.answer(false)} style={styles.button} />
        <View style={styles.button}>
          {answered > 0 && <Button label="Undo" kind="plain" onPress={top.undo} style={styles.undo} />}
        </View>
        <Button label="Yes" onPress={() => top.answer(true)} style={[styles.button, styles.yes]} />
      </View>
      {revealed && <Text style={styles.progress}>{`${answered + 1}/${answered + deck.cards.length}`}</Text>}
    </>
  );
}

function Card({ trait: { label, color } }: { trait: MoodTrait }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <Picture name="gradients/gradient_spot.png" tint="#fff" style={styles.shine} />
      <Text style={styles.emoji}>{TextUtils.emojiForEmotion(label)}</Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

/**
 * `zIndex` keeps a moving card above the buttons, which come later in the tree. The negative
 * margin extends the shine past the card, whose `overflow` clips it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  stack: { ...square(SIDE), alignSelf: 'center', zIndex: 1 },
  place: { ...square(SIDE), position: 'absolute' },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 24,
    overflow: 'hidden',
    boxShadow: '1px 2px 8px rgba(0,0,0,0.45)',
  },
  shine: { ...fill, margin: -SIDE / 5, opacity: 0.3 },
  // `userSelect` is off, because dragging a card with a mouse would select its words.
  emoji: { ...text.body, fontSize: SIDE * 0.3, lineHeight: SIDE * 0.38, userSelect: 'none' },
  label: { ...text.numeral, ...textShadow(0.3), fontSize: ifSmall(32, 38), userSelect: 'none' },
  buttons: { flexDirection: 'row', gap: 8, marginTop: ifSmall(32, 48), paddingHorizontal: GUTTER + 12 },
  button: { flex: 1, paddingHorizontal: 0 },
  undo: { paddingHorizontal: 0 },
  yes: { backgroundColor: colors.good },
  progress: { ...text.label, marginTop: ifSmall(12, 24), textAlign: 'center', color: colors.textMuted },
}));
