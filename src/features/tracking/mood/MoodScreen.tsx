/*
 * Runs the mood survey from introduction to result. Without a deck it shows the introduction, with
 * a deck the cards, and once there is a submission the finished page. Each vote comes back from
 * the card stack as a new deck, which is stored here, and the deck without remaining cards is
 * submitted. The number of rated cards and the state of the submission also decide whether leaving
 * or reloading is held up.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { usePreventReload } from '@/platform/frame/preventReload';
import { Haptics } from '@/platform/haptics';
import { useInsets } from '@/platform/insets';
import { DemoFlag } from '@/settings';
import { usePreventLeave } from '@/shared/hooks/usePreventLeave';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import { BackButton, Page, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { CardStack } from './CardStack';
import { buildCards, type Deck } from './deck';
import { SurveyFinished } from './SurveyFinished';
import { type SurveyMode, useSubmission } from './useSubmission';

const { windowWidth, ipx } = getSizes();
/**
 * The distance from the top of the window to the cards. With a width of 390 and `ipx` set it is 39
 * + 110 + 100 = 249; the header subtracts the top inset, so an inset of 47 leaves it a minimum
 * height of 202.
 */
const CARD_TOP = 0.1 * windowWidth + 110 + (ipx ? 100 : 0);

/**
 * Calls `leave` only from the discard button; the other one has no handler, so the deck stays as
 * it is. With 5 cards left, the text promises trunc(1.2 * 5) = 6 seconds.
 */
function askBeforeLeaving({ doneCards: { length: rated }, cards: { length: left } }: Deck, leave: () => void): void {
  alert(
    `Only rated ${rated} cards!`,
    [
      `Your score is a combination of all the cards. It will not be saved unless you complete the ${left} remaining in the stack.`,
      'Note that you can say yes to multiple items, and should evaluate each one individually. ',
      `It should take just ${Math.trunc(1.2 * left)} more seconds to finish if you want to keep going!`,
    ].join('\n\n'),
    [{ text: 'Discard data', style: 'cancel', onPress: leave }, { text: 'Keep going' }],
  );
}

export default function MoodScreen({ demo, light, navigation }: ScreenProps<'MoodAdd'>) {
  // Read once, so a change in the store during the survey does not switch the user or the number
  // of days halfway.
  const [viewer] = useState(() => UserStore.getViewer() ?? undefined);
  const days = viewer?.daysSinceSignup;
  // Needs a known number of days: without a viewer this is false, and the introduction is shown.
  const newcomer = days !== undefined && days < 3;
  // Demos and newcomers skip the introduction and start with the same deck as the quick mode,
  // while `mode` stays empty.
  const [deck, setDeck] = useState(() => (demo || DemoFlag || newcomer ? buildCards(true) : undefined));
  const [mode, setMode] = useState<SurveyMode>({});
  const [opened, setOpened] = useState(false);
  const { submission, submitResults } = useSubmission(viewer, mode, demo);
  const { top } = useInsets();
  const styles = sheet(false);
  useOnOpened(() => setOpened(true));
  // True from the second answer on, so a single rated card is dropped without a question.
  const rated = (deck?.doneCards.length ?? 0) > 1;
  // A submission that is being sent or has failed still blocks a reload, since the answers are not
  // stored yet; the statuses `saved` and `local` lift the block.
  usePreventReload(rated && submission?.status !== 'saved' && submission?.status !== 'local');
  const leave = () => navigation.close();
  const handleBack = () => (deck && rated ? askBeforeLeaving(deck, leave) : leave());
  // Stops as soon as there is a submission, so the buttons of the finished page can close the
  // screen without the question.
  usePreventLeave(rated && !submission, handleBack);
  // The effect depends on this flag and not on the deck, which changes with each vote and would
  // log the start again every time. Nothing is logged without a viewer.
  const started = Boolean(deck);
  useEffect(() => {
    if (started && viewer) analytics.logEvent('Mood_started', { days: viewer.daysSinceSignup });
  }, [started, viewer]);

  function start(chosen: SurveyMode) {
    if (!chosen.guest) Haptics.l1();
    setMode(chosen);
    setDeck(buildCards(chosen.initialized === 'quick'));
  }

  if (!deck)
    return (
      <Screen light={false}>
        <ScreenHeader />
        <Intro days={days ?? 0} onStart={start} />
      </Screen>
    );

  // This return and the one above must stay below all hooks, because React needs the same hooks on
  // each render.
  if (submission)
    return (
      <Screen light={false}>
        <SurveyFinished
          {...submission}
          signedIn={Boolean(viewer)}
          guest={mode.guest}
          onSave={() => submitResults(deck)}
          onContinue={() => {
            Haptics.l1();
            navigation.close();
          }}
          onAddNote={() => {
            // If the score was not saved, this screen stays open below the note, to try again.
            if (submission.status !== 'failed') navigation.close();
            navigation.navigate('Day', {
              date: now().startOf('day'),
              title: 'day',
              from: 'mood',
              light,
              tab: 'journal',
            });
          }}
        />
      </Screen>
    );

  // `deck` is still the one from before the change. If the new deck has more cards left, for
  // example 5 after 4, the change was an undo, which gives no haptic feedback and submits nothing.
  const handleChange = (next: Deck) => {
    setDeck(next);
    if (next.cards.length > deck.cards.length) return;
    if (next.cards.length) return Haptics.l1();
    Haptics.l2();
    // Passes `next` because `deck` still has the last card in it here; the update by `setDeck`
    // shows only in the next render.
    submitResults(next);
  };
  return (
    <Screen light={false} style={styles.table}>
      <View style={[styles.header, { minHeight: CARD_TOP - top }]}>
        <Text style={styles.overline}>MOOD TRACKER</Text>
        <Text role="heading" style={styles.question}>
          Are you feeling...
        </Text>
        <Text style={[styles.instruction, newcomer && styles.bright]}>
          Swipe left (no) or right (yes) for each emotion that you’re feeling right now. At the end, you will get your
          total combined Mood Score!
        </Text>
        <BackButton onPress={handleBack} style={styles.back} />
      </View>
      <CardStack deck={deck} opened={opened} onChange={handleChange} />
    </Screen>
  );
}

