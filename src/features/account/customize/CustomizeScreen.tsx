/*
 * Builds the preferences screen in stages, so that it opens quickly. The units and the colour
 * scheme are rendered first, the remaining sections and the app icons follow after a short delay,
 * and fresh data is requested later still. The sections come from a table, and a row finds its
 * current value and its setter by name in the result of `useChoices`. Everything below the header
 * depends on the viewer and waits until there is one.
 */
import { startTransition, useEffect, useState } from 'react';
import { getSizes } from '@/core/screen/ScreenSizes';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { analytics } from '@/platform/analytics';
import { AppIconManager } from '@/platform/appIcon';
import { isIos } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle } from '@/shared/styling';
import { Page, Screen, ScreenHeader } from '@/shared/ui';
import { useViewer } from '../parts/viewer';
import { AppIconSection } from './AppIconSection';
import { OptionRow, TitledSection } from './options';
import { COLOR_SCHEME_SECTION, LOWER_SECTIONS } from './sections';
import { UnitsSection } from './UnitsSection';
import { useChoices } from './useChoices';

const LATEST = 30;

/**
 * `Preferences` is mounted only when a viewer exists, so its hooks and requests can use
 * `viewer.id` without a check.
 */
export default function CustomizeScreen() {
  const styles = sheet();
  const viewer = useViewer();
  return (
    <Screen>
      <ScreenHeader />
      <Picture name="nav/settings_icon.png" style={styles.sign} />
      {viewer && <Preferences viewer={viewer} />}
    </Screen>
  );
}

function Preferences({ viewer }: { viewer: Viewer }) {
  const styles = sheet();
  const choices = useChoices(viewer);

  // Despite its name, this also holds back `LOWER_SECTIONS`, not just the icons.
  const [delayedLoadIcons, setDelayedLoadIcons] = useState(false);
  const timers = useTimers();
  useEffect(() => {
    // The transition gives the large second part of the page a low priority, so React can still
    // handle presses while it renders.
    timers.after(420, () => startTransition(() => setDelayedLoadIcons(true)));
  }, [timers]);
  // These wait until well after the 420 ms at which the lower sections are added, so the requests
  // do not compete with that rendering.
  useDelayedFetches([
    [1200, () => UserActionCreators.getAttributesForUser(viewer.id, true)],
    [1200, () => SportActionCreators.getLatestRuns(viewer.id, LATEST)],
    [1200, () => SportActionCreators.getLatestGyms(viewer.id, LATEST)],
    [1200, () => SportActionCreators.getLatestBikes(viewer.id, LATEST)],
    [1200, () => UserActionCreators.fetchCompetitions(viewer.id)],
    [1200, () => analytics.logEvent('Customize_Screen', { viewer: viewer.username }), 'once'],
  ]);

  // Platform filtering comes after the lists are joined, so it covers both stages. A section
  // marked `iosOnly` disappears on Android, while an unmarked one stays on both platforms.
  const sections = [COLOR_SCHEME_SECTION, ...(delayedLoadIcons ? LOWER_SECTIONS : [])].filter(
    ({ iosOnly }) => isIos || !iosOnly,
  );
  // In a row the first element is the name that selects the entry in `choices`, and the rest are
  // its options. The icons need three things: the delay has passed, the platform provides a
  // manager, and the device is not an iPad.
  return (
    <Page padded bounces={false} contentContainerStyle={styles.page}>
      <UnitsSection stored={viewer.displayPreferences?.units} />
      {sections.map(({ title, subtitle, rows }) => (
        <TitledSection key={title} title={title} subtitle={subtitle}>
          {rows.map(([name, ...options]) => (
            <OptionRow key={name} options={options} choice={choices[name]} />
          ))}
        </TitledSection>
      ))}
      {delayedLoadIcons && AppIconManager && !getSizes().ipad && (
        <AppIconSection viewer={viewer} manager={AppIconManager} />
      )}
    </Page>
  );
}

const sheet = defineSheet(({ colors }) => ({
  sign: { ...iconStyle(30, colors.textSoft), position: 'absolute', top: 17, alignSelf: 'center' },
  page: { gap: 40 },
}));
