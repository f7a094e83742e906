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
    gender?: 'male' | 'female' | 'other';
    goal?: string;
    /** Keys, separated by commas. */
    devices?: string;
    workouts?: string;
    placesSelected?: boolean;
    sentGuide?: boolean;
  };
  /** `goal`: the key of the guide that is offered. */
  SignupRoadmap: Opened & { goal?: string };
  Home: object;
  Welcome: Opened;
}
