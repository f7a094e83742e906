/*
 * Shows one insight in full: its card, a graph of the owner's data, the advice with its reply, and
 * a rating. The owner can open it, or another viewer such as a coach can open it for a client;
 * `self` tells these apart and decides whether opening is recorded and whether the rating can be
 * changed. Data comes from two stores, while a ref holds the last insight on screen if the store
 * drops it. On mount the screen fetches if it has nothing to show, and a timer later records the
 * viewing and lets the graph load.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import type { Insight } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { type RequestState, useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { FallbackImage } from '@/shared/image';
import { InsightRenderHelpers } from '@/shared/insights';
import type { ScreenProps } from '@/shared/navigation';
import { centred, circle, defineSheet, GUTTER, ThemeProvider, useSheet } from '@/shared/styling';
import { colors, lightColors } from '@/shared/theme';
import { EmptyState, Page, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { CornerBackButton, NBSP, rowStyle, SlantedEdge } from '../parts';
import { InsightAdvice } from './InsightAdvice';
import { InsightTrend } from './InsightTrend';

const STORES = [UserStore, InsightStore];
/** Milliseconds after which the insight counts as seen. They include the screen's transition. */
const SEEN_AFTER = 920;
const DATA_GROUND = '#e6eef5';

/**
 * An empty `userId` falls back to the viewer, so an insight opened without an owner is looked up
 * as the viewer's own. Without a viewer as well, `ownerId` is empty and `self` is false.
 * `clientName` is undefined for the owner, which makes the graph's title say "Your"; for anyone
 * else it is the first name, or "Your client" when that is empty.
 */
function buildInsightScreenState(userId: string, insightId: string) {
  const viewer = UserStore.getViewer();
  const ownerId = userId || viewer?.id || '';
  const owner = UserStore.getUserById(ownerId);
  const self = viewer?.id === ownerId;
  return {
    viewer,
    ownerId,
    owner,
    self,
    clientName: self ? undefined : owner.firstName || 'Your client',
    stored: InsightStore.getInsightById(ownerId, insightId),
  };
}

export default function InsightScreen({ insightId, userId, from }: ScreenProps<'Insight'>) {
  const styles = sheet();
  const timers = useTimers();
  const { top } = useInsets();
  const { viewer, ownerId, owner, self, clientName, stored } = useStableStores(
    STORES,
    () => buildInsightScreenState(userId, insightId),
    [userId, insightId],
  );
  // Starts false, so no web view is mounted while the screen is still moving in.
  const [showGraphs, setShowGraphs] = useState(false);
  // When a client hides any data, the store removes their insights, and they are fetched again. Meanwhile, this screen
  // keeps showing the insight, because the coach may be typing a reply.
  const shown = useRef(stored);
  // Only a stored insight overwrites the ref. When the store returns nothing, the last one stays
  // until the request below clears it.
  if (stored) shown.current = stored;
  // An answered fetch clears the kept insight, because from then on the store decides. If the
  // insight is still there, the next render fills the ref again; if not, the screen reports it as
  // gone. A failed fetch leaves the ref alone, and without an owner nothing is fetched.
  const request = useRequest(async () => {
    const answered = ownerId !== '' && (await InsightActionCreators.getUserInsights(ownerId, true));
    if (answered) shown.current = null;
    return answered;
  });
  // A kept insight must not outlast the right to see it: without a viewer, or once the request has
  // a `reason`, it is hidden and `Absent` takes its place.
  const insight = viewer && !request.reason ? shown.current : null;
  // A coach may have opened the insight with only its owner's id.
  useDelayedFetches([[0, () => ownerId && !owner.username && UserActionCreators.getUserById(ownerId)]]);

  // True while the screen shows an insight that the store no longer has. The effect depends on
  // this boolean, so a loss starts one fetch, not one for each render. The answer turns it false
  // again, by returning the insight to the store or by clearing the ref.
  const isTaken = insight !== null && !stored;
  useEffect(() => {
    if (isTaken) request.refetch();
  }, [isTaken, request.refetch]);

  // An insight that is already stored needs no fetch. As an effect event, this reads the latest
  // values without making the effect below depend on them.
  const load = useEffectEvent(() => {
    if (insight) return;
    if (ownerId) request.refetch();
    else alert('Missing user ID for insight');
  });
  // Runs with the values of the moment the timer fires, so an insight that was fetched in the
  // meantime also counts. Only the owner marks it as opened; the graph is turned on for a coach
  // too, so that line stays outside the condition.
  const handleSeen = useEffectEvent(() => {
    if (self && insight) {
      InsightActionCreators.markInsightOpened(insightId, ownerId);
      analytics.logEvent('Opened_Insight', { viewer: viewer?.username });
    }
    setShowGraphs(true);
  });
  // Depends on `timers` alone. Adding the insight or the request here would load again and start
  // another timer with each change.
  useEffect(() => {
    load();
    timers.after(SEEN_AFTER, handleSeen);
  }, [timers]);

  // The hooks all stand above this return, since React needs the same hooks in the same order on
  // each render.
  if (!insight) return <Absent request={request} />;
  const { ink = colors.text } = InsightRenderHelpers.getInsightCardColors(insight);
  // A 'setup' insight has no data part. The slanted edge under the card then takes the colour of
  // the advice, which follows directly, instead of the data ground.
  const hasData = insight.insightType !== 'setup';
  return (
    <Screen background={colors.background} edges="none">
      <Page>
        <View style={{ paddingTop: top }}>
          {InsightRenderHelpers.renderInsightBackground(insight, true)}
          <Text style={[styles.label, { color: ink }]}>INSIGHT</Text>
          {InsightRenderHelpers.renderInsight(insight, true)}
          <SlantedEdge color={hasData ? DATA_GROUND : lightColors.background} />
          <CornerBackButton />
        </View>
        <ThemeProvider light>
          {hasData && (
            <View style={styles.data}>
              <InsightTrend insight={insight} owner={owner} clientName={clientName} showGraph={showGraphs} />
              <SlantedEdge color={lightColors.background} />
            </View>
          )}
          <View style={styles.advice}>
            <InsightAdvice
              insight={insight}
              viewer={viewer}
              ownerId={ownerId}
              owner={owner}
              clientName={clientName}
              from={from}
            />
            <SlantedEdge color={colors.backgroundRaised} />
          </View>
        </ThemeProvider>
        <View style={styles.source}>
          <Source insight={insight} />
          <Text role="heading" style={styles.heading}>
            How useful was this insight?
          </Text>
          {self ? <RatingChoices insight={insight} ownerId={ownerId} /> : <Rated rating={insight.rating} />}
        </View>
      </Page>
    </Screen>
  );
}

