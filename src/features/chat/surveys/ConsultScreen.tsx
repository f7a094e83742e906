/*
 * Runs the survey that a member fills in before a free consultation, and the waiting screen that
 * follows it. Answers are read and changed through the shared questionnaire hook. The last button
 * first stores typed drafts, then sends the consultation message, and then sets the attribute that
 * marks it as requested. While that runs, and after it has succeeded, the confirmation replaces
 * the survey. It announces the match once the request is stored and a minimum time has passed, and
 * its button opens the support tab of the chat. A failure brings the survey back for another try.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { coachDirectory } from '@/core/text/tables/coachDirectory';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { useAnnouncement } from '@/platform/accessibility';
import { settings } from '@/settings';
import { useTimers } from '@/shared/hooks/useTimers';
import { useValidUserId } from '@/shared/hooks/useValidUserId';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { FallbackImage } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  COACHING_QUESTIONS,
  DEVICES,
  GoalCards,
  type MainGoal,
  Question,
  type QuestionEntry,
  type QuestionnaireColors,
  QuestionTitle,
  TileGrid,
  type TileSet,
  useQuestionnaire,
  WORKOUTS,
} from '@/shared/questionnaire';
import { circle, defineSheet, GUTTER, ifSmall, square } from '@/shared/styling';
import { BackButton, Button, Deferred, Page, Screen, Spinner, Touchable } from '@/shared/ui';

/**
 * One coach from the settings serves every consultation, so the matching step at the end makes no
 * choice. The object is built once, when the module loads.
 */
const ConsultationCoach = {
  id: settings.consultationCoachId,
  name: TextUtils.getCoachName(settings.consultationCoachId, true),
  photo: TextUtils.getCoachAvatar(settings.consultationCoachId),
};
/**
 * The first five keys of the directory, in its own order; a shorter directory gives fewer photos.
 * The header uses the results as React keys, so they must differ from one another.
 */
const ConsultationTeamPhotos = Object.keys(coachDirectory).slice(0, 5).map(TextUtils.getCoachAvatar);

/**
 * Milliseconds for which the confirmation shows its analyzing text at least, even if the request
 * is stored sooner.
 */
const MATCHING_TAKES = 2400;
const TONES: QuestionnaireColors = { answered: '#3f87ff', chosen: '#34d5df', paper: true };
/**
 * For the device grid alone. The title above that grid still takes its colours from TONES.
 */
const DEVICE_TONES: QuestionnaireColors = { chosen: '#27b957' };
/**
 * A chosen goal card gets the same colour that TONES gives to answered questions.
 */
const GOAL_TONES: QuestionnaireColors = { chosen: TONES.answered };
const GOAL_ORDER: readonly MainGoal[] = ['bodyfat', 'mind', 'stronger', 'healthy'];
/**
 * The keys are the slugs under which the answers are stored, and their order is the order in which
 * finish stores drafts. `satisfies` checks the entries but keeps the exact keys, so ask accepts no
 * other slug. The main goal and the tiles are left out, because they change through store and
 * toggle instead of a typed draft.
 */
const QUESTIONS = {
  xw_goal: { title: 'Tell us more in your own words about your current goals...', multiline: true },
  referrer: { ...COACHING_QUESTIONS.referrer, multiline: true },
  height: COACHING_QUESTIONS.height,
  time: {
    title: 'How much time can you commit daily for your health?',
    options: ['5 min', '10 min', '30 min', '1 hour'],
  },
} satisfies Record<string, QuestionEntry>;

/**
 * Once the attribute is set, the app offers no more consultations. So it is set only after the request has reached the
 * chat.
 */
async function requestConsultation(viewerId: string) {
  const title = `Free consultation with Coach ${ConsultationCoach.name}`;
  const outcome = await InsightActionCreators.sendMessage(viewerId, title, 'consult_start');
  // The title serves twice: as the text of the message and as the title of the attribute, whose
  // value is the coach's id. The caller gets the outcome of the message, so that alone decides
  // whether the survey ends.
  if (outcome.ok) UserActionCreators.setAttribute(viewerId, 'consultation', title, ConsultationCoach.id);
  return outcome;
}

