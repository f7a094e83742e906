import { useCallback, useRef, useState } from 'react';
import { deviceStore } from '@/platform/deviceStore';
import { useTimers } from '@/shared/hooks/useTimers';
import { useOnOpened } from '@/shared/navigation';
import { joinTileKeys, type MainGoal, parseTileKeys, type TileSet, toggleTileKey } from '@/shared/questionnaire';

export interface TourAnswers {
  goal: MainGoal | undefined;
  workouts: readonly string[];
  devices: readonly string[];
  placesSelected: boolean;
}

type Question = 'x_goal' | TileSet['slug'];
/** After the sign-up, the welcome checklist copies the values of these keys to the new account. */
const keyOf = (name: Question) => `persist_${name}` as const;

/** Stores an answer on the device, or removes it if it is empty. */
export function setSavedKey(name: Question, value: string): void {
  const writing = value ? deviceStore.set(keyOf(name), value) : deviceStore.remove(keyOf(name));
  writing.catch((error) => console.log('Keeping an answer of the tour failed', name, error));
}

/** Storing waits until the tick on the pressed tile has rendered. */
const STORE_AFTER_MS = 64;

/**
 * The selected tiles of a question. They are stored on the device, and restored `restoreAfterMs` after the tour has opened.
 */
export function useSelectedTiles(set: TileSet, restoreAfterMs: number) {
  const timers = useTimers();
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const latest = useRef(chosen);
  latest.current = chosen;

  async function checkSavedKey() {
    try {
      const saved = parseTileKeys(await deviceStore.get(keyOf(set.slug)));
      if (saved.length > 0) setChosen((ticked) => parseTileKeys(joinTileKeys(set, [...ticked, ...saved])));
    } catch (error) {
      console.log('Never ever have I ever', keyOf(set.slug), error);
    }
  }
  useOnOpened(() => timers.after(restoreAfterMs, checkSavedKey));

  const toggle = useCallback(
    (key: string) => {
      setChosen((ticked) => toggleTileKey(ticked, key));
      timers.after(STORE_AFTER_MS, () => setSavedKey(set.slug, joinTileKeys(set, latest.current)));
    },
    [set, timers],
  );
  return [chosen, toggle] as const;
}
