/*
 * Serves a company to its members, lets its owner answer requests to join, and keeps the old team
 * endpoints responding. Handlers run only for signed-in users, and the viewer's own company is
 * looked up for each request, so an accepted person gets access at once. The paths that name a
 * company go through `members`, which refuses outsiders before any data is read.
 */
import { picturePath } from '../cards/renderedCards';
import { stepSummary } from '../days/records';
import { sportsOn, withoutHiddenFields } from '../days/sports';
import { PostedCards } from '../feeds/postedCards';
import { goneError, RefusedError, type Routes, requireSignIn, type SignedInRequest, textFromBody } from '../http';
import { companies as companiesOf, companyFor, memberFor } from './company';

/** Responses of the old endpoints for teams, which were replaced by companies. Nobody has a team any more. */
const teamResponses: readonly [method: 'get' | 'post', path: string, response: object][] = [
  ['get', 'get', { teams: [] }],
  ['get', 'roster/:team', { members: [] }],
  ['get', 'messages/:team', { message: [] }],
  ['get', 'user/invite/list', { invites: [] }],
  ['get', 'invite/list/:team', { invites: [] }],
  ['get', 'user/request/list', {}],
  ['post', 'read/messages', {}],
  ['post', 'read/all/messages', {}],
  ['post', 'create/message/tarrow', {}],
  ['post', 'create/reply', {}],
  ['post', 'delete/reply', {}],
  ['post', 'invite/send', {}],
  ['post', 'invite/accept', {}],
  ['post', 'invite/reject', {}],
  ['post', 'request/accept', {}],
  ['post', 'request/reject', {}],
];

export const addCompanyRoutes: Routes = (app, backend) => {
  const companies = companiesOf(backend);
  const postedCards = new PostedCards(backend);
  const get = (path: string, handle: (request: SignedInRequest) => object) =>
    app.get(`/v1/company/${path}`, requireSignIn(backend, 'account', handle));

  get('get', ({ viewer }) => {
    const company = companies.of(viewer);
    return { companies: company ? [companyFor(company)] : [] };
  });
  get('user/request/list', ({ viewer, origin }) => ({
    invites: companies.requestsTo(viewer).map(([id, person]) => ({ id, invitee: memberFor(person, origin) })),
  }));
  // Both answers share one handler and differ only in the flag that is passed to `answer`.
  for (const [path, accepts] of [
    ['accept', true],
    ['reject', false],
  ] as const)
    app.post(
      `/v1/company/request/${path}`,
      requireSignIn(backend, 'account', ({ viewer, body }) => {
        // Repeating the same answer succeeds, so a second device that still shows the request gets
        // no error. The opposite answer fails, as does an id that isn't among the viewer's
        // requests.
        if (!companies.answer(viewer, textFromBody(body, 'id'), accepts))
          throw goneError('This request is no longer open');
        return {};
      }),
    );

  /** The members of the company in the path. Only members may see them. */
  function members({ viewer, param }: SignedInRequest) {
    // A viewer without a company has undefined here, which differs from the id in the path, so
    // they are refused as well.
    const company = companies.of(viewer);
    if (company?.id !== param('company')) throw new RefusedError('This is not your company');
    return company.members;
  }
  get('roster/:company', (request) => ({
    members: members(request).map((member) => memberFor(member, request.origin)),
  }));
  // A member without step data stays in the list with an empty array; only the days without a
  // summary are dropped.
  get(':company/days/:from/:to/steps', (request) => ({
    steps: members(request).map((member) => ({
      id: member.id,
      steps: request.days.flatMap((day) => stepSummary(member, day) ?? []),
    })),
  }));
  // Hidden fields are removed for this viewer and member before `user_id` is added, so the id is
  // always present.
  get(':company/days/:from/:to/workouts', (request) => ({
    members: members(request).map((member) => ({
      user_id: member.id,
      workouts: request.days.flatMap((day) =>
        (['run', 'bike', 'workout'] as const).flatMap((kind) =>
          sportsOn(backend, member, day, kind)
            .map(withoutHiddenFields(request, member))
            .map((sport) => ({ ...sport, user_id: member.id })),
        ),
      ),
    })),
  }));
  get(':company/days/:from/:to/stats', (request) => ({
    // Cards are shared with friends only: being a colleague is not enough.
    stats: members(request)
      .filter((member) => request.sees('activity', member))
      .flatMap((member) =>
        postedCards
          .of(member)
          .filter(({ created_time }) => request.days.includes(member.life.dayAt(Date.parse(created_time))))
          .map(({ id, user_id, created_time, render_image_id }) => ({
            id,
            user_id,
            created_time,
            image: { uri: `${request.origin}storage/${picturePath(member, render_image_id)}` },
            you: member === request.viewer,
          })),
      ),
  }));
  get(':company/days/:from/:to/computer', (request) => {
    // Called only for its check: it throws for outsiders, although the response is empty for
    // everybody.
    members(request);
    return { computer: [] };
  });

  // The responses are fixed, but they still require a sign-in.
  for (const [method, path, response] of teamResponses)
    app[method](
      `/v1/team/${path}`,
      requireSignIn(backend, 'account', () => response),
    );
};
