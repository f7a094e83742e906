/*
 * Gathers the layouts of a week into one table of drawings and one list of web pages. A layout
 * whose chart is a web page needs an entry in both, under the same name, since the drawing holds
 * only what surrounds the chart.
 */
import type { Card, LayoutGroup } from '../layoutGroup';
import { HexagonBackground, Scene } from '../parts/backgrounds';
import { placeMaps } from '../parts/placeMaps';
import { BestPhoto, Report } from '../range/report';
import { weightChart, weightWebPage } from '../range/weights';
import { dateRange } from '../texts/figures';
import { BloodWeek, ComputerWeek, MoodWeek, weekdayColumnWebPages } from './across';
import { HeartWeek, MindMap, StepsWeek, weekdayRowWebPages } from './dayRows';
import { MeditationWeek, SleepWeek } from './spells';
import { WeekHexCells } from './WeekHexCells';

/**
 * The heading is the card's own title or, if that is missing or empty, the range of dates.
 * `Report` supplies the press handler through the function child, and the cells pass it on.
 */
const WeekReport = (card: Card) => (
  <Report card={card} title={(card.title || dateRange(card)).toUpperCase()}>
    {(handleDayPress) => (
      <WeekHexCells
        days={card.days ?? []}
        stepsWeek={card.stepsData}
        heartWeek={card.heartData}
        handleDayPress={handleDayPress}
      />
    )}
  </Report>
);

/**
 * Drawings and web pages of the maps come from this one list of names, so a new map is added here
 * alone.
 */
const maps = placeMaps(['map1_week', 'map2_week', 'map3_week', 'map3_week_global', 'map3_week_tighten']);

/**
 * Glucose and ketones share a component that tells them apart by the card's layout. The maps are
 * spread last and would replace an earlier drawing of the same name.
 */
export const weekLayouts: LayoutGroup<'week'> = {
  drawings: {
    week: { Background: BestPhoto, Foreground: WeekReport },
    sleep_week: { Foreground: SleepWeek },
    mindfulness_week: { Foreground: MeditationWeek },
    steps_week: { Background: () => <Scene name="backgrounds/glow.jpg" />, Foreground: StepsWeek },
    mindmap_week: { Background: HexagonBackground, Foreground: MindMap },
    heart_week: { Background: HexagonBackground, Foreground: HeartWeek },
    computer_week: { Foreground: ComputerWeek },
    mood_week: { Foreground: MoodWeek },
    glucose_week: { Foreground: BloodWeek },
    ketones_week: { Foreground: BloodWeek },
    weight_week: weightChart,
    bodyfat_week: weightChart,
    ...maps.drawings,
  },
  // Built anew for each card, because addresses and the presence of some pages depend on its data.
  // Entries may be falsy, for instance the heart rate week of a card without `heart`.
  pages: (card) => [
    ...weekdayRowWebPages(card),
    ...weekdayColumnWebPages(card),
    ...maps.pages(card),
    weightWebPage(card, 'weight_week'),
    weightWebPage(card, 'bodyfat_week', '?bodyfat=on'),
  ],
};
