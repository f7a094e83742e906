/*
 * Declares the parameters of the academy, insight and labs routes, which type the calls that open
 * them.
 */
import type { CommonParams } from './commonParams';

export interface AcademyRoutes {
  Academy: CommonParams;
  Chapter: CommonParams & { chapter?: string; userId?: string; tryToStart?: boolean; locked?: boolean };
  /**
   * Every field is optional, so the compiler doesn't notice a call that names no content. A
   * meditation is opened by its slug, as in `{ meditation: 'sleep' }`.
   */
  Content: CommonParams & {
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
  Guides: CommonParams;
  Insight: CommonParams & { insightId: string; userId: string };
  Insights: CommonParams;
  Labs: CommonParams & { fromNotification?: boolean };
  LabsBenefit: CommonParams & { benefitId: string };
  LabsHabit: CommonParams & { habitId: string; benefitId: string };
  LabsExperiment: CommonParams & { id: string; userId?: string };
  LabsStartExperiment: CommonParams & { habitId: string; benefitId: string };
}
