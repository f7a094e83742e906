/*
 * Shows one kind of health data under a header, with tabs for trends, recorded data and setup. The
 * kind's entry in INFO_BY_DATA_KIND supplies the behaviour: how to fetch, how to find the latest
 * value and which rows to list. Fetches are started for the viewer's accounts and for the item,
 * while what is drawn is built from the stores by buildInfoState, over a range of the last 30
 * days. The chosen tab, edit mode and the longer list are local state.
 */
import { useState } from 'react';
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { useStores } from '@/core/flux';
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getLastDays } from '@/core/text/days';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { defineSheet } from '@/shared/styling';
import { BackButton, type ContentBlock, ContentBlockList, EmptyState, Screen } from '@/shared/ui';
import { useDeleteHandlers } from '../useDeleteHandlers';
import { ListRow, ListTitle, MoreButton } from './DataRows';
import { InfoHeader, type InfoTab, InfoTabs } from './InfoHeader';
import type { DataKindInfo } from './item';
import { INFO_BY_DATA_KIND } from './items';
import type { ViewerAndDateRange } from './range';
import { SetupTab } from './Setup';
import { TrendsTab } from './Trends';

/**
 * The stores whose changes should rebuild the state. A store that buildInfoState or an item's
 * functions start to read belongs here too, or the screen can show old data.
 */
const STORES = [TarrowStore, AccountStore, SleepStore, UserStore, MusicStore, PlacesStore];
/**
 * One shared object, because `item` is a dependency below and a new `{}` on each render would
 * count as a change.
 */
const UNKNOWN: DataKindInfo = {};

type Month = Pick<ViewerAndDateRange, 'dataEnd' | 'days'>;

/**
 * Reads the viewer at the time of the call and not together with the month, so a fetch made after
 * the viewer has loaded uses the right id.
 */
function rangeOf(month: Month): ViewerAndDateRange {
  const viewer: User = UserStore.getViewer() ?? {};
  return { ...month, viewer, userId: viewer.id ?? '' };
}

/**
 * With no stores and no dependencies, nothing asks for another month, so the rows and the fetch
 * work on the same range.
 */
const NOTHING_ELSE = [] as const;
const lastMonth = (): Month => ({ dataEnd: now(), days: getLastDays(30) });

/**
 * Supplies empty defaults for a viewer, accounts or rows that do not exist yet, so the drawing
 * code needs no checks for them. `latestValue` may stay undefined, and then the header draws no
 * box.
 */
function buildInfoState(item: DataKindInfo, month: Month) {
  const range = rangeOf(month);
  return {
    viewer: range.viewer,
    accounts: AccountStore.getViewerAccounts() ?? {},
    latestValue: item.latestValue?.(range),
    rows: item.list?.rows(range) ?? [],
  };
}

function tabsOf({ trends, list }: DataKindInfo, empty?: boolean): InfoTab[] {
  // Either condition leaves just the setup tab, even for an item that has a list.
  if (empty || trends === 'hidden') return ['info'];
  return list ? ['trends', 'data', 'info'] : ['trends', 'info'];
}

/**
 * `page` names the tab to open first, and `empty` limits the screen to setup.
 */
export default function InfoScreen({ item: name, page, empty, from, navigation }: ScreenProps<'Info'>) {
  const item = INFO_BY_DATA_KIND.get(name) ?? UNKNOWN;
  const { top } = useInsets();
  const month = useStores(NOTHING_ELSE, lastMonth, []);
  const { viewer, accounts, latestValue, rows } = useStableStores(STORES, () => buildInfoState(item, month), [
    item,
    month,
  ]);

  const tabs = tabsOf(item, empty);
  // Links say 'setup' where the tab is called 'info'. A page that is not among the tabs falls back
  // to the first: 'data' for an item without a list opens 'trends'. The function runs on the first
  // render only, so a later change of `page` does not switch tabs.
  const [tab, setTab] = useState(() => tabs.find((each) => each === (page === 'setup' ? 'info' : page)) ?? tabs[0]);
  const [editing, setEditing] = useState(false);
  const [seeMoreData, setSeeMoreData] = useState(false);
  const deletions = useDeleteHandlers(viewer);

  useOnOpened(() => analytics.logEvent('Data_Setup', { item: name, from }));
  // An item without a fetch resolves to true at once, so its request still finishes with a value.
  const request = useRequest(async () => item.fetch?.(rangeOf(month)) ?? true);
  // Waits for the viewer's id, because rangeOf would otherwise build a range for no user.
  useDelayedFetches(
    [
      [0, AccountActionCreators.fetchViewerAccounts],
      [0, request.refetch],
    ],
    { when: Boolean(viewer.id) },
  );

  // An error is checked first. Once the request has succeeded this is false, and the item's own
  // `missing` text shows again.
  const requestStatus = request.isError ? 'Could not be loaded' : request.isPending && 'Loading...';
  // While there is no value, shows the state of the request in its place. Items that fetch nothing have no such state.
  const shown =
    item.fetch && latestValue?.missing && requestStatus ? { ...latestValue, missing: requestStatus } : latestValue;

  // Returns the blocks under the tab bar as a flat array, so that the rows are separate blocks of
  // the list and not children of one big block.
  function blocksOf(): ContentBlock[] {
    const { list } = item;
    if (tab === 'trends') return [<TrendsTab key="trends" name={name} item={item} username={viewer.username} />];
    // The check of `list` also narrows its type for the code below, which can then use it freely.
    if (tab === 'info' || !list) return [<SetupTab key="setup" item={item} accounts={accounts} />];
    const { title, emptyTitle, editable, more } = list;
    // A list with an `emptyTitle` shows that title alone when it has no rows. Other lists keep
    // their usual title and get the EmptyState below it.
    if (emptyTitle && !rows.length) return [<ListTitle key="title" title={emptyTitle} editing={false} />];
    // Without `more` the end passed to slice is undefined, which keeps all rows. With it, `before`
    // limits the list until the button is pressed and `after` from then on. Conditions that fail
    // leave `false` or undefined in the array, so the list has to accept those as blocks. Rows get
    // `deletions` just in edit mode, which is what makes their Delete buttons appear.
    return [
      <ListTitle
        key="title"
        title={title(viewer)}
        editing={editing}
        toggleBelow={list.toggleBelow}
        onToggle={editable ? () => setEditing(!editing) : undefined}
      />,
      ...rows
        .slice(0, seeMoreData ? more?.after : more?.before)
        .map((row) => <ListRow key={row.id} row={row} viewer={viewer} deletions={editing ? deletions : undefined} />),
      !rows.length && <EmptyState key="none" request={request} title="Nothing recorded yet" />,
      more && !seeMoreData && <MoreButton key="more" label={more.label} onPress={() => setSeeMoreData(true)} />,
    ];
  }

  // The screen applies no edge insets itself, so the header's colour can reach the top of the
  // display. The header and the back button therefore each add `top`, both with 12 more. The
  // button comes after the list in order to lie above it.
  return (
    <Screen light={false} background="#000" edges="none">
      <ContentBlockList
        header={<InfoHeader name={name} color={item.color} latestValue={shown} navigation={navigation} />}
        blocks={[<InfoTabs key="tabs" tabs={tabs} selected={tab} onSelect={setTab} />, ...blocksOf()]}
      />
      <BackButton style={[sheet().back, { top: top + 12 }]} />
    </Screen>
  );
}

// The back button stays in its corner while text scrolls under it, so it needs a background of its own.
const sheet = defineSheet(({ colors }) => ({
  back: { position: 'absolute', left: 12, backgroundColor: colors.scrim },
}));
