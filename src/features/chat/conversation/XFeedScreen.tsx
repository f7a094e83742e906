import { startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, Keyboard, Text, View } from 'react-native';
import { InsightStore } from '@/core/insights/InsightStore';
import { UserStore } from '@/core/user/UserStore';
import { type AlertButton, alert } from '@/platform/alert';
import { usePreventReload } from '@/platform/frame/preventReload';
import { useBackPress } from '@/shared/hooks/useBackPress';
import { useDraft, useDraftState } from '@/shared/hooks/useDraft';
import { useAllowSwipeBack } from '@/shared/hooks/usePreventLeave';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import type { Navigation, ScreenProps } from '@/shared/navigation';
import { defineSheet, fill } from '@/shared/styling';
import { Screen, Spinner } from '@/shared/ui';
import type { ChatInfo } from '../rows/describe';
import { ChatHeader } from './ChatHeader';
import { ChatOwnerPanel } from './ChatOwnerPanel';
import { ChatTabButtons, Composer } from './Composer';
import { buildFeed, type Entry, isEntryInTab, limitEntries } from './feed';
import { buildPeople, type ChatTab, initialChatTab, type People } from './people';
import { type Stage, UploadBanners, useUploads } from './uploads';
import { useChatFetches, useMarkAsRead } from './useChatFetches';
import { useOutbox } from './useOutbox';
import { XFeedList } from './XFeedList';

const STORES = [InsightStore, UserStore];
/** In milliseconds. By then the list has rendered the message that was just sent. */
const DRAWN = 150;

/** A member's conversation with their coach and the support team, and the history of what they did. */
export default function XFeedScreen({ ownerId: wantedId, from, tab: wantedTab, navigation }: ScreenProps<'XFeed'>) {
  const styles = sheet(true);
  const people = useStableStores(STORES, () => buildPeople(wantedId), [wantedId]);
  const { viewer, owner, ownerId, coachId, daysBack, timeDiff } = people;
  const mayRead = people.self || people.asCoach;
  const { tab, list, keepTab, switchTab, showNewest } = useTab(people, wantedTab);
  const feed = useStableStores(STORES, () => buildFeed(ownerId, daysBack, tab, coachId), [
    ownerId,
    daysBack,
    tab,
    coachId,
  ]);

  const { preloadFinished, history, reload, refreshing, handleRefresh, pollForReply } = useChatFetches(people, from);
  const outbox = useOutbox(people, feed.newest, pollForReply);
  const { uploads, videoStage, handleCameraStartPress } = useUploads(people);
  const handleBackPress = useLeaving(navigation, outbox.waiting, outbox.onlyFailed, videoStage);
  const [compose, setCompose] = useMessageDraft(people, tab);
  const [panelOpen, setPanelOpen] = useState(false);

  const items = useMemo(() => {
    const pending = outbox.rows.filter((row) => isEntryInTab(row, tab, coachId));
    return limitEntries([...pending, ...feed.order.flatMap((id) => feed.entries[id] ?? [])], tab);
  }, [outbox.rows, feed, tab, coachId]);
  useMarkAsRead(people, items);
  // While the history is loading, an empty list does not mean an empty chat.
  const loading = !preloadFinished || (history === 'loading' && !items.length && tab !== 'support');
  const { navigate } = navigation;
  const { retrySendMessage } = outbox;
  const showExtras = tab === 'everything';
  const chat = useMemo<ChatInfo>(
    () => ({ viewer, owner, ownerId, timeDiff, showExtras, navigate, retrySendMessage }),
    [viewer, owner, ownerId, timeDiff, showExtras, navigate, retrySendMessage],
  );

  return (
    <>
      <Screen light background="#fff" edges="bottom" avoidKeyboard>
        <ChatHeader
          people={people}
          tab={tab}
          onTab={switchTab}
          onBack={handleBackPress}
          onMenu={mayRead ? () => setPanelOpen(true) : undefined}
        />
        <View style={styles.body}>
          {mayRead && (
            <View aria-hidden={loading} style={[styles.body, loading && styles.hidden]}>
              <XFeedList
                ref={list}
                items={items}
                tab={tab}
                chat={chat}
                refreshing={refreshing}
                onRefresh={handleRefresh}
                onReload={history === 'failed' ? reload : undefined}
              />
            </View>
          )}
          {loading && (
            <View style={styles.loading}>
              <Spinner />
              <Text style={styles.loadingText}>Loading history...</Text>
            </View>
          )}
          <UploadBanners uploads={uploads} />
        </View>
        {mayRead && showExtras && <ChatTabButtons withCoach={!people.selectedAI} onTab={switchTab} />}
        {mayRead && !showExtras && (
          <Composer
            people={people}
            support={tab === 'support'}
            text={compose}
            onChangeText={(text) => {
              keepTab();
              setCompose(text);
            }}
            onSend={() => {
              outbox.send(compose, tab === 'support' ? 'support_message' : 'message');
              setCompose('');
              showNewest();
            }}
            onCamera={handleCameraStartPress}
          />
        )}
      </Screen>
      {/* Outside `Screen`, so that the panel's shade also covers the safe area at the bottom. */}
      <ChatOwnerPanel people={people} open={panelOpen} onClose={() => setPanelOpen(false)} />
    </>
  );
}

