import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { dayKeyDaysAgo } from '@/core/text/days';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { WebView } from '@/platform/webview';
import type { ScreenProps } from '@/shared/navigation';
import { useSheet } from '@/shared/styling';
import { LoadFailure, Screen, ScreenHeader } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { ContentScreenStyles } from './ContentScreenStyles';
import { findMeditation, findWorkout } from './catalogue';
import { GuidedWorkout } from './GuidedWorkout';
import { MeditationPlayer } from './MeditationPlayer';
import { Video, WorkoutVideo } from './videos';

/**
 * Removes the sign-in token before a URL is logged. Links that open the website as the signed-in user contain this token.
 */
const withoutToken = (url: string | undefined) =>
  url?.replace(/([?&])exchange_token_id=[^&#]*(&?)/g, (_, before, more) => (more ? before : ''));

/** Shows content that is not part of the app itself: a web page, a meditation, a workout or a video. */
export default function ContentScreen(props: ScreenProps<'Content'>) {
  const { url, title, workout, meditation, video, tour, tall, calendar, light } = props;
  useEffect(() => analytics.logEvent('Content_Screen', { title, url: withoutToken(url) }), [title, url]);

  const player = meditation ? (
    <MeditationPlayer slug={meditation} light={light} {...findMeditation(meditation, props)} />
  ) : workout ? (
    <Workout slug={workout} url={url} />
  ) : video ? (
    <Video source={video} title={title} tour={tour} tall={tall} />
  ) : undefined;
  if (player) return <Screen>{player}</Screen>;
  return (
    <Screen light edges="none">
      <WebPage url={url} title={title} calendar={calendar} />
    </Screen>
  );
}

function Workout({ slug, url }: { slug: string; url?: string }) {
  const workout = findWorkout(slug, url);
  return workout.kind === 'video' ? (
    <WorkoutVideo slug={slug} {...workout} />
  ) : (
    <GuidedWorkout slug={slug} {...workout} />
  );
}

function WebPage({ url, title, calendar }: { url?: string; title?: string; calendar?: boolean }) {
  const styles = useSheet(ContentScreenStyles);
  const { top } = useInsets();
  const [readerId] = useState(() => UserStore.getViewer()?.id);
  const [failed, setFailed] = useState(false);
  const fail = () => setFailed(true);
  // Fetches the chat when this screen closes. The back end records there which guides were read, and the screens below this
  // one show it.
  useEffect(() => {
    if (readerId)
      return () => void InsightActionCreators.fetchXFeedItems(readerId, dayKeyDaysAgo(1), dayKeyDaysAgo(0), true);
  }, [readerId]);
  return (
    <>
      <View style={[styles.header, { paddingTop: top }]}>
        <ScreenHeader title={title} />
      </View>
      <View style={[styles.page, !calendar && styles.underHeader]}>
        {failed ? (
          <LoadFailure refetch={() => setFailed(false)} />
        ) : !url ? null : readerId ? (
          <AuthWebView url={url} light touchable scrollable startInLoadingState onError={fail} />
        ) : (
          <WebView source={{ uri: url }} scrollEnabled style={styles.page} onError={fail} />
        )}
      </View>
    </>
  );
}
