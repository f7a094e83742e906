import { answered, askLocalBackend, keptIn, signInAs } from '@/testing/localBackend';
import { endSignIn } from './api';
import { Credentials } from './user/Credentials';
import { UserActionCreators } from './user/UserActionCreators';

test('what is on its way on a slow network while somebody signs out is still stored', async () => {
  askLocalBackend();
  const others = keptIn('tokens');
  await signInAs('sample@example.com');
  const { fetch } = globalThis;
  let arrive = () => {};
  const underWay = new Promise<void>((end) => {
    arrive = end;
  });
  globalThis.fetch = async (address, request) => {
    if (String(address).includes('/feedback/')) await underWay;
    return fetch(address, request);
  };
  UserActionCreators.sendFeedback('Written in a hurry');
  endSignIn();
  await Credentials.logout();
  await answered();
  arrive();
  await answered();
  expect(keptIn('feedback')).toMatchObject([{ text: 'Written in a hurry' }]);
  expect(keptIn('tokens')).toEqual(others);
});
