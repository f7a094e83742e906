import { useEffect, useState } from 'react';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { DeviceKey } from '@/platform/deviceStore';
import { isIos } from '@/platform/os';
import { placesTracking, type TrackingMode } from '@/platform/placesTracking';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useSaveDisplayPreferences, useSaveVaultConfiguration } from '../parts/preferences';

/** A setting and the function that changes it, wherever the setting is stored. */
export interface Choice {
  /** Undefined until the current value is known. */
  value: string | undefined;
  choose(value: string): void;
  /** Why the setting can't be changed on this device. */
  unavailable?: string;
}

const STORES = [UserStore];

/**
 * A setting in the device's storage. If a text other than the `known` ones is stored, the value is `usual`. If a choice
 * can't be stored, the value is `afterFailure`.
 */
function useDeviceChoice(key: DeviceKey, usual: string, known: readonly string[], afterFailure = usual): Choice {
  const [stored, setStored] = useState<string>();
  useEffect(() => {
    DefaultsStorage.getStringForKey(key, (_error, text) => setStored((chosen) => chosen ?? text ?? ''));
  }, [key]);
  return {
    value: stored === undefined || known.includes(stored) ? stored : usual,
    choose: (value) =>
      DefaultsStorage.storeNSUserDefaultValue(value, key, (error) => setStored(error ? afterFailure : value)),
  };
}

function useTrackingMode(): Choice {
  const [mode, setMode] = useState<TrackingMode>();
  useEffect(() => {
    if (isIos && placesTracking.available)
      placesTracking.getTrackingMode().then(setMode, (error) => console.log('The tracking mode is unknown', error));
  }, []);
  return {
    value: mode ?? 'low_power',
    unavailable: placesTracking.available ? undefined : 'Places tracking is not available in this version of the app.',
    choose(value) {
      const wanted = value === 'high_accuracy' ? value : 'low_power';
      if (!mode || wanted === mode) return;
      setMode(wanted);
      placesTracking.setTrackingMode(wanted).catch(() => {
        setMode(mode);
        alert('The accuracy was not changed');
      });
    },
  };
}

export function useChoices(viewer: Viewer) {
  const stored = useStableStores(STORES, () => {
    const { tw, tl, food_tracking_strategy } = UserStore.getAttributesForUser(viewer.id);
    return { tw: tw?.value, tl: tl?.value, food_tracking_strategy: food_tracking_strategy?.value };
  }, [viewer.id]);
  const { choose } = useChoiceWriteRequest();
  const display = useSaveDisplayPreferences();
  const vault = useSaveVaultConfiguration();

  const setAttribute = (slug: string, title: string, value: string, failure: string | false) =>
    choose(slug, value, () => UserActionCreators.setAttribute(viewer.id, slug, title, value), { alert: failure });
  /**
   * A setting with two values that is stored as an attribute. Its value is `other` if `other` is stored, and `usual` in all
   * other cases.
   */
  const attribute = (slug: keyof typeof stored, title: string, usual: string, other: string): Choice => ({
    value: stored[slug] === other ? other : usual,
    choose: (value) => setAttribute(slug, title, value, 'Your change was not saved'),
  });

  const landing = useDeviceChoice('landingTab', 'life', ['places', 'reports', 'health', 'food']);
  return {
    color: useDeviceChoice('appColor', 'auto', ['light', 'dark', 'blue'], 'dark'),
    hideCoach: useDeviceChoice('hideCoach', 'false', ['true']),
    hidePlaces: useDeviceChoice('hidePlaces', 'false', ['true']),
    hideScore: useDeviceChoice('hideScore', 'false', ['true']),
    landingTab: {
      value: landing.value,
      choose(value) {
        // The app uses the device's copy, so the choice applies even if this request fails.
        setAttribute('landing_tab', 'landing_tab', value, false);
        landing.choose(value);
      },
    },
    trainingWheels: attribute('tw', 'tw', 'on', 'off'),
    toughLove: attribute('tl', 'tl', 'no', 'yes'),
    food: attribute('food_tracking_strategy', 'Food Tracker', 'camera', 'off'),
    hideWeight: {
      value: String(viewer.displayPreferences?.hideWeight === true),
      choose: (value) => display.change({ hideWeight: value === 'true' }),
    },
    walkingWorkouts: {
      value: String(viewer.vaultConfiguration?.walksAsWorkouts === true),
      choose: (value) => vault.change({ walksAsWorkouts: value === 'true' }),
    },
    trackingMode: useTrackingMode(),
  } satisfies Record<string, Choice>;
}

export type ChoiceName = keyof ReturnType<typeof useChoices>;
