import { randomUUID } from 'node:crypto';
import type { Backend } from '../backend';
import { type Ask, Refusal, type Routes, signedIn, text } from '../http';
import { utc } from '../life';
import type { Attribute, Person } from './person';
import { portraitSlugs } from './sampleAttributes';

const isPhoto = (slug: string): boolean => /^photo\d$/.test(slug);

const answer = (attributes: readonly Attribute[], origin: string) => ({
  attributes: attributes.map((one) => (isPhoto(one.slug) ? { ...one, value: new URL(one.value, origin).href } : one)),
});

/** Times have whole seconds, and the app keeps the later of two values: each is later than the one it replaces. */
export function noteAttribute(backend: Backend, owner: Person, slug: string, title: string, value: string): Attribute {
  const replaced = owner.attributes.find((one) => one.slug === slug);
  const time = Math.max(backend.now(), replaced ? Date.parse(replaced.created_time) + 1000 : 0);
  const attribute = { id: randomUUID(), slug, title, value, created_time: utc(time) };
  owner.setAttribute(attribute);
  return attribute;
}

/** Facts about people: preferences, goals, how far they are in a programme. */
export const addAttributeRoutes: Routes = (app, backend) => {
  app.get(
    '/v1/data/user/:user/attributes',
    signedIn(backend, ({ owner, origin }) => answer(owner.attributes, origin)),
  );
  // Members read it to choose a coach, so it is open to all of them; strangers learn nothing but the portrait.
  app.get(
    '/v1/data/user/:coach/coaching-profile',
    signedIn(backend, ({ viewer, part, origin }) => {
      const coach = backend.people.byId(part('coach'));
      if (coach && backend.people.mayRead(viewer, coach)) return answer(coach.attributes, origin);
      if (!coach?.user.tags.includes('coach')) throw new Refusal('There is no such coach');
      const portrait = coach.attributes.filter(({ slug }) => isPhoto(slug) || portraitSlugs.includes(slug));
      return answer(portrait, origin);
    }),
  );

  const write = ({ owner, body }: Ask) => {
    const slug = text(body, 'slug');
    if (!slug) throw new Refusal('An attribute needs a slug');
    return { attribute: noteAttribute(backend, owner, slug, text(body, 'title'), text(body, 'value')) };
  };
  app.post('/v1/data/user/create/attribute', signedIn(backend, write));
  app.post('/v1/data/user/create/coach/attribute', signedIn(backend, write));
};
