/*
 * Builds the Labs home page: a greeting, the running experiment, past experiments, habit slots and
 * the benefits from which a new experiment is chosen. All of its data comes from `buildLabsState`,
 * which is evaluated again when the store changes or the minute clock ticks. Ways into a new
 * experiment go through one guard that shows an alert while another is running, whereas opening an
 * existing experiment is always possible. The slots and the install panel are linked by a small
 * piece of local state that holds the chosen slot and whether the panel is open.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { Benefit, Experiment, Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { FallbackImage } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  centred,
  circle,
  defineSheet,
  fill,
  GUTTER,
  iconStyle,
  ifSmall,
  paleBlue,
  square,
  useSheet,
} from '@/shared/styling';
import { colors } from '@/shared/theme';
import { useClock } from '@/shared/ticking';
import { EmptyState, Page, Screen, Touchable } from '@/shared/ui';
import { EmojiPlate, Hero, NBSP, rowStyle } from '../parts';
import { benefitColors } from './benefitColors';
import { ExperimentHistory } from './ExperimentHistory';
import { fetchExperiments } from './experiments';
import { HabitSlots, InstallHabitPanel } from './HabitSlots';
import { buildLabsState } from './labsState';

const STORES = [UserStore];

export default function LabsScreen({ navigation }: ScreenProps<'Labs'>) {
  const styles = sheet();
  // Re-renders every minute, because the running experiment may end while the screen is open, and then the next one can
  // start.
  const present = useClock(true, 60_000);
  // The end of an experiment is a matter of time and changes nothing in the store. Passing
  // `present` as a dependency is what makes the state be derived again when a minute has gone by.
  const state = useStableStores(STORES, buildLabsState, [present]);
  const { viewer, benefits, currentExperiment, experimentHistory, experimentsCreated } = state;
  // Empty until the viewer is known, which is also what holds back the requests below.
  const userId = viewer?.id ?? '';
  // The slot and the open flag are separate so that closing changes only the flag. The panel then
  // keeps receiving the slot that was picked last; after slot 3 is closed, the state is slot 3 and
  // not open. The initial 1 only fills the field until a slot is picked.
  const [installing, setInstalling] = useState({ slot: 1, open: false });

  // This one request object has two uses: its `refetch` runs with the other requests, and
  // `EmptyState` receives it to stand in for the list while there are no benefits.
  const benefitsAnswer = useRequest(() => UserActionCreators.fetchBenefits());
  // Two of these requests take the user's id, so `when` ties the group to an id that is not empty.
  // The history on this page is why 700 days of experiments are asked for, where the habit screen
  // asks for 30.
  useDelayedFetches(
    [
      [0, () => UserActionCreators.fetchViewer()],
      [0, benefitsAnswer.refetch],
      [0, () => fetchExperiments(userId, 700, true)],
      [0, () => UserActionCreators.getAttributesForUser(userId)],
    ],
    { when: Boolean(userId) },
  );
  useOnOpened(() => analytics.logEvent('Labs'));

  /** Calls `open`, unless an experiment is running, because users can have only one at a time. */
  const unlessRunning = (open: () => void) => {
    const running = currentExperiment?.habit?.title;
    if (!running) return open();
    // The alert writes the weekday and a day of two digits, such as "Sunday March 08", while the
    // card of the running experiment writes "March 8". Without an end time the sentence still
    // reads properly, with "its last day" in place of the date.
    const end = currentExperiment.endTime?.format('dddd MMMM DD') ?? 'its last day';
    alert(
      'You already started an experiment',
      `Once your ${running} experiment finishes on ${end} you will be able to pick your next one!`,
    );
  };
  const openBenefit = (benefitId = '') => unlessRunning(() => navigation.navigate('LabsBenefit', { benefitId }));
  // Both ids travel on, because the habit screen uses the benefit's id to request habits and the
  // habit's id to pick one and request its reviews. The history reuses this function to repeat an
  // experiment, so repeats pass the same guard.
  const openHabit = (habitId = '', benefitId = '') =>
    unlessRunning(() => navigation.navigate('LabsHabit', { habitId, benefitId }));
  // Deliberately outside the guard: it starts nothing new, and the card of the running experiment
  // opens through it, which the guard would block exactly when that card is visible.
  const openExperiment = (id = '') => navigation.navigate('LabsExperiment', { id });

  return (
    <Screen background={colors.background} edges="none">
      <Page>
        <LabsHeader />
        <View style={styles.body}>
          <LabsGreeting viewer={viewer} running={Boolean(currentExperiment)} />
          {currentExperiment && (
            <CurrentExperiment experiment={currentExperiment} onPress={() => openExperiment(currentExperiment.id)} />
          )}
          {experimentHistory.length > 0 && (
            <ExperimentHistory groups={experimentHistory} onOpen={openExperiment} onRepeat={openHabit} />
          )}
          {experimentsCreated > 1 && (
            <HabitSlots
              slots={state.slots}
              known={state.slotsKnown}
              onInstall={(slot) => setInstalling({ slot, open: true })}
            />
          )}
          <View style={styles.benefits}>
            <View>
              <Text role="heading" style={styles.heading}>
                Start a new experiment
              </Text>
              <Text style={styles.detail}>Browse the most popular habits</Text>
            </View>
            {benefits.map((benefit) => (
              <LabsBenefitRow key={benefit.id} benefit={benefit} onPress={() => openBenefit(benefit.id)} />
            ))}
            {benefits.length === 0 && <EmptyState request={benefitsAnswer} title="No habits yet" />}
          </View>
        </View>
      </Page>
      <InstallHabitPanel
        {...installing}
        userId={userId}
        habits={state.installable}
        onClose={() => setInstalling(({ slot }) => ({ slot, open: false }))}
      />
    </Screen>
  );
}

