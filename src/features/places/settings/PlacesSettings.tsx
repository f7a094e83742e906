/*
 * Shows the places settings in a panel: links to other screens, the tracking choices, a debug
 * switch and the button that turns tracking off. The values and the functions that change them
 * come from `useTrackingSettings` and are handed down to the sections, which keep no saved setting
 * themselves. The parent owns `open`, so closing goes through `onClose`. The state kept here is
 * whether the time panel is open and whether turning off is under way. The time panel is a sibling
 * of the settings panel, not a child, so it can show while the settings are closed.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Viewer } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Button, Deferred, Touchable } from '@/shared/ui';
import { recentCitiesParams } from '../days';
import { Panel } from '../parts/Panel';
import { SettingsSection, TrackingModeSection, VehicleSection, VisitRadiusSection } from './sections';
import { TimeSelector } from './TimeSelector';
import { useTrackingSettings } from './useTrackingSettings';

interface Props {
  viewer: Viewer;
  open: boolean;
  onClose: () => void;
  /**
   * Called right after `onClose`, and only once tracking has really been turned off. A failed
   * attempt calls neither.
   */
  onTurnedOff: () => void;
}

/** The settings panel. Its link "Time Machine" opens a second panel, in which the user chooses the days for a map. */
export function PlacesSettings({ viewer, open, onClose, onTurnedOff }: Props) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const settings = useTrackingSettings();
  const [choosingTime, setChoosingTime] = useState(false);
  const [turningOff, setTurningOff] = useState(false);
  // The same condition under which `useTrackingSettings` reads the mode and the radius. Without
  // it, the links, the debug switch and the close button remain.
  const tunable = isIos && placesTracking.available;

  async function turnOff() {
    setTurningOff(true);
    try {
      // Awaited before anything closes, so that after a failure the panel is still there for
      // another try.
      await placesTracking.setPlacesEnabled(false);
    } catch {
      // Frees the button again. The `return` below keeps a failure from reaching `onClose` and
      // `onTurnedOff`.
      setTurningOff(false);
      return alert('Your places tracking could not be turned off', 'Please try again.');
    }
    onClose();
    onTurnedOff();
    alert('Your places tracking has been turned off', 'No new locations will be detected.');
  }
  // Swaps one panel for the other. `choosingTime` lives in this component, so the parent has to
  // keep it mounted with `open` false; unmounting it on `onClose` would take the time panel away
  // too.
  function chooseTime() {
    onClose();
    setChoosingTime(true);
  }

  // The radius section waits until the radius has been read, because its slider needs a number.
  // The mode section can show earlier, with neither mode marked. The debug switch depends on the
  // viewer alone, so it can appear where tracking cannot be tuned.
  return (
    <>
      <Panel open={open} title="Quorvel Places" onClose={onClose}>
        <View style={styles.links}>
          <Link
            label="Passport"
            icon="places/passport.png"
            onPress={() => navigate('PlacesPassport', { from: 'places' })}
          />
          <Link label="City Map" icon="places/map.png" onPress={() => navigate('CitiesMap', recentCitiesParams(30))} />
          <Link label="Time Machine" icon="places/time_machine.png" onPress={chooseTime} />
          <Link
            label="Categories"
            icon="places/categories.png"
            onPress={() => navigate('PlacesCategories', { from: 'places' })}
          />
        </View>
        {tunable && (
          <Deferred>
            <VehicleSection vehicle={settings.vehicle} onChoose={settings.chooseVehicle} />
            <TrackingModeSection mode={settings.mode} onChoose={settings.chooseMode} />
            {settings.radius !== undefined && (
              <VisitRadiusSection radius={settings.radius} onChoose={settings.chooseRadius} />
            )}
          </Deferred>
        )}
        {UserHelpers.hasLogging(viewer) && (
          <SettingsSection title="Debug Mode">
            <Button
              kind="secondary"
              label={`Notifications — ${settings.debugging ? 'Turn off' : 'Turn on'}`}
              onPress={settings.toggleDebugging}
            />
          </SettingsSection>
        )}
        {tunable && (
          <SettingsSection text="Tracking your travels is completely optional! Places can be turned off at any time to continue using the rest of the app’s health features. If the tracking ever gets stuck, you can also try turning it off and on from here.">
            <Button kind="danger" label="Turn off places tracking" busy={turningOff} onPress={turnOff} />
            <Button
              kind="secondary"
              label={'Check Location Access (needs "Always\u00a0Allow")'}
              textStyle={styles.access}
              onPress={() => permissions.openSettings()}
            />
          </SettingsSection>
        )}
        <Button label="Close Settings" onPress={onClose} />
      </Panel>
      <TimeSelector open={choosingTime} onClose={() => setChoosingTime(false)} />
    </>
  );
}

/**
 * One of the four shortcuts in the top row. It only reports the press; the caller decides whether
 * that navigates or swaps panels.
 */
function Link({ label, icon, onPress }: { label: string; icon: PictureName; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} style={styles.link}>
      <Picture name={icon} style={styles.linkIcon} />
      <Text style={styles.linkText}>{label}</Text>
    </Touchable>
  );
}

/**
 * `flex: 1` on `link` gives the four links equal widths whatever their labels. The labels are
 * centred and keep a line height of 14 at both font sizes, so the row is equally high on small and
 * larger screens.
 */
const sheet = defineSheet(({ colors, text }) => ({
  links: { flexDirection: 'row', gap: 6 },
  link: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: 14, borderRadius: 16, backgroundColor: colors.card },
  linkIcon: iconStyle(26, colors.selected),
  linkText: { ...text.label, fontSize: ifSmall(11, 12), lineHeight: 14, textAlign: 'center' },
  access: { fontSize: 14, lineHeight: 18 },
}));
