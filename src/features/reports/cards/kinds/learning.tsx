/*
 * Defines the cards about insights, experiments, articles, meditation and strength training. Each
 * `draw` checks or defaults the optional `data` before handing it to a panel, and most taps pass
 * an id or address from the same data to a route. A `tap` that finds no id or address does
 * nothing, and does not fall back to the day.
 */
import { isStrengthProgram } from '@/shared/strength';
import { ArticleLink, CurrentInsightPanel, ExperimentPanel } from '../bodies/learning';
import { DailyMeditation, MeditationSessionSummary } from '../bodies/meditation';
import { StrengthProgramPanel } from '../bodies/StrengthProgramPanel';
import type { CardInputs, KindDefinitions } from '../cardKind';
import { type CardOf, withoutMissing } from '../records';

/**
 * Shared by guides and case studies. The title of the card becomes the title of the opened page.
 */
function openArticle({ data, title }: CardOf<'guide'>, { navigate }: CardInputs): void {
  if (data?.url) navigate('Content', { url: data.url, title });
}

/** Cards about what the user is learning and practising. */
export const learningKinds = {
  insight: {
    // `empty` wins over the content: an insight marked so is left out even if it has a title.
    draw: ({ data }) =>
      data?.insight && !data.empty
        ? { body: <CurrentInsightPanel insight={data.insight} days={withoutMissing(data.days)} /> }
        : null,
    tap: ({ data }, { navigate, viewer }) =>
      navigate('Chapter', { chapter: data?.insight?.chapter, userId: viewer.id }),
  },

  experiment: {
    draw: ({ data }) =>
      data?.experiment?.id
        ? {
            body: (
              <ExperimentPanel
                experiment={data.experiment}
                inProgress={data.inProgress}
                days={withoutMissing(data.days)}
              />
            ),
          }
        : null,
    // Tests the same id as `draw`, since the route cannot find an experiment without it.
    tap({ data }, { navigate }) {
      if (data?.experiment?.id) navigate('LabsExperiment', { from: 'algo', id: data.experiment.id });
    },
  },

  guide: {
    draw: ({ title, subtitle, data }) => ({
      flush: true,
      body: <ArticleLink kind="guide" title={title} subtitle={subtitle} photo={data?.photo} chapter={data?.chapter} />,
    }),
    tap: openArticle,
  },

  casestudy: {
    draw: ({ title, subtitle, data }) => ({
      flush: true,
      body: <ArticleLink kind="casestudy" title={title} subtitle={subtitle} photo={data?.photo} />,
    }),
    tap: openArticle,
  },

  meditation: {
    // Has no `tap` on purpose of the lookup in `tapHandlerOf`: score changes can also have the
    // slug "meditation", and they reach their own handler only because this kind has none. A `tap`
    // added here would take over their taps too.
    draw: ({ data }) =>
      data?.meditation?.id
        ? {
            label: 'Meditation',
            body: <MeditationSessionSummary meditation={data.meditation} duration={data.duration} />,
          }
        : null,
  },

  daily_meditation: {
    // Always draws, with empty info if the data is missing, so the tap has to check for itself
    // whether there is a meditation.
    draw: ({ title, subtitle, data }) => ({
      color: 'dark',
      size: 'auto',
      gradient: true,
      body: <DailyMeditation title={title} subtitle={subtitle} info={data ?? {}} />,
    }),
    tap({ data }, { navigate, viewer }) {
      // The title and image are those of the meditation in `data`, not of the card. Without a
      // `meditationId` the tap opens nothing.
      const { meditationId, url, title, image } = data ?? {};
      if (meditationId)
        navigate('Content', { meditation: meditationId, userId: viewer.id, url, title, image, from: 'feed' });
    },
    periodFirst: true,
  },

  workout_program: {
    draw({ data }, { viewer, workoutLink, navigate, handleDayPress }) {
      // Leaves the card out for a missing or unknown program, and narrows the type for the panel
      // below.
      if (!isStrengthProgram(data?.program)) return null;
      const body = (
        <StrengthProgramPanel
          program={data.program}
          female={viewer.gender === 'female'}
          workoutLink={workoutLink}
          last={data.lastProgramWorkout}
          days={withoutMissing(data.days)}
          handleWorkoutProgramPress={(url, title, workout) => navigate('Content', { url, title, workout })}
          handleDayPress={handleDayPress}
        />
      );
      // The panel has buttons for workouts and days, each with its own handler, which
      // `holdsButtons` tells the frame.
      return { color: 'dark', flush: true, holdsButtons: true, body };
    },
    // Reached by taps beside the panel's buttons. It uses only the viewer and the theme, so it
    // works without data.
    tap: (_, { navigate, viewer, light }) =>
      navigate('Coach', { section: 'strength', light, from: 'feed', userId: viewer.id }),
  },
} satisfies KindDefinitions;
