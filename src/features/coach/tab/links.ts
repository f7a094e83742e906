/*
 * Builds the functions that the cards call when pressed, with the user id and the coach already
 * bound. Except for `scheduleCall`, each makes a single `navigate` call with the parameters of its
 * screen.
 */
import { ApiClient } from '@/core/api';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { openUrl } from '@/platform/openUrl';
import type { HomeTabProps } from '@/shared/home';

/** The links of the tab. The home screen's `navigate` adds the color scheme, and clears the unread marks. */
export function createCoachTabLinks(navigate: HomeTabProps['navigate'], userId: string, yourCoach: string | false) {
  const chat = () => navigate('XFeed', { from: 'pro', ownerId: userId, hasCoach: yourCoach });
  return {
    chat,
    area: (section: string) => navigate('Coach', { section, from: 'tab', userId }),
    profile: (coachId: string) => navigate('Profile', { from: 'x', userId: coachId, coach: true }),
    switchCoach: () => navigate('Feedback', { from: 'coachswitch' }),
    analytics: (section: string, from: string) => navigate('Analytics', { section, from, userId }),
    foodGuide: () =>
      navigate('Content', {
        url: `${ApiClient.getWebviewBase()}x/nutrition/how-to-start-tracking-your-food/`,
        title: 'Food Tracking',
      }),
    insight: (insightId: string) => navigate('Insight', { insightId, userId, from: 'xtab' }),
    quiz: () => navigate('Quiz', { userId }),
    dataReview: () => navigate('DataReview', { userId }),
    attributes: (tab: string) => navigate('Attributes', { from: 'x', tab }),
    // Without a coach it alerts and stops, so `getCalendlyLink` never receives false. If there is
    // no page, or `openUrl` resolves to a falsy value, the member gets an alert and is taken to
    // the chat, without waiting for the alert to be dismissed.
    async scheduleCall() {
      if (!yourCoach) return alert('You have not selected a coach yet');
      const page = TextUtils.getCalendlyLink(yourCoach);
      if (page && (await openUrl(page))) return;
      alert('Please message your coach to coordinate your call');
      chat();
    },
  };
}

export type CoachTabLinks = ReturnType<typeof createCoachTabLinks>;
