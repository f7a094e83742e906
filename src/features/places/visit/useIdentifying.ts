/*
 * Sends the name of a chosen venue for the current visit and then, if the user agrees, for the
 * unnamed visits to the same spot. The other visits are collected when the screen opens.
 * `choosePlace` writes the current visit through the shared choice, and only once that is stored
 * does it offer the others or leave the screen. An accepted offer runs as a separate write, which
 * removes each visit that succeeds from the collected ones.
 */
import { useRef, useState } from 'react';
import type { Outcome } from '@/core/api';
import { isImportedFromMoves } from '@/core/places/creators/identifying';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import type { NearbyPlace, Visit } from '@/core/places/records';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useNavigation, useOnOpened } from '@/shared/navigation';
import type { PlaceChoice } from './usePlaceChoice';
import { findOtherVisits } from './visitState';

/**
 * In milliseconds, waited before each request, including the first. Ten visits are thus sent over
 * at least 640 ms, without waiting for responses in between.
 */
const BETWEEN_REQUESTS = 64;

const plural = (count: number): string => (count > 1 ? 's' : '');

function identify(userId: string, visit: Visit, place: NearbyPlace): Promise<Outcome> {
  const { identifyOldVisit, identifyGVisit } = PlacesActionCreators;
  // The chosen function is called without its object, so neither of the two may rely on `this`.
  return (isImportedFromMoves(visit) ? identifyOldVisit : identifyGVisit)(userId, visit, place);
}

/** Names a visit after a venue, and offers to do the same for the other visits to that spot. */
export function useIdentifying(
  viewer: Viewer | null,
  visit: Visit | undefined,
  choice: PlaceChoice,
  isFormOpen: boolean,
) {
  const navigation = useNavigation();
  const timers = useTimers();
  const write = useWriteRequest();
  const [otherVisits, setOtherVisits] = useState<Visit[]>([]);
  // Has to happen before the visit is named, because findOtherVisits returns none for a visit that
  // has a name.
  useOnOpened(() => viewer && visit && setOtherVisits(findOtherVisits(viewer.id, visit)));

  // While a response is pending, the user may begin to enter another place, which must not be lost.
  const mustStay = useRef(isFormOpen);
  // Updated at each render, so that a callback made in an earlier render still sees whether the
  // form is open now.
  mustStay.current = isFormOpen;
  // The focus check prevents going back when the user has already moved on to another screen.
  const leave = () => navigation.isFocused() && !mustStay.current && write.goBack();

  /**
   * Gives the same name to the user's other visits to the spot. Resolves to the first failure, if there was any. Sends no
   * more requests once the screen has closed.
   */
  async function identifyOthers(userId: string, place: NearbyPlace): Promise<Outcome> {
    // Filled in the order of `otherVisits`, so an index means the same visit in both and in
    // `outcomes`.
    const sent: Promise<Outcome>[] = [];
    for (const other of otherVisits) {
      await new Promise((resume) => setTimeout(resume, BETWEEN_REQUESTS));
      // Checked after the wait, since the screen may have closed meanwhile.
      if (timers.closed) break;
      sent.push(identify(userId, other, place));
    }
    const outcomes = await Promise.all(sent);
    const named = outcomes.filter(({ ok }) => ok).length;
    if (named && !timers.closed) {
      // Keeps the visits that failed, so that a later choice offers them again. With the outcomes
      // ok, failed, ok, the second visit stays and `named` is 2.
      setOtherVisits(otherVisits.filter((_, index) => !outcomes[index]?.ok));
      alert(
        `${named} other visit${plural(named)} also identified as ${place.name}!`,
        `Now that we know what this place is, ${place.name} will be automatically identified when you come back\u00a0here`,
        [{ text: 'Continue', onPress: leave }],
      );
    }
    // After a partial success the user gets the message above, and the failure still reaches
    // `write.run`.
    return outcomes.find(({ ok }) => !ok) ?? { ok: true, value: undefined };
  }

  function offerOthers(userId: string, place: NearbyPlace) {
    const count = otherVisits.length;
    const identifyAll = () =>
      write.run(() => identifyOthers(userId, place), { key: 'others', alert: 'Not all visits were identified' });
    alert(
      `You have ${count} other unidentified\u00a0visit${plural(count)} here`,
      `Do you want to also identify ${count > 1 ? 'them all' : 'it'} as ${place.name}?`,
      [
        { text: 'Skip others', style: 'cancel' },
        { text: `Identify all as ${place.name}`, onPress: identifyAll },
      ],
    );
  }

  function choosePlace(place: NearbyPlace) {
    if (!viewer || !visit) return;
    const onStored = () => {
      // "Skip others" has no handler, so declining the offer leaves the screen open.
      if (otherVisits.length) offerOthers(viewer.id, place);
      else if (!isImportedFromMoves(visit)) leave();
    };
    const send = () => identify(viewer.id, visit, place);
    // A place without a location id is told apart by its name.
    choice.choose(place.name, place.locationId?.id ?? place.name, send, {
      onStored,
      alert: 'This visit was not identified',
    });
  }

  return { otherVisits, choosePlace };
}