/** The survey before a free consultation. At its end, it opens the chat. */
export default function ConsultScreen({ userId, navigation }: ScreenProps<'Consult'>) {
  const styles = sheet();
  useValidUserId(userId);
  useOnOpened(() => {
    UserActionCreators.fetchViewer(true);
  });
  const { viewer, answers, storedValue } = useQuestionnaire();
  // Writes and the chat use the id of the viewer. The userId of the route goes no further than the
  // check above.
  const viewerId = viewer?.id ?? '';

  const write = useWriteRequest();
  const [requested, setRequested] = useState(false);
  // Works through the questions one at a time and asks for the consultation last, so the coach is
  // not called in before the typed answers are stored. No answer is required: without drafts it
  // goes straight to the request.
  const finish = async (): Promise<Outcome> => {
    // The survey is not offered again. So answers that were typed, but not saved with their own button, are stored now.
    for (const [slug, { title }] of Object.entries(QUESTIONS)) {
      const typed = answers.draftOf(slug);
      // No draft, or one equal to the stored answer, needs no request.
      if (typed !== undefined && typed !== storedValue(slug)) {
        const outcome = await UserActionCreators.setAttribute(viewerId, slug, title, typed);
        // Stops at the first failure. This draft and the later ones stay in place, so the next try
        // picks up here.
        if (!outcome.ok) return outcome;
      }
      // Clears the draft once its text is stored. If the consultation request then fails, a second
      // try sends the request again but not the answers.
      answers.setDraft(slug);
    }
    return requestConsultation(viewerId);
  };
  // The survey counts as requested only through onStored. After a failure the alert shows and
  // `requested` stays false.
  const start = () =>
    write.run(finish, { onStored: () => setRequested(true), alert: 'Your consultation was not started' });
  // Going back first takes the survey off the stack. Otherwise, leaving the chat would lead back
  // to a survey that is already finished.
  const openChat = () => {
    navigation.goBack();
    navigation.navigate('XFeed', { ownerId: viewerId, tab: 'support', consultation: true });
  };

  const ask = (slug: keyof typeof QUESTIONS) => (
    <Question slug={slug} entry={QUESTIONS[slug]} selection={storedValue(slug)} answers={answers} tones={TONES} />
  );
  // Icon and grid colours are chosen by comparing with DEVICES itself, so any other set gets the
  // weights icon and the common tones.
  const tiles = (set: TileSet) => (
    <View style={styles.group}>
      <QuestionTitle
        title={set.heading}
        icon={set === DEVICES ? 'icons/icon_heart.png' : 'icons/icon_weights.png'}
        answered={Boolean(storedValue(set.slug))}
        tones={TONES}
      />
      <TileGrid
        set={set}
        chosen={answers.chosenOf(set)}
        onToggle={(key) => answers.toggle(set, key)}
        tones={set === DEVICES ? DEVICE_TONES : TONES}
      />
    </View>
  );

  // Both conditions are needed: `busy` covers the time of the request, `requested` everything
  // after it. A failure makes both false and the survey returns. The questionnaire hook is called
  // above this line and so stays mounted meanwhile, whereas the confirmation is mounted anew, and
  // its wait starts over, on the next try.
  if (write.busy || requested)
    return <Confirmation photo={viewer?.photoUrl} requested={requested} onStart={openChat} />;
  // A chosen goal is stored at once under 'x_goal'. It is stored with a fixed title, because the
  // one on screen contains the member's first name.
  return (
    <Screen background="#000" edges="top">
      <Page contentContainerStyle={styles.page}>
        <Header />
        <Step
          number={1}
          title="Setting your Goals"
          text={
            'With the right systems in place, you\u00a0can accomplish almost anything. What do you want to start with?'
          }
        />
        <View style={styles.group}>
          <QuestionTitle
            title={`What is your main goal right\u00a0now, ${viewer?.firstName ?? ''}?`}
            answered={Boolean(storedValue('x_goal'))}
            tones={TONES}
            style={styles.mainQuestion}
          />
          <GoalCards
            order={GOAL_ORDER}
            value={storedValue('x_goal')}
            onChoose={(goal) => answers.store('x_goal', 'What is your goal?', goal)}
            tones={GOAL_TONES}
          />
        </View>
        {ask('xw_goal')}
        {ask('referrer')}
        <Deferred>
          <Step
            number={2}
            title="Your Baseline"
            text="Let’s learn more about your current setup and health levels to know where we are starting."
          />
          {tiles(DEVICES)}
          {ask('height')}
          <View style={styles.group}>
            <QuestionTitle title="When were you born?" answered={Boolean(viewer?.birthday)} tones={TONES} />
            <Button
              label={
                viewer?.birthday?.format('MMMM D, YYYY') ?? 'Add your birthday for accurate age and energy calculations'
              }
              onPress={() => navigation.navigate('Birthday')}
              style={viewer?.birthday && styles.birthday}
            />
          </View>
          <Step
            number={3}
            title="What’s Next?"
            text="Your coach will provide a personalized plan to help you reach your goals and keep you there"
          />
          {tiles(WORKOUTS)}
          {ask('time')}
          <View style={[styles.group, styles.step]}>
            <Text style={styles.lead}>Finished all the questions?</Text>
            <Button label="Continue to Coach" onPress={start} />
          </View>
        </Deferred>
      </Page>
    </Screen>
  );
}