/**
 * Up to 2 days there is one button, from 3 to 30 two, and above 30 also guest mode. Since
 * newcomers skip this page, the short variant is for people whose number of days is unknown and
 * was passed as 0.
 */
function Intro({ days, onStart }: { days: number; onStart: (mode: SurveyMode) => void }) {
  const styles = useSheet(sheet);
  const experienced = days > 2;
  // `mode` is handed to `onStart` unchanged, so each button fully defines the survey that it
  // starts.
  const button = (caption: string, subtitle: string, mode: SurveyMode, main = false) => (
    <Touchable
      label={caption}
      value={subtitle}
      onPress={() => onStart(mode)}
      style={[styles.start, main && styles.main]}
    >
      <Text style={[styles.caption, main && styles.onMain]}>{caption}</Text>
      <Text style={[styles.subtitle, main && styles.onMain]}>{subtitle}</Text>
    </Touchable>
  );
  return (
    <Page padded contentContainerStyle={styles.intro}>
      <Picture name="goals/brain2.png" style={styles.brain} />
      <Text role="heading" style={styles.title}>
        Measure your Mood
      </Text>
      <Text style={styles.explanation}>
        Swipe left or right on emotions to get your total score. This includes metrics like happiness, anger, stress,
        and energy, combined into your overall mood.
      </Text>
      <Text style={styles.prompt}>{experienced ? 'How are you feeling right now?' : 'Ready to start?'}</Text>
      {button(
        experienced ? 'Impatient' : 'Let’s get started',
        'Quick score in less than 10 seconds',
        { initialized: 'quick' },
        true,
      )}
      {experienced && button('Curious', 'Collect additional details in 30 seconds', { initialized: 'full' })}
      {days > 30 && button('Guest Mode', 'Won’t be saved', { initialized: 'quick', guest: true })}
    </Page>
  );
}

/**
 * `main` and `onMain` must come last in the style arrays above, because later entries win over the
 * colors of `start`, `caption` and `subtitle`.
 */
const sheet = defineSheet(({ colors, text }) => ({
  table: { overflow: 'hidden' },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: ipx ? 8 : 3,
    paddingHorizontal: GUTTER,
    paddingVertical: 10,
  },
  back: { position: 'absolute', top: 12, left: GUTTER },
  overline: text.overline,
  question: { ...text.title, fontSize: ifSmall(22, 28) },
  instruction: { ...text.caption, maxWidth: 320, textAlign: 'center' },
  bright: { color: colors.text },
  intro: { justifyContent: 'center', gap: 10, paddingBottom: ifSmall(24, 72) },
  brain: { ...square(ifSmall(64, 112)), alignSelf: 'center', marginBottom: 10 },
  title: { ...text.title, textAlign: 'center' },
  explanation: { ...text.detail, textAlign: 'center' },
  prompt: { ...text.heading, marginTop: ifSmall(12, 32), marginBottom: 6, textAlign: 'center' },
  start: { alignItems: 'center', paddingVertical: 12, borderRadius: 18, backgroundColor: colors.card },
  main: { backgroundColor: colors.selected },
  caption: text.heading,
  subtitle: { ...text.caption, color: colors.textMuted },
  onMain: { color: colors.onSelected },
}));
