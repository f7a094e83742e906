import { screen } from '@testing-library/react-native';
import type { RouteName } from '@/shared/navigation';
import { findBrokenTexts } from '@/testing/findBrokenTexts';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { dropNamedFields } from '@/testing/missingFields';
import { advanceTime, openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';

signOutAfterEach();

const MARCUS = 'd23f0824-128b-4f33-8c5c-7fd0a6a3a450';

// Bugs that missing fields once caused, and that dropping fields at random rarely finds. The last column proves that the
// affected component is rendered.
test.each<[RouteName, object | undefined, string, RegExp, string[], string | RegExp]>([
  ['Profile', { userId: MARCUS, coach: true }, 'noah', /account\/id\//, ['user'], 'Meet your coach'],
  ['Invite', { from: 'header' }, 'maya', /friend/, ['name', 'username'], 'Add as Friend'],
])('%s with %j for %s renders if %s lacks the fields %j', async (route, params, account, addresses, names, shown) => {
  askLocalBackend();
  await signInAs(account);
  dropNamedFields(addresses, names);
  await openApp([route, params]);
  for (const moment of [20, 700, 1, 1500, 4000]) await advanceTime(moment);
  screen.getAllByText(shown);
  expect(findBrokenTexts()).toEqual([]);
});
