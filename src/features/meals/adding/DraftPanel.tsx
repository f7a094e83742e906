/*
 * Lets the user add food to one meal, either as typed text or as a photo that is first shown in a
 * full-screen preview. Both ways share one description and one selected place, which go into the
 * entry handed to `adding.add`. Picking a photo only sets state, which opens the preview; the
 * photo is sent when the user saves it there. Both ways pass `finish` as the callback for a stored
 * item, and it clears and closes only what the user hasn't changed since sending.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DateTime } from '@/core/time';
import { MealMediaPicker } from '@/features/food/entries/picker';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { useDraft } from '@/shared/hooks/useDraft';
import { ModalPanel } from '@/shared/modal';
import { defineSheet, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Card, Input, Page } from '@/shared/ui';
import { FullScreenLayer } from '../FullScreenLayer';
import { likeliestPlace, type MealPlace } from '../mealState';
import type { MealSlot } from '../neighbours';
import { PlaceSelector } from './PlaceSelector';
import { presumedMealTime, randomMealTimeOffset } from './times';
import type { FoodAdder } from './useAddFood';

interface Props extends MealSlot {
  /**
   * The places offered for this meal. They also determine which place is selected at first.
   */
  visits: MealPlace[];
  /** Days since the owner's coaching began, or 0 without coaching. */
  daysOnX: number;
  /**
   * Its `saving` flag makes the buttons busy and locks the caption field of the preview during a
   * write.
   */
  adding: FoodAdder;
  open: boolean;
  onClose: () => void;
}

