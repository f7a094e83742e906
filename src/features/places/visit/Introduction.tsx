/*
 * Renders a box above the choices for a visit that explains why naming places is useful. Without a
 * name it asks where the user is and offers two buttons, home or another place; with a name it
 * confirms the choice on a green ground. The end time of the visit decides whether the wording is
 * in the present or the past. The component keeps no state, so the switch happens when the parent
 * passes a visit that has a name.
 */
import { Text, View } from 'react-native';
import type { Visit } from '@/core/places/records';
import { now } from '@/core/time';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';

interface Props {
  visit: Visit;
  /**
   * Shown on the home button only; the other button has no busy state.
   */
  busy: boolean;
  onHome: () => void;
  onOther: () => void;
}

/** Explains to a new user what naming a visit is good for. */
export function Introduction({ visit: { name, endTime }, busy, onHome, onOther }: Props) {
  const styles = useSheet(sheet);
  // A visit counts as current until 200 minutes after its end. If it ended at 14:00, the present
  // tense is used at 17:19 and the past tense from 17:20. An end time in the future gives a
  // negative difference and also counts as current.
  const present = now().diff(endTime, 'minutes') < 200;
  // Returns early, so the buttons are gone as soon as there is a name. The exact name "Home" gets
  // its own phrase, because "go back here" would not suit it.
  if (name)
    return (
      <View style={[styles.box, styles.done]}>
        <Text style={styles.title}>
          {present ? `You are at ${name} right now` : `You were at ${name} on ${endTime.format('dddd')}`}
        </Text>
        <Text style={styles.text}>
          {`You identified this place as ${name}! Wasn’t\u00a0that easy? Whenever you ${name === 'Home' ? 'are at home' : 'go back here'} in the future, the app will automatically track it. When you go to another place (like a restaurant or store), you can identify it also to better label your timeline.`}
        </Text>
      </View>
    );
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{present ? 'Where are you right now?' : 'Where\u00a0were you?'}</Text>
      <Text style={styles.text}>
        When you go somewhere, you should select it from the list of nearby public places, or give it a custom name when
        at home.
      </Text>
      <View style={styles.buttons}>
        <Button
          kind="secondary"
          label={present ? 'I am at home' : 'This place is my\u00a0home'}
          busy={busy}
          onPress={onHome}
          style={[styles.button, styles.home]}
          textStyle={styles.buttonText}
        />
        <Button
          kind="secondary"
          label={present ? 'At another place' : 'This is another place'}
          onPress={onOther}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      </View>
      <Text style={styles.hint}>Or choose from nearby public places...</Text>
    </View>
  );
}

/**
 * `done` and `home` replace just the background of `box` and `button`, so they must come after
 * them in the style arrays.
 */
const sheet = defineSheet(({ colors, text }) => ({
  box: {
    gap: 8,
    marginTop: 12,
    marginHorizontal: GUTTER - 8,
    padding: 16,
    borderRadius: 16,
    backgroundColor: '#eef2f5',
  },
  done: { backgroundColor: '#b8f1c3' },
  title: text.heading,
  text: { ...text.detail, color: '#2d3e4d' },
  buttons: { flexDirection: 'row', gap: 8, marginVertical: 4 },
  button: { flex: 1, paddingHorizontal: 10, backgroundColor: '#d9e0e6' },
  home: { backgroundColor: '#a6d7eb' },
  buttonText: { fontSize: 15, lineHeight: 18 },
  hint: { ...text.caption, textAlign: 'center', color: colors.textMuted },
}));
