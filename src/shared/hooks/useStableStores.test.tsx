/*
 * Checks which parts of the state from `useStableStores` keep their identity when the state is
 * built again. The store mutates its runs in place, and an action on it prompts the rebuild. Each
 * test holds on to the earlier result and compares it with the new one by `toBe`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { declareAction, Flux, Store } from '@/core/flux';
import { now } from '@/core/time';
import { useStableStores } from './useStableStores';

const RunActions = Flux.createActions('RunActions', {
  receiveMeters: declareAction<{ id: string; meters: number }>(),
  receiveUserLogout: declareAction(),
});

class RunStoreModel extends Store<typeof RunActions> {
  private runs = ['a', 'b'].map((id) => ({ id, meters: 0, times: [now()] }));

  constructor() {
    super();
    this.bindActions(RunActions);
  }
  onReceiveUserLogout() {
    this.runs = [];
  }
  onReceiveMeters({ id, meters }: { id: string; meters: number }) {
    const run = this.runs.find((each) => each.id === id);
    // The run stays the same object, so a hook that kept the store's own records would compare
    // this run with itself and miss the change.
    if (run) run.meters = meters;
  }
  getRuns() {
    return [...this.runs];
  }
}
const RunStore = Flux.createStore(RunStoreModel, 'RunStore');
const stores = [RunStore];

test('only changed records get a new identity, even if the store mutates them', () => {
  const { result } = renderHook(() => useStableStores(stores, () => ({ runs: RunStore.getRuns() }), []));
  const before = result.current;
  // Meters were 0 already, so the new array from `getRuns` is deeply equal to the old one and the
  // old one must be returned.
  act(() => RunActions.receiveMeters({ id: 'a', meters: 0 }));
  expect(result.current.runs).toBe(before.runs);
  act(() => RunActions.receiveMeters({ id: 'a', meters: 5000 }));
  const [changed, kept] = result.current.runs;
  expect(changed).toMatchObject({ id: 'a', meters: 5000 });
  expect(changed).not.toBe(before.runs[0]);
  expect(changed?.times).toBe(before.runs[0]?.times);
  expect(kept).toBe(before.runs[1]);
});

test('a record may contain a reference to itself', () => {
  const chapter = { title: 'Sleep', insights: [] as { chapter: { title: string } }[] };
  chapter.insights.push({ chapter });
  const { result } = renderHook(() => useStableStores(stores, () => ({ chapter }), []));
  const before = result.current;
  // `chapter` is not in the store. This action only makes the hook build its state again.
  act(() => RunActions.receiveMeters({ id: 'b', meters: 1 }));
  expect(result.current).toBe(before);
  chapter.title = 'Rest';
  act(() => RunActions.receiveMeters({ id: 'b', meters: 2 }));
  expect(result.current.chapter).not.toBe(before.chapter);
  // The inner reference is an ancestor, so it is returned uncopied and shows the new title at
  // once. The change is noticed through the outer copy, which still says 'Sleep'.
  expect(result.current.chapter.insights[0]?.chapter.title).toBe('Rest');
});
