import { type ColorScheme, systemScheme } from '@/platform/appearance';
import { appState } from '@/platform/appState';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { ChosenScheme, HomeTab, TabHandle } from '@/shared/home';
import type { Timers } from '@/shared/hooks/useTimers';
import type { Focus, ScreenProps } from '@/shared/navigation';
import { latestColor } from './color';
import { buildHomeData, type HomeData } from './homeData';
import { SeenInChat } from './SeenInChat';

export type HomeProps = ScreenProps<'Home'> & Focus;

export interface OwnState {
  /** "loading" until an iPhone knows where to land. */
  tab: HomeTab | 'loading';
  /** Tabs that have been opened; they stay mounted. */
  initialized: ReadonlySet<HomeTab>;
  /** In front: neither covered by a screen that was opened from here nor put aside. */
  mounted: boolean;
  /** When another screen was last opened from here. */
  unmountedTime?: number;
  color?: ChosenScheme;
  colorScheme: ColorScheme;
  hideCoach?: boolean;
  hidePlaces?: boolean;
  hideScore?: boolean;
  hasSetupSync?: boolean;
  /** The person's e-mail address was not confirmed when last looked at. */
  unverified?: boolean;
  /** An iPhone put the app aside. */
  backgrounded?: boolean;
  dimmed?: boolean;
  notificationsCount?: number;
}

export type HomeState = Partial<HomeData> & OwnState;

/**
 * The home screen's state, outside the component: timers, answers and events come at any time and
 * need the state of that moment. The files beside this one say what happens to it.
 */
export class Home {
  private current: HomeState;
  private readonly seen = new SeenInChat();
  /** The stores have changed since the state was built. */
  private outdated = false;

  /** What the screen keeps without showing it. */
  lastHeartbeat?: number;
  badgeCleared?: number;
  /** The person came back while there was no network: what this was to refresh waits for it. */
  missedFocus?: { fromForeground: boolean };
  /** The current tab, unless it was hidden already at the last update. */
  shownTab?: HomeState['tab'];
  welcomed = false;
  askedForHealth = false;
  onClose?: () => void;
  readonly tabs = new Map<HomeTab, TabHandle>();

  constructor(
    public props: HomeProps,
    readonly timers: Timers,
    private readonly redraw: () => void,
  ) {
    const tab = isIos ? 'loading' : 'academy';
    this.current = {
      ...buildHomeData(this.seen),
      tab,
      initialized: new Set<HomeTab>(tab === 'loading' ? ['reports'] : ['reports', tab]),
      mounted: true,
      color: DemoFlag ? 'auto' : latestColor(),
      colorScheme: systemScheme(),
    };
  }

  /** Built anew after the stores changed, once however often they did; while covered it stays as it was. */
  get state(): HomeState {
    if (this.outdated && this.isInFront()) {
      this.outdated = false;
      this.current = { ...this.current, ...buildHomeData(this.seen) };
    }
    return this.current;
  }
  private isInFront(): boolean {
    return this.current.mounted && !this.current.backgrounded;
  }

  readonly handleChange = (): void => {
    this.outdated = true;
    if (this.isInFront()) this.redraw();
  };

  set(changes: Partial<HomeState>): void {
    const before = this.current;
    const differs = (Object.keys(changes) as (keyof HomeState)[]).some((key) => changes[key] !== before[key]);
    if (!differs) return;
    this.current = { ...before, ...changes };
    this.redraw();
  }

  isLight(): boolean {
    const { color, colorScheme } = this.current;
    return color === 'light' || (color === 'auto' && colorScheme !== 'dark');
  }
  /** The route is in front, whatever the screen has taken note of. */
  isFocused(): boolean {
    return this.props.isComponentFocused;
  }
  isAppActive(): boolean {
    return appState.isActive();
  }
}
