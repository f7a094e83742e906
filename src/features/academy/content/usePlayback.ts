import { useEffect, useRef, useState } from 'react';
import { type DateTime, now } from '@/core/time';
import { usePreventReload } from '@/platform/frame/preventReload';
import type { Progress } from '@/platform/player';
import { useTimers } from '@/shared/hooks/useTimers';

/** A recording of this many seconds or fewer never counts as played. */
const TOO_SHORT = 30;
/** In milliseconds. The player loads once the screen's transition has ended. */
const PLAYER_DELAY = 640;

interface Milestones {
  /** Called when the playback passes 20 percent. */
  onWatched?: () => void;
  /** Called when the playback passes 90 percent. `length` is in seconds. */
  onFinished: (opened: DateTime, length: number) => void;
}

/** Tracks the progress events of a player, and calls each callback once. */
export function usePlayback({ onWatched, onFinished }: Milestones) {
  const timers = useTimers();
  const [opened] = useState(now);
  const [loaded, setLoaded] = useState(false);
  useEffect(() => {
    timers.after(PLAYER_DELAY, () => setLoaded(true));
  }, [timers]);

  const [played, setPlayed] = useState({ seconds: 0, percent: 0, length: 0 });
  // A reload would stop playback. From 99 percent on, reloads are allowed, because the last progress event may come a
  // moment before the end.
  usePreventReload(played.percent > 0 && played.percent < 99);
  const passed = useRef({ watched: false, finished: false }).current;

  const handleProgress = ({ position, duration: length }: Progress) => {
    if (!(length > TOO_SHORT)) return;
    const percent = (100 * position) / length;
    setPlayed({ seconds: Math.floor(position), percent, length });
    if (percent > 20 && !passed.watched) {
      passed.watched = true;
      onWatched?.();
    }
    if (percent > 90 && !passed.finished) {
      passed.finished = true;
      onFinished(opened, length);
    }
  };
  return { ...played, opened, loaded, handleProgress };
}