/**
 * The non-breaking space in the subtitle keeps "latest" and "science" on one line, wherever the
 * rest of the text wraps.
 */
function LabsHeader() {
  const styles = useSheet(sheet);
  return (
    <Hero ground="#12305c" glow="#2a7de0">
      <View style={styles.emblem}>
        <Picture name="icons/icon_labs.png" style={styles.emblemIcon} />
      </View>
      <Text role="heading" style={styles.title}>
        Health Labs
      </Text>
      <Text
        style={styles.subtitle}
      >{`Run experiments on yourself to test the latest${NBSP}science & install lifelong habits`}</Text>
    </Hero>
  );
}

/**
 * Until there is a viewer, the name is left blank and the photo has no address. `running` follows
 * the same `currentExperiment` that decides whether the card below is shown, so the greeting and
 * the card agree.
 */
function LabsGreeting({ viewer, running }: { viewer: Viewer | null; running: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.greeting}>
      <FallbackImage source={{ uri: viewer?.photoUrl }} style={styles.photo} />
      <View style={styles.texts}>
        <Text style={styles.detail}>Hi {viewer?.firstName}</Text>
        <Text style={styles.name}>{running ? 'You are in an experiment!' : 'What do you want to improve?'}</Text>
      </View>
    </View>
  );
}

function CurrentExperiment({
  experiment: { habit, endTime },
  onPress,
}: {
  experiment: Experiment;
  onPress: () => void;
}) {
  // The habit can be absent. JSX renders a missing title as nothing, but a template string would
  // spell out "undefined" for screen readers, hence the empty fallback in the label.
  const styles = useSheet(sheet);
  return (
    <Touchable
      label={`Current experiment: ${habit?.title ?? ''}`}
      onPress={onPress}
      style={[styles.card, styles.current]}
    >
      <EmojiPlate emoji={habit?.icon} size={56} />
      <View style={styles.texts}>
        <Text style={styles.currentLabel}>CURRENT EXPERIMENT</Text>
        <Text style={styles.name}>{habit?.title}</Text>
        <Text style={styles.detail}>Until {endTime?.format('MMMM D')}</Text>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

/** These icons fill their whole square, and would look larger than the others, so they are drawn smaller. */
const FULL_ICONS = ['stay_focused', 'optimize_sleep'];

/**
 * Draws one benefit as a coloured row. The slug selects everything but the description: the
 * colours, the title and the picture.
 */
function LabsBenefitRow({ benefit: { slug = '', description }, onPress }: { benefit: Benefit; onPress: () => void }) {
  const styles = useSheet(sheet);
  // Some slugs have no glow of their own, `stay_focused` for one. The default here gives them a
  // translucent white, since the gradient needs a tint.
  const { ground, glow = 'rgba(255,255,255,0.2)' } = benefitColors(slug);
  // The same helper gives the title here and, with `true` as its second argument, the name of the
  // picture below.
  const title = TextUtils.getBenefitInfo(slug);
  return (
    <Touchable label={title} onPress={onPress} pressedOpacity={0.8} style={[styles.card, { backgroundColor: ground }]}>
      <Picture name="gradients/gradient_corner_top_left.png" tint={glow} style={fill} />
      <View style={styles.benefitIcon}>
        <Picture name={TextUtils.getBenefitInfo(slug, true)} style={iconStyle(FULL_ICONS.includes(slug) ? 58 : 64)} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.benefitTitle}>{title}</Text>
        <Text style={styles.benefitText}>{description}</Text>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

/**
 * The negative margin under the greeting takes 8 off the body's gap of 28, so the next block
 * follows at 20. `overflow: 'hidden'` on `card` clips the gradient to the rounded corners.
 * `benefitIcon` is 64 wide for both icon sizes, so an icon of 58 sits centred with 3 on each side
 * and the titles stay aligned from row to row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  emblem: { ...centred, ...circle(72), backgroundColor: paleBlue(0.14) },
  emblemIcon: iconStyle(38),
  title: text.title,
  subtitle: { ...text.body, textAlign: 'center', color: paleBlue(0.9) },
  body: { gap: 28, paddingHorizontal: GUTTER, paddingTop: 18, paddingBottom: 88 },
  greeting: { ...rowStyle(14), marginBottom: -8 },
  photo: circle(48),
  texts: { flex: 1, gap: 1 },
  name: { ...text.heading, fontSize: ifSmall(18, 20) },
  heading: text.value,
  detail: text.detail,
  missing: { ...text.detail, paddingVertical: 32, textAlign: 'center', color: colors.textQuiet },
  card: { ...rowStyle(14), padding: 16, borderRadius: 20, overflow: 'hidden' },
  current: { borderWidth: 1, borderColor: colors.selected, backgroundColor: colors.selectedSoft },
  currentLabel: { ...text.overline, color: colors.selected },
  arrow: iconStyle(20),
  benefits: { gap: 12 },
  benefitIcon: { ...centred, ...square(64) },
  benefitTitle: { ...text.value, fontSize: ifSmall(18, 21), lineHeight: 26 },
  benefitText: { ...text.detail, fontSize: 14, lineHeight: 18, color: colors.text },
}));
