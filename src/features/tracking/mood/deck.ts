import { MoodScoring } from '@/core/mood/MoodScoring';
import type { MoodAnswer, MoodScore } from '@/core/mood/records';

export interface MoodTrait {
  label: string;
  color: string;
  /** Whether the quick deck also has this trait. */
  q: boolean;
}

const [BLUE, RED, GREEN, TEAL, PURPLE, SLATE] = ['#0d4993', '#c03d33', '#29773b', '#1b9a94', '#7f40ab', '#615578'];

const COLORS = {
  Happy: BLUE,
  Cheerful: BLUE,
  Amused: BLUE,
  Sad: RED,
  Miserable: RED,
  Strong: GREEN,
  Energized: GREEN,
  Adventurous: GREEN,
  Tired: RED,
  Exhausted: RED,
  Friendly: TEAL,
  Social: TEAL,
  Loving: TEAL,
  Angry: PURPLE,
  Annoyed: PURPLE,
  Disappointed: PURPLE,
  Productive: SLATE,
  Carefree: GREEN,
  Peaceful: GREEN,
  Safe: TEAL,
  Nervous: PURPLE,
  Afraid: PURPLE,
  Tense: PURPLE,
  Confused: PURPLE,
  Confident: SLATE,
};
const QUICK = ['Happy', 'Amused', 'Sad', 'Energized', 'Tired', 'Friendly', 'Angry', 'Peaceful', 'Nervous'];

const TRAITS: MoodTrait[] = Object.entries(COLORS).map(([label, color]) => ({
  label,
  color,
  q: QUICK.includes(label),
}));

export interface Deck {
  /** The cards that are left, the top card first. */
  cards: MoodTrait[];
  doneCards: MoodTrait[];
  /** The answer to each trait, in the order of the first answers. A trait whose answer was undone keeps its place. */
  selected: Record<string, MoodAnswer | undefined>;
  /** When the deck was created, in milliseconds. `lastSelected` is the time of the latest vote. */
  started: number;
  lastSelected: number;
}

export function buildCards(quick: boolean): Deck {
  const cards = TRAITS.filter(({ q }) => q || !quick)
    .map((trait) => ({ trait, place: Math.floor(Math.random() * 100) }))
    .sort((a, b) => a.place - b.place)
    .map(({ trait }) => trait);
  const started = Date.now();
  return { cards, doneCards: [], selected: {}, started, lastSelected: started };
}

/** Returns the deck after a vote on its top card, without that card. */
export function markVote(deck: Deck, value: boolean, v: number): Deck {
  const [top, ...cards] = deck.cards;
  if (!top) return deck;
  const lastSelected = Date.now();
  const answer = { value, v, timeToDecide: lastSelected - deck.lastSelected };
  const selected = { ...deck.selected, [top.label]: answer };
  return { ...deck, cards, doneCards: [...deck.doneCards, top], selected, lastSelected };
}

export function undoVote(deck: Deck): Deck {
  const last = deck.doneCards.at(-1);
  if (!last) return deck;
  const selected = { ...deck.selected, [last.label]: undefined };
  return { ...deck, cards: [last, ...deck.cards], doneCards: deck.doneCards.slice(0, -1), selected };
}

/** The vote of a released card, or undefined if it was moved neither far nor fast enough. */
export function readSwipe(dx: number, vx: number, windowWidth: number): boolean | undefined {
  const far = 0.3 * windowWidth;
  if (vx > 0.5 || dx > far) return true;
  return vx < -0.55 || dx < -far ? false : undefined;
}

export function generateMoodScore({ selected }: Pick<Deck, 'selected'>): MoodScore {
  const score = MoodScoring.getEmptyBaseScore();
  for (const [trait, answer] of Object.entries(selected)) {
    if (!answer) continue;
    const { value, v: velocity, timeToDecide } = answer;
    MoodScoring.addResultToScore({ trait, value: String(value), velocity, timeToDecide }, score);
  }
  return MoodScoring.calculateTotal(score);
}
