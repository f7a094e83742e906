/*
 * Shows the roadmap of the academy for the signed-in user. The state is built from `UserStore` and
 * handed to `AcademyRoadmap`, while effects and hooks request the academy and the user's
 * attributes, whose arrival in the store leads to a new render. Until there is a viewer, the
 * screen stays blank and requests nothing.
 */
import { useEffect } from 'react';
import { useStores } from '@/core/flux';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { AcademyRoadmap } from '@/features/reports/entries/roadmap';
import { analytics } from '@/platform/analytics';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { colors } from '@/shared/theme';
import { Screen } from '@/shared/ui';

const STORES = [UserStore];

function buildAcademyState() {
  const viewer = UserStore.getViewer();
  const attributes = UserStore.getAttributesForUser(viewer?.id);
  const current = attributes.roadmap_chapter?.value;
  const coach = attributes.coach_select?.value;
  // Without a current chapter, `currentChapter` is an empty object, so its fields can be read
  // without a check. A selected coach that is the AI coach's account counts as no coach.
  return {
    viewer,
    attributes,
    academy: UserStore.getAcademy(viewer?.id),
    currentChapter: current ? UserStore.getChapterInfo(current, viewer?.id) : {},
    roadmap: UserStore.getXRoadmap(viewer?.id),
    coach: coach && coach !== settings.aiCoachAccountId ? coach : undefined,
  };
}

export default function AcademyScreen({ navigation }: ScreenProps<'Academy'>) {
  const { viewer, ...state } = useStores(STORES, buildAcademyState, []);
  const [id, username] = [viewer?.id, viewer?.username];
  // Depends on the id and username, not on the viewer record, so a new record for the same person
  // does not trigger another request.
  useEffect(() => {
    if (id) UserActionCreators.getAcademy(id, username, true);
  }, [id, username]);
  useRefetchWhenStale(() => id && UserActionCreators.getAcademy(id, username, true));
  useDelayedFetches([[0, () => id && UserActionCreators.getAttributesForUser(id, true)]]);
  useOnOpened(() => analytics.logEvent('Academy'));
  return (
    <Screen background={colors.background} edges="none">
      {viewer && (
        <AcademyRoadmap viewer={viewer} navigate={navigation.navigate} handleBackPress={navigation.goBack} {...state} />
      )}
    </Screen>
  );
}
