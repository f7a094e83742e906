/*
 * Turns the raw academy chapters and the user's attributes into what the app shows: chapters with
 * icons, the status of a chapter, and the steps of the coaching roadmap. Chapters are looked up by
 * slug in one place, which the insights and roadmap titles share. Nothing is kept here between
 * calls, but some functions write into the objects they are given.
 */
import type { Dictionary } from '@/core/dictionary';
import { getAcademyIconImage } from '@/core/text/tables/academy';
import { fromUnix } from '@/core/time';
import type { AcademyChapter, Attribute, ChapterInsight, ChapterStatus, Roadmap, RoadmapEntry } from '../records';

type Attributes = Dictionary<Attribute>;

const STEPS = 16;
const SECTION_ICONS = new Map([
  ['Resistance', '🏋️‍♀️'],
  ['Nutrition', '🥑'],
  ['Mind', '🧠'],
  ['Exercise', '👟'],
  ['Longevity', '🧬'],
]);
const iconOf = (section: string, title: string) => (title === 'Sleep' ? '🌙' : SECTION_ICONS.get(section));

export function addChapterIcons(chapters: AcademyChapter[]): AcademyChapter[] {
  // A set `iconImage` marks a chapter as done, so repeated calls are cheap. Both images are set
  // together on the caller's own objects.
  for (const chapter of chapters) {
    if (chapter.iconImage) continue;
    chapter.iconImage = getAcademyIconImage(chapter.slug, false);
    chapter.iconImageGrey = getAcademyIconImage(chapter.slug, true);
  }
  return chapters;
}

export function findChapter(chapters: AcademyChapter[], slug: string | undefined): AcademyChapter {
  // Of chapters with the same slug, the last wins. An unknown slug gives a new empty object, so
  // callers can read its fields without a check.
  return chapters.findLast((chapter) => chapter.slug === slug) ?? {};
}

/**
 * Finds an insight of a chapter by its number, and sets `chapterInfo` on the stored insight, not on a copy. If the insight
 * is unknown, returns an object with only `chapterInfo`.
 */
export function findChapterInsight(chapters: AcademyChapter[], slug?: string, number?: number): ChapterInsight {
  const chapter = findChapter(chapters, slug);
  const insight = chapter.insights?.findLast((candidate) => candidate.number === number) ?? {};
  insight.chapterInfo = chapter;
  return insight;
}

export function chapterStatus(attributes: Attributes, slug: string | undefined): ChapterStatus {
  const finished = attributes[`${slug}_finished`]?.value;
  return {
    current: slug !== undefined && attributes.roadmap_chapter?.value === slug,
    finished,
    finishedTime: finished ? fromUnix(Number.parseInt(finished, 10)) : false,
    unlocked: true,
  };
}

/** The title of a roadmap step is either "academy_" with the slug of a chapter, or "Section > Title". */
function readTitle(rawTitle: string, chapters: AcademyChapter[]) {
  if (rawTitle.startsWith('academy_')) {
    const academyChapter = findChapter(chapters, rawTitle.slice('academy_'.length));
    const title = academyChapter.longTitle ?? '';
    return { section: '', title, academyChapter, icon: academyChapter.icon || iconOf('', title) };
  }
  // "Mind > Sleep" gives the section "Mind" and the title "Sleep", with the moon, because the
  // title goes before the section. Without " > ", both stay empty.
  const [first = '', name] = rawTitle.split(' > ');
  const [section, title] = name === undefined ? ['', ''] : [first, name];
  return { section, title, academyChapter: false as const, icon: iconOf(section, title) };
}

export function coachingRoadmap(attributes: Attributes, chapters: AcademyChapter[]): Roadmap {
  // Without a current chapter this is NaN. Every comparison below is then false, so no step is
  // finished or current. With "3", steps 1 and 2 are finished and 3 is current.
  const currentChapterNumber = Number.parseInt(attributes.current_chapter?.value ?? '', 10);
  const entries: RoadmapEntry[] = [];
  for (let n = 1; n <= STEPS; n++) {
    const attribute = attributes[`xm_${n}`];
    if (!attribute?.title) continue;
    entries.push({
      n,
      attribute,
      rawTitle: attribute.title,
      ...readTitle(attribute.title, chapters),
      finished: currentChapterNumber > n,
      description: attribute.value,
      current: n === currentChapterNumber,
    });
  }
  return { chapters: entries, current: entries.find((entry) => entry.current) ?? {}, currentChapterNumber };
}
