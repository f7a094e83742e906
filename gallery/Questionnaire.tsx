/*
 * Draws three coaching questions, the goal cards and two tile grids, all fed by one questionnaire
 * hook. What is chosen goes out through its answers object, and what is shown is read back through
 * storedValue or chosenOf.
 */
import {
  COACHING_QUESTIONS,
  DEVICES,
  GoalCards,
  Question,
  TileGrid,
  useQuestionnaire,
  WORKOUTS,
} from '@/shared/questionnaire';
import { Specimen } from './Specimen';

/** Answers that are given here are stored in the sample account. */
export default function Questionnaire() {
  // One hook call serves all the samples, so they work on the same answers instead of separate
  // copies.
  const { answers, storedValue } = useQuestionnaire();
  return (
    <>
      {(['height', 'xw_muscle_interest', 'motivation'] as const).map((slug) => (
        <Specimen key={slug} name={`Question: ${slug}`}>
          <Question slug={slug} entry={COACHING_QUESTIONS[slug]} selection={storedValue(slug)} answers={answers} />
        </Specimen>
      ))}
      <Specimen name="GoalCards">
        <GoalCards
          value={storedValue('x_goal')}
          onChoose={(goal) => answers.store('x_goal', 'What is your goal?', goal)}
        />
      </Specimen>
      {[WORKOUTS, DEVICES].map((set) => (
        <Specimen key={set.slug} name={`TileGrid: ${set.slug}`}>
          <TileGrid set={set} chosen={answers.chosenOf(set)} onToggle={(key) => answers.toggle(set, key)} />
        </Specimen>
      ))}
    </>
  );
}
