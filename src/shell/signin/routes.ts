import { defineRoutes } from '@/shared/navigation';

const still = { gestureEnabled: false, animation: 'none' } as const;

export const signinRoutes = defineRoutes({
  Start: {
    // Part of the initial bundle, like the home screen. In a browser, the first screen with a chunk of its own also loads
    // the code that all screens share. If the start screen had one, the home screen would have to wait for the shared code.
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
