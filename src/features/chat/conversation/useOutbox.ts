import { useCallback, useMemo, useRef, useState } from 'react';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { useWrite } from '@/shared/hooks/useWrite';
import { countInChat } from '@/shared/logging';
import type { ChatItem } from '../rows/describe';
import type { Feed } from './feed';
import type { People } from './people';

type MessageType = 'message' | 'support_message';

interface PendingChatMessage {
  row: ChatItem;
  /** The newest items when it was sent. One of them with the same text is an earlier message, not this one. */
  sentAfter: readonly string[];
}

/** Messages from the press on Send until the back end has them. */
export function useOutbox(people: People, newest: Feed['newest'], onDelivered: () => void) {
  const { run } = useWrite();
  const [localMessages, setLocalMessages] = useState<readonly PendingChatMessage[]>([]);
  const sent = useRef(0);
  const known = useRef(newest);
  known.current = newest;
  const { ownerId, viewer } = people;

  const post = useCallback(
    (row: ChatItem) => {
      const { id, message = '', type = '' } = row;
      const put = (failed: boolean) => {
        const pending = { row: { ...row, failed }, sentAfter: known.current.map((item) => item.id) };
        setLocalMessages((all) =>
          all.some((each) => each.row.id === id)
            ? all.map((each) => (each.row.id === id ? pending : each))
            : [pending, ...all],
        );
      };
      put(false);
      run(() => InsightActionCreators.sendMessage(ownerId, message, type), {
        key: id,
        alert: false,
        onFailed: () => put(true),
        onStored() {
          setLocalMessages((all) => all.filter((each) => each.row.id !== id));
          onDelivered();
        },
      });
    },
    [ownerId, run, onDelivered],
  );

  const uncounted = useRef(new Set<string>());
  const mark = useCallback(
    async ({ id, type }: ChatItem) => {
      uncounted.current.delete(id);
      if (!(await countInChat(ownerId, type === 'message'))) uncounted.current.add(id);
    },
    [ownerId],
  );
  const retrySendMessage = useCallback(
    (row: ChatItem) => {
      post(row);
      // Without a network the count failed with the message, and the coach would never learn of it.
      if (uncounted.current.has(row.id)) mark(row);
    },
    [post, mark],
  );

  // A poll can bring the stored message before its own post is answered.
  const rows = useMemo(() => {
    const hasArrived = ({ row, sentAfter }: PendingChatMessage) =>
      newest.some(
        ({ id, authorId, message }) => authorId === viewer.id && message === row.message && !sentAfter.includes(id),
      );
    return localMessages.filter((each) => each.row.failed || !hasArrived(each)).map(({ row }) => row);
  }, [localMessages, newest, viewer.id]);

  return {
    /** Newest first. */
    rows,
    waiting: localMessages.length > 0,
    onlyFailed: localMessages.every(({ row }) => row.failed),
    retrySendMessage,
    send(message: string, type: MessageType) {
      const row = {
        id: `localMessageId${sent.current++}`,
        authorId: ownerId,
        type,
        message,
        createdTime: now(),
        local: true,
      };
      post(row);
      mark(row);
    },
  };
}
