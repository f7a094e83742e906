/*
 * Lists the members a coach looks after, followed by new members who have no coach yet, and opens
 * a member's chat on a press. The fetch fills the stores, buildState turns their contents into one
 * flat array of titles and clients, and the list renders that array. Users who aren't coaches get
 * no rows and cause no fetch.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import type { CoachClient } from '@/core/insights/records';
import { toNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import { fromUnix } from '@/core/time';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { FallbackImage } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { centred, circle, defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { EmptyState, List, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { Badge } from './Badge';

const STORES = [InsightStore, UserStore];

/** Titles and clients are rows of one list, so that only those near the screen are rendered. */
type Row = { key: string; title: string } | (ClientProps & { key: string });

/**
 * The prefix keeps the keys of clients apart from those of titles. Keys must be unique in the
 * whole list, not just within a block.
 */
const rowOf = (row: ClientProps): Row => ({ ...row, key: `client${row.client.id}` });
/**
 * The title doubles as the key, so two blocks need different titles. A row counts as a title if it
 * has a `title` field, which is why ClientProps must not get one.
 */
const block = (title: string, rows: Row[]): Row[] => [{ key: title, title }, ...rows];

/**
 * Depends on nothing but the stores. The order of the clients is taken over from InsightStore as
 * it is.
 */
function buildState() {
  const viewer = UserStore.getViewer();
  const isCoach = UserHelpers.isCoach(viewer);
  const clients = isCoach ? InsightStore.getYourClients() : [];
  const unassigned = isCoach ? InsightStore.getUnassignedClients() : [];
  // Only a coach's own clients get the idle flag. New members are shown at full size even if their
  // record says idle.
  const own = clients.map((client) => rowOf({ client, idle: client.idle }));
  const newMembers = unassigned
    .filter(({ staff, coach }) => !staff && !coach)
    // Members without a coach write to the support team, and expect the reply in the support tab.
    .map((client) => rowOf({ client, tab: 'support' }));
  // An empty list adds no title either. With both lists empty there are no rows at all, and the
  // list shows its empty state.
  const rows = [
    ...(clients.length ? block('Your Clients', own) : []),
    ...(unassigned.length ? block('New Members', newMembers) : []),
  ];
  return { username: viewer?.username ?? '', isCoach, rows };
}

export default function ClientsScreen() {
  const styles = sheet();
  const { username, isCoach, rows } = useStableStores(STORES, buildState, []);
  const request = useRequest((force) => InsightActionCreators.fetchClients(username, force));
  // Waits for a coach to be signed in, and is keyed by the username because the request is made
  // for that name.
  useDelayedFetches([[0, request.refetch]], { when: isCoach, key: username });
  // Without a coach no request ever runs, so the empty state is given none whose progress or
  // failure it could show. A window size of 5 keeps about two screen heights mounted above and
  // below the visible one, which bounds the cost of a very long list.
  return (
    <Screen light={false} background="#000">
      <ScreenHeader />
      <List
        data={rows}
        empty={
          <EmptyState
            request={isCoach ? request : undefined}
            icon="icons/icon_chat.png"
            title="No clients yet"
            message="The members you coach show here."
          />
        }
        renderItem={({ item, index }) =>
          'title' in item ? (
            <Text role="heading" style={[styles.title, index > 0 && styles.laterTitle]}>
              {item.title}
            </Text>
          ) : (
            <ClientRow client={item.client} idle={item.idle} tab={item.tab} />
          )
        }
        initialNumToRender={12}
        windowSize={5}
        contentContainerStyle={styles.rows}
      />
    </Screen>
  );
}

/**
 * Idle wins over the time of the last visit. That time is in Unix seconds and may come as text,
 * hence the conversion. Without one the result is empty, and the row leaves the status out.
 */
function statusOf({ xLastopen }: CoachClient, idle?: boolean): string {
  if (idle) return 'Set to idle & waiting...';
  return xLastopen ? `They opened their chat ${TextUtils.measureTimestamp(fromUnix(toNumber(xLastopen)))}` : '';
}

interface ClientProps {
  client: CoachClient;
  idle?: boolean;
  /** The tab in which the member's chat opens, if it isn't the tab of the coach. */
  tab?: 'support';
}

/**
 * The list passes client, idle and tab separately instead of the row object, which buildState
 * makes anew each time. So memo can skip a row as long as its client object stays the same.
 */
const ClientRow = memo(function ClientRow({ client, idle, tab }: ClientProps) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  const { id, firstName, photoUrl, coachUnread, xUnread } = client;
  const status = statusOf(client, idle);
  // Frame and image share this size, so the badges stay on the edge of the photo: 32 for idle
  // clients, 48 for others.
  const photo = circle(idle ? 32 : 48);
  // The label names the coach's unread count, as in "Chat with Bo, 3 unread", and drops it for
  // zero or none. A record without an id stays visible, but pressing it does nothing. Without a
  // photo the first letter of the name is shown; spreading the name splits it by code points, so a
  // character made of two units isn't cut in half.
  return (
    <Touchable
      label={`Chat with ${firstName ?? 'this member'}${coachUnread ? `, ${coachUnread} unread` : ''}`}
      underlay="#00aeef"
      onPress={() => id && navigation.navigate('XFeed', { from: 'xtab', ownerId: id, tab })}
      style={[styles.row, idle && styles.idle]}
    >
      <View style={styles.photoColumn}>
        <View style={[photo, !photoUrl && styles.noPhoto]}>
          {photoUrl ? (
            <FallbackImage source={{ uri: photoUrl }} style={photo} />
          ) : (
            <Text allowFontScaling={false} style={styles.initial}>
              {[...(firstName ?? '')][0]?.toUpperCase()}
            </Text>
          )}
          <Badge count={coachUnread} size={20} style={styles.waiting} />
          <Badge count={xUnread} style={styles.unseen} />
        </View>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {firstName}
      </Text>
      {status ? <Text style={[styles.status, idle && styles.idleStatus]}>{status}</Text> : null}
    </Touchable>
  );
});

/**
 * Width of the photo column and left margin of the titles, so that names and titles start on the
 * same line.
 */
const INDENT = 88;

const sheet = defineSheet(({ colors, text }) => ({
  rows: { paddingBottom: 32 },
  title: { ...text.title, marginLeft: INDENT, marginBottom: 10 },
  laterTitle: { marginTop: 36 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingRight: GUTTER },
  idle: { opacity: 0.65, paddingVertical: 6 },
  photoColumn: { width: INDENT, alignItems: 'center' },
  noPhoto: { ...centred, backgroundColor: colors.panel },
  initial: { ...text.heading, color: colors.textSoft },
  waiting: { top: -4, right: -6 },
  unseen: { bottom: -3, left: -6, backgroundColor: '#0a84d6' },
  name: { ...text.heading, flex: 1 },
  status: { ...text.caption, width: 132, color: colors.textMuted, textAlign: 'right' },
  // Not muted, because the whole row of an idle client is already dimmed.
  idleStatus: { color: colors.text },
}));
