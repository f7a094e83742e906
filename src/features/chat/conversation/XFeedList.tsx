import { memo, type Ref, useMemo } from 'react';
import { type FlatList, Text, View } from 'react-native';
import { inBrowser } from '@/platform/os';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { bold, circle, defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Button, EmptyState, List, LoadFailure, Touchable } from '@/shared/ui';
import type { ChatInfo } from '../rows/describe';
import { XFeedMessage } from '../rows/XFeedMessage';
import type { DayEntry, Entry } from './feed';
import { HELP_PAGES } from './helpPages';
import type { ChatTab } from './people';

interface Props {
  /** Newest first. */
  items: readonly Entry[];
  tab: ChatTab;
  chat: ChatInfo;
  refreshing: boolean;
  onRefresh: () => void;
  /** Passed if the request for the earlier days has failed, to try it again. */
  onReload?: () => void;
  ref: Ref<FlatList<Entry>>;
}

/**
 * An empty row below the newest entry. `maintainVisibleContentPosition` keeps the lowest visible row in place. At the end
 * of the chat, the lowest visible row is `FOOT`, so a new message appears above it and is visible. If the user has scrolled
 * up, the list does not move.
 */
const FOOT: Entry = { id: 'foot' };
const HOLD = { minIndexForVisible: 0 };

/** An inverted list: `data` starts at the bottom, and `ListFooterComponent` is at the top. */
export const XFeedList = memo(function XFeedList({ items, tab, chat, refreshing, onRefresh, onReload, ref }: Props) {
  const styles = useSheet(sheet);
  const rows = useMemo(() => [FOOT, ...items], [items]);
  if (!items.length && tab !== 'support') return <NoEntries tab={tab} onReload={onReload} />;
  return (
    <List
      // Another tab remounts the list, so that it starts with a few rows, not with as many as the last tab had rendered.
      key={tab}
      ref={ref}
      inverted
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => {
        if (item === FOOT) return <View style={styles.foot} />;
        return 'day' in item ? <XFeedDayHeader entry={item} chat={chat} /> : <XFeedMessage item={item} chat={chat} />;
      }}
      maintainVisibleContentPosition={HOLD}
      // `FOOT` and three entries.
      initialNumToRender={4}
      maxToRenderPerBatch={2}
      ListFooterComponent={
        <>
          {tab === 'support' && <SupportHelp navigate={chat.navigate} />}
          {onReload && (
            <Button small kind="secondary" label="Load earlier messages" onPress={onReload} style={styles.earlier} />
          )}
        </>
      }
      contentContainerStyle={styles.content}
      // The screen makes room for the keyboard already.
      automaticallyAdjustKeyboardInsets={false}
      // In a browser, pull-to-refresh is a drag downwards. In this inverted list, that drag scrolls to older messages
      // instead.
      onRefresh={inBrowser ? undefined : onRefresh}
      refreshing={refreshing}
      refreshTint="#00aeef"
    />
  );
});

function NoEntries({ tab, onReload }: Pick<Props, 'tab' | 'onReload'>) {
  if (onReload) return <LoadFailure refetch={onReload} />;
  return tab === 'coach' ? (
    <EmptyState icon="icons/icon_chat.png" title="No messages yet" message="Messages, photos and videos gather here." />
  ) : (
    <EmptyState icon="icons/icon_chat.png" title="No history yet" message="Meals, workouts and messages gather here." />
  );
}

const XFeedDayHeader = memo(function XFeedDayHeader({ entry, chat }: { entry: DayEntry; chat: ChatInfo }) {
  const styles = useSheet(sheet);
  const { day: date } = entry;
  const guest = chat.ownerId === chat.viewer.id ? undefined : { ...chat.owner, id: chat.ownerId };
  return (
    <Touchable
      label={entry.title}
      onPress={() => chat.navigate('Day', { date, from: 'x', guest, light: true })}
      style={styles.day}
    >
      <View style={styles.dayTexts}>
        <Text style={styles.weekday}>{date.format('dddd')}</Text>
        <Text style={styles.dayTitle}>{entry.title}</Text>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
});

function SupportHelp({ navigate }: Pick<ChatInfo, 'navigate'>) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.help}>
      <Text selectable style={styles.helpText}>
        {` You can send us a message here or to ${settings.supportEmail} if you have questions or need help with using the app...`}
      </Text>
      <View style={styles.helpPages}>
        {Object.values(HELP_PAGES).map(({ emoji, caption, page }) => (
          <Touchable key={caption} label={caption} onPress={() => navigate('Content', page)} style={styles.helpPage}>
            <View style={styles.disc}>
              <Text style={styles.emoji}>{emoji}</Text>
            </View>
            <Text style={styles.helpCaption}>{caption}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  content: { paddingBottom: 12 },
  foot: { height: 24 },
  earlier: { alignSelf: 'center', marginBottom: 12 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 16,
    marginBottom: 8,
    paddingHorizontal: GUTTER,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: 'rgba(255,255,255,0.96)',
  },
  dayTexts: { flex: 1 },
  weekday: text.caption,
  dayTitle: { ...text.label, fontFamily: bold, letterSpacing: 0.8, textTransform: 'uppercase' },
  arrow: iconStyle(18, colors.textQuiet),
  help: { gap: 24, paddingHorizontal: GUTTER, paddingTop: 24, paddingBottom: 32 },
  helpText: { ...text.detail, textAlign: 'center' },
  helpPages: { flexDirection: 'row', gap: 10 },
  helpPage: { flex: 1, alignItems: 'center', gap: 10 },
  disc: { ...circle(80), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.text },
  emoji: { fontSize: 34, color: colors.background },
  helpCaption: { ...text.caption, textAlign: 'center', color: colors.textMuted },
}));
