import { UserHelpers } from '@/core/user/UserHelpers';
import { isIos } from '@/platform/os';
import { AnalyticsParts } from '@/shared/analytics';
import type { FoodInsights } from '@/shared/food/insights';
import type { RequestState } from '@/shared/hooks/useRequest';
import type { ContentBlock } from '@/shared/ui';
import type { CommonSectionState } from '../analyticsState';
import { Grade } from '../frame/Grade';
import type { GradeInputs } from '../frame/grading';
import type { TabName } from '../frame/Tabs';
import { TimeSelector } from '../frame/TimeSelector';
import { AcademyBlock, type CoachedSection, LabsBlock } from '../parts/coaching';
import { HistoryTitle } from '../parts/history';
import { InstructionsBlock } from '../parts/InstructionsBlock';
import { ReminderSelector } from '../parts/ReminderSelector';
import type { ReminderKind } from '../reminders';
import type { PressHandlers } from '../usePressHandlers';

/** What a section's state is built from. `days` is the selected number of days. */
export type SectionStateInput = CommonSectionState & { subsection?: string; days: number };

export interface SectionFetchInput extends CommonSectionState {
  username: string;
  /** Ends the loading state: the screen shows the content of the section instead of the loading indicator. */
  finish(): void;
  finishAfter(ms: number): void;
}

/**
 * What the functions in `blocks` receive, besides the state of their section: the data that all sections need, the handlers
 * for presses, and the state of the screen itself, such as the selected number of days.
 */
export interface SectionBlockInput extends CommonSectionState, PressHandlers {
  section: string;
  subsection?: string;
  minimumDays: number;
  daysToGoBack: number;
  editing: boolean;
  insights: FoodInsights;
  /** The state of the section's own request, which a block without data can show. */
  request: RequestState;
  handleTimeSelector(days: number): void;
  handleEditTogglePress(): void;
}

export interface Section<State = unknown> {
  /** If missing, the section has no tab bar, and shows only `blocks.data`. */
  tabs?: readonly TabName[];
  firstTab?: TabName;
  minimumDays?: number;
  /** The handler of the header's "+" button. */
  add?: 'handleMeditationAddPress' | 'handleMoodPress' | 'handleSleepAddPress';
  /** The section shows a grade, so the health score is fetched, too. */
  graded?: boolean;
  withFoodInsights?: boolean;
  /** The requests of the section need only the user's id, so they don't wait for the user's record. */
  needsNoRecord?: boolean;
  buildState(scope: SectionStateInput): State;
  /** Sends the first requests of the section. If they resolve to false, the requests count as failed. */
  fetch(fetching: SectionFetchInput): unknown;
  /**
   * Whether the state contains no data. If the request has failed, too, the section shows the failure. Its blocks would
   * wrongly say that there are no data.
   */
  isEmpty?(state: State): boolean;
  /**
   * The tabs that count or average all days. Until the request has succeeded once, the store may only have the few days that
   * other screens have fetched. So these tabs show the loading indicator or the failure.
   */
  totals?: readonly TabName[];
  /** Whether the data are enough to open the section on its trends. Otherwise it opens on "data". */
  opensOnTrends?(state: State): boolean;
  blocks: {
    data(state: State, page: SectionBlockInput): ContentBlock[];
    trends?(state: State, page: SectionBlockInput): ContentBlock[];
    analytics?(state: State, page: SectionBlockInput): ContentBlock[];
    coach?(state: State, page: SectionBlockInput): ContentBlock[];
  };
}

export const defineSection = <State,>(section: Section<State>): Section => section;

// The functions below return blocks that several sections have.

export const timeSelectorBlock = ({ minimumDays, daysToGoBack, handleTimeSelector }: SectionBlockInput) => (
  <TimeSelector
    key="times"
    minimumDays={minimumDays}
    daysToGoBack={daysToGoBack}
    handleTimeSelector={handleTimeSelector}
  />
);

/** The number of days is part of the key, so that a chart for another period is mounted again and shows its spinner. */
export const trendCards = ({ user, daysToGoBack }: SectionBlockInput, ...names: string[]) =>
  names.map((name) => (
    <AnalyticsParts.TrendCard key={`${name}${daysToGoBack}`} data={name} user={user} daysToGoBack={daysToGoBack} />
  ));

export const sectionGradeBlock = (
  { section, grades, score, attributes }: SectionBlockInput,
  latest?: GradeInputs['latest'],
) => (
  <Grade
    key="grade"
    section={section}
    grades={grades}
    score={score}
    latest={latest}
    tl={UserHelpers.hasStrictGrades(attributes)}
  />
);

export const instructionsBlock = ({ section, viewer }: SectionBlockInput) => (
  <InstructionsBlock key="instructions" section={section} stepsService={viewer.stepsService} />
);

export const historyTitleBlock = (
  { isSelf, user, editing, handleEditTogglePress }: SectionBlockInput,
  text: string,
  editable = true,
) => (
  <HistoryTitle
    key="history_title"
    text={isSelf ? text : `${user.firstName ? `${user.firstName}’s ` : ''}Recent History`}
    editing={editing}
    handleEditTogglePress={isSelf && editable ? handleEditTogglePress : undefined}
  />
);

export const reminderBlock = ({ isSelf, reminderTimes, handleReminderSet }: SectionBlockInput, kind: ReminderKind) =>
  isIos &&
  isSelf && (
    <ReminderSelector
      key="reminder"
      kind={kind}
      reminderTime={reminderTimes[kind]}
      handleReminderSet={handleReminderSet}
    />
  );

export const coachingBlocks = (page: SectionBlockInput, section: CoachedSection) => [
  <AcademyBlock
    key="academy"
    section={section}
    attributes={page.attributes}
    handleChapterPress={page.handleChapterPress}
  />,
  <LabsBlock key="labs" section={section} handleExperimentPress={page.handleExperimentPress} />,
];
