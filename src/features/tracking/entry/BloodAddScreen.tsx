import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import { useStores } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayBoundsOf, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import { bloodSelfTestOf, checkBlood, unitsOf } from './bloodValues';
import {
  askForDateTime,
  ChoiceButton,
  ChoiceButtons,
  EntryFrame,
  EntryTimeRow,
  FormRow,
  middayOf,
  NumberRow,
  SaveButton,
  SavingLine,
} from './form';

const STORES = [TarrowStore];

export default function BloodAddScreen({ type, subtype }: ScreenProps<'BloodAdd'>) {
  const userId = UserStore.getViewer()?.id ?? '';
  const reading = bloodSelfTestOf(type);
  const units = unitsOf(type, subtype);
  const [unit, setUnit] = useState(units[0] ?? '');
  const [value, setValue] = useState('');
  const [earlier, setEarlier] = useState(false);
  const [timeSelected, setTimeSelected] = useState(now);
  const [saved, setSaved] = useState(false);
  const write = useWriteRequest();
  const timers = useTimers();
  usePreventReload(!saved && (earlier || Boolean(value.trim())));

  async function chooseDay() {
    const day = await askForDateTime('date', timeSelected);
    if (!day) return;
    // If the user chooses only a day, a glucose or ketone value is stored at midnight. At midday it would look like a value
    // after lunch.
    setTimeSelected(reading ? dayBoundsOf(day).from : middayOf(day));
    setEarlier(true);
  }

  /** If a glucose or ketone value is from just now, also posts it to the coach's chat, as the user has typed it. */
  async function bloodUploadFinished() {
    setSaved(true);
    if (reading && !earlier) {
      const { chatType } = reading;
      const told = await InsightActionCreators.createXFeedItem(
        userId,
        `Blood ${chatType} at ${value} ${unit}`,
        chatType,
      );
      if (!told.ok) return;
    }
    timers.after(200, write.goBack);
  }

  function handleSubmitPress(confirmed = false) {
    const time = earlier ? timeSelected : now();
    const checked = checkBlood({ type, subtype }, { time, unit, value }, confirmed);
    if ('objection' in checked) {
      const { title, message, doubt } = checked.objection;
      if (!doubt) return alert(title, message);
      return alert(title, message, [
        { text: 'Go back', style: 'cancel' },
        { text: 'Yes', onPress: () => handleSubmitPress(true) },
      ]);
    }
    write.run(
      async () => {
        const outcome: Outcome<unknown> = reading
          ? await TarrowActionCreators.saveEntry(userId, reading.kind, checked.body)
          : await TarrowActionCreators.saveBloodLevel(userId, checked.body);
        // Not in `onStored`, which is not called if the screen has closed. Even then, the value has to be posted to the
        // coach's chat.
        if (outcome.ok) bloodUploadFinished();
        return outcome;
      },
      { alert: 'Your value was not saved' },
    );
  }

  return (
    <EntryFrame icon="icons/icon_glucose.png" title={reading ? `Add your ${type} level` : (subtype ?? 'Blood level')}>
      {saved || (reading && write.busy) ? (
        <SavingLine type={type} saved={saved} />
      ) : (
        <>
          <EntryTimeRow
            earlier={earlier ? timeSelected : undefined}
            format={reading ? undefined : 'M/D/YYYY'}
            onNow={() => setEarlier(false)}
            onEarlier={chooseDay}
          />
          <FormRow caption="UNITS">
            <ChoiceButtons>
              {units.map((each) => (
                <ChoiceButton key={each} label={each} selected={each === unit} onPress={() => setUnit(each)} />
              ))}
            </ChoiceButtons>
          </FormRow>
          <NumberRow
            label="VALUE"
            autoFocus={Boolean(reading)}
            value={value}
            onChangeText={setValue}
            onSubmitEditing={() => handleSubmitPress()}
          />
          <SaveButton busy={write.busy} onPress={handleSubmitPress} />
        </>
      )}
      {!reading && subtype ? <LevelHistory userId={userId} levelType={subtype} /> : null}
    </EntryFrame>
  );
}

function LevelHistory({ userId, levelType }: { userId: string; levelType: string }) {
  const styles = useSheet(sheet);
  const history = useStores(STORES, () => TarrowStore.getBloodByType(userId, levelType), [userId, levelType]);
  useOnOpened(() => {
    const from = now().subtract(600, 'days');
    TarrowActionCreators.fetchEndpointDateRangeData(userId, from.dayKey(), now().dayKey(), 'bloodlevel');
  });
  if (!history.length) return null;
  return (
    <View style={styles.history}>
      <Text role="heading" style={styles.heading}>{`Your ${levelType} history`}</Text>
      {history.map(({ id, time, value, units }) => (
        <Text key={id} style={styles.line}>
          {time?.format('MMMM D, YYYY')} · <Text style={styles.value}>{`${value} ${units ?? ''}`}</Text>
        </Text>
      ))}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  history: { marginTop: 40 },
  heading: { ...text.heading, marginBottom: 10 },
  line: { ...text.detail, paddingVertical: 12, borderTopWidth: 1, borderTopColor: colors.hairline },
  value: text.label,
}));
