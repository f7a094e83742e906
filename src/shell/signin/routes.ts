import { defineRoutes } from '@/shared/navigation';

const still = { gestureEnabled: false, animation: 'none' } as const;

export const signinRoutes = defineRoutes({
  Start: {
    // It comes with the app itself. As a file of its own it would put all the shared code before the home screen.
    screen: async () => require('./start/StartScreen') as typeof import('./start/StartScreen'),
    options: still,
  },
  LoggedOut: { screen: () => import('./loggedOut/LoggedOutScreen'), options: still },
  LoginOptions: { screen: () => import('./loginOptions/LoginOptionsScreen') },
  LoginEmail: { screen: () => import('./loginEmail/LoginEmailScreen') },
  Signup: { screen: () => import('./signup/SignupScreen') },
  SignupRoadmap: { screen: () => import('./signupRoadmap/SignupRoadmapScreen') },
  Welcome: { screen: () => import('./welcome/WelcomeScreen'), options: { gestureEnabled: false } },
});
