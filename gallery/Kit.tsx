/*
 * Lays out the shared interface components in their main variants, with sample texts. Most are
 * static, while the switch, the choice rows and the segmented control work on local state so that
 * they respond to presses. The text styles are read from the current theme. At the end, Breakable
 * throws on demand inside an ErrorBoundary to bring up its fallback.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import {
  Button,
  Card,
  ChoiceRow,
  EmptyState,
  ErrorBoundary,
  Field,
  IconButton,
  Row,
  ScreenHeader,
  Section,
  SegmentedControl,
  SwitchRow,
} from '@/shared/ui';
import { Specimen } from './Specimen';

/**
 * Label and value are the same word, so the initial span 'Week' has to match one of these entries
 * for an option to be selected.
 */
const SPANS = ['Week', 'Month', 'Year'].map((label) => ({ label, value: label }));
/**
 * Stands in for leaving and pressing, so headers and rows can be pressed while the gallery stays
 * open.
 */
const stay = () => {};

export default function Kit() {
  const { text } = useTheme();
  const styles = useSheet(sheet);
  // One flag drives three rows. True turns the switch on and selects Metric, false turns it off
  // and selects Imperial, so flipping the switch also moves the selection.
  const [on, setOn] = useState(true);
  const [span, setSpan] = useState('Week');
  // The text samples come from looping over the theme's styles, so a style added there appears
  // here without a change.
  return (
    <>
      <Specimen name="ScreenHeader">
        <ScreenHeader title="Sleep" subtitle="Last 30 nights" onLeave={stay} action={<Button small label="Share" />} />
        <ScreenHeader
          title="New goal"
          leave="close"
          onLeave={stay}
          action={<IconButton label="Add" icon="controls/add.png" />}
        />
      </Specimen>
      <Specimen name="Text styles on a Card">
        <Card style={styles.texts}>
          {Object.entries(text).map(([name, style]) => (
            <Text key={name} style={style}>
              {name} 7,412
            </Text>
          ))}
        </Card>
      </Specimen>
      <Specimen name="Button">
        <Button label="Save" />
        <Button label="Saving" busy />
        <Button label="Add a photo" kind="secondary" icon="icons/icon_camera.png" />
        <Button label="Delete" kind="danger" />
        <View style={styles.side}>
          <Button small label="Disabled" disabled />
          <Button small label="Follow" kind="secondary" />
          <Button small label="Not now" kind="plain" />
        </View>
      </Specimen>
      <Section title="Section" footer="Rows that belong together.">
        <Row label="Weight" icon="icons/icon_scale.png" value="72.4 kg" onPress={stay} />
        <SwitchRow label="Reminders" detail="Each evening at nine" value={on} onValueChange={setOn} />
        <ChoiceRow label="Metric" selected={on} onPress={() => setOn(true)} />
        <ChoiceRow label="Imperial" selected={!on} onPress={() => setOn(false)} />
        <Row label="Sign out" danger onPress={stay} />
      </Section>
      <SegmentedControl options={SPANS} value={span} onChange={setSpan} />
      <Field label="Name" placeholder="As your friends know you" hint="Shown on your profile." />
      <Field label="Email" defaultValue="sam@" error="That is no email address." />
      <EmptyState
        icon="icons/icon_sleep.png"
        title="No nights yet"
        message="Wear your watch to bed and they show up here."
      >
        <Button label="Connect a watch" />
      </EmptyState>
      <Specimen name="ErrorBoundary">
        <ErrorBoundary onBack={stay}>
          <Breakable />
        </ErrorBoundary>
      </Specimen>
    </>
  );
}

/**
 * The press merely sets state, and the throw follows in the next render. This detour is needed
 * because React error boundaries catch errors from rendering but not from event handlers. A newly
 * mounted Breakable starts unbroken, so it shows its button again.
 */
function Breakable() {
  const [broken, setBroken] = useState(false);
  if (broken) throw new Error('Broken on purpose');
  return <Button kind="secondary" label="Throw while drawing" onPress={() => setBroken(true)} />;
}

/**
 * A const below its user works here because Kit reads it when rendering, after the module has
 * finished loading.
 */
const sheet = defineSheet(() => ({ texts: { gap: 4 }, side: { flexDirection: 'row', gap: 8 } }));
