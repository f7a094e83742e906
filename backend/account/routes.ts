import { bodyOf, ok, origin, Refusal, type Routes, signedIn, text } from '../http';
import { type Person, userFor } from './people';

export const addAccountRoutes: Routes = (app, backend) => {
  const { people } = backend;
  const signIn = (person: Person, token: string, from: string) => ({
    token: { id: token },
    user: userFor(person, from),
  });

  app.get(
    '/v1/account',
    signedIn(backend, ({ viewer, origin }) => ({ user: userFor(viewer, origin) })),
  );
  app.post('/v1/user/verify', async (c) => {
    const body = await bodyOf(c);
    const person = people.byName(text(body, 'email'));
    const token = person && people.signIn(person, text(body, 'password'));
    if (!token) throw new Refusal('This e-mail address and password do not belong together');
    return ok(c, signIn(person, token, origin(c)));
  });
};
