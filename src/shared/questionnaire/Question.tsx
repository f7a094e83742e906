/*
 * Renders one question and passes its answer to `answers`. `Question` draws the title and then
 * picks a form: `Options` if the entry has options, otherwise `TypedAnswer`. Both forms call
 * `answers.store` with the slug and the title, and show an answer as stored only when it arrives
 * in the `selection` prop. Unsaved text is kept in `answers` as well, so this component has to
 * trigger its own render when a draft changes.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, iconStyle, useSheet, useTheme } from '@/shared/styling';
import { Button, Input, Touchable } from '@/shared/ui';
import type { QuestionEntry } from './questions';
import { type QuestionnaireColors, useQuestionnaireColors } from './tones';
import type { Answers } from './useQuestionnaire';

const LONGEST_ANSWER = 100;

interface Props {
  slug: string;
  /** Without an entry, the slug itself is the question, and the user types the answer. */
  entry?: QuestionEntry;
  /** The stored answer. */
  selection: string | undefined;
  answers: Answers;
  tones?: QuestionnaireColors;
  /** The colour behind the question, into which a row of options fades. */
  background?: string;
}

/** One question. An answer is stored as soon as the user picks it, or with the Save button if it is typed. */
export const Question = memo(function Question({ entry: given, ...props }: Props) {
  const styles = useSheet(sheet);
  // The fallback has no `options`, which is what leads to the typed form below.
  const entry = given ?? { title: props.slug };
  return (
    <View style={styles.question}>
      <QuestionTitle title={entry.title} answered={Boolean(props.selection)} tones={props.tones} />
      {entry.options ? <Options {...props} entry={entry} /> : <TypedAnswer {...props} entry={entry} />}
    </View>
  );
});

interface TitleProps {
  title: string;
  answered: boolean;
  icon?: PictureName;
  tones?: QuestionnaireColors;
  style?: StyleProp<TextStyle>;
}

export function QuestionTitle({ title, answered, icon, tones, style }: TitleProps) {
  const styles = useSheet(sheet);
  // The answered colour comes last in the text's style list, so it overrides a colour from
  // `style`. For the icon, an undefined `tint` leaves the colour to the icon's own style.
  const { answered: color } = useQuestionnaireColors(tones);
  return (
    <View style={styles.titleRow}>
      {icon && <Picture name={icon} tint={answered ? color : undefined} style={styles.icon} />}
      <Text style={[styles.title, style, answered && { color }]}>{title}</Text>
    </View>
  );
}

/**
 * The entry is required here, because `Question` has already filled in the fallback.
 */
type AnswerProps = Props & { entry: QuestionEntry };

/** In pixels. When the row scrolls to the stored answer, this much of the options before that answer stays visible. */
const LEAD = 96;

/** Scrolls a long row of options to the stored answer, which may otherwise be out of sight. */
function useScrollToAnswer(selection: string | undefined) {
  const ref = useRef<ScrollView>(null);
  // A mutable object that lives as long as the component. Changing it causes no render, which
  // suits positions that are reported during layout. `settled` turns true at the first scroll or
  // press and is never set back.
  const [row] = useState(() => ({ places: new Map<string, number>(), settled: false }));
  const showStored = () => {
    const x = row.places.get(selection ?? '');
    // Waits until the stored answer and its position are both known. An answer that matches no
    // option has no position, so the row stays where it is.
    if (row.settled || x === undefined) return;
    row.settled = true;
    // An option at 300 scrolls the row to 204. One at 60 would give -36, which becomes 0, the
    // start of the row.
    ref.current?.scrollTo({ x: Math.max(0, x - LEAD), animated: false });
  };
  // Runs after each render, because the stored answer may arrive after the options are laid out. If it arrives before,
  // `place` scrolls to it.
  useEffect(showStored);
  return {
    ref,
    place(value: string, x: number) {
      // A later layout may report a new position for the same option. It is recorded, but once the
      // row is settled it no longer scrolls.
      row.places.set(value, x);
      showStored();
    },
    /** After a press the row must not scroll: the chosen option is visible already. */
    stay() {
      row.settled = true;
    },
  };
}

