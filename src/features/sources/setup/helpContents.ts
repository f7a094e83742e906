/*
 * Supplies the help shown beside the kinds of data: for each topic an icon, an optional title and
 * a list of paragraphs, pictures and questions. It is plain data, built once when the module
 * loads. The rows in kinds.ts pick an entry by its topic, and several rows may share one. The
 * elements carry no tag, so a reader tells them apart by shape: first a string, then an object
 * with `picture` or with `question`.
 */
import type { PictureName } from '@/pictures';

/**
 * These names are both the keys of `HELP_CONTENTS` and the values of `help` in the rows of
 * kinds.ts. A topic is broader than a kind of data: run, bike and gym all point to 'workout', and
 * weather points to 'location'.
 */
export type HelpTopic = 'sleep' | 'workout' | 'computer' | 'meditation' | 'weight' | 'location';

/**
 * Names without dimensions: the code that draws a picture has to give each one its measures, so a
 * new name needs a case there too.
 */
export type ScreenshotSize = 'screenshot' | 'screenshotWide' | 'screenshotVeryWide';

/** A string is a paragraph. `picture` is a path on the media host. */
export type HelpElement = string | { picture: string; size: ScreenshotSize } | { question: string; answer: string[] };

export interface HelpContent {
  /**
   * Checked against the known picture names, unlike `picture` in an element, which is any string:
   * a misspelt path there still compiles.
   */
  icon: PictureName;
  /**
   * The meditation topic has none, so a reader must cope with undefined.
   */
  title?: string;
  /**
   * The order is the reading order, and pictures mostly follow the paragraph they illustrate, so
   * move them together. Short lines such as 'See overall work patterns' are ordinary strings, and
   * nothing in the data marks them as headings.
   */
  elements: HelpElement[];
}

/**
 * Takes the file name with its extension, because the cards are not all of one format:
 * `card('helix_3.jpg')` gives 'images/tarrow/screenshots/cards/helix_3.jpg', while the weekly
 * report is a .png.
 */
const card = (file: string): HelpElement => ({
  picture: `images/tarrow/screenshots/cards/${file}`,
  size: 'screenshot',
});
/**
 * Like `card`, but for another folder and with a choice of size: `help('run1.jpg')` gives
 * 'images/tarrow/help/run1.jpg' as a 'screenshot'. Pictures outside both folders are written out
 * in full in the table.
 */
const help = (file: string, size: ScreenshotSize = 'screenshot'): HelpElement => ({
  picture: `images/tarrow/help/${file}`,
  size,
});
/**
 * The computer and location topics hold this same object, so changing it in place would change
 * both. It and the two functions above must stay above the table, which uses them while the module
 * loads.
 */
const BOOK: HelpElement = { picture: 'images/tour/screenshots/book.jpg', size: 'screenshotVeryWide' };

