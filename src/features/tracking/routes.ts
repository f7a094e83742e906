/*
 * Lists the screens of the tracking feature by route name. Each `screen` is a function around a
 * dynamic import, so reading this table loads none of them: a screen's module is requested when
 * its function is called. Two entries also restrict the closing gesture, SicknessAdd its
 * full-screen form and MoodAdd the gesture as a whole.
 */
import { defineRoutes } from '@/shared/navigation';

export const trackingRoutes = defineRoutes({
  Add: { screen: () => import('./add/AddScreen') },
  ItemAdd: { screen: () => import('./entry/ItemAddScreen') },
  BloodAdd: { screen: () => import('./entry/BloodAddScreen') },
  SicknessAdd: { screen: () => import('./entry/SicknessAddScreen'), options: { fullScreenGestureEnabled: false } },
  BloodHistory: { screen: () => import('./history/BloodHistoryScreen') },
  SicknessHistory: { screen: () => import('./history/SicknessHistoryScreen') },
  MoodHistory: { screen: () => import('./history/MoodHistoryScreen') },
  // Turns off the swipe that closes a screen, because the user answers the mood cards with sideways swipes.
  MoodAdd: { screen: () => import('./mood/MoodScreen'), options: { gestureEnabled: false } },
  Sleep: { screen: () => import('./sleep/SleepScreen') },
  EditSleep: { screen: () => import('./sleep/EditSleepScreen') },
  Goal: { screen: () => import('./goals/GoalScreen') },
  CreateGoal: { screen: () => import('./goals/CreateGoalScreen') },
  Attributes: { screen: () => import('./profile/AttributesScreen') },
  Birthday: { screen: () => import('./profile/BirthdayScreen') },
});
