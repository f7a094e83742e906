import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { declareAction, Flux, Store, useStores } from '.';

const CountActions = Flux.createActions('CountActions', {
  receiveCount: declareAction<number>(),
  receiveFault: declareAction(),
  receiveNested: declareAction(),
  receiveUnheard: declareAction(),
  receiveUserLogout: declareAction(),
});

class CountStoreModel extends Store<typeof CountActions> {
  private count = 0;
  constructor() {
    super();
    this.bindActions(CountActions);
  }
  onReceiveUserLogout() {
    this.count = 0;
  }
  onReceiveCount(count: number) {
    this.count = count;
  }
  onReceiveFault() {
    throw new Error('broken handler');
  }
  onReceiveNested() {
    CountActions.receiveCount(1);
  }
  getCount() {
    return this.count;
  }
}
const CountStore = Flux.createStore(CountStoreModel, 'CountStore');

test('listeners are called once for every handled action, even if nothing has changed', () => {
  const changed = jest.fn();
  CountStore.listen(changed);
  CountActions.receiveCount(3);
  CountActions.receiveCount(3);
  CountActions.receiveUnheard();
  CountStore.unlisten(changed);
  CountActions.receiveCount(4);
  expect(changed).toHaveBeenCalledTimes(2);
  expect(CountStore.getCount()).toBe(4);
});

test('a sign-out resets every store that is bound to actions', () => {
  CountActions.receiveCount(3);
  Flux.signOutEverywhere();
  expect(CountStore.getCount()).toBe(0);
});

test('a dispatch inside a dispatch throws, and the dispatcher still works after an error', () => {
  expect(() => CountActions.receiveNested()).toThrow('Cannot dispatch receiveCount');
  expect(() => CountActions.receiveFault()).toThrow('broken handler');
  CountActions.receiveCount(9);
  expect(CountStore.getCount()).toBe(9);
});

const build = jest.fn(() => CountStore.getCount());
const stores = [CountStore];
function Count() {
  return <Text>{useStores(stores, build, [])}</Text>;
}

test('several changes before a render build the state only once', () => {
  render(<Count />);
  build.mockClear();
  act(() => {
    for (let i = 0; i < 20; i++) CountActions.receiveCount(i);
  });
  expect(screen.getByText('19')).toBeTruthy();
  expect(build).toHaveBeenCalledTimes(1);
});
