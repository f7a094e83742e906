export interface ChapterInsight {
  title: string;
  description: string;
  recommendation: string;
  tip: string;
  days: number;
  optional?: true;
  /**
   * Set for insights that are not practised: the app shows them only after the user has finished the chapter. They come
   * last in `insights`.
   */
  locked?: true;
}

export interface Chapter {
  /** The app chooses one of its own pictures by this slug: see `getAcademyIconImage`. The `icon` below is an emoji. */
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