export const HELP_CONTENTS: Record<HelpTopic, HelpContent> = {
  sleep: {
    icon: 'icons/icon_sleep.png',
    title: 'Tracking sleep',
    elements: [
      'Dadez OV measures your sleep automatically every night. Review it the next day to see how the night went, and to make the times more accurate.',
      'Detection is fully automatic. In the morning, just press "Save" in the app, or correct the times.',
      card('daycard_sleep.jpg'),
      'Your sleep patterns are learned from your heart rate, steps, computer use, location and more. Your phone alone works; for the best accuracy, wear a heart rate monitor such as an Apple Watch or a Fitbit at night.',
      card('helix_3.jpg'),
      card('weekcard_sleep.jpg'),
      card('monthcard_sleep.jpg'),
      'Detailed reports on website',
      help('brain.jpg', 'screenshotWide'),
      help('helix-heart.jpg', 'screenshotWide'),
    ],
  },
  workout: {
    icon: 'icons/icon_weights.png',
    title: 'Tracking your\u00a0workouts',
    elements: [
      'Add photos to make a workout your own and share it with friends, from a marathon to a long bike ride.',
      help('run1.jpg'),
      help('run2.jpg'),
      'Share fun visualizations, such as the calories you burnt counted in foods.',
      help('workouts5.jpg'),
      help('run10.jpg'),
      'Get beautiful maps of your routes, even if you didn’t take any photos.',
      help('run16.jpg'),
      help('workouts9.jpg'),
      help('run14.jpg'),
      'See your heart rate for the gym, yoga and many other workouts too.',
      help('workouts1.jpg'),
      help('workouts7.jpg'),
      'Regular workouts add up to an overview of your whole week’s fitness.',
      help('workouts8.jpg'),
      help('workouts3.jpg'),
    ],
  },
  computer: {
    icon: 'icons/icon_computer.png',
    title: 'Set up your computer',
    elements: [
      'Quorvel works with RescueTime, a program for your computer, to track what you do online: how productive your day was, what you worked on, and how long you spent on social media.',
      card('daycard_computer.jpg'),
      card('daycard_comp2.jpg'),
      'RescueTime is free. Once it is set up, your latest computer activity shows in the app beside everything else you do.',
      card('weekcard_report.png'),
      'Go deeper with the advanced computer reports',
      help('computer-mindmap.jpg'),
      help('computer_week.jpg'),
      help('computer_month.jpg'),
      'Review your data in the app at any time. At the end of the year you can also order a hardcover book of your reports, with maps and highlights.',
      BOOK,
      'More stats on the website',
      help('helix-brain.jpg', 'screenshotWide'),
      {
        question: 'Can it track apps on my phone?',
        answer: [
          'On iOS, only your computer is tracked. On Android you can install RescueTime on your phone to add the apps that you use there.',
        ],
      },
    ],
  },
  meditation: {
    icon: 'icons/icon_brain.png',
    elements: [
      'The meditation apps Headspace and Calm work with Quorvel: their mindful minutes are synced through Apple Health (HealthKit).',
      help('med.jpg'),
      'Without such an app, enter a meditation afterwards with its start and stop times, just as you would a workout.',
      'Track your mood easily, and in detail',
      { picture: 'images/tour/screenshots/mood.jpg', size: 'screenshotWide' },
      'Go to yoga & track your workouts',
      help('workouts1.jpg'),
      'See overall work patterns',
      help('computer-mindmap.jpg'),
      'See music you listen to on your profile',
      help('music-zero.jpg'),
    ],
  },
  weight: {
    icon: 'icons/icon_scale.png',
    title: 'Weight & bodyfat',
    elements: [
      { picture: 'images/store/products/fitbit-aria-a.jpg', size: 'screenshotWide' },
      'Weight and bodyfat come from most popular Wi-Fi scales through the Fitbit or Nokia integrations, or from Apple Health.',
      card('monthcard_weight.jpg'),
      'Weighing yourself every day gives the most detail. Without a Wi-Fi scale, you can enter your measurements by hand.',
      card('helix_weight.jpg'),
      'Additional details on Quorvel\u00a0website',
      help('weight-helix.jpg', 'screenshotWide'),
    ],
  },
  location: {
    icon: 'icons/icon_location.png',
    title: 'Tracking places & travel',
    elements: [
      'The Quorvel app can now track visits and travels automatically.',
      card('weekcard_motion.jpg'),
      'If you have used Swarm or Moves, connect them to see the older history of your places too.',
      card('monthcard_steps2.jpg'),
      'When you travel to new cities, you can see their maps in the app.',
      card('monthcard_rome.jpg'),
      card('monthcard_motion.jpg'),
      'Beyond the app, you can order a hardcover book of your reports at the end of the year, with maps and highlights.',
      BOOK,
      help('moves-identify.jpg', 'screenshotVeryWide'),
      'Your profile on the Quorvel website shows your location too: where you are now, and a growing timeline of your life.',
      help('moves-zero.jpg', 'screenshotWide'),
      {
        question: 'What if I don’t want people to see where\u00a0I\u00a0am?',
        answer: [
          'With your account set to friends only, only the friends you add can see your locations, so add only people you trust.',
          'Vuvid hides your location history from everyone but you.',
        ],
      },
      {
        question: 'Will it use all my battery?',
        answer: [
          'No. Depending on your daily routine, places tracking usually takes about 5 to 10 percent of what your phone uses, and gives you useful data in return.',
        ],
      },
      {
        question: 'Do I have to manually check in to places?',
        answer: [
          'Identify your important places once. Later visits to the same place, such as your home or office, are recognized by themselves. Identifying can wait until later in the day.',
        ],
      },
    ],
  },
};
