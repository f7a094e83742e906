import type { CommonParams } from './commonParams';

export interface ShellRoutes {
  Start: { next?: string };
  LoggedOut: object;
  /**
   * `dontContinue`: a link has opened another screen on top of this one. So this screen continues to Home only when the
   * user goes back to it.
   */
  Backgrounded: { dontContinue?: boolean };
  LoginOptions: CommonParams;
  LoginEmail: CommonParams & { email?: string };
  Signup: CommonParams & {
    email?: string;
    gender?: 'male' | 'female' | 'other';
    goal?: string;
    /** The keys of the chosen devices, separated by commas. */
    devices?: string;
    workouts?: string;
    placesSelected?: boolean;
    sentGuide?: boolean;
  };
  /** `goal`: the key of the offered guide. */
  SignupRoadmap: CommonParams & { goal?: string };
  Home: object;
  Welcome: CommonParams;
}
