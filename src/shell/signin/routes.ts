import { defineRoutes } from '@/shared/navigation';

const still = { gestureEnabled: false, animation: 'none' } as const;

export const signinRoutes = defineRoutes({
  Start: { screen: () => import('./start/StartScreen'), options: still },
  LoggedOut: { screen: () => import('./loggedOut/LoggedOutScreen'), options: still },
  LoginOptions: { screen: () => import('./loginOptions/LoginOptionsScreen') },
  LoginEmail: { screen: () => import('./loginEmail/LoginEmailScreen') },
  Signup: { screen: () => import('./signup/SignupScreen') },
  SignupRoadmap: { screen: () => import('./signupRoadmap/SignupRoadmapScreen') },
  Welcome: { screen: () => import('./welcome/WelcomeScreen'), options: { gestureEnabled: false } },
});
