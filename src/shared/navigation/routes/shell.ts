import type { Opened } from './opened';

export interface ShellRoutes {
  Start: { next?: string };
  LoggedOut: object;
  /** `dontContinue`: lies under a linked screen and goes on only when the person comes back to it. */
  Backgrounded: { dontContinue?: boolean };
  LoginOptions: Opened;
  LoginEmail: Opened & { email?: string };
  Signup: Opened & {
    email?: string;
    goal?: string;
    /** Keys, separated by commas. */
    devices?: string;
    workouts?: string;
    placesSelected?: boolean;
    sentGuide?: boolean;
  };
  SignupRoadmap: Opened;
  Home: object;
  Welcome: Opened;
}
