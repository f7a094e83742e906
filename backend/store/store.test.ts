/** @jest-environment node */
import { Store } from './store';

/**
 * Checks which rows of a store go when an account is erased, and that a row without an owner can't
 * be written. The store has no disk. Both accounts are created before each test, because without
 * accounts rows aren't checked for an owner.
 */
const [ann, ben] = ['5bc5b2a4-0000-4000-8000-00000000000a', '858a6e1c-0000-4000-8000-00000000000b'];
let store: Store;

beforeEach(() => {
  store = new Store();
  for (const id of [ann, ben]) store.table('accounts').set(id, { username: id.slice(0, 4) });
});

// `left` is what remains of the row: undefined if it is deleted as a whole, or Ben's field alone
// if the ids are field names.
test.each([
  ['with the id in its key', `${ann} 1`, 'Hello', undefined],
  ['that is the id', '1', ann, undefined],
  ['with the id as a member', '1', { user_id: ann }, undefined],
  ['of two people', `${ann} ${ben}`, true, undefined],
  ['in which each has a part', '1', { [ann]: true, [ben]: true }, { [ben]: true }],
])('a row %s is deleted with the account', (_, key, value, left) => {
  const table = store.table('notes');
  table.set(key, value);
  store.eraseOwnedBy(ann);
  expect(table.get(key)).toEqual(left);
});

test('a row without an owner is refused, unless the table is shared', () => {
  const write = (options?: { shared: boolean }) => store.table('notes', options).set('1', { text: 'Hello' });
  expect(write).toThrow("Put the owner's id into its key");
  expect(store.table('notes').values()).toEqual([]);
  expect(write({ shared: true })).toEqual({ text: 'Hello' });
});

test('an account whose username is another user’s id remains when that user is deleted', () => {
  const accounts = store.table('accounts');
  // Ben's row now contains Ann's id as a value, which in any other table would delete it with her
  // account.
  accounts.set(ben, { username: ann });
  store.eraseOwnedBy(ann);
  expect(accounts.entries()).toEqual([[ben, { username: ann }]]);
});
