import { Fragment, useState } from 'react';
import { Text, View } from 'react-native';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { fromPickerTime, now, toPickerTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { DateField } from '@/platform/dateTime';
import { isIos } from '@/platform/os';
import { Slider } from '@/platform/slider';
import { useAskBeforeLeaving } from '@/shared/hooks/useAskBeforeLeaving';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { ModalPanel } from '@/shared/modal';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle } from '@/shared/styling';
import { Button, Input } from '@/shared/ui';
import { IntensityPill } from '../IntensityPill';
import { AILMENTS } from './ailments';
import {
  askForDateTime,
  ChoiceButton,
  ChoiceButtons,
  EntryFrame,
  EntryTimeRow,
  FormRow,
  middayOf,
  SaveButton,
} from './form';

export default function SicknessAddScreen(props: ScreenProps<'SicknessAdd'>) {
  const type = props.type === 'injury' ? 'injury' : 'symptom';
  const ailment = AILMENTS[type];
  const [opened] = useState(now);
  const [timeSelected, setTimeSelected] = useState(opened);
  const [earlier, setEarlier] = useState(false);
  const [panelOpen, setPanelOpen] = useState(false);
  const [intensity, setIntensity] = useState(1);
  // Whether each name is selected. The names stay in the order in which they were first pressed, even if one was deselected
  // in the meantime.
  const [selections, setSelections] = useState<ReadonlyMap<string, boolean>>(new Map());
  const [other, setOther] = useState('');
  const [note, setNote] = useState('');
  const [leaving, setLeaving] = useState(false);
  const write = useWriteRequest();
  const timers = useTimers();
  const chosen = [...selections].flatMap(([name, on]) => (on ? name : [])).concat(other || []);
  const hasInput = earlier || intensity !== 1 || chosen.length > 0 || Boolean(note);
  const handleBack = useAskBeforeLeaving(hasInput && !leaving, write.busy);
  const styles = sheet(false);
  const color = TextUtils.getColorForIntensity(intensity);

  async function chooseEarlier() {
    if (isIos) setPanelOpen(true);
    else {
      const day = await askForDateTime('date', timeSelected);
      if (!day) return;
      setTimeSelected(middayOf(day));
    }
    setEarlier(true);
  }

  function handleSubmitPress() {
    if (leaving) return;
    if (!chosen.length) return alert(ailment.nothingChosen);
    const time = (earlier ? timeSelected : now()).unix();
    const body = { time, type, value: chosen, source: 'Vuvid', service: 'quorvel', note, intensity };
    write.run(() => TarrowActionCreators.saveEntry(UserStore.getViewer()?.id ?? '', type, body), {
      alert: 'Your entry was not saved',
      onStored() {
        setLeaving(true);
        timers.after(500, write.goBack);
      },
    });
  }

  const panel = (
    <ModalPanel isVisible={panelOpen} preventFromEscaping style={styles.panel}>
      <Picture name="icons/icon_clock.png" style={styles.clock} />
      <Text role="heading" style={styles.panelTitle}>
        When were these symptoms?
      </Text>
      <DateField
        label="Time"
        mode="datetime"
        value={toPickerTime(timeSelected)}
        latest={opened.valueOf()}
        onChange={(time) => setTimeSelected(fromPickerTime(time))}
      />
      <Button label="Continue" onPress={() => setPanelOpen(false)} />
    </ModalPanel>
  );
  return (
    <EntryFrame icon={ailment.icon} title={ailment.title} panel={panel} onBack={handleBack}>
      <EntryTimeRow
        caption="WHEN"
        nowLabel="RIGHT NOW"
        earlier={earlier ? timeSelected : undefined}
        onNow={() => setEarlier(false)}
        onEarlier={chooseEarlier}
      />
      <FormRow caption="HOW BAD IS IT?">
        <View style={styles.intensity}>
          <IntensityPill intensity={intensity}>{ailment.words[intensity]}</IntensityPill>
        </View>
        <Slider label="Intensity" min={0} max={10} step={1} value={intensity} color={color} onChange={setIntensity} />
      </FormRow>
      <FormRow
        caption={intensity ? ailment.question : ailment.recoveredQuestion}
        small={!intensity && type === 'injury'}
      >
        {ailment.groups.map(({ heading, names }) => (
          <Fragment key={names[0]}>
            {heading && <Text style={styles.group}>{heading}</Text>}
            <ChoiceButtons>
              {names.map((name) => (
                <ChoiceButton
                  key={name}
                  role="checkbox"
                  label={TextUtils.titleCase(name)}
                  selected={selections.get(name)}
                  frame={color}
                  onPress={() => setSelections((before) => new Map(before).set(name, !before.get(name)))}
                />
              ))}
            </ChoiceButtons>
          </Fragment>
        ))}
        <Text style={styles.group}>{ailment.other.heading}</Text>
        <Input
          label={ailment.other.placeholder}
          autoCorrect={ailment.other.autoCorrect}
          value={other}
          onChangeText={setOther}
        />
      </FormRow>
      <FormRow caption="CAUSE">
        <Input label={ailment.cause} autoCorrect value={note} onChangeText={setNote} />
      </FormRow>
      <SaveButton busy={write.busy || leaving} onPress={handleSubmitPress} />
    </EntryFrame>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  intensity: { minHeight: 42, justifyContent: 'center' },
  group: { ...text.overline, marginTop: 12, color: colors.textMuted },
  panel: { alignSelf: 'stretch', gap: 24, padding: GUTTER },
  clock: { ...iconStyle(44, colors.textSoft), alignSelf: 'center' },
  panelTitle: { ...text.heading, textAlign: 'center' },
}));
