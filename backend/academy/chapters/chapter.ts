export interface Practice {
  title: string;
  description: string;
  recommendation: string;
  tip: string;
  days: number;
  optional?: true;
  /** Not practised: it shows once the chapter is finished, and stands after all others. */
  locked?: true;
}

export interface Chapter {
  /** The app has an icon for each of these. */
  slug: string;
  title: string;
  longTitle: string;
  subtitle: string;
  intro: string;
  color: 'blue' | 'green' | 'purple' | 'orange' | 'yellow' | 'grey';
  icon: string;
  /** Title, page of the website, and cover below the media host's `images/academy/covers/`. */
  guides: (readonly [title: string, page: string, cover: string])[];
  /** In the order in which they are practised. */
  insights: Practice[];
}
