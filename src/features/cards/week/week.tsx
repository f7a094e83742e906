import type { Card, Family } from '../family';
import { HexBackground, Scene } from '../parts/backgrounds';
import { placeMaps } from '../parts/placeMaps';
import { BestPhoto, Report } from '../range/report';
import { weightChart, weightPage } from '../range/weights';
import { dateRange } from '../texts/figures';
import { acrossPages, Blood, ComputerWeek, MoodWeek } from './across';
import { HeartWeek, MindMap, rowPages, StepsWeek } from './dayRows';
import { MeditationWeek, SleepWeek } from './spells';
import { WeekHexCells } from './WeekHexCells';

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

const maps = placeMaps(['map1_week', 'map2_week', 'map3_week', 'map3_week_global', 'map3_week_tighten']);

export const week: Family<'week'> = {
  drawings: {
    week: { Ground: BestPhoto, Face: WeekReport },
    sleep_week: { Face: SleepWeek },
    mindfulness_week: { Face: MeditationWeek },
    steps_week: { Ground: () => <Scene name="backgrounds/glow.jpg" />, Face: StepsWeek },
    mindmap_week: { Ground: HexBackground, Face: MindMap },
    heart_week: { Ground: HexBackground, Face: HeartWeek },
    computer_week: { Face: ComputerWeek },
    mood_week: { Face: MoodWeek },
    glucose_week: { Face: Blood },
    ketones_week: { Face: Blood },
    weight_week: weightChart,
    bodyfat_week: weightChart,
    ...maps.drawings,
  },
  pages: (card) => [
    ...rowPages(card),
    ...acrossPages(card),
    ...maps.pages(card),
    weightPage(card, 'weight_week'),
    weightPage(card, 'bodyfat_week', '?bodyfat=on'),
  ],
};
