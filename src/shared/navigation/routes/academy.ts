import type { Opened } from './opened';

export interface AcademyRoutes {
  Academy: Opened;
  Chapter: Opened & { chapter?: string; userId?: string; tryToStart?: boolean; locked?: boolean };
  Content: Opened & {
    url?: string;
    title?: string;
    workout?: string;
    meditation?: string;
    video?: string;
    /** The video is a tour of the app. */
    tour?: boolean;
    tall?: boolean;
    calendar?: boolean;
    image?: string;
    userId?: string;
  };
  Guides: Opened;
  Insight: Opened & { insightId: string; userId: string };
  Insights: Opened;
  Labs: Opened & { fromNotification?: boolean };
  LabsBenefit: Opened & { benefitId: string };
  LabsHabit: Opened & { habitId: string; benefitId: string };
  LabsExperiment: Opened & { id: string; userId?: string };
  LabsStartExperiment: Opened & { habitId: string; benefitId: string };
}
