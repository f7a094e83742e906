import { defineRoutes } from '@/shared/navigation';

const still = { gestureEnabled: false, animation: 'none' } as const;

export const signinRoutes = defineRoutes({
  Start: {
    // Bundled with the app itself. As a chunk of its own, it would make all the shared code load before the home screen.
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
