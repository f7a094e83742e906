import { useMemo } from 'react';
import { type DateTime, parseDay } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { Haptics } from '@/platform/haptics';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { type Navigation, useNavigation } from '@/shared/navigation';
import type { CommonSectionState } from './analyticsState';
import { askForReminders, REMINDER_SETTINGS, type ReminderKind, syncReminders } from './reminders';
import { useDeleteHandlers } from './useDeleteHandlers';

const from = 'analytics';

export type DayPress = (date: string | DateTime, tab?: string) => void;

/** The handlers of the blocks. They are stable between renders, so that memoized blocks can skip re-rendering. */
export function usePressHandlers({ userId, isSelf, viewer }: CommonSectionState, light: boolean | undefined) {
  const navigation = useNavigation();
  const { choose } = useChoiceWriteRequest();
  const deletions = useDeleteHandlers(viewer);
  const { id: viewerId, firstName } = viewer;

  return useMemo(() => {
    // This screen is always dark, but the screens that it opens get the color scheme of the screen before it.
    // `Object.assign` changes `params` itself, because TypeScript would not accept a new array as the parameters of the
    // route.
    const navigate: Navigation['navigate'] = (route, ...params) =>
      navigation.navigate(route, ...Object.assign(params, [{ ...params[0], light }]));

    const handleDayPress: DayPress = (day, tab) => {
      const date = typeof day === 'string' ? parseDay(day) : day.startOf('day');
      const guest = isSelf ? undefined : { guest: { ...UserStore.getUserById(userId), id: userId } };
      if (date) navigate('Day', { date, title: 'day', from, ...(tab && { tab }), ...guest });
    };

    const handleChangeAttribute = (slug: string, title: string, value: string) =>
      choose(slug, value, () => UserActionCreators.setAttribute(userId, slug, title, value), {
        alert: 'Your choice was not saved',
      });

    async function handleReminderSet(kind: ReminderKind, value: string) {
      const { slug, title } = REMINDER_SETTINGS[kind];
      Haptics.l1();
      syncReminders(kind, value, firstName);
      const permissionPrompt = value ? askForReminders().catch(console.log) : undefined;
      const outcome = await handleChangeAttribute(slug, title, value);
      await permissionPrompt;
      // Schedules the reminders again, from the stored choice. If the write has failed, this is the old choice. If it has
      // succeeded, iOS may have ignored the first attempt, because the user had not answered the permission prompt yet.
      if (outcome && UserStore.hasAttributesOf(userId))
        syncReminders(kind, UserStore.getAttributesForUser(userId)[slug]?.value, firstName);
    }

    return {
      ...deletions,
      navigate,
      handleDayPress,
      handleChangeAttribute,
      handleReminderSet,
      handleExerciseCategoryPress: (subsection: string) =>
        navigate('Analytics', { section: 'exercise', subsection, userId, from: 'categories' }),
      handleMeditationAddPress: () => navigate('ItemAdd', { type: 'meditation', from }),
      handleSleepAddPress: () => navigate('ItemAdd', { type: 'sleep', from }),
      handleWeightAddPress: () => navigate('Info', { page: 'trends', item: 'weight', from }),
      handleMoodPress: () => navigate('MoodAdd', { from }),
      handleRescueTimePress: () => navigate('Service', { service: 'rescuetime' }),
      handleChapterPress: (chapter: string) => navigate('Chapter', { chapter, userId: viewerId }),
      handleMealPress: (date: DateTime, meal: string) =>
        navigate('Meal', { date, dateString: date.dayKey(), meal, userId }),
      handleExperimentPress(habitId: string, benefitId: string) {
        UserActionCreators.fetchBenefits();
        navigate('LabsHabit', { habitId, benefitId });
      },
    };
  }, [navigation, choose, deletions, light, userId, isSelf, viewerId, firstName]);
}

export type PressHandlers = ReturnType<typeof usePressHandlers>;
