/*
 * Shows one benefit with the viewer's current baseline and the habits that may help with it. The
 * screen reads two stores, and on opening it fetches the benefits, this benefit's habits and the
 * latest health score to fill them. The habits' request alone drives the loading and failure
 * states. Pressing a habit leads to its screen only if the viewer has a health score above zero,
 * since an experiment is compared with that baseline.
 */
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { Benefit, Habit } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { FittedText } from '@/platform/FittedText';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { LoadFailure, Page, Screen, Touchable } from '@/shared/ui';
import { EmojiPlate, Hero, rowStyle } from '../parts';
import { benefitColors } from './benefitColors';
import { MetricsBox } from './MetricsBox';
import { baselineMetrics } from './metrics';

const STORES = [UserStore, InsightStore];

/**
 * Habits that are not stored yet become an empty list, so the screen can test its length without a
 * separate missing case.
 */
function buildLabsBenefitState(benefitId: string) {
  const viewer = UserStore.getViewer();
  return {
    viewer,
    benefit: UserStore.getBenefitById(benefitId),
    habits: UserStore.getHabitsForBenefit(benefitId) ?? [],
    score: InsightStore.getHealthScore(viewer?.id ?? ''),
  };
}

export default function LabsBenefitScreen({ benefitId, navigation }: ScreenProps<'LabsBenefit'>) {
  const styles = sheet();
  const { viewer, benefit, habits, score } = useStableStores(STORES, () => buildLabsBenefitState(benefitId), [
    benefitId,
  ]);
  // Only this fetch has its state tracked, so `isPending` and `isError` say nothing about the
  // benefits or the score.
  const request = useRequest(() => UserActionCreators.fetchHabitsForBenefit(benefitId));
  // All three start without a delay and do not wait for each other. The score is skipped without a
  // viewer, because it needs their id.
  useDelayedFetches([
    [0, () => UserActionCreators.fetchBenefits()],
    [0, request.refetch],
    [0, () => viewer && InsightActionCreators.getLatestHealthScore(viewer.id, viewer.username ?? '', true)],
  ]);

  // A missing score counts as 0, so both lead to the alert, while a total of 62 opens the habit.
  // The benefit's id goes along, so the next screen knows which benefit the habit was chosen for.
  const handleHabitPress = (habitId = '') => {
    if ((score?.totalScore ?? 0) > 0) return navigation.navigate('LabsHabit', { habitId, benefitId });
    alert(
      'You do not have a baseline yet',
      'Use Health Score for at least a week before starting your experiment, otherwise we will not have an accurate baseline to compare.',
    );
  };

  // In lower case because it stands in the middle of the sentences below.
  const goal = TextUtils.getBenefitInfo(benefit.slug).toLowerCase();
  // The part under the baseline depends on the habits first: if there are any, they show even when
  // the latest fetch has failed. With none, a failure offers `LoadFailure`, a pending request
  // shows nothing, and a finished one announces new experiments. Testing `isPending` keeps that
  // announcement from flashing up during the first load.
  return (
    <Screen background={colors.background} edges="none">
      <Page>
        <BenefitHeader benefit={benefit} loaded={!request.isPending} />
        <View style={styles.body}>
          {benefit.metrics ? (
            <MetricsBox
              photo={viewer?.photoUrl}
              title="Your current baseline is..."
              metrics={baselineMetrics(benefit.metrics, score)}
            />
          ) : null}
          {habits.length > 0 ? (
            <Label text={`Science based habits that may help you ${goal}`} arrows />
          ) : request.isError ? (
            <LoadFailure {...request} />
          ) : (
            !request.isPending && <Label text={`New experiments to ${goal} coming soon!`} />
          )}
          {habits.map((habit) => (
            <BenefitHabitRow key={habit.id ?? habit.title} habit={habit} onPress={() => handleHabitPress(habit.id)} />
          ))}
        </View>
      </Page>
    </Screen>
  );
}

/**
 * A known slug gives the title at once, even while the habits load. Without a slug it reads
 * "Loading..." until that request is over, and the icon is left out because its name is derived
 * from the slug.
 */
function BenefitHeader({ benefit: { slug, description }, loaded }: { benefit: Benefit; loaded: boolean }) {
  const styles = useSheet(sheet);
  return (
    <Hero {...benefitColors(slug)} style={styles.header}>
      {slug ? <Picture name={TextUtils.getBenefitInfo(slug, true)} style={styles.icon} /> : null}
      <Text role="heading" style={styles.title}>
        {slug || loaded ? TextUtils.getBenefitInfo(slug) : 'Loading...'}
      </Text>
      <Text style={styles.description}>{description}</Text>
    </Hero>
  );
}

/**
 * With `arrows`, a second, fainter arrow is pulled up by 10 points to overlap the first, pointing
 * to the list below.
 */
function Label({ text, arrows }: { text: string; arrows?: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.label}>
      <Picture name="icons/icon_labs.png" style={styles.emblem} />
      <Text style={styles.labelText}>{text}</Text>
      {arrows && (
        <View>
          <Picture name="arrows/arrow_opened.png" style={styles.mark} />
          <Picture name="arrows/arrow_opened.png" style={[styles.mark, styles.secondMark]} />
        </View>
      )}
    </View>
  );
}

/**
 * A habit without a title is still announced as "Habit", though its visible title stays empty.
 */
function BenefitHabitRow({ habit: { icon, title, frequency }, onPress }: { habit: Habit; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={title ?? 'Habit'} onPress={onPress} style={styles.habit}>
      <EmojiPlate emoji={icon} size={52} />
      <View style={styles.texts}>
        <FittedText style={styles.habitTitle}>{title}</FittedText>
        <Text style={styles.frequency}>{frequency}</Text>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.mark} />
    </Touchable>
  );
}

/**
 * The header's icon is a third of the window's width: 130 for a width of 390.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { minHeight: 160, justifyContent: 'center' },
  icon: { ...iconStyle(getSizes().windowWidth / 3), opacity: 0.45 },
  title: text.title,
  description: { ...text.body, textAlign: 'center' },
  body: { gap: 10, paddingHorizontal: GUTTER, paddingTop: 18, paddingBottom: 128 },
  label: { ...rowStyle(12), paddingHorizontal: 4, paddingTop: 16, paddingBottom: 8 },
  emblem: iconStyle(26, colors.textSoft),
  labelText: { ...text.detail, flex: 1, color: colors.textSoft },
  mark: iconStyle(18, colors.textMuted),
  secondMark: { marginTop: -10, opacity: 0.4 },
  habit: { ...rowStyle(14), padding: 14, borderRadius: 18, backgroundColor: colors.card },
  texts: { flex: 1, gap: 2 },
  habitTitle: { ...text.heading, fontSize: 18 },
  frequency: text.detail,
}));
