import { randomUUID } from 'node:crypto';
import type { Backend } from '../backend';
import { type DataTopic, mayWrite } from '../gate';
import { RefusedError, type Routes, requireSignIn, type SignedInRequest, textFromBody } from '../http';
import { formatUtc } from '../life';
import { absoluteUrl } from '../store/uploads';
import type { Attribute, Person } from './person';
import { coachProfileSlugs } from './sampleAttributes';

const isPhoto = (slug: string): boolean => /^photo\d$/.test(slug);

function valueFor({ slug, value }: Attribute, origin: string): string {
  if (isPhoto(slug)) return absoluteUrl(value, origin);
  // The workout plan of a sample person is a page of this website. It is stored without a host, so the host is added here.
  return slug === 'workout_link' && /^\/\w/.test(value) ? origin + value.slice(1) : value;
}

/**
 * Attributes with a topic of their own. Nearly all others belong to "coaching": besides the user, only their chosen coach
 * may see them.
 */
const openSlugs: readonly [topic: DataTopic, slugs: string][] = [
  ['conversation', 'coach_unread x_unread x_lastopen idle'],
  ['chosenCoach', 'coach_select'],
  ['nutrition', 'food_notes food_tracking_strategy food_analysis_strategy tl x_start'],
];
const topicsBySlug = new Map(openSlugs.flatMap(([topic, slugs]) => slugs.split(' ').map((slug) => [slug, topic])));

function topicOf({ user }: Person, slug: string): DataTopic {
  // Members read a coach's profile before they choose one.
  if (user.tags.includes('coach') && (isPhoto(slug) || coachProfileSlugs.includes(slug))) return 'profile';
  return topicsBySlug.get(slug) ?? 'coaching';
}

const readAttributes = ({ owner, sees, origin }: SignedInRequest) => ({
  attributes: owner.attributes
    .filter(({ slug }) => sees(topicOf(owner, slug)))
    .map((one) => ({ ...one, value: valueFor(one, origin) })),
});

/**
 * Saves an attribute. If the app has two values of an attribute, it keeps the one with the later time. Times are in whole
 * seconds, so a new value gets a time at least one second after that of the old value.
 */
export function saveAttribute(backend: Backend, owner: Person, slug: string, title: string, value: string): Attribute {
  const replaced = owner.attributes.find((one) => one.slug === slug);
  const time = Math.max(backend.now(), replaced ? Date.parse(replaced.created_time) + 1000 : 0);
  const attribute = { id: randomUUID(), slug, title, value, created_time: formatUtc(time) };
  owner.setAttribute(attribute);
  return attribute;
}

/** Attributes are facts about users: preferences, goals, progress in a programme. */
export const addAttributeRoutes: Routes = (app, backend) => {
  app.get(
    '/v1/data/user/:user/attributes',
    requireSignIn(backend, ['activity', 'conversation', 'nutrition'], readAttributes),
  );
  app.get(
    '/v1/data/user/:user/coaching-profile',
    requireSignIn(backend, 'profile', (request) => {
      const { viewer, owner } = request;
      if (viewer !== owner && !owner.user.tags.includes('coach')) throw new RefusedError('There is no such coach');
      return readAttributes(request);
    }),
  );

  const write = ({ viewer, owner, body }: SignedInRequest) => {
    const slug = textFromBody(body, 'slug');
    if (!slug) throw new RefusedError('An attribute needs a slug');
    if (!mayWrite(backend, viewer, owner, topicOf(owner, slug)))
      throw new RefusedError(`Only ${owner.user.first_name} can change this`);
    const attribute = saveAttribute(backend, owner, slug, textFromBody(body, 'title'), textFromBody(body, 'value'));
    // A member who opens the chat, or writes in it, has read all messages.
    if (slug === 'x_lastopen' && viewer === owner) saveAttribute(backend, owner, 'x_unread', 'Unread', '0');
    return { attribute };
  };
  app.post('/v1/data/user/create/attribute', requireSignIn(backend, 'conversation', write));
  app.post('/v1/data/user/create/coach/attribute', requireSignIn(backend, 'conversation', write));
};
