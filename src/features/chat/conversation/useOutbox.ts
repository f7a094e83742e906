import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { wouldReuseKey } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { type DateTime, now } from '@/core/time';
import { useWrite } from '@/shared/hooks/useWrite';
import { updateUnreadCount } from '@/shared/logging';
import type { ChatItem } from '../rows/describe';
import type { Feed } from './feed';
import type { People } from './people';

type MessageType = 'message' | 'support_message';

interface PendingChatMessage {
  row: ChatItem;
  /** The newest items when it was sent. One of them with the same text is an earlier message, not this one. */
  sentAfter: readonly string[];
  /** When its answer got lost: it may be stored all the same. */
  lostAt?: DateTime;
}

/** In seconds. The back end's clock may differ; who writes the same on another device needs longer. */
const LEEWAY = 5;

/** Messages from the press on Send until the back end has them. */
export function useOutbox(people: People, newest: Feed['newest'], onDelivered: () => void) {
  const { run } = useWrite();
  const [localMessages, setLocalMessages] = useState<readonly PendingChatMessage[]>([]);
  const sent = useRef(0);
  const known = useRef(newest);
  known.current = newest;
  const { ownerId, viewer } = people;

  const deliver = useCallback(
    ({ row, sentAfter }: PendingChatMessage) => {
      const { id, message = '', type = '' } = row;
      run(() => InsightActionCreators.sendMessage(ownerId, message, type), {
        key: id,
        alert: false,
        onFailed({ reason }) {
          const failed = { row: { ...row, failed: true }, sentAfter, lostAt: reason === 'lost' ? now() : undefined };
          setLocalMessages((all) => all.map((each) => (each.row.id === id ? failed : each)));
        },
        onStored() {
          setLocalMessages((all) => all.filter((each) => each.row.id !== id));
          onDelivered();
        },
      });
    },
    [ownerId, run, onDelivered],
  );

  const post = useCallback(
    (row: ChatItem) => {
      const pending = { row: { ...row, failed: false }, sentAfter: known.current.map(({ id }) => id) };
      setLocalMessages((all) => [pending, ...all.filter((each) => each.row.id !== row.id)]);
      deliver(pending);
    },
    [deliver],
  );

  const uncounted = useRef(new Map<string, number>());
  const mark = useCallback(
    async ({ id, type }: ChatItem) => {
      const lost = uncounted.current.get(id);
      uncounted.current.delete(id);
      const count = await updateUnreadCount(ownerId, type === 'message', lost);
      if (count) uncounted.current.set(id, count);
    },
    [ownerId],
  );
  /** Without a network the count failed with the message, and the coach would never learn of it. */
  const markAgain = useCallback((row: ChatItem) => uncounted.current.has(row.id) && mark(row), [mark]);
  const retrySendMessage = useCallback(
    (row: ChatItem) => {
      post(row);
      markAgain(row);
    },
    [post, markAgain],
  );

  // A poll can bring the stored message before its own post is answered, or after that answer got lost.
  const arrived = useMemo(
    () =>
      localMessages.filter(({ row, sentAfter, lostAt }) =>
        newest.some(
          ({ id, authorId, message, createdTime }) =>
            authorId === viewer.id &&
            message === row.message &&
            !sentAfter.includes(id) &&
            (!row.failed || (lostAt && createdTime?.isBefore(lostAt.add(LEEWAY, 'seconds')))),
        ),
      ),
    [localMessages, newest, viewer.id],
  );
  // Sent again, it is answered as what is stored, or stored if what has arrived was another one with its text.
  useEffect(() => {
    const sentAfter = newest.map(({ id }) => id);
    for (const { row } of arrived) {
      if (!row.failed) continue;
      // Later the client would take it for another one.
      if (wouldReuseKey({ message: row.message })) deliver({ row, sentAfter });
      else setLocalMessages((all) => all.filter((each) => each.row.id !== row.id));
      markAgain(row);
    }
  }, [arrived, newest, deliver, markAgain]);
  const rows = useMemo(
    () => localMessages.filter((each) => !arrived.includes(each)).map(({ row }) => row),
    [localMessages, arrived],
  );

  return {
    /** Newest first. */
    rows,
    waiting: localMessages.length > 0,
    onlyFailed: localMessages.every(({ row }) => row.failed),
    retrySendMessage,
    /** Whoever writes the text of a failed message again means that message. */
    send(message: string, type: MessageType) {
      const failed = localMessages.find(({ row }) => row.failed && row.message === message && row.type === type)?.row;
      const row = {
        id: failed?.id ?? `localMessageId${sent.current++}`,
        authorId: ownerId,
        type,
        message,
        createdTime: now(),
        local: true,
      };
      post(row);
      if (failed) markAgain(row);
      else mark(row);
    },
  };
}