function Header() {
  const styles = sheet();
  return (
    <View style={styles.group}>
      <BackButton />
      <View style={styles.team}>
        <Picture name="logo.png" style={styles.logo} />
        {ConsultationTeamPhotos.map((uri) => (
          <FallbackImage key={uri} source={{ uri }} style={styles.member} />
        ))}
      </View>
      <Text role="heading" style={styles.title}>
        Start your data review
      </Text>
      <Text style={styles.lead}>
        {
          'Fill out this short survey to get a free consultation & chat with a human coach to\u00a0answer your questions & get set up!'
        }
      </Text>
    </View>
  );
}

function Step({ number, title, text }: { number: number; title: string; text: string }) {
  const styles = sheet();
  return (
    <View style={styles.step}>
      <Text style={styles.overline}>Part {number}</Text>
      <Text role="heading" style={styles.stepTitle}>
        {title}
      </Text>
      <Text style={styles.stepText}>{text}</Text>
    </View>
  );
}

/**
 * Shows the member's photo alone until the match, then the coach's beside it. The button to the
 * chat exists only after the match, so the chat cannot be opened from here before the request is
 * stored.
 */
function Confirmation({ photo, requested, onStart }: { photo?: string; requested: boolean; onStart: () => void }) {
  const styles = sheet();
  const timers = useTimers();
  const [waited, setWaited] = useState(false);
  // The wait counts from the moment this screen appears, not from the end of the request. A
  // request of 500 ms shows the match after 2400 ms, and one of 3000 ms shows it after 3000 ms.
  useEffect(() => {
    timers.after(MATCHING_TAKES, () => setWaited(true));
  }, [timers]);
  const matched = waited && requested;
  const title = matched
    ? `You’ve been matched with Coach ${ConsultationCoach.name}!`
    : 'Analyzing data to find the best coach for you...';
  // Gets the current title on each render, and so also the new one when the match arrives.
  useAnnouncement(title);
  return (
    <Screen background={matched ? '#27b957' : '#2e3a57'} style={styles.confirmation}>
      <View style={styles.pair}>
        <FallbackImage source={{ uri: photo }} style={styles.portrait} />
        {matched && <FallbackImage source={{ uri: ConsultationCoach.photo }} style={styles.portrait} />}
      </View>
      <View role="status">
        <Text role="heading" style={[styles.title, matched && styles.onGreen]}>
          {title}
        </Text>
      </View>
      <View style={styles.onward}>
        {matched ? (
          <Touchable label="Get Started" onPress={onStart} style={styles.start}>
            <Text style={styles.startTitle}>Get Started</Text>
            <Text style={styles.startNote}>1 new message!</Text>
          </Touchable>
        ) : (
          <Spinner size="large" color="#fff" />
        )}
      </View>
    </Screen>
  );
}

/**
 * Negative margins make the photos overlap: team members by 12, the two portraits by 12 + 12 = 24.
 * The logo's margin of 26 makes up for the first member's -12 and leaves a gap of 14. `onward`
 * keeps a minimum height, so that replacing the small spinner with the button shifts the centred
 * content less.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { gap: 28, paddingHorizontal: GUTTER, paddingTop: 12, paddingBottom: 72 },
  group: { gap: 14 },
  team: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginVertical: 10 },
  logo: { ...square(ifSmall(52, 60)), marginRight: 26, overflow: 'hidden', borderRadius: 15 },
  member: { ...circle(ifSmall(48, 56)), marginLeft: -12, borderWidth: 2, borderColor: colors.background },
  title: { ...text.title, textAlign: 'center' },
  lead: { ...text.body, textAlign: 'center', color: colors.textMuted },
  step: { marginTop: 8, paddingTop: 28, borderTopWidth: 1, borderColor: colors.hairline },
  overline: text.overline,
  stepTitle: { ...text.title, marginVertical: 4 },
  stepText: text.detail,
  mainQuestion: text.heading,
  birthday: { backgroundColor: '#a5ecf0' },
  confirmation: { alignItems: 'center', justifyContent: 'center', gap: 32, padding: 32 },
  onGreen: { color: '#03240f' },
  pair: { flexDirection: 'row' },
  portrait: { ...circle(128), marginHorizontal: -12, overflow: 'hidden', borderWidth: 4, borderColor: '#fff' },
  onward: { minHeight: 72, alignSelf: 'stretch', justifyContent: 'center' },
  start: { alignItems: 'center', paddingVertical: 12, borderRadius: 36, backgroundColor: '#fff' },
  startTitle: { ...text.heading, color: '#0f6b2e' },
  startNote: { ...text.caption, color: '#2c7a47' },
}));
