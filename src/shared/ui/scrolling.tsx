import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, type FlatListProps, ScrollView, type ScrollViewProps } from 'react-native';
import { useKeyboardPadding } from '@/platform/useKeyboardPadding';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Spinner } from './Spinner';
import { type PullToRefreshProps, usePullToRefresh } from './usePullToRefresh';

interface Scrolling extends PullToRefreshProps {
  /** Adds padding at the screen's edges and gaps between the children. */
  padded?: boolean;
}

/** With the keyboard open, all content can still be scrolled into view, and the first press on a button counts. */
const besideKeyboard = { keyboardShouldPersistTaps: 'handled', automaticallyAdjustKeyboardInsets: true } as const;

export type PageProps = ScrollViewProps & Scrolling & { ref?: Ref<ScrollView> };

/** Content that scrolls: a text, a form, a few sections. */
export function Page(all: PageProps) {
  const { ref, onRefresh, refreshing, refreshTint, fromTop, padded, contentContainerStyle, ...props } = all;
  const styles = useSheet(sheet);
  const page = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => page.current as ScrollView);
  const { room, ...focus } = useKeyboardPadding(() => page.current);
  return (
    <ScrollView
      ref={page}
      {...besideKeyboard}
      {...focus}
      refreshControl={usePullToRefresh({ onRefresh, refreshing, refreshTint, fromTop })}
      contentContainerStyle={[styles.content, padded && styles.page, contentContainerStyle]}
      // Android may leave out the last scroll event, so the end of the momentum counts as one.
      onMomentumScrollEnd={props.onScroll}
      {...props}
    >
      {props.children}
      {room}
    </ScrollView>
  );
}

export interface ListProps<T>
  extends Omit<FlatListProps<T>, keyof PullToRefreshProps | 'ListFooterComponent'>,
    Scrolling {
  ListFooterComponent?: ReactElement | false | null;
  /** The first response is pending: while there are no rows, a spinner shows instead of `empty`. */
  loading?: boolean;
  empty?: ReactElement;
  ref?: Ref<FlatList<T>>;
}

/** A list of any length. Only rows near the visible ones are rendered. */
export function List<T>(props: ListProps<T>) {
  const { ref, onRefresh, refreshing, refreshTint, fromTop, padded, loading, empty, ...rest } = props;
  const { ListFooterComponent: footer, contentContainerStyle, ...list } = rest;
  const styles = useSheet(sheet);
  const rows = useRef<FlatList<T>>(null);
  useImperativeHandle(ref, () => rows.current as FlatList<T>);
  const { room, ...focus } = useKeyboardPadding(() => rows.current?.getNativeScrollRef() as ScrollView | undefined);
  return (
    <FlatList
      ref={rows}
      {...besideKeyboard}
      {...focus}
      refreshControl={usePullToRefresh({ onRefresh, refreshing, refreshTint, fromTop })}
      ListEmptyComponent={loading ? <Spinner fill /> : empty}
      ListFooterComponent={
        room ? (
          <>
            {footer}
            {room}
          </>
        ) : (
          footer || null
        )
      }
      contentContainerStyle={[styles.content, padded && styles.list, contentContainerStyle]}
      // Android may leave out the last scroll event, so the end of the momentum counts as one.
      onMomentumScrollEnd={list.onScroll}
      {...list}
    />
  );
}

const room = { paddingHorizontal: GUTTER, paddingTop: 8, paddingBottom: 32 };

const sheet = defineSheet(() => ({
  content: { flexGrow: 1 },
  page: { ...room, gap: 18 },
  list: { ...room, gap: 10 },
}));
