import type { DataTopic } from '../src/core/api/response';
import type { Person } from './account/person';
import type { Backend } from './backend';
import { companies } from './companies/company';

/** The relations that a reader can have to the owner of the data. A reader may have several of them. */
const relations = {
  /** The coach whom the owner has chosen. */
  coach: ({ reader, owner }) => isTagged(reader, 'coach') && owner.chosenCoachId === reader?.id,
  /** Any coach, as long as the owner has not chosen one, so that every coach can welcome new members. */
  greeter: ({ reader, owner }) =>
    isTagged(reader, 'coach') && !owner.chosenCoachId && !['coach', 'admin'].some((tag) => isTagged(owner, tag)),
  nutritionist: ({ reader }) => isTagged(reader, 'nutritionist'),
  friend: ({ backend, reader, owner }) => reader !== undefined && backend.people.areFriends(reader, owner),
  colleague: ({ backend, reader, owner }) =>
    reader !== undefined && (companies(backend).of(owner)?.members.includes(reader) ?? false),
  /** Everybody, signed in or not, if the owner's profile is public. */
  public: ({ owner }) => owner.user.visibility === 'public',
  anybody: () => true,
} satisfies Record<string, (of: Between) => boolean>;

type Relation = keyof typeof relations;

interface Between {
  backend: Backend;
  /** Undefined if the reader is not signed in. */
  reader: Person | undefined;
  owner: Person;
}

const isTagged = (person: Person | undefined, tag: string): boolean => person?.user.tags.includes(tag) ?? false;

interface Rule {
  /** Who may read the topic's data. The owner always may. */
  seenBy: readonly Relation[];
  /** Who may write the topic's data. The owner always may. */
  writtenBy?: readonly Relation[];
  /** The privacy setting ("vault") that hides the topic from everybody but the owner. */
  vault?: 'hide_visit' | 'hide_weight' | 'hide_computer' | 'hide_age';
}

const shared: readonly Relation[] = ['coach', 'friend', 'public'];

/** Who may read and write which data of a user. backend/README.md has the same table in words. */
const rules: Readonly<Record<DataTopic, Rule>> = {
  /** Names, portrait and the other public fields of an account. */
  profile: { seenBy: ['anybody'] },
  /** The units in which the user's data are shown. */
  units: { seenBy: ['coach', 'friend'] },
  age: { seenBy: ['coach', 'friend'], vault: 'hide_age' },
  /** Steps and workouts, but not their routes. */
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
  /** Moods, the journal, symptoms, injuries and blood tests: never shared with friends. */
  private: { seenBy: ['coach'], writtenBy: ['coach'] },
  /** The chat of a member with their coach, and the number of unread messages. */
  conversation: { seenBy: ['coach', 'greeter'], writtenBy: ['coach', 'greeter'] },
  /** Which coach a member has chosen. Only the member may change it. */
  chosenCoach: { seenBy: ['coach'] },
  /** What a coach works with: the score, insights, experiments and other responses that mix the topics above. */
  coaching: { seenBy: ['coach'], writtenBy: ['coach'] },
  /** Everything else about an account. */
  account: { seenBy: [] },
};

export type { DataTopic };

/** Whether the reader may see a topic of the person whose data the response contains. */
export type IsTopicVisible = (topic: DataTopic) => boolean;
/** For responses that contain only the reader's own data. */
export const seesAllTopics: IsTopicVisible = () => true;

const hasAnyRelation = (names: readonly Relation[] = [], of: Between): boolean =>
  names.some((name) => relations[name](of));

export function maySee(backend: Backend, reader: Person | undefined, owner: Person, topic: DataTopic): boolean {
  if (reader === owner) return true;
  const { seenBy, vault } = rules[topic];
  return !(vault && owner.user.vault_configuration[vault]) && hasAnyRelation(seenBy, { backend, reader, owner });
}

/** The topics of the owner that the reader may not see. */
export const topicsHiddenFrom = (backend: Backend, reader: Person, owner: Person): DataTopic[] =>
  (Object.keys(rules) as DataTopic[]).filter((topic) => !maySee(backend, reader, owner, topic));

export const mayWrite = (backend: Backend, writer: Person, owner: Person, topic: DataTopic): boolean =>
  writer === owner || hasAnyRelation(rules[topic].writtenBy, { backend, reader: writer, owner });
