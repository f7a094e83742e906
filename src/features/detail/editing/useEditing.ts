import { useCallback, useState } from 'react';
import type { Viewer } from '@/core/user/records';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useNavigation } from '@/shared/navigation';
import { createNightSaver } from '@/shared/sleep';
import type { DetailData } from '../data/subject';

const DOUBLE_PRESS = 500;

/** What the user can correct on a card: its night, its workout's label, or the readings behind it. */
export function useEditing(viewer: Viewer, layout: LayoutKey, data: DetailData | undefined) {
  const navigation = useNavigation();
  const [editing, setEditing] = useState(false);
  const handleEdit = useCallback(() => {
    const item = (['bodyfat', 'weight'] as const).find((measure) => layout.includes(measure));
    if (item) navigation.navigate('Info', { page: 'setup', item, from: 'edit' });
    else setEditing(true);
  }, [layout, navigation]);

  // If the stored city changes after the user has typed a text, the city replaces the text.
  const city = data?.city;
  const [typed, setTyped] = useState<{ text: string; over?: string }>();
  const cityText = typed && typed.over === city ? typed.text : city;
  // If no city is known, an emptied field counts as unchanged.
  usePreventReload((cityText || undefined) !== city);

  const { run } = useWriteRequest();
  const [saver] = useState(() => createNightSaver(DOUBLE_PRESS));
  const sleep = data?.sleep;
  const handleSleepSave = useCallback(() => {
    if (sleep?.service === 'predicted' && !saver.isPaused()) run(() => saver.save(viewer, sleep));
  }, [run, saver, sleep, viewer]);

  return {
    editing,
    handleEdit,
    handleEditClose: () => setEditing(false),
    handleSleepSave,
    cityText,
    setCityText: (text: string) => setTyped({ text, over: city }),
  };
}
