/*
 * Builds the coaching page for one area, or a general page when the route names no known area. A
 * builder function reads the stores into one plain object, which supplies the guide cards and the
 * grade box, while two delayed fetches fill those stores for the viewer. The score request also
 * feeds the empty state that stands in for the grade until a score has been fetched. The mental
 * and strength areas add their own tools, and the four tiles at the bottom navigate with values
 * taken from the area.
 */
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import type { PictureName } from '@/pictures';
import { analytics } from '@/platform/analytics';
import { getGuidesRead } from '@/shared/guides';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useValidUserId } from '@/shared/hooks/useValidUserId';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, GUTTER, iconStyle, ifSmall, textStyle } from '@/shared/styling';
import { Deferred, EmptyState, Page, Screen, Touchable } from '@/shared/ui';
import { CoachHeader } from './CoachHeader';
import { COACHING_AREAS, type CoachingArea, type CoachingAreaKey, isCoachingAreaKey } from './coachingAreas';
import { GuideLink } from './GuideLink';
import { getGradeSentences } from './gradeSentences';
import { DotSeparator, MentalTools, pastMonthBounds, pastMonthDays, StrengthTools } from './tools';

/**
 * The stores that `buildCoachState` reads. A store that the builder starts to read belongs in this
 * list too.
 */
const STORES = [InsightStore, UserStore];

/**
 * Gathers in one pass what the page takes from the stores. Without a section there is no grade to
 * look up and no sentence to form, so `grade` is undefined and `sentences` is empty.
 */
function buildCoachState(userId: string | undefined, section: CoachingAreaKey | undefined) {
  // An empty id means that there is no viewer. `Boolean(viewerId)` then keeps both fetches of the
  // screen from starting.
  const viewerId = UserStore.getViewer()?.id ?? '';
  return {
    viewerId,
    guidesRead: getGuidesRead(InsightStore.getAllFeedItems(viewerId, pastMonthDays())),
    grade: section && InsightStore.getGrades(viewerId)?.[COACHING_AREAS[section].grade],
    scoreFetched: InsightStore.getScoreFetched(viewerId),
    sentences: section ? getGradeSentences(section, InsightStore.getHealthScore(userId ?? '')) : [],
    strict: UserHelpers.hasStrictGrades(UserStore.getAttributesForUser(userId)),
  };
}

/** Everything about one area of coaching: its guides, its tools and its grade. */
export default function CoachScreen({ section: wanted, userId: wantedId, light, navigation }: ScreenProps<'Coach'>) {
  const styles = sheet();
  const { navigate } = navigation;
  // The route may carry a string that is no area. Such a value becomes undefined here, before it
  // can index `COACHING_AREAS`; 'food', for example, is the name of a grade but not a key, so it
  // gives the general page without guides or tools.
  const section = isCoachingAreaKey(wanted) ? wanted : undefined;
  const area: CoachingArea | undefined = section && COACHING_AREAS[section];
  const userId = useValidUserId(wantedId);
  // The rest object `grading` holds exactly the props of `Grade`: `grade`, `sentences` and
  // `strict`. A field added to `buildCoachState` and not taken out by name here would be passed to
  // `Grade` as well.
  const { viewerId, guidesRead, scoreFetched, ...grading } = useStableStores(
    STORES,
    () => buildCoachState(userId, section),
    [userId, section],
  );

  // One request object serves two places: the delayed fetch below calls its `refetch`, and
  // `EmptyState` receives it whole while no score has been fetched.
  const score = useRequest(() =>
    InsightActionCreators.getLatestHealthScore(viewerId, UserStore.getViewer()?.username ?? ''),
  );
  // Runs only while the store reports no fetched score for the viewer, so a score that is already
  // there is not requested again by this line.
  useDelayedFetches([[0, score.refetch]], { when: Boolean(viewerId) && !scoreFetched });
  // Unlike the score, the feed is requested whether or not items are stored. Its bounds start on
  // the same first day as the range from which `guidesRead` is built, so both must change
  // together.
  useDelayedFetches([[0, () => InsightActionCreators.fetchXFeedItems(viewerId, ...pastMonthBounds())]], {
    when: Boolean(viewerId),
  });
  useOnOpened(() => analytics.logEvent('New_Screen'));

  // Without an area, the trends and labs links borrow the metabolic values, so Trends opens
  // 'food'. The targets link has a different fallback, the 'goals' tab.
  const { trends, benefitId } = area ?? COACHING_AREAS.metabolic;
  const openTrends = () => navigate('Analytics', { section: trends, userId: viewerId, tab: 'trends' });
  const openLabs = () => navigate('LabsBenefit', { benefitId });
  const openTargets = () => navigate('Attributes', { tab: area?.targets ?? 'goals' });

  return (
    <Screen background="#000" edges="top">
      <Page bounces={false}>
        <CoachHeader area={area} onSection={(kind) => navigate('Analytics', { section: kind, userId: viewerId })} />
        <View style={styles.rows}>
          <DotSeparator />
          {area?.guides.map((guide) => (
            <GuideLink key={guide.title} guide={guide} icon={area.icon} guidesRead={guidesRead} />
          ))}
          <Deferred>
            {section === 'mental' && <MentalTools userId={userId} light={light} />}
            {section === 'strength' && <StrengthTools userId={userId} light={light} />}
            {area && <DotSeparator />}
            {scoreFetched ? <Grade {...grading} /> : <EmptyState request={score} title="No grade to show yet" />}
            <View style={styles.improve}>
              <Text style={styles.overline}>WAYS TO INCREASE</Text>
              <Text style={styles.fitness}>{area ? `Your ${area.fitness} fitness` : 'Your fitness'}</Text>
              <Picture name="arrows/arrow-down.png" style={styles.down} />
              <Picture name="arrows/arrow-down.png" style={[styles.down, styles.fainter]} />
            </View>
            <View style={styles.ways}>
              <Way title="Trends" icon="icons/icon_trend.png" onPress={openTrends} />
              <Way title="Academy" icon="icons/icon_academy.png" onPress={() => navigate('Academy')} />
              <Way title="Labs" icon="icons/icon_labs.png" onPress={openLabs} />
              <Way title="Targets" icon="goals/icon.png" onPress={openTargets} />
            </View>
          </Deferred>
        </View>
      </Page>
    </Screen>
  );
}

