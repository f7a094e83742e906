/** All layouts that a card can show, grouped by the `LayoutGroup` that draws them. */
export const layoutKeys = {
  overview: ['cards'],
  helix: ['helix'],
  brain: ['computer1', 'computer2', 'computer_photo', 'mindfulness', 'sleep'],
  heart: ['heart_latest', 'heart1', 'heart_stacked', 'bp'],
  core: [
    ...['weight_latest', 'helix_weight', 'glucose', 'water'],
    ...['weight30', 'weight90', 'weight365', 'bodyfat30', 'bodyfat90', 'bodyfat365'],
  ],
  fitness: [
    ...['steps1', 'steps2', 'steps2_global', 'steps2_tighten', 'steps_photo', 'leaderboard', 'challenge'],
    ...['timesince_run', 'timesince_bike', 'timesince_gym'],
  ],
  places: ['timeline', 'map1', 'map2', 'map3', 'map3_global', 'map3_tighten'],
  goals: ['goals'],

  /** Layouts that show one workout of the card's period. The card's `id` is the id of that workout. */
  workouts: ['heartgym', 'heartrun', 'runmap', 'bikemap'],
  lists: ['running_list', 'cycling_list', 'gyms_list'],
  routes: ['running_map', 'cycling_map'],
  /** The city that the card's `id` names. */
  cities: ['city_cluster'],

  event: [
    ...['sport_stats', 'sport_map1', 'sport_map2', 'sport_map3', 'sport_cardio', 'sport_zones', 'sport_elevation'],
    ...['sport_photo1', 'sport_photo2', 'sport_photo3', 'sport_photo4'],
    ...['sport_donuts', 'sport_cookies', 'sport_pizza'],
  ],
  week: [
    ...['week', 'sleep_week', 'mindfulness_week', 'steps_week', 'mindmap_week', 'computer_week', 'heart_week'],
    ...['mood_week', 'glucose_week', 'ketones_week', 'weight_week', 'bodyfat_week'],
    ...['map1_week', 'map2_week', 'map3_week', 'map3_week_global', 'map3_week_tighten'],
  ],
  month: [
    ...['month', 'weeks_month', 'sleep_month', 'steps_month', 'computer_month', 'cardio', 'mood_month'],
    ...['heart_month', 'weight_month', 'bodyfat_month'],
    ...['map1_month', 'map1_month_global', 'map1_month_tighten'],
    ...['map2_month', 'map2_month_global', 'map2_month_tighten'],
    ...['map3_month', 'map3_month_global', 'map3_month_tighten'],
  ],
  year: [
    ...['year', 'awards_runs', 'awards_bikes', 'donuts_runs', 'donuts_bikes', 'steps_year', 'world_year'],
    ...['steps_calendar', 'running_calendar', 'cycling_calendar', 'gyms_calendar', 'computer_calendar'],
    ...['computer_year', 'computer_year_apps', 'computer_year_apps_productive'],
    ...['weight_year', 'bodyfat_year', 'weight_bodyfat_year'],
  ],
} as const;

/**
 * A new group name has to be added to the table in `layoutGroups.ts` too, because that is a record
 * over all these names and doesn't compile with one missing.
 */
export type LayoutGroupName = keyof typeof layoutKeys;
/**
 * Yields the literal keys of a group, which works only because `layoutKeys` is declared `as
 * const`; otherwise this would be plain `string`. `LayoutGroup` demands a drawing for each of
 * them, so a key added to a list above has to be drawn before the code compiles.
 */
export type LayoutOf<Name extends LayoutGroupName> = (typeof layoutKeys)[Name][number];
/**
 * The union over all groups: `LayoutOf` distributes the lookup when it is given several names.
 */
export type LayoutKey = LayoutOf<LayoutGroupName>;

/**
 * The lists are already flat, since their parts are spread, so flattening by one level is enough.
 * The element type is `unknown` because `has` would otherwise refuse an unchecked value. A set
 * also doesn't match inherited names such as `toString`, as a lookup with `in` on an object would.
 */
const known: ReadonlySet<unknown> = new Set(Object.values(layoutKeys).flat());

/** For keys that come from a link or another screen. */
export const isLayoutKey = (key: unknown): key is LayoutKey => known.has(key);
