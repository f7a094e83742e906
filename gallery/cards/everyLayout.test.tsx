/*
 * Renders each layout of each sample subject for three situations and searches the output for
 * traces of missing values. Faults are gathered in a list, so one run names all the broken layouts
 * instead of stopping at the first.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { UserStore } from '@/core/user/UserStore';
import { CardComponent } from '@/features/cards/entries/card';
import { settled } from '@/testing/backend';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { cardSubjects, sampleLayouts } from './sampleCards';

/** Missing values in a text, a position or a URL. */
const BROKEN = /.{0,60}(NaN|undefined|Infinity|Invalid Date|\[object).{0,20}/i;
// The `data` of a long list is left out, because it isn't rendered.
const drawn = () =>
  JSON.stringify(screen.toJSON(), (key, value) =>
    key === 'data' ? undefined : typeof value === 'number' ? String(value) : value,
  );

afterEach(() => act(async () => Credentials.logout()));

test.each([
  ['the full account', 'sample@example.com', true],
  ['an empty account', 'new@example.com', true],
  ['no network', 'sample@example.com', false],
])(
  'every layout renders with %s',
  async (_, email, online) => {
    askLocalBackend();
    // Signing in needs the back end, so the network is only cut afterwards.
    await signInAs(email);
    if (!online) loseNetwork();
    const viewer = UserStore.getViewer();
    if (!viewer) throw new Error('Nobody is signed in');
    const faults: string[] = [];
    for (const [subject, load] of Object.entries(cardSubjects)) {
      const card = await load(viewer);
      // The card is mounted once and then rerendered, so the change from one layout to the next is
      // tested as well.
      render(<CardComponent {...card} layout="cards" />);
      for (const choice of sampleLayouts(card)) {
        screen.rerender(<CardComponent {...card} {...choice} />);
        const fault = BROKEN.exec(drawn());
        if (fault) faults.push(`${subject} ${choice.layout}: ${fault[0]}`);
      }
      // Lets pending work finish inside `act` before the card is removed.
      await act(settled);
      screen.unmount();
    }
    expect(faults).toEqual([]);
  },
  120_000,
);
