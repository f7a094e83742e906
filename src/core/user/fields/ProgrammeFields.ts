import type { HiddenTopics } from '@/core/api';
import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Store } from '@/core/flux';
import type {
  AcademyChapter,
  Attribute,
  AttributesPayload,
  Benefit,
  ChapterInsight,
  ChapterStatus,
  Experiment,
  ExperimentsPayload,
  Habit,
  HabitReview,
  Roadmap,
} from '../records';
import type { UserActions } from '../UserActions';
import { addChapterIcons, chapterStatus, coachingRoadmap, findChapter, findChapterInsight } from './academy';

const empty = () => ({
  attributes: createDictionary<Dictionary<Attribute>>(),
  attributesLoaded: false,
  attributeListsArrived: new Set<string>(),
  chapters: [] as AcademyChapter[],
  benefits: [] as Benefit[],
  habitsByBenefit: createDictionary<Habit[]>(),
  habitsById: createDictionary<Habit>(),
  reviewsByHabit: createDictionary<HabitReview[]>(),
  experimentsById: createDictionary<Experiment>(),
  experimentIdsByUser: createDictionary<string[]>(),
});

export interface TourState {
  workoutString?: Attribute;
  devicestring?: Attribute;
  goal?: Attribute;
}

/** The part of `UserStore` that holds attributes, habits, experiments and the chapters of the academy. */
export abstract class ProgrammeFields extends Store<typeof UserActions> {
  private programme = empty();

  protected resetProgramme(): void {
    this.programme = empty();
  }

  onReceiveAttributes({ userId, attributes, written = false }: AttributesPayload) {
    this.programme.attributesLoaded = true;
    if (!userId || !attributes) return;
    if (!written) this.programme.attributeListsArrived.add(userId);
    for (const attribute of attributes) this.addAttributeForUser(userId, attribute, written);
  }
  /** Responses may arrive out of order, so a record replaces the stored one of the same slug only if it is newer. */
  private addAttributeForUser(userId: string, attribute: Attribute, written: boolean): void {
    if (!attribute.slug) return;
    const ofUser = this.programme.attributes[userId] ?? createDictionary<Attribute>();
    this.programme.attributes[userId] = ofUser;
    const existing = ofUser[attribute.slug];
    // The back end's times are whole seconds. If two writes have the same time, the one whose response arrives last counts
    // as newer.
    const newer = written
      ? (attribute.createdTime?.unix() ?? 0) >= (existing?.createdTime?.unix() ?? 0)
      : (attribute.createdTime?.valueOf() ?? 0) > (existing?.createdTime?.valueOf() ?? 0);
    if (!existing || newer) ofUser[attribute.slug] = attribute;
  }
  onReceiveAcademyChapters(chapters: AcademyChapter[] | undefined) {
    if (chapters) this.programme.chapters = chapters;
  }
  onReceiveBenefits(benefits: Benefit[]) {
    this.programme.benefits = benefits;
  }
  onReceiveHabits({ benefitId, habits }: { benefitId: string; habits: Habit[] }) {
    this.programme.habitsByBenefit[benefitId] = habits;
    for (const habit of habits) if (habit.id) this.programme.habitsById[habit.id] = habit;
  }
  onReceiveReviews({ habitId, reviews }: { habitId: string; reviews: HabitReview[] }) {
    this.programme.reviewsByHabit[habitId] = reviews;
  }
  onReceiveExperiments({ userId, experiments, days }: ExperimentsPayload) {
    if (!userId) return;
    const [from, to] = days ?? [];
    // Whether an experiment began within the requested days. If it is missing in the response, it was cancelled on another
    // device, and is removed here too. The first and the last requested day are left out: in the back end's time zone, the
    // experiment may have begun a day earlier or later, outside the range.
    const isInRange = (id: string) => {
      const begun = this.getExperimentById(id).startTime?.dayKey();
      return from && to && begun && begun > from && begun < to;
    };
    const ids = new Set(this.programme.experimentIdsByUser[userId]?.filter((id) => !isInRange(id)));
    for (const experiment of experiments) {
      if (!experiment.id) continue;
      this.programme.experimentsById[experiment.id] = experiment;
      ids.add(experiment.id);
    }
    this.programme.experimentIdsByUser[userId] = [...ids];
  }
  onReceiveUnshared({ userId, topics }: HiddenTopics) {
    if (!topics.includes('coaching')) return;
    delete this.programme.attributes[userId];
    this.programme.attributeListsArrived.delete(userId);
    for (const id of this.programme.experimentIdsByUser[userId] ?? []) delete this.programme.experimentsById[id];
    delete this.programme.experimentIdsByUser[userId];
  }
  /**
   * Searches the lists of all users, because a coach's store also has the experiments of clients. Only the lists change: a
   * screen that shows the experiment still needs its record.
   */
  onReceiveExperimentCancel({ experimentId }: { experimentId: string }) {
    const lists = this.programme.experimentIdsByUser;
    for (const owner of Object.keys(lists)) lists[owner] = lists[owner]?.filter((id) => id !== experimentId) ?? [];
  }

