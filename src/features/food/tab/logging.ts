/*
 * Contains the actions by which the food tab logs food and switches modes. The hooks wrap a
 * request in a write helper, which runs it, tracks whether it is busy and reports the result
 * through an alert or a callback. Typed and repeated foods are both stored first, and then the
 * food list is fetched again and the next reminder is rescheduled. The logging mode and the
 * fasting timer are user attributes, written through a separate helper for choices.
 */
import { useState } from 'react';
import type { Outcome } from '@/core/api';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { Haptics } from '@/platform/haptics';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { copyNutrients, type FoodEntry, fetchFood, rescheduleNextReminder, storeFood } from '@/shared/logging';
import { calculateMeal } from '../mealSlots';
import { FASTING_AFTER_HOURS, type FoodTabState, firstShownDay } from './foodTabState';

/**
 * The pair is a title and a message. Text entry uses it whole, and repeating a food takes it apart
 * to put the food's name before the message.
 */
export const UPLOAD_FAILED: [string, string] = [
  'Food upload failed',
  'Internet connection and having the app open while uploading is required. If you are offline, you can also take the photo on your phone and batch upload it later.',
];

const WHY_FASTING = [
  'After an extended time of not eating, your fasting timer will automatically start to reflect the status of your body.',
  'To end your fast and switch back to eating mode, simply take a photo of your current meal or upload your recent photos.',
  'This will use the photo timestamp to precisely detect when you started eating and keep your timer accurate.',
  'If you ate something but forgot to take a photo, you can also add it with a text description to the meal from today’s daily report.',
].join('\n\n');

/** Includes yesterday, because food eaten at night belongs to the day before. */
export const loadTodayFood = (userId: string) => fetchFood(userId, now().subtract(1, 'day'), now(), true);

/**
 * The reload and the reminder are started and not awaited, so the caller gets the outcome of the
 * storing alone. After a failed write neither of them runs.
 */
export async function logFood(userId: string, entry: FoodEntry): Promise<Outcome<FoodItem>> {
  const outcome = await storeFood(entry);
  if (outcome.ok) {
    loadTodayFood(userId);
    rescheduleNextReminder();
  }
  return outcome;
}

export const setFastingMode = (userId: string, mode: 'fasting' | 'eating') =>
  UserActionCreators.setAttribute(userId, 'fasting', 'Fasting Timer', mode);

/**
 * Typed text blocks a reload of the app until it is stored or deleted. Spaces alone don't count as
 * text.
 */
export function useTextEntry(userId: string) {
  const [description, setDescription] = useState('');
  const [quantity, setQuantity] = useState('');
  const write = useWriteRequest();
  usePreventReload(Boolean(description.trim() || quantity.trim()));

  function handleTextCreate() {
    // An empty quantity yields an empty string, so nothing is appended. "Soup" with "2 bowls"
    // becomes "Soup (2 bowls)", and without a quantity it stays "Soup".
    const serving = quantity.trim() && ` (${quantity.trim()})`;
    const caption = description.trim() + serving;
    if (!caption) return alert('Enter text');
    write.run(() => logFood(userId, { ...calculateMeal('typed'), caption }), {
      alert: UPLOAD_FAILED,
      // The fields are cleared here and not at the press, so the text is still there for another
      // try if the write fails.
      onStored(item) {
        alert('Meal saved', item.caption);
        setDescription('');
        setQuantity('');
      },
    });
  }
  return { description, setDescription, quantity, setQuantity, busy: write.busy, handleTextCreate };
}

/**
 * Logs an earlier food again as a new item with the same name and nutrients. `isRepeating` takes
 * the id of the earlier food, because that id is the key of the write.
 */
export function useRepeatFood(userId: string) {
  const { run, isBusy } = useWriteRequest();

  async function repeat(item: FoodItem): Promise<Outcome<{ whole: boolean }>> {
    // Only the name: the rest of an imported food's caption says when it was eaten.
    const caption = TextUtils.foodName(item.caption) ?? '';
    // The new item must exist before the nutrients can be copied to it. If it can't be stored, the
    // failure is returned and nothing is copied or reloaded.
    const created = await storeFood({ ...calculateMeal('typed'), caption });
    if (!created.ok) return created;
    // A failed copy still counts as success, with `whole` false, because the food itself is
    // already saved. Reporting a failure would invite the user to repeat it and create a second
    // one.
    const { ok: whole } = await copyNutrients(item, created.value, userId);
    // This comes after the copy, so that the fetched food can include the nutrients.
    fetchFood(userId, firstShownDay(), now(), true);
    rescheduleNextReminder();
    return { ok: true, value: { whole } };
  }

  function handleItemReuse(item: FoodItem) {
    // An empty name is replaced here too, because the alert needs something to call the food.
    const name = TextUtils.foodName(item.caption) || 'your food';
    const [title, message] = UPLOAD_FAILED;
    run(() => repeat(item), {
      key: item.id,
      // Several foods may be pending at once, so the alert says which one failed.
      alert: [title, `Could not repeat ${name}.\n\n${message}`],
      onStored: ({ whole }) => alert(whole ? 'Food saved!' : 'Food saved without its nutrients', `Repeated ${name}`),
    });
  }
  return { isRepeating: isBusy, handleItemReuse };
}

/**
 * Returns the selected way of logging food. A choice applies at once. If it can't be stored, it stays until the tab
 * unmounts.
 */
export function useFoodLoggingMode(userId: string, stored: string): [mode: string, choose: (mode: string) => void] {
  const { choose } = useChoiceWriteRequest();
  const [unstored, setUnstored] = useState<string>();

  // The choice is shown before the request is sent. Once it is stored, the local value is dropped
  // and `stored` decides again; a failure raises no alert and leaves the local value in place.
  function handleTrackingSelection(mode: string) {
    setUnstored(mode);
    const send = () => UserActionCreators.setAttribute(userId, 'food_tracking_strategy', 'Food Tracking', mode, true);
    choose('food_tracking_strategy', mode, send, { alert: false, onStored: () => setUnstored(undefined) });
  }
  return [unstored ?? stored, handleTrackingSelection];
}

/**
 * Switching to fasting is sent at once. Switching to eating depends on how long ago the last food
 * was.
 */
export function useFastingSwitch(userId: string, state: Pick<FoodTabState, 'fastingHours' | 'lastFood'>) {
  const { fastingHours, lastFood } = state;
  const { choose } = useChoiceWriteRequest();

  function switchTo(mode: 'fasting' | 'eating') {
    Haptics.l1();
    choose('fasting', mode, () => setFastingMode(userId, mode), { alert: 'Your timer was not switched' });
  }

  function handleEatingModePress() {
    // Up to and including the limit, the switch is a plain write. Beyond it nothing is written,
    // and the alert explains that logging food ends the fast. The duration is passed in seconds,
    // so 18 hours become 64,800.
    if (fastingHours <= FASTING_AFTER_HOURS) return switchTo('eating');
    const name = TextUtils.foodName(lastFood?.caption);
    const food = name ? ` (${name})` : '';
    alert(`Your last food was ${TextUtils.durationFormat(fastingHours * 3600)} ago${food}`, WHY_FASTING);
  }
  return { handleFastingModePress: () => switchTo('fasting'), handleEatingModePress };
}
