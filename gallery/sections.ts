import { lazy } from 'react';

/**
 * A section is a file in this folder whose default export takes `SectionProps`. When it is rendered, the viewer is already
 * signed in.
 */
export const sections = {
  Kit: lazy(() => import('./Kit')),
  ModelScreen: lazy(() => import('./ModelScreen')),
  Abilities: lazy(() => import('./Abilities')),
  Pictures: lazy(() => import('./Pictures')),
  Panels: lazy(() => import('./Panels')),
  Charts: lazy(() => import('./Charts')),
  Pages: lazy(() => import('./Pages')),
  Scores: lazy(() => import('./Scores')),
  Activities: lazy(() => import('./Activities')),
  Cards: lazy(() => import('./cards/Cards')),
  Composer: lazy(() => import('./Composer')),
  Meditations: lazy(() => import('./Meditations')),
  Analytics: lazy(() => import('./Analytics')),
  Ratings: lazy(() => import('./Ratings')),
  Pieces: lazy(() => import('./Pieces')),
  Goals: lazy(() => import('./Goals')),
  Maps: lazy(() => import('./Maps')),
  Insights: lazy(() => import('./Insights')),
  Dates: lazy(() => import('./Dates')),
  Days: lazy(() => import('./Days')),
  DemoDays: lazy(() => import('./DemoDays')),
  Food: lazy(() => import('./Food')),
  CardParts: lazy(() => import('./CardParts')),
  Sharing: lazy(() => import('./Sharing')),
  FeedCards: lazy(() => import('./FeedCards')),
  Roadmap: lazy(() => import('./Roadmap')),
  Questionnaire: lazy(() => import('./Questionnaire')),
  Referral: lazy(() => import('./Referral')),
} as const;
