/*
 * Shows a chapter, or finds out which one to show when opened without any. A named chapter loads
 * its state through `useChapter` and appears as a list once it is current or finished, and as a
 * start page before that. Two short timers run after opening: one scrolls the list to the current
 * insight, the other then reports that loading is over.
 */
import { useEffectEvent, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useTimers } from '@/shared/hooks/useTimers';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { colors } from '@/shared/theme';
import { List, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { ChapterHeader } from './ChapterHeader';
import { ChapterRow } from './ChapterRow';
import { ChapterStart } from './ChapterStart';
import { type ChapterListItem, chapterRows } from './chapterState';
import { type Chapter, useChapter } from './useChapter';

export default function ChapterScreen({ chapter }: ScreenProps<'Chapter'>) {
  return (
    <Screen background={colors.background} edges={chapter ? 'none' : 'both'}>
      {chapter ? <NamedChapter slug={chapter} /> : <CurrentChapter />}
    </Screen>
  );
}

/**
 * Opens for a reminder, whose link contains no chapter. Redirects to the current chapter or, if there is none, to the
 * academy.
 */
function CurrentChapter() {
  const navigation = useNavigation();
  const timers = useTimers();
  useOnOpened(async () => {
    const userId = UserStore.getViewer()?.id;
    // Must be awaited, because the chapter is read from the store below. Attributes that are
    // already there save the request.
    if (userId && !UserStore.hasAttributesOf(userId)) await UserActionCreators.getAttributesForUser(userId, true);
    // The user may have left during the request; without this check, the redirect would still take
    // place.
    if (timers.closed) return;
    const chapter = UserStore.getAttributesForUser(userId).roadmap_chapter?.value;
    // Replacing keeps this spinner out of the history, so going back does not lead to another
    // redirect.
    if (chapter) navigation.replace('Chapter', { chapter });
    else navigation.replace('Academy', {});
  });
  return (
    <>
      <ScreenHeader />
      <Spinner fill />
    </>
  );
}

function NamedChapter({ slug }: { slug: string }) {
  const chapter = useChapter(slug);
  const { isCurrentChapter, finished } = chapter.state;
  const timers = useTimers();
  const [loadingFinished, setLoadingFinished] = useState(false);
  // The timer belongs here, not to the list, so that a list appearing later gets `true` from its
  // first render.
  useOnOpened(() => timers.after(400, () => setLoadingFinished(true)));
  return isCurrentChapter || finished ? (
    <ChapterList chapter={chapter} loadingFinished={loadingFinished} />
  ) : (
    <ChapterStart state={chapter.state} busy={chapter.busy} onStart={chapter.handleChapterStartPress} />
  );
}

/**
 * The kind is part of the key because guide 1 and insight 1 share a number. Kinds without a number
 * may occur only once in a list.
 */
const keyOf = (row: ChapterListItem) => ('number' in row ? `${row.kind} ${row.number}` : row.kind);
/**
 * React Native raises an error if it cannot scroll to a row that is not yet measured and no
 * handler is given. With this one, the list simply stays where it is.
 */
const ignore = () => {};

function ChapterList({ chapter, loadingFinished }: { chapter: Chapter; loadingFinished: boolean }) {
  const { state } = chapter;
  const rows = chapterRows(state, loadingFinished);
  const list = useRef<FlatList<ChapterListItem>>(null);

  // Called from a timer, but works with the rows and state of the latest render, not those at
  // opening. If the current insight has no row, the index is -1 and nothing scrolls. The offset
  // leaves space above the row: 144 for a window height of 800.
  const scrollToCurrentInsight = useEffectEvent(() => {
    const index = rows.findIndex((row) => row.kind === 'insight' && row.number === state.currentInsightNumber);
    if (state.isCurrentChapter && index >= 0)
      list.current?.scrollToIndex({ index, viewOffset: 0.18 * getSizes().windowHeight });
  });
  // Scrolls only if the list is there when the screen opens: `loadingFinished` becomes true soon after. If the list appears
  // later, for example after a press on "Start Chapter", it stays at its top.
  const timers = useTimers();
  useOnOpened(() => {
    if (!loadingFinished) timers.after(320, scrollToCurrentInsight);
  });

  return (
    <List
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => <ChapterRow row={item} chapter={chapter} />}
      ListHeaderComponent={<ChapterHeader state={state} />}
      initialNumToRender={8}
      onScrollToIndexFailed={ignore}
    />
  );
}
