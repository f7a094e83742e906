import { appState } from '@/platform/appState';
import { DateTime } from './DateTime';

type Listener = () => void;

const present = () => DateTime.at(Date.now());

/**
 * The current day, as a store. It notifies its listeners at midnight, or when the app resumes after a midnight in the
 * background. `useStores` listens to it, so that no screen goes on showing the previous day as today.
 */
class TodayModel {
  private readonly listeners = new Set<Listener>();
  private day = present().dayKey();
  private revision = 0;
  private midnight: ReturnType<typeof setTimeout> | undefined;
  private stopFollowing: Listener | undefined;
  private away = false;

  private check = (): void => {
    // The screens aren't visible in the background, and would fetch the new day's data for nothing. The day is checked
    // again when the app resumes.
    if (this.away) return;
    const time = present();
    clearTimeout(this.midnight);
    this.midnight = setTimeout(this.check, time.endOf('day').valueOf() + 1 - time.valueOf());
    if (time.dayKey() === this.day) return;
    this.day = time.dayKey();
    this.renew();
  };

  /**
   * Makes all screens read and fetch today's data again. Call it when today means something else, as after a change of the
   * time zone.
   */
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
    // The first listener has just rendered with the current day, so it need not be notified.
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
