/*
 * Creates the functions behind the life tab's buttons, nearly all of which navigate to another
 * screen and tell it where the user came from. A tapped action card is routed by its slug through
 * a table of targets. The functions capture the values passed in, so a new set is needed whenever
 * one of these changes.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { openWebPage } from '@/platform/openWebPage';
import { isIos } from '@/platform/os';
import { requestStoreReview } from '@/platform/storeReview';
import { settings } from '@/settings';
import type { Navigation } from '@/shared/navigation';
import type { FeaturedMeditation } from '../cards/records';
import type { ActionCard } from './actionCards';

interface Tab {
  navigate: Navigation['navigate'];
  userId: string;
  light: boolean;
  currentChapterName?: string;
}

/**
 * Wraps a handler so that the haptic tick comes first and the arguments pass through unchanged.
 * The result is dropped.
 */
const withTick =
  <Args extends unknown[]>(handle: (...args: Args) => void) =>
  (...args: Args) => {
    Haptics.l1();
    handle(...args);
  };

/** The handlers of the life tab's buttons. */
export function createButtonHandlers({ navigate, userId, light, currentChapterName }: Tab) {
  const from = 'life';
  // The parameter `from` hides the constant above, so the day screen receives the name given here
  // instead of 'life'.
  const openToday = (from: string, tab: string) =>
    navigate('Day', { date: now().startOf('day'), title: 'day', from, light, tab });
  const openChapter = () => navigate('Chapter', { chapter: currentChapterName, userId });

  // The `Record` type makes the compiler demand a target for every slug, so a new kind of card
  // cannot be forgotten here.
  const actionTargets: Record<ActionCard['slug'], (card: ActionCard) => void> = {
    // Without an id the tap gives its tick but opens nothing. The meditation below does the same.
    experiment: ({ id }) => id && navigate('LabsExperiment', { id }),
    insight: openChapter,
    academy_chapter: openChapter,
    sleep: () => openToday('sleepscore', 'overview'),
    quiz: () => navigate('Quiz', { quiz: 'longevity', userId }),
    todo_day: () => openToday('action', 'habits'),
    workout_program: ({ nextWorkout }) => navigate('Content', { userId, workout: nextWorkout, from: 'feed' }),
    daily_meditation: ({ meditationId }) =>
      meditationId && navigate('Content', { meditation: meditationId, userId, from: 'feed' }),
  };

  return {
    handleMoodPress: withTick(() => navigate('MoodAdd', { from })),
    handleAccountPress: withTick(() => navigate('Account', { from })),
    // Opens the same screen as `handleAccountPress`, but without the tick.
    handleSettingsPress: () => navigate('Account', { from }),
    handleAvatarPress: () => navigate('AvatarUpload', { from }),
    handleAgePress: () => navigate('Birthday', { from }),
    handleGoalsPress: () => navigate('Attributes', { from }),
    handleLabsPress: () => navigate('Labs', { from }),
    handleAcademyPress: () => navigate('Academy', { from }),
    handleGuidesPress: () => navigate('Guides', { from }),
    handleFriendsPress: () => navigate('Friends', { from }),
    handleTeamPress: () => navigate('Company', { from }),
    handleChatPress: () => navigate('XFeed', { from: 'Life', ownerId: userId }),
    handleInvitePress: () => navigate('Invite', { from: 'account' }),
    handleReviewPress: () => (isIos ? openWebPage(settings.storeReviewPage) : requestStoreReview()),
    handleTopActionPress: withTick((card?: ActionCard) => card && actionTargets[card.slug](card)),
    handleMeditationPress: withTick(({ meditationId, url, title, image }: FeaturedMeditation) =>
      navigate('Content', { meditation: meditationId, url, title, image, userId, from: 'feed' }),
    ),

    handleGuidePress(part: string, title: string) {
      // The base is cut off by its length, not by comparison, so the address has to start with it.
      // The slash is added back on the next line.
      const path = TextUtils.getGuideInfo(part, true)?.slice(settings.websiteBase.length);
      navigate('Content', { url: Credentials.bounceTo(`/${path}`), title });
    },

    /** Refetches the user first, who may have followed the link in the e-mail a moment ago. */
    async handleUnverifiedPress() {
      await UserActionCreators.fetchViewer(true);
      // Reads the store again after the fetch, because only then does it reflect a link followed
      // meanwhile. A missing viewer also leads to the alert.
      if (UserStore.getViewer()?.verified) return;
      alert(
        'Your account is unverified',
        `If you are having trouble finding the email or spelled the email wrong when signing up, send us a message to ${settings.supportEmail} for assistance`,
      );
    },
  };
}

/**
 * Derived from the function, so renaming a handler shows up as a type error wherever its name is
 * used.
 */
export type ButtonHandlers = ReturnType<typeof createButtonHandlers>;
