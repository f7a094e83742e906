/*
 * Shows coaches a searchable queue of members, with the photos still missing an analysis counted
 * in the header. The rows come from the two stores through `buildState`, not from the answer of
 * the fetch, which serves the empty state and the reloads. `byPriority` sorts the list while the
 * state is built, and `searchClients` then filters it without changing that order. A pressed row
 * leads to that member's analytics screen.
 */
import { memo, useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import type { CoachClient } from '@/core/insights/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { FallbackImage, SlantView } from '@/shared/image';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, useSheet, useTheme } from '@/shared/styling';
import { BackButton, EmptyState, IconButton, Input, List, Screen, Touchable } from '@/shared/ui';
import {
  byPriority,
  formatUsualAnalysts,
  formatWaitingTime,
  formatWorkload,
  getCoachClientLabels,
  isTeamMember,
  searchClients,
} from './queue';

/**
 * Kept outside the component, so `useStores` gets the same array on every render.
 */
const STORES = [UserStore, InsightStore];

/**
 * Needs nothing from the component, so `useStores` gets an empty dependency list. A viewer who
 * isn't a coach gets an empty queue and a count of 0, and the clients aren't read from the store.
 */
function buildState() {
  const viewer = UserStore.getViewer();
  const isCoach = UserHelpers.isCoach(viewer);
  const all = isCoach ? byPriority(InsightStore.getAllClients()) : [];
  // Staff and coaches stay in the list but don't add to the count: members with 4 and 3 missing
  // photos and a coach with 10 give 7. A client without a number counts as 0.
  const missingCount = all.reduce((sum, client) => sum + (isTeamMember(client) ? 0 : (client.missing ?? 0)), 0);
  return { viewer, isCoach, all, missingCount };
}

/** The members whose photos need an analysis by the nutrition team, the most urgent first. */
export default function NutritionistScreen(_: ScreenProps<'Nutritionist'>) {
  const styles = sheet();
  const { top } = useInsets();
  const { viewer, isCoach, all, missingCount } = useStores(STORES, buildState, []);
  // Empty while there is no viewer, which also keeps the `when` of the fetch false, so that no
  // clients are requested for an empty name.
  const username = viewer?.username ?? '';
  const answer = useRequest((force) => InsightActionCreators.fetchClients(username, force));
  // The returned function serves both pulling down the list and the reload button.
  const refetch = useDelayedFetches([[0, answer.refetch]], { when: Boolean(username) });
  useOnOpened(() => analytics.logEvent('Nutrition_Screen'));
  const [searchText, setSearchText] = useState('');
  // Typing filters the sorted list again but doesn't sort it again. The full list stays in `all`,
  // which the empty state needs to tell a search without matches from an empty queue.
  const rows = useMemo(() => searchClients(all, searchText), [all, searchText]);

  // An empty list has two causes. If `all` still has clients, the search matched nobody. Otherwise
  // the request is handed to the empty state, and the title depends on whether the viewer is a
  // coach. A client without an id gets its index as the key. The header is part of the list, so it
  // scrolls with the rows and adds the top inset to its own padding.
  return (
    <Screen light={false} edges="bottom" background="#000">
      <List
        data={rows}
        keyExtractor={({ id }, index) => id ?? `${index}`}
        renderItem={({ item }) => <NutritionistClientRow client={item} />}
        initialNumToRender={5}
        windowSize={5}
        onRefresh={refetch}
        fromTop
        empty={
          all.length > 0 ? (
            <EmptyState icon="icons/icon_search.png" title="Nobody has this name" />
          ) : (
            <EmptyState
              request={answer}
              icon="icons/icon_food.png"
              title={isCoach ? 'Nobody is in your queue' : 'Only coaches see this queue'}
            />
          )
        }
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={[styles.header, { paddingTop: top + 12 }]}>
            <View style={styles.controls}>
              <BackButton />
              <IconButton label="Reload" icon="controls/reload.png" onPress={() => refetch()} />
            </View>
            <Text role="heading" style={styles.title}>{`Hi ${viewer?.firstName ?? ''}!`}</Text>
            <Text style={styles.subtitle}>
              {missingCount > 0 ? `${missingCount} new photos` : 'Pull\u00a0to\u00a0reload latest data...'}
            </Text>
            <Input
              label="Search"
              value={searchText}
              onChangeText={setSearchText}
              autoCorrect={false}
              returnKeyType="search"
              style={styles.search}
            />
            <SlantView height={26} style={styles.slant} />
          </View>
        }
      />
    </Screen>
  );
}

/**
 * Memoised, so typing in the search field doesn't render a row again while its `client` is the
 * same object. A row without an id can be pressed, but it doesn't navigate.
 */
const NutritionistClientRow = memo(function NutritionistClientRow({ client }: { client: CoachClient }) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  const navigation = useNavigation();
  const { id, name, photoUrl, missing } = client;
  // Used twice: as the visible text and in the label of the whole row.
  const workload = formatWorkload(client);
  // The workload turns green if `missing` is 0 or absent, the same test by which `formatWorkload`
  // says "done", and is dimmed for staff and coaches. The texts can serve as keys because no two
  // hints or lines of one client read the same. A line that is undefined leaves no gap.
  return (
    <Touchable
      label={`${name ?? 'Member'}, ${workload}`}
      underlay={colors.pressed}
      onPress={() => id && navigation.navigate('Analytics', { from: 'xtab', section: 'nutritionist', userId: id })}
      style={styles.row}
    >
      <FallbackImage source={{ uri: photoUrl }} style={styles.photo} />
      <View style={styles.member}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.hints}>
          {getCoachClientLabels(client).map(({ text, tone }) => (
            <Text key={text} style={[styles.detail, { color: colors[tone] }]}>
              {text}
            </Text>
          ))}
        </View>
      </View>
      <View style={styles.work}>
        <Text style={[styles.workload, !missing && styles.done, isTeamMember(client) && styles.dimmed]}>
          {workload}
        </Text>
        {[formatWaitingTime(client), formatUsualAnalysts(client)].map(
          (line) =>
            line && (
              <Text key={line} style={styles.detail}>
                {line}
              </Text>
            ),
        )}
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
});

/**
 * Shared by the screen and its rows. The slant lies over the lower edge of the header and reaches
 * 1 below it. The bottom padding of 44 keeps the search field clear of its height of 26.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingBottom: 48 },
  header: { paddingHorizontal: GUTTER, paddingBottom: 44, backgroundColor: '#0f2438' },
  controls: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 14 },
  title: { ...text.title, fontSize: ifSmall(28, 34), lineHeight: 40 },
  subtitle: { ...text.label, color: colors.textSoft },
  search: { marginTop: 16 },
  slant: { position: 'absolute', left: 0, bottom: -1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(8, 12),
    minHeight: 76,
    paddingLeft: GUTTER,
    paddingRight: 10,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: colors.pressed,
  },
  photo: circle(42),
  member: { flex: 1, gap: 2 },
  name: { ...text.label, fontSize: ifSmall(15, 17) },
  hints: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  work: { alignItems: 'flex-end' },
  workload: { ...text.label, fontSize: ifSmall(13, 14), color: colors.textSoft },
  done: { color: colors.good },
  dimmed: { opacity: 0.5 },
  detail: { ...text.caption, fontSize: 12, color: colors.textMuted },
  arrow: { ...iconStyle(16, colors.textQuiet), marginLeft: -4 },
}));
