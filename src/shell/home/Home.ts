import { type ColorScheme, systemColorScheme } from '@/platform/appearance';
import { appState } from '@/platform/appState';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { ColorSchemeSetting, HomeTab, TabHandle } from '@/shared/home';
import type { Timers } from '@/shared/hooks/useTimers';
import type { FocusProps, ScreenProps } from '@/shared/navigation';
import { cachedColorSchemeSetting } from './color';
import { buildHomeData, type HomeData } from './homeData';
import { SeenContentCache } from './SeenContentCache';

export type HomeProps = ScreenProps<'Home'> & FocusProps;

export interface LocalHomeState {
  /** "loading" on iOS until the app has read which tab to open first. */
  tab: HomeTab | 'loading';
  /** The tabs that have been opened. They stay mounted. */
  initialized: ReadonlySet<HomeTab>;
  /**
   * Whether the screen is visible: false while a screen that was opened from here covers it, and after a long time in the
   * background.
   */
  mounted: boolean;
  /** When another screen was last opened from here. */
  unmountedTime?: number;
  color?: ColorSchemeSetting;
  colorScheme: ColorScheme;
  hideCoach?: boolean;
  hidePlaces?: boolean;
  hideScore?: boolean;
  hasSetupSync?: boolean;
  /**
   * Whether the user's email address was still unconfirmed when the home screen last updated. The screen compares this with
   * `viewer.verified`, to notice when the address is confirmed.
   */
  unverified?: boolean;
  /** Whether the app is in the background. Only set on iOS. */
  backgrounded?: boolean;
  dimmed?: boolean;
  notificationsCount?: number;
}

export type HomeState = Partial<HomeData> & LocalHomeState;

/**
 * The home screen's state. It lives outside the component, because timers, responses and events need the current values
 * whenever they arrive. The other files in this folder change it.
 */
export class Home {
  private current: HomeState;
  private readonly seen = new SeenContentCache();
  /** Whether the stores have changed since the state was built. */
  private isStale = false;

  /** State that isn't rendered. */
  lastHeartbeat?: number;
  badgeCleared?: number;
  /** Set if the screen was focused, or the app resumed, while offline. The refresh then runs once the network is back. */
  missedFocus?: { fromForeground: boolean };
  /**
   * The current tab, unless the settings already hid it when the home screen last updated. If they hide it now, the user
   * has just changed them, and `leaveHiddenTab` switches to another tab.
   */
  shownTab?: HomeState['tab'];
  welcomed = false;
  askedForHealth = false;
  onClose?: () => void;
  readonly tabs = new Map<HomeTab, TabHandle>();

  constructor(
    public props: HomeProps,
    readonly timers: Timers,
    private readonly rerender: () => void,
  ) {
    const tab = isIos ? 'loading' : 'academy';
    this.current = {
      ...buildHomeData(this.seen),
      tab,
      initialized: new Set<HomeTab>(tab === 'loading' ? ['reports'] : ['reports', tab]),
      mounted: true,
      color: DemoFlag ? 'auto' : cachedColorSchemeSetting(),
      colorScheme: systemColorScheme(),
    };
  }

  /**
   * Returns the current state, which is rebuilt on the first read after a store has changed. While the screen is covered or
   * in the background, changes of the stores are left for later.
   */
  get state(): HomeState {
    if (this.isStale && this.isVisible()) {
      this.isStale = false;
      this.current = { ...this.current, ...buildHomeData(this.seen) };
    }
    return this.current;
  }
  private isVisible(): boolean {
    return this.current.mounted && !this.current.backgrounded;
  }

  readonly handleChange = (): void => {
    this.isStale = true;
    if (this.isVisible()) this.rerender();
  };

  set(changes: Partial<HomeState>): void {
    const before = this.current;
    const differs = (Object.keys(changes) as (keyof HomeState)[]).some((key) => changes[key] !== before[key]);
    if (!differs) return;
    this.current = { ...before, ...changes };
    this.rerender();
  }

  isLight(): boolean {
    const { color, colorScheme } = this.current;
    return color === 'light' || (color === 'auto' && colorScheme !== 'dark');
  }
  /**
   * Whether the route is focused now. `state.mounted` may differ for a moment: it becomes false just before another screen
   * opens, and true only after this screen has rendered again.
   */
  isFocused(): boolean {
    return this.props.isComponentFocused;
  }
  isAppActive(): boolean {
    return appState.isActive();
  }
}
