export interface Practice {
  title: string;
  description: string;
  recommendation: string;
  tip: string;
  days: number;
  optional?: true;
  /** Can't be practised, only read once the chapter is finished. Locked insights come after all others. */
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
  /** Title, page of the website, and cover below `images/academy/covers/` of the media host. */
  guides: (readonly [title: string, page: string, cover: string])[];
  /** The insights in the order in which they are practised. */
  insights: Practice[];
}
