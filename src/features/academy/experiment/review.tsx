/*
 * Shows a reviewed experiment and collects the review of one that has just ended. The form keeps
 * no answers in its own state: each press or keystroke builds a new draft, which is stored under a
 * key for that experiment, and the buttons, stars and text fields are drawn from it. Saving first
 * looks for a missing field, then sends the result and the review as two requests in a fixed
 * order. `onSaved` runs only when both have succeeded.
 */
import { Text, View } from 'react-native';
import type { Benefit, Experiment, HabitReview } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useDraftState } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, paleBlue, useSheet } from '@/shared/styling';
import { Button, Card, Input, Touchable } from '@/shared/ui';
import { RatingRows } from '../labs/habit';
import { DONE_BACKGROUND, NBSP, rowStyle } from '../parts';
import { getSerializedReview, missingFieldAlert, promptsFor, type ReviewDraft } from './reviewDraft';

/**
 * The result arrives as its own prop and is not read from `review`. It selects the wording and the
 * colour of the heading together, so the two cannot disagree.
 */
export function ExperimentReviewCard({ review, success }: { review: HabitReview; success: boolean }) {
  const styles = useSheet(sheet);
  return (
    <Card style={styles.group}>
      <Text role="heading" style={success ? styles.worked : styles.failed}>
        {success ? 'Experiment was successful' : 'Experiment did not work'}
      </Text>
      <RatingRows ratings={review} />
      <Text style={styles.quote}>“{review.description}”</Text>
    </Card>
  );
}

/**
 * Has one entry for each prompt of `promptsFor`. Typing replaces an entry that exists and never
 * appends one, so with only three entries the text typed for the fourth prompt would be lost.
 */
const EMPTY_REVIEW: ReviewDraft = { answers: ['', '', '', ''] };

interface FormProps {
  experiment: Experiment;
  benefit: Benefit;
  /**
   * Called after the confirmation alert, and not called if either request fails.
   */
  onSaved: () => void;
}

export function ExperimentReviewForm({ experiment: { id = '', habit }, benefit, onSaved }: FormProps) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  // Contains the id, so that the drafts of two experiments stay apart. The write below gets the
  // same key, which ties the request to this draft.
  const draftKey = `review of experiment ${id}`;
  // The default applies only while there is no draft, that is, while the hook returns undefined.
  const [draft = EMPTY_REVIEW, setDraft, hasChanged] = useDraftState<ReviewDraft>(draftKey);
  // Only typed text counts. A draft that has nothing but stars, a Yes or No, or spaces passes
  // false here.
  usePreventReload(hasChanged && draft.answers.some((answer) => answer.trim()));
  // The merge is shallow: a changed field replaces the old one completely, so a caller that edits
  // one answer has to pass the whole `answers` array.
  const change = (changed: Partial<ReviewDraft>) => setDraft({ ...draft, ...changed });

  const save = () => {
    // Only the first gap is reported, as a title and a message that are spread into the arguments
    // of `alert`. Nothing is sent until the draft is complete.
    const missing = missingFieldAlert(draft);
    if (missing) return alert(...missing);
    // These defaults only satisfy the types. The check above has already refused an undefined
    // result and missing stars, so a `success` of false is the user's own "No".
    const { success = false, stars = 0, ease = 0, effect = 0 } = draft;
    // Stores whether the experiment was successful before it stores the review, because this form disappears once there is
    // a review.
    const send = async () => {
      // If this request fails, its outcome is returned in place of the second one, and the review
      // is not sent. The caller therefore sees one outcome for both steps.
      const outcome = await UserActionCreators.setExperimentSuccess(id, success);
      return outcome.ok
        ? UserActionCreators.rateExperiment(id, habit?.id ?? '', stars, ease, effect, getSerializedReview(draft))
        : outcome;
    };
    // Both requests run as a single write, so a failure of either is reported by the same alert
    // text. A missing outcome is treated below like a failed one.
    write.run(send, { draftKey, alert: 'Your review was not saved' }).then((outcome) => {
      // This code is not in `onStored`, which is skipped if the form has closed. The response contains the review, and the
      // screen closes the form as soon as the store has the review.
      if (!outcome?.ok) return;
      alert('Your review has been saved', 'Thanks for participating in the experiment!');
      onSaved();
    });
  };

  // `draft.success` has three states. While it is undefined, neither button is chosen or dimmed.
  // After "Yes", the first button matches `success` and is chosen, while the second matches
  // `!success` and is dimmed.
  return (
    <View style={styles.form}>
      <View style={styles.group}>
        {benefit.slug ? <Text style={styles.goal}>Your goal was to {benefit.slug.replace('_', ' ')}</Text> : null}
        <Text style={styles.question}>Was the experiment successful?</Text>
        <View role="radiogroup" style={styles.answers}>
          {[true, false].map((success) => (
            <Button
              key={String(success)}
              role="radio"
              aria-checked={draft.success === success}
              label={success ? 'Yes' : 'No'}
              onPress={() => change({ success })}
              style={[
                styles.answer,
                success ? styles.yes : styles.no,
                draft.success === success && styles.chosen,
                draft.success === !success && styles.dimmed,
              ]}
              textStyle={styles.answerText}
            />
          ))}
        </View>
      </View>
      <StarChoice question="How easy was it to do?" value={draft.ease} onChange={(ease) => change({ ease })} />
      <StarChoice question="How effective was it?" value={draft.effect} onChange={(effect) => change({ effect })} />
      <StarChoice
        question={`How would you rate${NBSP}this habit overall?`}
        value={draft.stars}
        onChange={(stars) => change({ stars })}
      />
      <Text role="heading" style={styles.heading}>
        Add your Review
      </Text>
      {promptsFor(draft).map(([prompt, placeholder], index) => (
        <View key={prompt} style={styles.group}>
          <Text style={styles.prompt}>{prompt}</Text>
          <Input
            label={prompt}
            placeholder={placeholder}
            multiline
            autoCorrect
            value={draft.answers[index]}
            onChangeText={(text) =>
              change({ answers: draft.answers.map((answer, at) => (at === index ? text : answer)) })
            }
          />
        </View>
      ))}
      <Button label="Save your review & results" busy={write.busy} onPress={save} />
    </View>
  );
}