/** Adds a text, or a photo from the library. The typed text and the selected photo are kept while the panel is closed. */
export function DraftPanel({ date, meal, visits, daysOnX, adding, open, onClose }: Props) {
  const styles = useSheet(sheet);
  // The initializer runs on the first render only, so a later change of `visits` doesn't replace
  // the user's selection.
  const [visitSelection, setVisitSelection] = useState(() => likeliestPlace(visits));
  const [description, setDescription, isUnchanged] = useDraft();
  /**
   * Food without a photo gets the time at which it was presumably eaten, plus this random delay. Each item gets a new
   * delay, so that they don't all have the same time.
   */
  const [delay, setDelay] = useState(randomMealTimeOffset);
  const [previewing, setPreviewing] = useState<PhotoAsset>();
  const closePreview = useCallback(() => setPreviewing(undefined), []);
  const entry = { caption: description, visitId: visitSelection };
  // Spaces at the ends don't count: " a " has one character and is too short, while "egg" is
  // enough.
  const isDescribed = description.trim().length >= 2;

  // `finish` belongs to the render in which the item was sent, so its `previewing` is the photo of
  // that time. The ref shows what is open now, and comparing the two reveals a photo picked during
  // the save.
  const latestPreview = useRef(previewing);
  latestPreview.current = previewing;

  /**
   * Clears the panel after an item was added. If the user has typed or selected the next food meanwhile, that food is kept.
   */
  function finish() {
    // React calls the function that is passed here, so the next item gets a newly drawn delay.
    setDelay(randomMealTimeOffset);
    // `description` is the text as it was sent. If the field holds something else by now, it is
    // neither cleared nor closed.
    const isOver = isUnchanged(description);
    if (isOver) setDescription('');
    // If photo A was sent and photo B is open by now, B stays open and so does the panel. If no
    // photo is open any more, the function continues, and closing the preview again changes
    // nothing.
    if (latestPreview.current && latestPreview.current !== previewing) return;
    closePreview();
    if (isOver) onClose();
  }
  // The description belongs to the food at one place, so choosing a place empties it.
  function handleVisitPress(id: string) {
    setVisitSelection(id);
    setDescription('');
  }
  function submitText() {
    // The check is needed although the button is hidden for short texts, because the keyboard's
    // "done" key also calls this function.
    if (isDescribed) adding.add({ ...entry, time: presumedMealTime({ date, meal }, delay) }, finish);
  }
  function submitPhoto({ id, uri, creationTime }: PhotoAsset) {
    // On days 1 to 4 of coaching, a photo needs a description. With `daysOnX` at 3, a blank one is
    // refused, while 0 and 5 let it pass. One character is enough here, unlike for food without a
    // photo.
    if (!description.trim() && daysOnX !== 0 && daysOnX < 5)
      return alert(
        'Please enter a short description so your coach knows what you ate',
        'This will help us create a more accurate analysis! After a few weeks, once all your food has been learned, you can skip the descriptions for faster entry.',
      );
    // This check and the next one return before anything is sent, so the preview and the typed
    // text stay as they are.
    if (!uri) return alert('Invalid image and filepath provided');
    if (!creationTime)
      return alert('Photo is missing timestamp to submit', 'Please select a  different photo or contact us');
    // A photo is stored with its own creation time, so `delay` plays no part here.
    adding.add({ ...entry, photo: uri, assetId: id, time: DateTime.at(creationTime) }, finish);
  }

  // The input in the panel and the one in the preview edit the same description, so text that was
  // typed before picking a photo becomes its caption.
  return (
    <>
      <ModalPanel isVisible={open} close={onClose} preventFromEscaping={isIos} useScaleAnimation style={styles.panel}>
        <View style={styles.sheet}>
          <Page contentContainerStyle={styles.form}>
            <PlaceSelector {...{ date, meal }} places={visits} selected={visitSelection} onSelect={handleVisitPress} />
            <Card style={styles.card}>
              <Input
                label="Didn’t take a photo? Just enter a description!"
                value={description}
                onChangeText={setDescription}
                onSubmitEditing={submitText}
                autoCorrect
                returnKeyType="done"
                style={styles.description}
              />
              {isDescribed && <Button small label="Add without a photo" busy={adding.saving} onPress={submitText} />}
              <MealMediaPicker
                date={date}
                meal={meal}
                visit={visits.find(({ id }) => id === visitSelection)}
                onSelect={setPreviewing}
              />
            </Card>
          </Page>
        </View>
        <Button kind="plain" label="Cancel" onPress={onClose} textStyle={styles.cancel} />
      </ModalPanel>

      {previewing && (
        <FullScreenLayer light={false} closeLabel="Close the preview" onClose={closePreview}>
          <View style={styles.preview}>
            <RemoteImage source={{ uri: previewing.uri }} resizeMode="contain" style={styles.photo} />
            <View style={[styles.submit, adding.saving && styles.saving]}>
              <Input
                label={daysOnX > 40 ? 'Add more details' : 'What did you eat?'}
                value={description}
                onChangeText={setDescription}
                onSubmitEditing={() => submitPhoto(previewing)}
                editable={!adding.saving}
                autoFocus
                autoCorrect
                autoCapitalize="sentences"
                maxLength={240}
                returnKeyType="send"
                style={styles.caption}
              />
              <Button
                label="Save"
                busy={adding.saving}
                onPress={() => submitPhoto(previewing)}
                style={adding.saving && styles.sent}
              />
            </View>
            <View style={styles.keyboard} />
          </View>
        </FullScreenLayer>
      )}
    </>
  );
}

/**
 * Read once when the module loads. In a window 400 wide, the panel is 392 wide and the photo a
 * square of 360.
 */
const { windowWidth, windowHeight } = getSizes();

/**
 * The empty `keyboard` block takes up 240 below the caption row. As the content of the preview is
 * centered, this moves the photo and the row up, away from the keyboard that `autoFocus` opens.
 */
const sheet = defineSheet(({ colors }) => ({
  panel: { width: 0.98 * windowWidth, height: 0.65 * windowHeight },
  sheet: {
    flex: 1,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.hairline,
    overflow: 'hidden',
    backgroundColor: colors.backgroundRaised,
  },
  // The text is on a dark overlay in both color schemes.
  cancel: { color: '#fff' },
  form: { flexGrow: 1, gap: 14, paddingVertical: 10 },
  card: { flexGrow: 1, gap: 14, marginHorizontal: 10, paddingHorizontal: 12, paddingVertical: 12 },
  description: { paddingHorizontal: ifSmall(8, 12), fontSize: ifSmall(12, 15) },
  preview: { flexGrow: 1, justifyContent: 'center', gap: 16 },
  photo: { ...square(0.9 * windowWidth), alignSelf: 'center' },
  submit: { flexDirection: 'row', gap: 10 },
  saving: { opacity: 0.7 },
  caption: { flex: 1 },
  sent: { backgroundColor: '#3ddc84' },
  keyboard: { height: 240 },
}));
