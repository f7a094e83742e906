/*
 * A full-screen editor for one food item, in which the label, the time and the rating are saved
 * separately. `CaptionEditor` holds the drafts of both the label and the rating note, so that
 * storing the label can check for an unsent note before it closes the editor. `TimeField` sends
 * every settled choice of the wheel without a button, and `Rating` sends the stars on a press and
 * the note on request. All of them write through `TarrowActionCreators`.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import { mealOfFoodItem } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { fromPickerTime, toPickerTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { DateField } from '@/platform/dateTime';
import { isIos } from '@/platform/os';
import { RemoteImage } from '@/platform/RemoteImage';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { type Draft, useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { defineSheet, ifSmall, square } from '@/shared/styling';
import { Button, Card, Input } from '@/shared/ui';
import { correctedMealTime } from '../adding/times';
import { FullScreenLayer } from '../FullScreenLayer';

/**
 * `CaptionEditor` hands these two on unchanged to `TimeField` and `Rating`.
 */
interface Edited {
  ownerId: string;
  item: FoodItem;
}

/** Edits an item's label, its time, and a coach's rating. */
export function CaptionEditor({ mayRate, onClose, ...edited }: Edited & { mayRate: boolean; onClose: () => void }) {
  const { ownerId, item } = edited;
  const styles = sheet(true);
  const write = useWriteRequest();
  const [caption, setCaption, isUnchanged] = useDraft(undefined, item.caption ?? '');
  const note = useDraft(undefined, item.ratingNotes ?? '');
  // The draft belongs to this component, not to `Rating`, because `save` has to know whether the
  // note was changed.
  const [, , isNoteStill] = note;

  function save() {
    // A blank label is not sent. The trimming is for this test alone: the text is sent as typed.
    if (!caption.trim()) return;
    write.run(() => TarrowActionCreators.updateFoodCaption(ownerId, item.id, caption, item), {
      alert: 'The label was not saved',
      onStored() {
        // `caption` is the text that was sent. If the user has typed on in the meantime, the
        // editor stays open, so that the newer text isn't lost.
        if (!isUnchanged(caption)) return;
        // An emptied note can't be sent, so it doesn't count as unsaved.
        if (isNoteStill() || isNoteStill('')) onClose();
        else alert('Label updated', 'Your rating note is not saved yet.');
      },
    });
  }

  // Elsewhere than on iOS the time is shown but can't be changed here. The send key of the
  // keyboard and the button both call `save`.
  return (
    <FullScreenLayer light closeLabel="Close the editor" onClose={onClose}>
      {item.imageUrl ? <RemoteImage source={{ uri: item.imageUrl }} resizeMode="cover" style={styles.photo} /> : null}
      <View style={styles.group}>
        <Input
          label="What did you eat?"
          value={caption}
          onChangeText={setCaption}
          onSubmitEditing={save}
          autoFocus
          autoCorrect
          autoCapitalize="sentences"
          maxLength={240}
          returnKeyType="send"
        />
        <Button label="Update Meal Label" busy={write.busy} onPress={save} />
      </View>
      <Card style={styles.group}>
        <View>
          <Text style={styles.overline}>Eaten at:</Text>
          <Text style={styles.time}>{`${item.time.format('h:mm a')} on ${item.time.format('dddd, MM/DD/YY')}`}</Text>
        </View>
        {isIos && <TimeField {...edited} />}
      </Card>
      {mayRate && <Rating {...edited} note={note} />}
    </FullScreenLayer>
  );
}

function TimeField({ ownerId, item }: Edited) {
  const write = useWriteRequest();
  // Keeps the time the item had when the field first appeared. `item.time` may change after a
  // save, but each correction still starts from this one.
  const [before] = useState(item.time);
  const [picked, setPicked] = useState<number>();
  // A ref, because a `sendLatest` that is already waiting must see later picks. State would give
  // it the value from its own render.
  const latest = useRef(0);

  /**
   * Sends the selected time. If the user goes on turning the wheel while it is being sent, the latest time is sent next.
   */
  async function sendLatest(): Promise<Outcome> {
    // Remembered before the wait, to compare with the ref afterwards.
    const sent = latest.current;
    // The random part, 0 to 499, goes into the time that is sent but not into `sent`, so the
    // comparison below sees the plain picks.
    const time = correctedMealTime(
      fromPickerTime(sent + Math.floor(Math.random() * 500)),
      before,
      mealOfFoodItem(item),
    );
    const outcome = await TarrowActionCreators.updateFoodTime(ownerId, item.id, time.toUtcText(), time, item);
    // If 12:00 is being sent while the wheel passes 12:10 and stops at 12:20, 12:20 goes next and
    // 12:10 is skipped. A failure ends the chain, and its outcome is the one reported.
    return outcome.ok && latest.current !== sent ? sendLatest() : outcome;
  }
  function handleChange(time: number) {
    setPicked(time);
    // Must be set before `run`, since `sendLatest` reads the ref and not an argument.
    latest.current = time;
    write.run(sendLatest, { alert: 'The time was not saved' });
  }

  return (
    <DateField light label="Time eaten" mode="time" value={picked ?? toPickerTime(item.time)} onChange={handleChange} />
  );
}

/**
 * Stars and note have separate requests, so sending the stars doesn't make the note's button busy.
 */
function Rating({ ownerId, item, note: [note, setNote] }: Edited & { note: Draft }) {
  const styles = sheet(true);
  const write = useWriteRequest();
  const { choose } = useChoiceWriteRequest();
  const alerts = { alert: 'The rating was not saved', onStored: () => alert('Rating updated') };
  // The key contains the item's id, which keeps the choices for different items apart.
  const rate = (stars: number) =>
    choose(
      `food ${item.id}`,
      stars,
      () => TarrowActionCreators.updateFoodRating(ownerId, item.id, stars, item),
      alerts,
    );
  const saveNote = () =>
    write.run(() => TarrowActionCreators.updateFoodRatingNote(ownerId, item.id, note, item), alerts);
  // The checked star follows the item's rating, not the press. With a rating of 3, the third
  // button has an opacity of 0.8 and the others 0.25; without a rating none is faded. The button
  // for the note is hidden while the note is empty, so an empty note can't be sent.
  return (
    <Card style={styles.group}>
      <View role="radiogroup" style={styles.stars}>
        {[1, 2, 3, 4, 5].map((stars) => (
          <Button
            key={stars}
            role="radio"
            label={`${stars}`}
            aria-checked={item.rating === stars}
            onPress={() => rate(stars)}
            style={[styles.star, item.rating ? { opacity: item.rating === stars ? 0.8 : 0.25 } : null]}
          />
        ))}
      </View>
      <Input label="Rating notes" value={note} onChangeText={setNote} multiline numberOfLines={3} style={styles.note} />
      {note ? <Button kind="secondary" label="Update Rating" busy={write.busy} onPress={saveNote} /> : null}
    </Card>
  );
}

/**
 * The negative margin moves the photo 40 up, into the space above it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  photo: {
    ...square(ifSmall(120, 170)),
    alignSelf: 'center',
    marginTop: -40,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  group: { gap: 12 },
  overline: text.overline,
  time: { ...text.label, marginTop: 4 },
  stars: { flexDirection: 'row', gap: 8 },
  star: { flex: 1, minHeight: 44, paddingHorizontal: 0 },
  note: { minHeight: 88 },
}));
