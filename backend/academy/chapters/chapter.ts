export interface ChapterInsight {
  title: string;
  description: string;
  recommendation: string;
  tip: string;
  days: number;
  optional?: true;
  /** Set for insights that can't be practised, only read once the chapter is finished. They come after all others. */
  locked?: true;
}

export interface Chapter {
  /** The app has an icon for each slug. */
  slug: string;
  title: string;
  longTitle: string;
  subtitle: string;
  intro: string;
  color: 'blue' | 'green' | 'purple' | 'orange' | 'yellow' | 'grey';
  icon: string;
  /** The articles of the chapter. The cover is a file below `images/academy/covers/` of the media host. */
  guides: (readonly [title: string, page: string, cover: string])[];
  /** The chapter's insights: pieces of advice, each of which is practised for some days before the next one. */
  insights: ChapterInsight[];
}
