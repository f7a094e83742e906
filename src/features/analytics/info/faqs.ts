/*
 * Holds the questions and answers that the setup tab shows below or above the screenshots. Two
 * helpers keep the table compact: one builds an entry, the other leaves out what applies only to
 * iOS. The platform is checked while the table is built, so each list is fixed once the module has
 * loaded. The items refer to the lists by key, and some lists serve more than one item.
 */
import { isIos } from '@/platform/os';
import type { Faq } from './item';

/**
 * Every argument after the question becomes a paragraph of its own in the answer, so split the
 * text into arguments where a new paragraph should start. Without any, the entry would show its
 * question alone. Questions have to be unique within a list and paragraphs within an answer, as
 * the tab uses both as React keys; the same question in two different lists is fine.
 */
const faq = (question: string, ...answer: string[]): Faq => ({ question, answer });
/**
 * Returns a list of one or none, to be spread where the value belongs. This way nothing is left
 * behind on other platforms, where a plain condition would leave a `false` or `undefined` in the
 * list. It works for a whole entry as well as for a paragraph: the answer for `calories` has three
 * paragraphs on iOS and two elsewhere, and `sleep` has six questions on iOS and five elsewhere.
 * The argument is evaluated on every platform and merely dropped when it is not wanted.
 */
const onIos = <T>(only: T): T[] => (isIos ? [only] : []);

/**
 * The keys are not all names of items: `outdoors` is used by both `run` and `bike`, and `body` by
 * both `weight` and `bodyfat`, so a change to one of these lists shows up on two screens. Where
 * both platforms need a paragraph but with different words, as in `steps`, a conditional picks the
 * text instead of `onIos`.
 */
export const FAQS = {
  dna: [
    faq(
      'Where does the data come from?',
      'From a 23andMe data file that you upload on the website. It is the only format that is supported.',
    ),
    faq(
      'Where can I add it in the app?',
      'The file can only be uploaded on the website, through your Vuvid. Afterwards you can look at it in the app.',
    ),
    faq(
      'Will my information be secure?',
      'Your DNA is kept in your Vuvid, where nobody else can see it, not even your friends.',
      'Quorvel only shows harmless facts from it.',
      'You can delete it at any time with one tap.',
    ),
  ],
  outdoors: [
    ...onIos(
      faq(
        'Can you use the maps from Apple Watch?',
        'Yes, routes recorded by your watch show up as maps.',
        'Track with a workout app on your phone, the built-in Workout app or the Quorvel watch app.',
      ),
    ),
    faq(
      'I use another app to track my workouts, can you integrate with that one?',
      'There is no direct integration with every app, but all workouts that are saved to Apple Health are shown.',
      'Most apps can pass their workouts on, and syncing them is usually one switch in their settings.',
    ),
  ],
  weather: [
    faq(
      'How do I track weather?',
      'Weather is part of Places, so there is nothing more to set up.',
      'Each time you start a new visit, the temperature and the weather there are measured.',
    ),
  ],
  body: [
    faq(
      'Is the bodyfat information accurate?',
      'A single reading is not exact, but connected scales are reliable over time.',
      'Weigh yourself often. Even if the number is a little off, you can trust how fast it changes.',
    ),
  ],
  calories: [
    faq(
      'What app should I use?',
      'Any of the popular food trackers will do, as long as it syncs to Health.',
      'Water trackers work too: what you drink gets a card of its own.',
      ...onIos('Remember to enable the Apple Health sync in that app’s settings.'),
    ),
  ],
  meditation: [
    faq(
      'What app should I use?',
      'You don’t need one: log your time with the add button whenever you have meditated.',
      'Popular meditation apps sync through Apple Health, and so does the breathing app of your watch.',
    ),
  ],
  sleep: [
    faq('How can I track my sleep?', 'With Apple Health, an Oura ring, a Fitbit, or the built-in Dadez OV.'),
    faq(
      'What if I have multiple sleep trackers?',
      'Oura comes first, then Fitbit, then Apple Health. Quorvel’s own guess is used last.',
    ),
    faq(
      "My sleep from Oura isn't showing up",
      'Check that Oura is still connected. A night can take an hour or two to arrive after the ring has synced, so pull to refresh a little later.',
    ),
    ...onIos(
      faq(
        'How do I use Apple Health instead of Dadez OV?',
        'When both have a night for the same day, Apple Health always wins.',
        'Dadez OV only fills the gaps.',
      ),
    ),
    faq(
      'Do I need RescueTime to use the Dadez OV?',
      'It is not required, but recommended: knowing when you were at the computer makes the detection more accurate.',
    ),
    faq(
      'I was traveling earlier and now my sleep from the previous timezone is showing incorrectly.',
      'Your data is stored in UTC and shown in your current time zone, so days from before the trip can look shifted.',
    ),
  ],
  locations: [
    faq('Will Places kill my battery?', 'No. It generally uses less than 10% of your battery.'),
    faq(
      'Can I import my Moves history?',
      'Yes. Data from before July 2018 can be loaded from your Moves history file, through an outside import site.',
    ),
    faq(
      'Do I have to manually check in to places?',
      'You identify a new place once. Later visits are detected automatically.',
    ),
    faq(
      'What if I don’t want people to see where I am?',
      'Make your account friends-only and add no friends, and all of your data stays private.',
      'You can also move your location history to the Vuvid, which hides it from everybody else.',
    ),
    faq('What if I use Swarm also?', 'Places data wins. Your Swarm history fills the days without it.'),
  ],
  steps: [
    faq(
      'What if I don’t have any wearables?',
      'Steps still work: your phone counts them whenever you carry it.',
      isIos
        ? 'Quorvel reads the phone’s own step tracking through Apple Health.'
        : 'Connect Google Fit, and Quorvel reads them from there.',
    ),
    faq(
      'What happens if I have multiple sources?',
      'Only one is used, and you choose it in your settings. Apple Health is the default.',
    ),
  ],
  computer: [
    faq(
      'How do I set it up?',
      'Install RescueTime on your computer and connect it here.',
      'From then on it runs in the background, and your time shows up by itself.',
    ),
    faq(
      'What if I don’t want other people to see what apps and websites I am using?',
      'Move your computer data to the Vuvid.',
      'What is in there can only be seen by you.',
    ),
    faq(
      'What about usage on my phone?',
      'On iOS, apps cannot be tracked to the same level as on a computer.',
      'On Android, RescueTime tracks your app usage too.',
    ),
    faq(
      'It is wrongly saying that an app I use is unproductive',
      'What counts as productive is personal. Change the categories on RescueTime’s own site.',
    ),
  ],
  music: [
    faq(
      'Where does the data come from?',
      'Your music history comes from Lastfm, which collects what you play in other music services.',
      'Sign up there, then connect it above.',
    ),
    faq(
      "Lastfm is connected but my music isn't showing?",
      'First check that your Lastfm profile receives what you play.',
      'If your listening is hidden in its privacy settings, nothing can be synced.',
    ),
  ],
};