  getAttributesForUser(userId: string | undefined): Dictionary<Attribute> {
    return (userId ? this.programme.attributes[userId] : undefined) ?? createDictionary();
  }
  /** Whether the user's complete list has arrived. Until then, an attribute that is absent here may well exist. */
  hasAttributesOf(userId: string | undefined): boolean {
    return userId !== undefined && this.programme.attributeListsArrived.has(userId);
  }
  /**
   * True once attributes of any user have arrived, or a single one was written. Before writing, check `hasAttributesOf`
   * instead.
   */
  getAttributesLoaded(): boolean {
    return this.programme.attributesLoaded;
  }
  /** The user's choices in the product tour. */
  getTourStateForUser(userId: string | undefined): TourState {
    const { workouts, devices, x_goal: goal } = this.getAttributesForUser(userId);
    return {
      ...(workouts && { workoutString: workouts }),
      ...(devices && { devicestring: devices }),
      ...(goal && { goal }),
    };
  }

  getBenefits(): Benefit[] {
    return [...this.programme.benefits].sort((a, b) => (String(a.id) < String(b.id) ? -1 : 1));
  }
  getBenefitById(id: string | undefined): Benefit {
    return this.programme.benefits.findLast((benefit) => benefit.id === id) ?? {};
  }
  getHabitsForBenefit(benefitId: string | undefined): Habit[] | undefined {
    return benefitId ? this.programme.habitsByBenefit[benefitId] : undefined;
  }
  getReviewsForHabit(habitId: string | undefined): HabitReview[] | undefined {
    return habitId ? this.programme.reviewsByHabit[habitId] : undefined;
  }
  getHabitById(id: string | undefined): Habit | undefined {
    return id ? this.programme.habitsById[id] : undefined;
  }
  /** The earliest first. */
  getExperiments(userId: string | undefined): Experiment[] {
    const ids = (userId ? this.programme.experimentIdsByUser[userId] : undefined) ?? [];
    return ids
      .map((id) => this.getExperimentById(id))
      .sort((a, b) => (a.startTime?.valueOf() ?? 0) - (b.startTime?.valueOf() ?? 0));
  }
  getExperimentById(id: string | undefined): Experiment {
    return (id ? this.programme.experimentsById[id] : undefined) ?? {};
  }

  /** Returns the viewer's chapters, whichever user is passed. */
  getAcademy(_userId?: string): AcademyChapter[] {
    return addChapterIcons(this.programme.chapters);
  }
  getChapterInfo(slug: string | undefined, userId?: string): AcademyChapter {
    return findChapter(this.getAcademy(userId), slug);
  }
  getChapterInsight(slug: string | undefined, number: number | undefined, userId?: string): ChapterInsight {
    return findChapterInsight(this.getAcademy(userId), slug, number);
  }
  getXRoadmap(userId: string | undefined): Roadmap {
    return coachingRoadmap(this.getAttributesForUser(userId), this.getAcademy(userId));
  }
  getChapterStatus(userId: string | undefined, slug: string | undefined): ChapterStatus {
    return chapterStatus(this.getAttributesForUser(userId), slug);
  }
}
