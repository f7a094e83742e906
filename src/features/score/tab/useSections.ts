import { useCallback, useRef, useState } from 'react';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { dayBoundsOf, now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { Haptics } from '@/platform/haptics';
import { isIos } from '@/platform/os';
import { requestStoreReview } from '@/platform/storeReview';
import { useTimers } from '@/shared/hooks/useTimers';
import type { SectionKey } from '../sections/sections';

/** Counts how often a section is opened. Openings within ten minutes count as one. It does no harm if a count is lost. */
function countOpening(userId: string, section: SectionKey): void {
  const slug = `bento_${section}`;
  const { value, createdTime } = UserStore.getAttributesForUser(userId)[slug] ?? {};
  if (value && createdTime?.isAfter(now().subtract(10, 'minutes'))) return;
  const count = value ? (Number.parseInt(value, 10) || 1) + 1 : 1;
  UserActionCreators.setAttribute(userId, slug, 'opens', String(count));
}

const isFan = (userId: string) => Number(UserStore.getAttributesForUser(userId).nps?.value) >= 8;

/** Which sections are open, and the side effects of opening one. The demo sends no requests. */
export function useSections(userId: string, demo: boolean) {
  const timers = useTimers();
  const [opened, setOpened] = useState<readonly SectionKey[]>([]);
  const [showTopControls, setShowTopControls] = useState(false);
  // Read by `handleSectionToggle` and its timer. A ref keeps the handler stable, so that the other rows do not re-render.
  const latest = useRef({ opened, showedRating: false, musicRequested: false }).current;

  const handleSectionToggle = useCallback(
    (section: SectionKey) => {
      if (isIos && !demo && !latest.showedRating && isFan(userId) && Math.random() < 0.05) {
        latest.showedRating = true;
        timers.after(4000, requestStoreReview);
      }
      if (section === 'digital' && !demo && !latest.musicRequested) {
        latest.musicRequested = true;
        SongActionCreators.fetchSongsForTimeRange(
          userId,
          dayBoundsOf(now().subtract(1, 'day')).from.unix(),
          now().unix(),
        );
      }
      const opens = !latest.opened.includes(section);
      latest.opened = opens ? [...latest.opened, section] : latest.opened.filter((other) => other !== section);
      setOpened(latest.opened);
      Haptics.l1();
      timers.after(200, () => {
        // Counted only if the stored counts have arrived. Otherwise this would reset the count to 1.
        if (opens && !demo && UserStore.hasAttributesOf(userId)) countOpening(userId, section);
        setShowTopControls(latest.opened.length > 0);
      });
    },
    [userId, demo, latest, timers],
  );

  /** Closes every section. `then` runs once the list has shrunk. */
  const closeAll = useCallback(
    (then: () => void) => {
      if (latest.opened.length === 0) then();
      else timers.after(64, then);
      latest.opened = [];
      setOpened(latest.opened);
      timers.after(64, () => setShowTopControls(false));
    },
    [latest, timers],
  );

  return { opened, showTopControls, handleSectionToggle, closeAll };
}