/**
 * Takes the place of the whole screen while there is no insight to show. The spinner appears only
 * while the request is pending; after that, `EmptyState` gets the request together with the title
 * for an insight that the answer did not contain.
 */
function Absent({ request }: { request: RequestState }) {
  const styles = sheet(true);
  return (
    <Screen light>
      <ScreenHeader />
      {request.isPending ? (
        <View style={styles.loading}>
          <Spinner />
          <Text style={styles.detail}>Loading insight...</Text>
        </View>
      ) : (
        <EmptyState request={request} icon="icons/icon_brain.png" title="This insight no longer exists" />
      )}
    </Screen>
  );
}

/**
 * The non-breaking spaces keep "This insight" and "on" with its day from being split over two
 * lines.
 */
function Source({ insight: { creatorUserId, createdTime } }: { insight: Insight }) {
  const styles = useSheet(sheet);
  const [name, day] = [TextUtils.getCoachName(creatorUserId), createdTime?.format('MMMM D') ?? ''];
  return (
    <View style={styles.author}>
      <FallbackImage source={{ uri: TextUtils.getCoachAvatar(creatorUserId) }} style={styles.photo} />
      <View style={styles.authorText}>
        <Text style={styles.overline}>FROM YOUR X TEAM</Text>
        <Text
          style={styles.detail}
        >{`This${NBSP}insight was specially written for you by ${name} on${NBSP}${day}!`}</Text>
      </View>
    </View>
  );
}

/**
 * The list order is the order on screen, from 5 down to 1. The number is what is sent and compared
 * with the stored rating, so a label can change freely but its number cannot.
 */
const CHOICES = [
  [5, 'Told me something important', '#7ad15f'],
  [4, 'It is a useful reminder', '#bee058'],
  [3, 'I already knew this', '#e2e048'],
  [2, "I don't feel like doing it", '#eeab4c'],
  [1, 'This is not correct', '#e57676'],
] as const;

function RatingChoices({ insight: { id, rating }, ownerId }: { insight: Insight; ownerId: string }) {
  const styles = useSheet(sheet);
  const { choose } = useChoiceWriteRequest();
  const rate = (value: number) => {
    if (!id) return;
    // Passed on as a function, so that the hook starts the write, not this handler.
    const send = () => InsightActionCreators.rateInsight(id, value, ownerId);
    choose(`insight ${id}`, value, send, { alert: 'Your rating was not saved' });
  };
  return CHOICES.map(([value, label, borderColor]) => (
    <Touchable
      key={value}
      role="radio"
      aria-checked={value === rating}
      label={label}
      onPress={() => rate(value)}
      style={[styles.choice, { borderColor }, value === rating && styles.chosen]}
    >
      <Text style={styles.choiceText}>{label}</Text>
    </Touchable>
  ));
}

/**
 * Has three outcomes: a missing or zero rating shows nothing, a negative one such as -1 reads as
 * not rated yet, and 4 reads "This insight was rated as 4".
 */
function Rated({ rating }: { rating?: number }) {
  const styles = useSheet(sheet);
  if (!rating) return null;
  return (
    <Text style={styles.detail}>
      {rating > 0 ? `This insight was rated as ${rating}` : 'This insight was not rated yet'}
    </Text>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  label: { ...text.overline, marginTop: 24, textAlign: 'center' },
  data: { backgroundColor: DATA_GROUND },
  advice: { backgroundColor: lightColors.background },
  source: { flexGrow: 1, gap: 10, padding: GUTTER, paddingBottom: 56, backgroundColor: colors.backgroundRaised },
  loading: { ...centred, flex: 1, gap: 12, paddingBottom: 64 },
  author: rowStyle(14),
  authorText: { flex: 1, gap: 2 },
  photo: circle(52),
  overline: text.overline,
  detail: text.detail,
  heading: { ...text.heading, marginTop: 22, marginBottom: 4 },
  choice: { ...centred, minHeight: 48, paddingHorizontal: 16, borderRadius: 24, borderWidth: 1 },
  chosen: { backgroundColor: '#1c8be8', borderColor: '#4ac1ff' },
  choiceText: { ...text.label, fontSize: 16 },
}));
