import type { Family } from '../family';
import { ComputerOverPhoto, ComputerPhoto, computerPages, ProductiveTime, TopApps } from './computer';
import { Meditation, MeditationScene, meditationPage } from './mindfulness';
import { Bedroom, Sleep } from './sleep';

/** The mind: time at the computer, meditation and sleep. */
export const brain: Family<'brain'> = {
  drawings: {
    computer1: { Face: ProductiveTime },
    computer2: { Face: TopApps },
    computer_photo: { Ground: ComputerPhoto, Face: ComputerOverPhoto },
    mindfulness: { Ground: MeditationScene, Face: Meditation },
    sleep: { Ground: Bedroom, Face: Sleep },
  },
  pages: (card) => [...computerPages(card), meditationPage(card)],
};
