/*
 * Describes the customization options as plain data: titled sections whose rows each pair one
 * choice name with the options offered for it. A row's name must be a key of the object that
 * useChoices returns, so the compiler rejects a row for a setting that has no reader and writer
 * there. The compiler doesn't check the option values, which must match the strings that
 * useChoices compares and stores.
 */
import type { ChoiceName } from './useChoices';

export interface Option {
  /**
   * Has to be a string that useChoices can report for this setting, or the option can never equal
   * the current value. Boolean settings use 'true' and 'false': choosing 'true' in the hideWeight
   * row becomes the boolean true in `choose`.
   */
  value: string;
  label: string;
  swatch?: string;
  /**
   * Limits one option while the rest of its row stays general, as with 'places' among the default
   * tabs.
   */
  iosOnly?: boolean;
}

export interface ChoiceSection {
  title: string;
  subtitle: string;
  /**
   * Covers the section as a whole, title and subtitle included, which flags on its options would
   * not.
   */
  iosOnly?: boolean;
  /** A row of options for each choice. */
  rows: [choice: ChoiceName, ...options: Option[]][];
}

/**
 * `more` is spread last, so it adds a swatch or a platform flag, and would also replace the value
 * or label if it carried one.
 */
const option = (value: string, label: string, more?: Partial<Option>): Option => ({ value, label, ...more });

/**
 * 'auto' is also what useChoices reports when the stored text is not one it knows, while a choice
 * that can't be stored leaves 'dark'.
 */
export const COLOR_SCHEME_SECTION: ChoiceSection = {
  title: 'Background',
  subtitle: 'Choose your color scheme',
  rows: [
    [
      'color',
      option('light', 'Light', { swatch: '#ffffff' }),
      option('dark', 'Dark', { swatch: '#070e18' }),
      option('auto', 'Auto', { swatch: '#29befc' }),
    ],
  ],
};

/** These sections are below the visible part of the screen, so they are rendered a moment after the screen has opened. */
export const LOWER_SECTIONS: ChoiceSection[] = [
  {
    title: 'Training Wheels',
    subtitle: 'Show text labels and helper instructions across the app for learning all the features',
    rows: [['trainingWheels', option('on', 'Helpers On'), option('off', 'Pro Mode')]],
  },
  {
    title: 'Default Tab',
    subtitle: 'Which tab opens when you first open the app',
    rows: [
      [
        'landingTab',
        option('life', 'Auto'),
        option('places', 'Places', { iosOnly: true }),
        option('reports', 'Reports'),
        option('health', 'Health'),
        option('food', 'Food'),
      ],
    ],
  },
  {
    title: 'Tough Love',
    subtitle:
      'How strict do you want the Health Score grades and displays of information in the app? Warning: With this enabled, you may see low grades like D or F in your report cards!',
    rows: [['toughLove', option('no', 'Optimistic'), option('yes', 'Strict')]],
  },
  {
    title: 'Walking workouts',
    subtitle:
      'Count "outdoor walk" from Apple Watch as steps only (recommended for most people) or as part of your strength exercises? By default they are filtered so that your workout metrics are more accurate.',
    iosOnly: true,
    rows: [['walkingWorkouts', option('false', 'Steps only'), option('true', 'Full Workout')]],
  },
  {
    title: 'Places Accuracy',
    subtitle:
      'How detailed do you want your travel routes tracking? Extreme accuracy will use slightly more battery, but still a very low percentage (2-5%)',
    iosOnly: true,
    rows: [
      [
        'trackingMode',
        option('low_power', 'Minimal\u00a0Power, Good\u00a0Accuracy'),
        option('high_accuracy', 'Low Power, Extreme\u00a0Accuracy'),
      ],
    ],
  },
  {
    title: 'Hide features',
    subtitle: 'Some features can be minimized if you don’t feel ready to use them yet',
    rows: [
      ['hideWeight', option('false', 'Show Weight'), option('true', 'Less Weight')],
      ['hideCoach', option('false', 'Coach Tab'), option('true', 'Hide Coach')],
      ['food', option('camera', 'Food Tab'), option('off', 'Hide Food')],
      ['hidePlaces', option('false', 'Places Tab'), option('true', 'Hide Places')],
      ['hideScore', option('false', 'Score Tab'), option('true', 'Hide Score')],
    ],
  },
];
