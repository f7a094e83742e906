import { randomUUID } from 'node:crypto';
import { type Ask, Refusal, type Routes, signedIn, text } from '../http';
import { utc } from '../life';

/** Facts about people: preferences, goals, how far they are in a programme. */
export const addAttributeRoutes: Routes = (app, backend) => {
  const read = signedIn(backend, ({ owner, origin }) => ({
    attributes: owner.attributes.map((attribute) =>
      /^photo\d$/.test(attribute.slug) ? { ...attribute, value: new URL(attribute.value, origin).href } : attribute,
    ),
  }));
  app.get('/v1/data/user/:user/attributes', read);
  app.get('/v1/data/user/:user/coaching-profile', read);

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
