/*
 * Checks how often a refused reply to a team message is sent again, by counting the requests for
 * each path.
 */
import { answerWith, offline, refusedResponse, settled } from '@/testing/backend';
import { TeamActionCreators } from './TeamActionCreators';

test.each([
  ['once more', [refusedResponse('You already responded to this message'), { status: 'ok' }], 2],
  ['only once more', Array(9).fill(refusedResponse('You already responded to this message')), 2],
  ['not after another refusal', [refusedResponse('No')], 1],
  ['not without a network', [offline], 1],
])('a refused reply replaces the earlier one: %s', async (_, answers: object[], replies) => {
  // The answers are used up in order, and a request after the last one gets an empty object.
  const requests = answerWith({ 'team/create/reply/': () => answers.shift() ?? {} });
  TeamActionCreators.replyToMessage('team', 'message', '👍', 'ann');
  await settled();
  await settled();
  const sent = requests.map(({ path }) => path);
  expect(sent.filter((path) => path === 'team/create/reply/')).toHaveLength(replies);
  // Only a repetition needs a deletion, so two replies mean one deletion.
  expect(sent.filter((path) => path === 'team/delete/reply/')).toHaveLength(replies - 1);
});
