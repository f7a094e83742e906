import { useTheme } from '@/shared/styling';

/**
 * The colours of a questionnaire that doesn't use the theme's. Create the object once, outside the component: a new object
 * at each render would re-render every question, too.
 */
export interface QuestionnaireColors {
  /** The colour of a question's title once it has an answer. */
  answered?: string;
  /** The colour of the chosen option or tile. */
  chosen?: string;
  /** Whether text fields are white. They turn grey once an answer is stored. */
  paper?: boolean;
}

export function useQuestionnaireColors({
  answered,
  chosen,
  paper = false,
}: QuestionnaireColors = {}): Required<QuestionnaireColors> {
  const { colors } = useTheme();
  return { answered: answered ?? colors.selected, chosen: chosen ?? colors.selected, paper };
}
