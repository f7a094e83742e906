import { type ComponentType, startTransition, useEffect, useState } from 'react';
import { type RouteTable, withNavigationReset } from '@/shared/navigation';
import { ErrorBoundary } from '@/shared/ui/ErrorBoundary';
import { routes } from '../routes';
import { ScreenLoading } from './ScreenLoading';

type Entry = NonNullable<RouteTable[keyof RouteTable]>;
type Screen = ReturnType<typeof withNavigationReset>;

/** A screen of the route table. Its module is loaded when the screen is first opened, or earlier by `preload`. */
class LazyScreen {
  private ready: Screen | undefined;

  constructor(private readonly entry: Entry) {}

  async load(): Promise<void> {
    // The cast is safe: the type of the route table already checks that each screen takes the parameters of its route.
    const Loaded = (await this.entry.screen()).default as ComponentType<object>;
    this.ready ??= withNavigationReset((props: object) => (
      <ErrorBoundary>
        <Loaded {...props} />
      </ErrorBoundary>
    ));
  }

  readonly Component: Screen = (props) => {
    const [state, setState] = useState<'loading' | 'failed' | 'ready'>(this.ready ? 'ready' : 'loading');
    useEffect(() => {
      let open = true;
      if (state === 'loading')
        this.load().then(
          // A screen's first render is its slowest. As a transition it doesn't block presses.
          () => open && startTransition(() => setState('ready')),
          () => open && setState('failed'),
        );
      return () => {
        open = false;
      };
    }, [state]);
    if (this.ready && state === 'ready') return <this.ready {...props} />;
    return (
      <ScreenLoading
        failed={state === 'failed'}
        onRetry={() => setState('loading')}
        onBack={props.navigation.canGoBack() ? () => props.navigation.goBack() : undefined}
      />
    );
  };
}

const screens = new Map<string, LazyScreen>();

function lazyScreen(route: string, entry: Entry): LazyScreen {
  const screen = screens.get(route) ?? new LazyScreen(entry);
  screens.set(route, screen);
  return screen;
}

export const screenOf = (route: string, entry: Entry): Screen => lazyScreen(route, entry).Component;

/** Loads a screen's module before the screen is opened. */
export async function preload(route: keyof RouteTable): Promise<void> {
  const entry = routes[route];
  // Without a network, the screen shows the error itself when it is opened.
  if (entry)
    await lazyScreen(route, entry)
      .load()
      .catch(() => {});
}
