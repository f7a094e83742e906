import { type AnyStore, declareAction, Flux, Store } from '@/core/flux';
import type { PictureName } from '@/pictures';
import { defineRoutes, NavigationService } from '@/shared/navigation';

const CountActions = Flux.createActions('CountActions', {
  receiveCount: declareAction<number>(),
  receiveUserLogout: declareAction(),
});

class CountStoreModel extends Store<typeof CountActions> {
  onReceiveUserLogout() {}
  onReceiveCount(_count: number) {}
}
const CountStore = Flux.createStore(CountStoreModel, 'CountStore');

class WrongPayload extends Store<typeof CountActions> {
  onReceiveUserLogout() {}
  onReceiveCount(_count: string) {}
}
class UnknownAction extends Store<typeof CountActions> {
  onReceiveUserLogout() {}
  onReceiveElse() {}
}

/**
 * Mistakes that must not compile. If one of them does compile, its `@ts-expect-error` fails the type check. This function
 * is never called.
 */
export function expectTypeErrors() {
  // @ts-expect-error the payload is a number
  CountActions.receiveCount('3');
  // @ts-expect-error there is no such action
  CountActions.receiveNothing();
  // @ts-expect-error handlers are not for callers
  CountStore.onReceiveCount(3);
  // @ts-expect-error the handler takes something else than the action carries
  Flux.createStore(WrongPayload, 'WrongPayload');
  // @ts-expect-error the set has no such action
  Flux.createStore(UnknownAction, 'UnknownAction');
  // @ts-expect-error a set of actions is no store
  const stores: AnyStore[] = [CountActions];
  // @ts-expect-error a store has to handle the logout
  const Lasting = class extends Store<typeof CountActions> {};

  // @ts-expect-error there is no such route
  NavigationService.navigate('Nowhere');
  // @ts-expect-error a route that is missing from `RouteParams` can't be declared
  defineRoutes({ Nowhere: { screen: async () => ({ default: () => null }) } });
  // @ts-expect-error there is no such picture
  const picture: PictureName = 'icons/none.png';

  return { stores, Lasting, picture };
}
