import { useState } from 'react';
import type { Outcome } from '@/core/api';
import type { Visit } from '@/core/places/records';
import { type ChoiceWriteRequest, useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';

export type PlaceChoice = ReturnType<typeof usePlaceChoice>;

/**
 * Stores where a visit was. A nearby place, "Home" and a place that the user enters are options of the same choice, so the
 * last press wins.
 */
export function usePlaceChoice(visit: Visit | undefined) {
  const request = useChoiceWriteRequest();
  const [pendingName, setPendingName] = useState<string>();

  async function choose(
    name: string | undefined,
    value: string | undefined,
    send: () => Promise<Outcome>,
    options: Parameters<ChoiceWriteRequest['choose']>[3],
  ) {
    setPendingName(name);
    const outcome = await request.choose(`visit ${visit?.id}`, value, send, options);
    if (outcome) setPendingName(undefined);
  }
  /** `pendingName` is the name of the place that was chosen last, until it is stored. */
  return { pendingName, choose };
}
