import { useTheme } from '@/shared/styling';

/** A questionnaire's own colours, where it has any. Make it once, outside the component. */
export interface Tones {
  /** Of the title of a question that has an answer. */
  answered?: string;
  /** Of the chosen option or tile. */
  chosen?: string;
  /** Texts are typed on a white background, which turns grey once an answer is stored. */
  paper?: boolean;
}

export function useTones({ answered, chosen, paper = false }: Tones = {}): Required<Tones> {
  const { colors } = useTheme();
  return { answered: answered ?? colors.selected, chosen: chosen ?? colors.selected, paper };
}
