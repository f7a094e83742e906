import type { PictureName } from '@/pictures';

/** The differences between the form for a symptom and the form for an injury. */
interface Ailment {
  title: string;
  icon: PictureName;
  /** A word for each intensity, from a recovery to the worst. */
  words: string[];
  question: string;
  recoveredQuestion: string;
  groups: { heading?: string; names: string[] }[];
  other: { heading: string; placeholder: string; autoCorrect: boolean };
  cause: string;
  nothingChosen: string;
}

export const AILMENTS: Record<'symptom' | 'injury', Ailment> = {
  symptom: {
    title: 'Track your symptoms',
    icon: 'add/symptom.png',
    words: [
      'Feeling well & recovered',
      'Slight symptoms',
      'Not ideal',
      'Getting sick',
      'Under the weather',
      'Feeling sick',
      'Very sick',
      'Feeling awful',
      'Extremely bad',
      'Worst ever',
      'Near death',
    ],
    question: 'WHAT ARE YOUR SYMPTOMS?',
    recoveredQuestion: 'WHAT SYMPTOMS ARE GONE?',
    groups: [
      { names: ['headache', 'sore throat', 'runny nose'] },
      { heading: 'PAIN IN:', names: ['ear', 'tooth', 'chest', 'back', 'stomach', 'legs', 'everywhere'] },
      { heading: 'FEELING:', names: ['feverish', 'chills', 'numb', 'lightheaded', 'nauseous', 'fatigued'] },
      { heading: 'BREATHING:', names: ['sneezing', 'coughing', 'wheezing', 'shortness of breath'] },
    ],
    other: { heading: 'OTHER SYMPTOM:', placeholder: 'Symptom', autoCorrect: false },
    cause: 'Diagnosis (Optional)',
    nothingChosen: "Please select at least one symptom to track how you're feeling!",
  },
  injury: {
    title: 'Track an injury',
    icon: 'add/injury.png',
    words: [
      'Recovered & no pain',
      'Slight discomfort',
      'Distracting',
      'Hurts occasionally',
      'Hurts a little',
      'Constant pain',
      "So painful I can't concentrate",
      'Very painful',
      'In extreme pain',
      'Most pain ever felt',
      'Going into shock from pain',
    ],
    question: 'WHERE DOES IT HURT?',
    recoveredQuestion: 'WHICH PARTS ARE RECOVERED THAT HURT EARLIER?',
    groups: [
      {
        names: [
          'head',
          'neck',
          'chest',
          'left shoulder',
          'right shoulder',
          'left hand',
          'right hand',
          'back',
          'stomach',
          'left knee',
          'right knee',
          'left foot',
          'right foot',
        ],
      },
    ],
    other: { heading: 'OTHER BODY PART:', placeholder: 'Body part', autoCorrect: true },
    cause: 'How did this happen?',
    nothingChosen: 'Please select at least one body part that is injured to track it!',
  },
};
