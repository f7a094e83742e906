import { useState } from 'react';
import { Text, View } from 'react-native';
import { useToday } from '@/core/flux';
import type { SavedEntry } from '@/core/tarrow/creators/entries';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { isAmount, toAsciiDigits } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useAnnouncement } from '@/platform/accessibility';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Button, EmptyState, Screen, ScreenHeader } from '@/shared/ui';
import {
  askForDateTime,
  ChoiceButton,
  EntryFrame,
  EntryTimeRow,
  FormRow,
  NumberRow,
  SaveButton,
  SavingLine,
} from './form';
import {
  checkItemForm,
  defaultStartAndEnd,
  describeSaved,
  type EntryPeriod,
  ITEM_TYPES,
  type ItemForm,
  type ItemType,
  WORKOUT_TYPES,
} from './itemTypes';

export default function ItemAddScreen(props: ScreenProps<'ItemAdd'>) {
  const item = ITEM_TYPES.get(props.type);
  if (item) return <ItemEntry {...props} item={item} />;
  return (
    <Screen>
      <ScreenHeader />
      <EmptyState icon="controls/alert.png" title="This can’t be entered by hand" />
    </Screen>
  );
}

/** What the user has entered. The start and the end are missing until the user chooses them. */
type Entered = Omit<ItemForm, keyof EntryPeriod> & Partial<EntryPeriod>;

function ItemEntry({ type, item, startTime, endTime }: ScreenProps<'ItemAdd'> & { item: ItemType }) {
  const [viewer] = useState(() => UserStore.getViewer());
  const [blank] = useState<Entered>(() => ({ time: now(), value: '', value2: '', workoutType: 'Other' }));
  const [entered, setEntered] = useState(blank);
  const [opened, setOpened] = useState(now);
  const today = useToday();
  // The default times depend on when the form was opened. If it was left open overnight and nothing was entered, they are
  // updated: "Add sleep" then suggests the night that has just ended.
  if (entered === blank && opened.isBefore(today)) setOpened(now());
  const form: ItemForm = { ...defaultStartAndEnd(type, opened, { startTime, endTime }), ...entered };
  const [earlier, setEarlier] = useState(false);
  const [savedItem, setSavedItem] = useState<SavedEntry>();
  const write = useWriteRequest();
  usePreventReload(!savedItem && entered !== blank);
  const change = (changes: Partial<ItemForm>) => setEntered((before) => ({ ...before, ...changes }));

  /** Asks for a day and then for a time. If the user cancels the dialog for the time, the chosen day is kept. */
  async function choose(field: 'time' | 'startTime' | 'endTime') {
    const day = await askForDateTime('date', form[field]);
    if (!day) return;
    change({ [field]: day });
    change({ [field]: (await askForDateTime('time', day)) ?? day });
  }

  function handleSubmitPress() {
    const checked = checkItemForm(type, item, earlier ? form : { ...form, time: now() }, viewer);
    if ('objection' in checked) return alert(checked.objection.title, checked.objection.message);
    // Keeps the default times of this attempt, so that a retry on the next day still sends the same night.
    change({ startTime: form.startTime, endTime: form.endTime });
    write.run(() => TarrowActionCreators.saveEntry(viewer?.id ?? '', item.kind, checked.body), {
      onStored: setSavedItem,
      alert: 'Your entry was not saved',
    });
  }

  if (savedItem)
    return (
      <Screen>
        <Confirmation
          item={item}
          name={item.name ?? type}
          {...describeSaved(type, savedItem, viewer)}
          onContinue={write.goBack}
        />
      </Screen>
    );

  const { interval } = item;
  const fields = item.fields(viewer);
  const seconds = form.endTime.unix() - form.startTime.unix();
  return (
    <EntryFrame icon={item.icon} title={`Add ${item.phrase}`}>
      {write.busy ? (
        <SavingLine type={type} />
      ) : (
        <>
          {interval ? (
            <>
              <TimeRow caption={interval.start} time={form.startTime} onPress={() => choose('startTime')}>
                {seconds ? interval.duration + TextUtils.durationFormat(seconds) : ''}
              </TimeRow>
              <TimeRow caption={interval.end} time={form.endTime} onPress={() => choose('endTime')} />
            </>
          ) : (
            <EntryTimeRow
              earlier={earlier ? form.time : undefined}
              onNow={() => setEarlier(false)}
              onEarlier={() => {
                setEarlier(true);
                choose('time');
              }}
            />
          )}
          {fields.map((caption, index) => {
            const member = index ? 'value2' : 'value';
            return (
              <NumberRow
                key={caption}
                label={caption}
                autoFocus={!index}
                value={form[member]}
                onChangeText={(typed) => {
                  if (isAmount(typed)) change({ [member]: toAsciiDigits(typed) });
                }}
                onSubmitEditing={fields.length === 1 ? handleSubmitPress : undefined}
              />
            );
          })}
          {type === 'workout' && (
            <FormRow caption="WORKOUT">
              {WORKOUT_TYPES.map(({ label, value }) => (
                <ChoiceButton
                  key={value}
                  label={label}
                  selected={value === form.workoutType}
                  onPress={() => change({ workoutType: value })}
                />
              ))}
            </FormRow>
          )}
          <SaveButton onPress={handleSubmitPress} />
        </>
      )}
    </EntryFrame>
  );
}

interface TimeRowProps {
  caption: string;
  time: DateTime;
  onPress: () => void;
  /** A text under the time. */
  children?: string;
}

function TimeRow({ caption, time, onPress, children }: TimeRowProps) {
  const styles = useSheet(sheet);
  return (
    <FormRow caption={caption}>
      <ChoiceButton
        role="button"
        label={time.format('dddd, MMM DD · h:mma')}
        detail={<TimeAgo time={time} />}
        onPress={onPress}
      />
      {children ? <Text style={styles.duration}>{children}</Text> : null}
    </FormRow>
  );
}

interface ConfirmationProps extends ReturnType<typeof describeSaved> {
  item: ItemType;
  name: string;
  onContinue: () => void;
}

function Confirmation({ item, name, figures, times, onContinue }: ConfirmationProps) {
  const styles = useSheet(sheet);
  const title = `New ${name} added!`;
  useAnnouncement(title);
  return (
    <EmptyState icon={item.icon} title={title}>
      <View style={styles.lines}>
        {figures.map((figure) => (
          <Text key={figure} style={styles.figure}>
            {figure}
          </Text>
        ))}
        {times.map((time) => (
          <Text key={time} style={styles.time}>
            {time}
          </Text>
        ))}
      </View>
      <Button label="Continue" onPress={onContinue} />
    </EmptyState>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  duration: { ...text.detail, marginTop: 4, marginLeft: 16, color: colors.selected },
  lines: { gap: 6, marginTop: -10, marginBottom: 30 },
  figure: { ...text.numeral, fontSize: 34, lineHeight: 40, textAlign: 'center' },
  time: { ...text.detail, textAlign: 'center' },
}));