/**
 * Which tab is open first depends on the owner's coach. Until the coach is known, the tab can still change by itself,
 * unless the user has typed something or chosen a tab.
 */
function useTab(people: People, wanted: string | undefined) {
  const timers = useTimers();
  const list = useRef<FlatList<Entry>>(null);
  const [kept, setKept] = useState<ChatTab>();
  const tab = kept ?? initialChatTab(people, wanted);
  if (!kept && people.attributesKnown) setKept(tab);

  const keyboardUp = useRef(false);
  useEffect(() => {
    const listening = Keyboard.addListener('keyboardWillShow', () => {
      keyboardUp.current = true;
    });
    return () => listening.remove();
  }, []);

  const switchTab = (next: ChatTab) => {
    // A transition, because rendering the whole list of the other tab would block the screen.
    startTransition(() => setKept(next));
    timers.after(240, () => {
      if (!keyboardUp.current) list.current?.scrollToOffset({ offset: 0 });
    });
  };
  // Scrolls only after the new row has rendered. Otherwise the list would hold its position, and the new row would be out
  // of sight.
  const showNewest = () => timers.after(DRAWN, () => list.current?.scrollToOffset({ offset: 0, animated: false }));
  return { tab, list, switchTab, showNewest, keepTab: () => setKept(tab) };
}

/** Returns the unsent message of the open tab, and its setter. Each tab has its own, because its messages go to other people. */
function useMessageDraft({ self, ownerId, coachId }: People, tab: ChatTab) {
  const support = useDraft(`message to support ${ownerId}`);
  const [draft, setDraft, hasChanged] = useDraftState<{ text: string; recipient: string }>(
    `message to coach ${ownerId}`,
  );
  const recipient = self ? coachId : ownerId;
  // A member may get another coach. A text that was typed before the coach was known is for the current one.
  const isForOther = draft?.recipient && recipient && draft.recipient !== recipient;
  const text = (!isForOther && draft?.text) || '';
  usePreventReload(hasChanged && Boolean(text.trim()));
  return tab === 'support' ? support : ([text, (text: string) => setDraft({ text, recipient })] as const);
}

/**
 * Protects unsent messages: the back button, the back key, a swipe or a link can't close the chat until the user discards
 * them.
 */
function useLeaving(navigation: Navigation<'XFeed'>, waiting: boolean, onlyFailed: boolean, videoStage?: Stage) {
  const handleBackPress = () => {
    const discard: AlertButton[] = [
      { text: 'OK', style: 'cancel' },
      { text: 'Discard', style: 'destructive', onPress: () => navigation.close() },
    ];
    if (waiting) alert('Please wait', 'Your messages are still waiting to be sent', onlyFailed ? discard : undefined);
    else if (videoStage === 'started') alert('Please wait', 'Video is still uploading..');
    // The system's video picker may never call back. Without "Leave", the user could then not leave the chat.
    else if (videoStage)
      alert('Please wait', 'Your video is still being prepared. It will be sent even if you leave.', [
        { text: 'OK', style: 'cancel' },
        { text: 'Leave', onPress: () => navigation.close() },
      ]);
    else navigation.goBack();
  };
  useBackPress(true, handleBackPress);
  usePreventReload(waiting || videoStage === 'started');
  useAllowSwipeBack(!waiting);
  return handleBackPress;
}

const sheet = defineSheet(({ text }) => ({
  body: { flex: 1 },
  hidden: { opacity: 0 },
  loading: { ...fill, top: '40%', alignItems: 'center', gap: 12 },
  loadingText: text.detail,
}));
