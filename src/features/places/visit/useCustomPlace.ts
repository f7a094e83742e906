import { useState } from 'react';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { Haptics } from '@/platform/haptics';
import type { PlaceChoice } from './usePlaceChoice';

export type CategoryKey = keyof ReturnType<typeof PlacesStore.getCustomCategories>;
export type CustomPlace = ReturnType<typeof useCustomPlace>;

/**
 * Names a visit after a place that is not in the list of nearby places. The user fills in a form, or chooses "Home" with
 * one press.
 */
export function useCustomPlace(viewer: Viewer | null, visit: Visit | undefined, choice: PlaceChoice) {
  const [isOpen, setOpen] = useState(false);
  const [step, setStep] = useState<'editing' | 'saving' | 'saved'>('editing');
  const [name, setName] = useState('');
  const [category, setCategory] = useState<CategoryKey>();
  // The oldest imported visits can only have a name, but no category.
  const needsCategory = visit?.service !== 'moves';

  function send(typed: string, key: CategoryKey | undefined) {
    if (!viewer || !visit) return;
    const identify = () => {
      if (!needsCategory || !key) return PlacesActionCreators.identifyOldVisit(viewer.id, visit, { name: typed });
      Haptics.l2();
      analytics.logEvent('Visit_identify_custom', { name: typed });
      return PlacesActionCreators.identifyGVisitAlternate(viewer.id, visit, {
        name: typed,
        categoryList: [PlacesStore.getCustomCategories()[key]],
        latitude: visit.latitude,
        longitude: visit.longitude,
        source: 'user',
      });
    };
    choice.choose(typed, `${key} ${typed}`, identify, {
      alert: 'This place was not saved',
      // If the user closes the form and opens it again while the request is pending, the response must not show the new
      // form as saved.
      onStored: () => setStep((present) => (present === 'saving' ? 'saved' : 'editing')),
      onFailed: () => setStep('editing'),
    });
  }

  return {
    isOpen,
    step,
    name,
    category,
    needsCategory,
    setName,
    open(preset: string) {
      setName(preset);
      setStep('editing');
      setOpen(true);
    },
    close: () => setOpen(false),
    chooseCategory(key: CategoryKey) {
      Haptics.l1();
      setCategory(key);
      if (!name) setName(TextUtils.titleCase(key));
    },
    save() {
      if (!name.trim()) return alert('Please enter a name for this place.');
      if (needsCategory && !category) return alert('Choose a category before saving.');
      setStep('saving');
      send(name, category);
    },
    saveHome() {
      setCategory('home');
      send('Home', 'home');
    },
  };
}