/**
 * Draws the value it is given and reports presses, without state of its own. A press passes a
 * number from 1 to 5, so a rating can be changed but not taken back to none.
 */
function StarChoice({
  question,
  value = 0,
  onChange,
}: {
  question: string;
  /**
   * Zero stands for no choice yet: it lies below the first star, so nothing is lit or checked.
   */
  value?: number;
  onChange: (stars: number) => void;
}) {
  const styles = useSheet(sheet);
  // With a value of 3, the stars 1 to 3 are lit, but only the third is checked, because a radio
  // group has one selected item.
  return (
    <View>
      <Text style={styles.question}>{question}</Text>
      <View role="radiogroup" style={styles.stars}>
        {[1, 2, 3, 4, 5].map((stars) => (
          <Touchable
            key={stars}
            role="radio"
            aria-checked={stars === value}
            label={`${question} ${stars} of 5`}
            onPress={() => onChange(stars)}
            style={styles.star}
          >
            <Picture name="star.png" style={stars <= value ? styles.lit : styles.faint} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const BLUE = '#1684ff';

/**
 * `chosen` and `dimmed` replace the background of `yes` and `no` because the button lists them
 * later. The margins of `heading` shift the form's gap of 24 to 32 above it and 16 below, which
 * moves the heading closer to its prompts.
 */
const sheet = defineSheet(({ colors, text }) => ({
  form: { gap: 24 },
  group: { gap: 10 },
  worked: { ...text.heading, color: colors.good },
  failed: { ...text.heading, color: colors.bad },
  quote: { ...text.body, marginTop: 4 },
  goal: { ...text.detail, textAlign: 'center' },
  question: { ...text.heading, fontSize: 18, textAlign: 'center' },
  answers: { ...rowStyle(10), marginTop: 4 },
  answer: { flex: 1 },
  answerText: { color: colors.text },
  yes: { backgroundColor: DONE_BACKGROUND },
  no: { backgroundColor: '#c93a4a' },
  chosen: { backgroundColor: '#1668e3' },
  dimmed: { backgroundColor: colors.panelSoft },
  stars: { flexDirection: 'row', justifyContent: 'center', marginTop: 4 },
  star: { padding: 6 },
  lit: iconStyle(36, BLUE),
  faint: iconStyle(36, paleBlue(0.16)),
  heading: { ...text.value, marginTop: 8, marginBottom: -8 },
  prompt: text.detail,
}));
