/*
 * Gathers the layouts of three sibling modules under the keys by which a card selects them, and
 * joins their web pages into one list.
 */
import type { LayoutGroup } from '../layoutGroup';
import { ComputerOverPhoto, ComputerPhoto, computerWebPages, ProductiveTime, TopApps } from './computer';
import { Meditation, MeditationScene, meditationWebPage } from './mindfulness';
import { BedroomBackground, Sleep } from './sleep';

/** The layouts about the mind: time at the computer, meditation and sleep. */
export const brainLayouts: LayoutGroup<'brain'> = {
  drawings: {
    computer1: { Foreground: ProductiveTime },
    computer2: { Foreground: TopApps },
    computer_photo: { Background: ComputerPhoto, Foreground: ComputerOverPhoto },
    mindfulness: { Background: MeditationScene, Foreground: Meditation },
    sleep: { Background: BedroomBackground, Foreground: Sleep },
  },
  // The computer module returns a list, which is spread, while meditation adds a single entry.
  pages: (card) => [...computerWebPages(card), meditationWebPage(card)],
};
