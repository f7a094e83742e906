import type { Topic } from '../src/core/api/response';
import type { Person } from './account/person';
import type { Backend } from './backend';
import { companies } from './companies/company';

/** What one person can be to another. Somebody may be several of these at once. */
const relations = {
  /** Coaches look after those who chose them. */
  coach: ({ reader, owner }) => isTagged(reader, 'coach') && owner.chosenCoachId === reader?.id,
  /** Until a member has chosen, every coach may welcome them. */
  greeter: ({ reader, owner }) =>
    isTagged(reader, 'coach') && !owner.chosenCoachId && !['coach', 'admin'].some((tag) => isTagged(owner, tag)),
  nutritionist: ({ reader }) => isTagged(reader, 'nutritionist'),
  friend: ({ backend, reader, owner }) => reader !== undefined && backend.people.areFriends(reader, owner),
  colleague: ({ backend, reader, owner }) =>
    reader !== undefined && (companies(backend).of(owner)?.members.includes(reader) ?? false),
  /** Anybody, signed in or not, as long as the owner's profile is public. */
  public: ({ owner }) => owner.user.visibility === 'public',
  anybody: () => true,
} satisfies Record<string, (of: Between) => boolean>;

type Relation = keyof typeof relations;

interface Between {
  backend: Backend;
  /** Undefined for a visitor who is not signed in. */
  reader: Person | undefined;
  owner: Person;
}

const isTagged = (person: Person | undefined, tag: string): boolean => person?.user.tags.includes(tag) ?? false;

interface Rule {
  /** Who sees it besides its owner, who sees everything. */
  seenBy: readonly Relation[];
  /** Who may write it besides its owner. */
  writtenBy?: readonly Relation[];
  /** The switch of the vault that keeps it from everybody but its owner. */
  vault?: 'hide_visit' | 'hide_weight' | 'hide_computer' | 'hide_age';
}

const shared: readonly Relation[] = ['coach', 'friend', 'public'];

/** Who sees what of somebody. backend/README.md has the same table in words. */
const rules: Readonly<Record<Topic, Rule>> = {
  /** The names, the portrait and what else stands beside them. */
  profile: { seenBy: ['anybody'] },
  /** In which units to draw what they did. */
  units: { seenBy: ['coach', 'friend'] },
  age: { seenBy: ['coach', 'friend'], vault: 'hide_age' },
  /** Steps and workouts, but not where they led. */
  movement: { seenBy: [...shared, 'colleague'], writtenBy: ['coach'] },
  /** Sleep, heart, meditation, music and shared cards. */
  activity: { seenBy: shared, writtenBy: ['coach'] },
  food: { seenBy: [...shared, 'nutritionist'], writtenBy: ['coach', 'nutritionist'] },
  places: { seenBy: shared, writtenBy: ['coach'], vault: 'hide_visit' },
  weight: { seenBy: shared, writtenBy: ['coach'], vault: 'hide_weight' },
  computer: { seenBy: shared, vault: 'hide_computer' },
  /** What the nutrition team needs besides the food: blood sugar, the coach's notes on eating, comments on meals. */
  nutrition: { seenBy: ['coach', 'nutritionist'], writtenBy: ['coach', 'nutritionist'] },
  /** The names of the places at which meals were eaten. */
  restaurants: { seenBy: [...shared, 'nutritionist'], vault: 'hide_visit' },
  /** Moods, the journal, symptoms, injuries and what blood tells: always in the vault. */
  private: { seenBy: ['coach'], writtenBy: ['coach'] },
  /** What a member and their coach say to each other, and how much of it is unread. */
  conversation: { seenBy: ['coach', 'greeter'], writtenBy: ['coach', 'greeter'] },
  /** Whom a member has chosen as coach. That is for nobody else to write. */
  chosenCoach: { seenBy: ['coach'] },
  /** What a coach works with: the score, insights, experiments and other answers that mix the topics above. */
  coaching: { seenBy: ['coach'], writtenBy: ['coach'] },
  /** Everything else about an account. */
  account: { seenBy: [] },
};

export type { Topic };

/** Whether a reader sees something of the person whom an answer is about. */
export type Sees = (topic: Topic) => boolean;
/** For answers to the person themselves. */
export const seesAll: Sees = () => true;

const hasAnyRelation = (names: readonly Relation[] = [], of: Between): boolean =>
  names.some((name) => relations[name](of));

export function maySee(backend: Backend, reader: Person | undefined, owner: Person, topic: Topic): boolean {
  if (reader === owner) return true;
  const { seenBy, vault } = rules[topic];
  return !(vault && owner.user.vault_configuration[vault]) && hasAnyRelation(seenBy, { backend, reader, owner });
}

/** All that the reader does not see of the owner. */
export const hiddenFrom = (backend: Backend, reader: Person, owner: Person): Topic[] =>
  (Object.keys(rules) as Topic[]).filter((topic) => !maySee(backend, reader, owner, topic));

export const mayWrite = (backend: Backend, writer: Person, owner: Person, topic: Topic): boolean =>
  writer === owner || hasAnyRelation(rules[topic].writtenBy, { backend, reader: writer, owner });
