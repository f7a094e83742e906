import { appState } from '@/platform/appState';
import { DateTime } from './DateTime';

type Listener = () => void;

const present = () => DateTime.at(Date.now());

/**
 * What today is, to be listened to as a store: it changes when midnight passes, or on return to the app when midnight
 * passed while it was away. `useStores` follows it, so that no screen keeps an old today.
 */
class TodayModel {
  private readonly listeners = new Set<Listener>();
  private day = present().dayKey();
  private revision = 0;
  private midnight: ReturnType<typeof setTimeout> | undefined;
  private stopFollowing: Listener | undefined;
  private away = false;

  private check = (): void => {
    // Nobody sees it, and screens would ask for the new day's data. The return tells.
    if (this.away) return;
    const time = present();
    clearTimeout(this.midnight);
    this.midnight = setTimeout(this.check, time.endOf('day').valueOf() + 1 - time.valueOf());
    if (time.dayKey() === this.day) return;
    this.day = time.dayKey();
    this.renew();
  };

  /** What shows today is built and asked for anew. Call it when the same day has got another meaning. */
  renew(): void {
    this.revision += 1;
    for (const listener of [...this.listeners]) if (this.listeners.has(listener)) listener();
  }

  listen(listener: Listener): void {
    this.listeners.add(listener);
    if (this.stopFollowing) return;
    this.away = false;
    this.stopFollowing = appState.listen((state) => {
      this.away = state === 'background';
      if (state === 'active') this.check();
    });
    // Whoever comes first has just been built with this day.
    this.day = present().dayKey();
    this.check();
  }
  unlisten(listener: Listener): void {
    this.listeners.delete(listener);
    if (this.listeners.size) return;
    clearTimeout(this.midnight);
    this.stopFollowing?.();
    this.stopFollowing = undefined;
  }
  getRevision(): number {
    return this.revision;
  }
}

export const Today = new TodayModel();
