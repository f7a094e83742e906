/*
 * Shows the places as a screen of their own, for the viewer known when it opens and in a light or
 * dark look.
 */
import { useState } from 'react';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Screen } from '@/shared/ui';
import { Places } from './Places';
import { useAppColorScheme } from './useAppColorScheme';

export default function PlacesScreen({ light: wanted = false }: ScreenProps<'Places'>) {
  const [viewer] = useState(() => UserStore.getViewer());
  const color = useAppColorScheme();
  // Without a colour scheme the route's parameter decides. Otherwise `dark` and `blue` count as
  // dark, and any other scheme as light.
  const light = color === undefined ? wanted : color !== 'dark' && color !== 'blue';
  useOnOpened(() => analytics.logEvent('Places_screen', { color: wanted ? 'light' : 'dark' }));
  return (
    <Screen light={light} edges="none">
      {viewer && <Places viewer={viewer} showing light={light} />}
    </Screen>
  );
}