/**
 * Rendered only after the score has been fetched, so a missing grade here means that there is none
 * for this area. The quiet notice appears only if the sentences are missing too. Each sentence,
 * and the notice, ends in a space because the strict note follows in the same text block and would
 * otherwise stick to it.
 */
function Grade({ grade, sentences, strict }: { grade?: number; sentences: string[]; strict: boolean }) {
  const styles = sheet();
  return (
    <View style={styles.grade}>
      <Text style={[styles.letter, { color: HealthScoreHelpers.getGradeColor(grade) }]}>
        {HealthScoreHelpers.getScoreGrade(grade, strict)}
      </Text>
      <Text style={styles.sentences}>
        {sentences.map((sentence) => `${sentence} `).join('')}
        {!grade && !sentences.length && <Text style={styles.quiet}>No grade to show yet. </Text>}
        {strict && <Text style={styles.quiet}>Strict grading mode is on!</Text>}
      </Text>
    </View>
  );
}

function Way({ title, icon, onPress }: { title: string; icon: PictureName; onPress: () => void }) {
  const styles = sheet();
  return (
    <Touchable label={title} onPress={onPress} style={styles.way}>
      <Picture name={icon} style={styles.wayIcon} />
      <Text style={styles.wayTitle}>{title}</Text>
    </Touchable>
  );
}

/**
 * The tiles wrap into rows of two: two bases of 40% fit beside the gap, a third would need 120%,
 * and `flexGrow` then stretches the pair to the full width.
 */
const sheet = defineSheet(({ colors, text }) => ({
  rows: { gap: 14, paddingHorizontal: GUTTER - 6, paddingBottom: 64 },
  grade: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(12, 18),
    padding: GUTTER,
    borderRadius: 24,
    backgroundColor: colors.card,
  },
  letter: { ...textStyle(bold, 64), minWidth: 64, textAlign: 'center' },
  sentences: { ...text.body, flex: 1 },
  quiet: { color: colors.textQuiet },
  improve: { alignItems: 'center', paddingTop: 28, paddingBottom: 8 },
  overline: text.overline,
  fitness: { ...text.value, marginTop: 4, marginBottom: 12 },
  down: iconStyle(14, colors.textQuiet),
  fainter: { opacity: 0.5 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  way: {
    flexBasis: '40%',
    flexGrow: 1,
    alignItems: 'center',
    gap: 10,
    paddingVertical: 26,
    borderRadius: 24,
    backgroundColor: colors.card,
  },
  wayIcon: iconStyle(36, colors.textSoft),
  wayTitle: text.label,
}));
