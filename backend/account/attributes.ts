import { randomUUID } from 'node:crypto';
import { type Ask, Refusal, type Routes, signedIn, text } from '../http';
import { utc } from '../life';
import type { Attribute } from './person';
import { portraitSlugs } from './sampleAttributes';

const isPhoto = (slug: string): boolean => /^photo\d$/.test(slug);

const answer = (attributes: readonly Attribute[], origin: string) => ({
  attributes: attributes.map((one) => (isPhoto(one.slug) ? { ...one, value: new URL(one.value, origin).href } : one)),
});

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
    const attribute = {
      id: randomUUID(),
      slug,
      title: text(body, 'title'),
      value: text(body, 'value'),
      created_time: utc(backend.now()),
    };
    owner.setAttribute(attribute);
    return { attribute };
  };
  app.post('/v1/data/user/create/attribute', signedIn(backend, write));
  app.post('/v1/data/user/create/coach/attribute', signedIn(backend, write));
};