function Options({ slug, entry, selection, answers, tones, background }: AnswerProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  const { chosen: backgroundColor } = useQuestionnaireColors(tones);
  const { title, options = [], scale, ends, help } = entry;
  // Has no effect for a scale: its options get no `onLayout`, so no position is ever recorded.
  const strip = useScrollToAnswer(selection);

  const chips = options.map((option) => {
    // A plain string serves as both the stored value and the label.
    const { value, label } = typeof option === 'string' ? { value: option, label: option } : option;
    const chosen = value === selection;
    return (
      <Touchable
        key={value}
        role="radio"
        label={label}
        aria-checked={chosen}
        onPress={() => {
          // Must come before `store`. Storing changes `selection`, and the effect after that
          // render would scroll the row if it had not settled yet, as when the question had no
          // answer before.
          strip.stay();
          answers.store(slug, title, value);
        }}
        onLayout={scale ? undefined : ({ nativeEvent }) => strip.place(value, nativeEvent.layout.x)}
        style={[styles.chip, scale && styles.step, chosen && { backgroundColor }]}
      >
        <Text style={[styles.chipText, chosen && styles.chosenText]}>{label}</Text>
      </Touchable>
    );
  });
  return (
    <>
      <View role="radiogroup" accessibilityLabel={title} style={scale && styles.scale}>
        {scale ? (
          chips
        ) : (
          <>
            <ScrollView
              ref={strip.ref}
              horizontal
              keyboardShouldPersistTaps="handled"
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.strip}
            >
              {chips}
            </ScrollView>
            <Picture name="gradients/gradient_right.png" tint={background ?? colors.background} style={styles.fade} />
          </>
        )}
      </View>
      {ends && (
        <View style={styles.ends}>
          <Text style={styles.end}>{ends[0]}</Text>
          <Text style={[styles.end, styles.right]}>{ends[1]}</Text>
        </View>
      )}
      {help ? <Text style={styles.help}>{help}</Text> : null}
    </>
  );
}

function TypedAnswer({ slug, entry: { title, multiline, help }, selection, answers, tones }: AnswerProps) {
  const styles = useSheet(sheet);
  const { paper } = useQuestionnaireColors(tones);
  // Undefined means that nothing is being edited: the field then shows the stored answer, and the
  // buttons are hidden. An emptied field is still a draft, so the old answer doesn't jump back in
  // while the user clears it.
  const draft = answers.draftOf(slug);
  // The state's value is never read. Setting it makes the component render again and fetch the
  // draft from `answers`.
  const [, rerender] = useState(draft);
  const [saving, setSaving] = useState(false);
  const setDraft = (text?: string) => {
    answers.setDraft(slug, text);
    rerender(text);
  };
  const save = async (text: string) => {
    // Text equal to the stored answer needs no request, so just the draft is dropped, and the
    // buttons go with it.
    if (text === selection) return setDraft();
    setSaving(true);
    const stored = await answers.store(slug, title, text);
    // Comes before the check of the result, so the Save button is usable again after a failed
    // attempt.
    setSaving(false);
    // After a failure the draft stays, and so do the buttons, so the user can try again without
    // retyping.
    if (!stored) return;
    // The field stays editable during the request, so the draft may be newer than `text` by now.
    // That is why the saved text is passed along, and why the next line reads the draft again
    // instead of assuming that it is gone.
    answers.removeStoredDraft(slug, text);
    rerender(answers.draftOf(slug));
  };
  return (
    <>
      <Input
        label={title}
        // The question itself would be too long for a placeholder, and is shown right above.
        placeholder="Your answer"
        value={draft ?? selection ?? ''}
        onChangeText={setDraft}
        maxLength={LONGEST_ANSWER}
        multiline={multiline}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        enablesReturnKeyAutomatically
        style={[styles.input, paper && styles.paper, selection ? (paper ? styles.usedPaper : styles.shaded) : null]}
      />
      {help ? <Text style={styles.help}>{help}</Text> : null}
      {draft !== undefined && (
        <View style={styles.buttons}>
          <Button label="Save" kind="secondary" busy={saving} onPress={() => save(draft)} style={styles.save} />
          <Button label="Cancel" kind="secondary" onPress={() => setDraft()} style={styles.cancel} />
        </View>
      )}
    </>
  );
}

/**
 * Some sizes depend on each other. `strip` ends with 88 pixels of padding, more than the 48 of
 * `fade`, so the last option can be scrolled clear of the fade. `step` is applied after `chip` and
 * lifts its minimum width, so that all steps of a scale share one row equally. The `paper` colours
 * are fixed and don't follow the theme.
 */
const sheet = defineSheet(({ colors, text }) => ({
  question: { gap: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: iconStyle(28, colors.textSoft),
  title: { ...text.label, flex: 1 },
  help: { ...text.caption, color: colors.textMuted },
  strip: { gap: 8, paddingRight: 88 },
  fade: { ...fill, left: undefined, width: 48 },
  scale: { flexDirection: 'row', gap: 3 },
  chip: {
    minWidth: 48,
    height: 44,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.panelSoft,
  },
  step: { flex: 1, minWidth: 0, paddingHorizontal: 0, borderRadius: 10 },
  chipText: { ...text.label, fontSize: 16 },
  chosenText: { color: colors.onSelected },
  ends: { flexDirection: 'row', gap: 40, marginTop: -4 },
  end: { ...text.caption, flex: 1 },
  right: { textAlign: 'right' },
  input: { fontSize: 16 },
  shaded: { backgroundColor: colors.panelSoft, borderColor: 'transparent' },
  paper: { backgroundColor: '#fff', color: '#0b1a26' },
  usedPaper: { backgroundColor: '#c5c8d9' },
  buttons: { flexDirection: 'row', gap: 10 },
  save: { flex: 2, minHeight: 44, paddingHorizontal: 8, borderWidth: 1, borderColor: colors.good },
  cancel: { flex: 1, minHeight: 44, paddingHorizontal: 8, borderWidth: 1, borderColor: colors.bad },
}));
