import { UserHelpers } from '@/core/user/UserHelpers';
import { isIos } from '@/platform/os';
import { AnalyticsParts } from '@/shared/analytics';
import type { FoodInsights } from '@/shared/food/insights';
import type { RequestState } from '@/shared/hooks/useRequest';
import type { Block } from '@/shared/ui';
import type { Subject } from '../analyticsState';
import { Grade } from '../frame/Grade';
import type { GradeInputs } from '../frame/grading';
import type { TabName } from '../frame/Tabs';
import { TimeSelector } from '../frame/TimeSelector';
import { AcademyBlock, type CoachedSection, LabsBlock } from '../parts/coaching';
import { HistoryTitle } from '../parts/history';
import { InstructionsBlock } from '../parts/InstructionsBlock';
import { ReminderSelector } from '../parts/ReminderSelector';
import type { ReminderKind } from '../reminders';
import type { Handlers } from '../useHandlers';

/** What a section's state is built for. `days` is the chosen window. */
export type Scope = Subject & { subsection?: string; days: number };

export interface Fetching extends Subject {
  username: string;
  /** Ends loading. */
  finish(): void;
  finishAfter(ms: number): void;
}

/** What the blocks of a tab can use, besides their section's own state. */
export interface Page extends Subject, Handlers {
  section: string;
  subsection?: string;
  minimumDays: number;
  daysToGoBack: number;
  editing: boolean;
  insights: FoodInsights;
  /** The state of the section's own requests, for blocks that may turn out to be empty. */
  request: RequestState;
  handleTimeSelector(days: number): void;
  handleEditTogglePress(): void;
}

export interface Section<State = unknown> {
  /** Without tabs, the blocks of "data" are the whole page. */
  tabs?: readonly TabName[];
  firstTab?: TabName;
  minimumDays?: number;
  /** What the header's "+" does. */
  add?: 'handleMeditationAddPress' | 'handleMoodPress' | 'handleSleepAddPress';
  /** It shows a grade, so the health score is fetched. */
  graded?: boolean;
  withFoodInsights?: boolean;
  /** Its requests need only the id, and do not wait for another user's record. */
  needsNoRecord?: boolean;
  buildState(scope: Scope): State;
  /** Resolves to whether there was a response, if one of its blocks may turn out to be empty. */
  fetch(fetching: Fetching): unknown;
  /** For a section that fetches a longer window only once it is chosen. */
  fetchWindow?(userId: string, days: number): void;
  /**
   * Whether the state holds no data. After a failed request an empty section shows the failure, not its blocks, which would
   * say that there are no data.
   */
  isEmpty?(state: State): boolean;
  /** Whether there are enough data for a screen that is opened on its trends. */
  opensOnTrends?(state: State): boolean;
  blocks: {
    data(state: State, page: Page): Block[];
    trends?(state: State, page: Page): Block[];
    analytics?(state: State, page: Page): Block[];
    coach?(state: State, page: Page): Block[];
  };
}

export const defineSection = <State,>(section: Section<State>): Section => section;

// The blocks that several sections have.

export const times = ({ minimumDays, daysToGoBack, handleTimeSelector }: Page) => (
  <TimeSelector
    key="times"
    minimumDays={minimumDays}
    daysToGoBack={daysToGoBack}
    handleTimeSelector={handleTimeSelector}
  />
);

/** The number of days is part of the key, so that a chart for another period begins with its spinner. */
export const trendCards = ({ user, daysToGoBack }: Page, ...names: string[]) =>
  names.map((name) => (
    <AnalyticsParts.TrendCard key={`${name}${daysToGoBack}`} data={name} user={user} daysToGoBack={daysToGoBack} />
  ));

export const grade = ({ section, grades, score, attributes }: Page, latest?: GradeInputs['latest']) => (
  <Grade
    key="grade"
    section={section}
    grades={grades}
    score={score}
    latest={latest}
    tl={UserHelpers.hasStrictGrades(attributes)}
  />
);

export const instructions = ({ section, viewer }: Page) => (
  <InstructionsBlock key="instructions" section={section} stepsService={viewer.stepsService} />
);

export const historyTitle = ({ isSelf, user, editing, handleEditTogglePress }: Page, text: string, editable = true) => (
  <HistoryTitle
    key="history_title"
    text={isSelf ? text : `${user.firstName ? `${user.firstName}’s ` : ''}Recent History`}
    editing={editing}
    handleEditTogglePress={isSelf && editable ? handleEditTogglePress : undefined}
  />
);

export const reminder = ({ isSelf, reminderTimes, handleReminderSet }: Page, kind: ReminderKind) =>
  isIos &&
  isSelf && (
    <ReminderSelector
      key="reminder"
      kind={kind}
      reminderTime={reminderTimes[kind]}
      handleReminderSet={handleReminderSet}
    />
  );

export const coaching = (page: Page, section: CoachedSection) => [
  <AcademyBlock
    key="academy"
    section={section}
    attributes={page.attributes}
    handleChapterPress={page.handleChapterPress}
  />,
  <LabsBlock key="labs" section={section} handleExperimentPress={page.handleExperimentPress} />,
];
