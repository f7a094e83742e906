/**
 * Defines an unfinished review and the rules for it: what has to be filled in, which prompts are
 * asked, and how the answers become one text. The form checks a draft with `missingFieldAlert`
 * before it sends the text from `getSerializedReview`. Answers belong to prompts by position
 * alone, so the two lists must keep the same order and length.
 */
export interface ReviewDraft {
  /**
   * Undefined means not answered yet, whereas false is a complete answer.
   */
  success?: boolean;
  /** Stars, from 1 to 5. */
  stars?: number;
  ease?: number;
  effect?: number;
  /** The answers to the prompts of `promptsFor`, in the same order. */
  answers: readonly string[];
}

/**
 * Skips empty answers, so that no gaps remain: 'Good', '', 'Fun', '' becomes 'Good' and 'Fun' with
 * one blank line between them.
 */
export const getSerializedReview = ({ answers }: ReviewDraft): string => answers.filter(Boolean).join('\n\n');

/** Returns the alert about the first field that is still empty, or undefined if the draft is complete. */
export function missingFieldAlert(draft: ReviewDraft): [title: string, message: string] | undefined {
  // Compares with undefined because a plain falsy test would also reject "No".
  if (draft.success === undefined)
    return ['Missing Yes or No result', 'You need to review your data and decide if the experiment was successful'];
  if (!draft.stars)
    return [
      'Select a star rating',
      'Specify a star rating for how you would rate this habit. This helps improve the rankings for the community.',
    ];
  if (!draft.ease) return ['How easy was it?', 'Specify a star rating for how easy you found it to do'];
  if (!draft.effect)
    return [
      'How strong was the effect?',
      'Specify a star rating for how effective you found it? Was it a slight difference or really noticeable change?',
    ];
  // One filled answer is enough, whichever prompt it belongs to.
  if (!getSerializedReview(draft))
    return [
      'Add your review with more details',
      'What do you know now that you didn’t a week ago? Try to include some extra details that may not show in the data, as notes for yourself and the community...',
    ];
  return undefined;
}

/**
 * Only the last placeholder depends on the rating: 1 to 3 stars ask what was wrong, while 4, 5 or
 * no rating yet ask for a recommendation. The form uses the prompt texts as React keys, so they
 * have to differ from each other and stay the same when the rating changes.
 */
export const promptsFor = ({ stars }: ReviewDraft): [prompt: string, placeholder: string][] => [
  [
    'How would you describe this habit to a friend? Do you have any tips for people to do it successfully?',
    'Add your description or suggestions',
  ],
  [
    'What was your experience trying this habit for a week? Was it easy? Hard? Fun? Effective?',
    'What was your experience like?',
  ],
  [
    'What did you observe during the week? This can be  things in your data, or other things in your life not reflected in the data...',
    'What changes did you observe?',
  ],
  [
    'Will you do it again or recommend it to others? Leave a short review to help others, and as notes for yourself to reference later in your experiment history',
    stars && stars <= 3
      ? 'What did you not like about this habit?'
      : 'Why would you recommend it? Do\u00a0you plan to keep doing it?',
  ],
];
