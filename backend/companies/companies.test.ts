/** @jest-environment node */
import { createBackend } from '../app';
import { type ResponseBody, signInAll } from '../testing';

test('the owner accepts requests, and only members see the company', async () => {
  // The clock is fixed because the range of days requested below ends on this date.
  const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [maya, theo, noah] = await signInAll(backend, 'maya', 'theo', 'noah');
  const { companies } = await theo.get('v1/company/get/');
  // Theo is a member already, so this count, taken before any answer, is the baseline for the
  // roster below.
  const [{ id: company, member_count }] = companies;
  expect((await noah.get('v1/company/get/')).companies).toEqual([]);

  const requests = async (): Promise<ResponseBody[]> => (await maya.get('v1/company/user/request/list/')).invites;
  const [first, second] = await requests();
  // Belonging to the company is not enough to answer a request; only its owner may do so.
  expect(await theo.post('v1/company/request/accept/', { id: first.id })).toMatchObject({ status: 'not-ok' });
  // The second answer to a request comes from another device, which still shows the request.
  for (const [answer, id, status] of [
    ['accept', first.id, 'ok'],
    ['accept', first.id, 'ok'],
    ['reject', first.id, 'not-ok'],
    ['reject', second.id, 'ok'],
    ['accept', second.id, 'not-ok'],
  ])
    expect(await maya.post(`v1/company/request/${answer}/`, { id })).toMatchObject({ status });
  // An answered request leaves the list, whether it was accepted or rejected.
  expect(await requests()).toEqual([]);
  const { members } = await theo.get(`v1/company/roster/${company}/?annotated=false`);
  expect(members).toHaveLength(member_count + 1);
  // Accepted people are appended after the existing members, so the newcomer comes last.
  expect(members.at(-1)).toMatchObject({ id: first.invitee.id });

  const days = `v1/company/${company}/days/2026-10-20/2026-11-04`;
  for (const [path, member] of [
    ['steps', 'steps'],
    ['workouts', 'members'],
    ['stats', 'stats'],
  ]) {
    // The same paths must return data to a member, or the refusals for Noah would prove little.
    expect((await theo.get(`${days}/${path}/`))[member ?? '']).not.toHaveLength(0);
    expect(await noah.get(`${days}/${path}/`)).toMatchObject({ status: 'not-ok' });
  }
});
