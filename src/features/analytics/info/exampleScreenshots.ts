/*
 * Builds the table of captioned screenshots from which the items take their `examples`. The small
 * helpers turn bare paths into the pairs of path and shape that the setup tab draws, so that the
 * table itself stays short. Groups and images appear on screen in the order in which they are
 * written here.
 */
import type { ExampleScreenshots } from './item';

/**
 * The pair of path and shape, derived from the interface so that a change there is checked against
 * the helpers here.
 */
type Image = ExampleScreenshots['images'][number];

/**
 * Marks an image as less tall than a square one. The shape name selects the style that sets the
 * height, so the choice should fit the proportions of the picture: it is drawn with `cover`, which
 * fills the frame and cuts off what sticks out.
 */
const wide = (path: string): Image => [path, 'wide'];
/**
 * The flattest shape: its height is 0.4 of the base width in the setup tab's sheet, where `wide`
 * has 0.66.
 */
const veryWide = (path: string): Image => [path, 'veryWide'];
/**
 * A bare string becomes a square image, and a pair made by `wide` or `veryWide` passes through as
 * it is, so both can be mixed in one call. For example, `example('See chromosomes in Vuvid',
 * 'help/dna.jpg', wide('help/dna2.png'))` gives the images `['help/dna.jpg', 'square']` and
 * `['help/dna2.png', 'wide']`. Keep captions unique within one kind of data and paths unique
 * within one call, since both become React keys. The same path may be used again under another
 * caption.
 */
const example = (caption: string, ...images: (string | Image)[]): ExampleScreenshots => ({
  caption,
  images: images.map((image) => (typeof image === 'string' ? [image, 'square'] : image)),
});

/** Screenshots that show what the app makes of each kind of data, below `images/tarrow/` of the media host. */
export const EXAMPLE_SCREENSHOTS = {
  run: [
    example(
      'Share beautiful cards of your runs',
      'screenshots/cards/avatar.jpg',
      'screenshots/cards/daycard_heart.jpg',
    ),
    example('You can add photos to personalize and remember your workouts!', 'help/run1.jpg', 'help/run2.jpg'),
    example('Share fun visualizations', 'help/run10.jpg', 'help/run13.jpg'),
    example('Beautiful maps of your route', 'help/run16.jpg', 'help/run14.jpg'),
    example(
      'See great reports on the website',
      veryWide('help/run-annual.jpg'),
      veryWide('help/run-donuts.jpg'),
      wide('help/sport-lowres.png'),
    ),
  ],
  gym: [
    example('See your heart rate at the gym', 'help/workouts1.jpg'),
    example('Add photos to personalize', 'help/workouts7.jpg'),
    example('Share fun visualizations', 'help/workouts5.jpg', 'help/workouts6.jpg'),
    example('See reports of your week', 'help/workouts8.jpg', 'help/workouts3.jpg', 'help/workouts9.jpg'),
    example('See more details on the website', wide('help/fitness.jpg')),
  ],
  bike: [
    example(
      'Add photos to personalize and share beautiful cards every ride',
      'help/bike6.jpg',
      'help/bike4.jpg',
      'help/bike5.jpg',
      'help/bike1.jpg',
    ),
    example('See special maps of your route', 'help/bike7.jpg', 'help/bike12.jpg', 'help/bike8.jpg'),
    example('Fun visualizations of your workout', 'help/bike11.jpg'),
    example('See your history on the website', wide('help/fitness.jpg'), wide('help/moves-sport.jpg')),
  ],
  locations: [
    example(
      'See where you walk & spend time',
      'screenshots/cards/monthcard_steps2.jpg',
      'screenshots/cards/weekcard_motion.jpg',
    ),
    example(
      'Especially great for traveling!',
      'screenshots/cards/monthcard_rome.jpg',
      'screenshots/cards/monthcard_motion.jpg',
    ),
    example('What do you see on the Quorvel website?', wide('help/moves-zero.jpg'), wide('help/places.jpg')),
  ],
  steps: [
    example('Examples from the app', 'screenshots/cards/daycard_photo2.jpg', 'screenshots/cards/weekcard_motion.jpg'),
    example('Compete with your friends', 'help/leaderboard.jpg'),
    example('What do you see on the Quorvel website?', wide('help/sport-lowres.png')),
  ],
  heart: [
    example('Examples from the app', 'screenshots/cards/daycard_photo2.jpg', 'screenshots/cards/daycard_heart.jpg'),
    example('What do you get on the Quorvel website?', wide('help/helix-heart.jpg')),
  ],
  meditation: [example('Reports in the app', 'help/med.jpg')],
  bodyfat: [
    example('Reports in the app', 'screenshots/cards/bodyfat.jpg', 'screenshots/cards/helix_weight.jpg'),
    example('What do you get on the Quorvel website?', wide('help/weight-helix.jpg')),
  ],
  weight: [
    example('Reports in the app', 'screenshots/cards/monthcard_weight.jpg', 'screenshots/cards/helix_weight.jpg'),
    example('What do you get on the Quorvel website?', wide('help/weight-helix.jpg')),
  ],
  calories: [example('Reports in the app', 'screenshots/cards/meals.jpg', 'help/water.jpg')],
  computer: [
    example(
      'See when you were productive',
      'screenshots/cards/daycard_computer.jpg',
      'help/computer-mindmap.jpg',
      'screenshots/cards/weekcard_report.png',
    ),
  ],
  music: [
    example('Reports in the app', 'help/computer-mindmap.jpg'),
    example('Latest songs on your profile', 'help/music-zero.jpg'),
    example('Music history in Annual Report', wide('help/music-report-list.jpg'), wide('help/music-report.jpg')),
  ],
  sleep: [
    example(
      'See your sleep in the app',
      'screenshots/cards/daycard_sleep.jpg',
      'screenshots/cards/helix_3.jpg',
      'screenshots/cards/weekcard_sleep.jpg',
      'screenshots/cards/monthcard_sleep.jpg',
    ),
    example('Detailed reports on website', wide('help/brain.jpg'), wide('help/helix-heart.jpg')),
  ],
  dna: [example('See chromosomes in Vuvid', 'help/dna.jpg', wide('help/dna2.png'))],
};
