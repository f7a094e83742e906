import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { captureLostWrites, isRetryOfLostWrite, type Outcome, unsentFailure } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { type DateTime, now } from '@/core/time';
import { runInSequence } from '@/core/user/runInSequence';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { updateUnreadCount } from '@/shared/logging';
import type { ChatItem } from '../rows/describe';
import type { Feed } from './feed';
import type { People } from './people';

type MessageType = 'message' | 'support_message';

interface PendingChatMessage {
  row: ChatItem;
  /**
   * The ids of the newest items at the time of sending. If one of these items has the same text, it is an earlier message,
   * not this one.
   */
  sentAfter: readonly string[];
  /**
   * The time of the failure. Set if the request failed without a response or with a server error, because the message may
   * be stored all the same.
   */
  lostAt?: DateTime;
}

/**
 * In seconds. The clocks of device and back end differ, so the back end may date a lost message up to this much later than
 * `lostAt`. A message with the same text and an even later date counts as a new one from another device.
 */
const LEEWAY = 5;

/** In milliseconds. */
const LONGEST_WAIT = 5000;

/**
 * Sends a message after the response to the previous one, because requests may overtake each other. If that response takes
 * longer than `LONGEST_WAIT`, the message is sent without it, so that one slow request does not stop the whole chat.
 */
const sendInOrder = (ownerId: string, send: () => Promise<Outcome>): Promise<Outcome> =>
  new Promise((resolve) => {
    const sendAsPressed = captureLostWrites();
    const sendNext = () => {
      const sending = sendAsPressed(send);
      resolve(sending);
      const timeout = new Promise((end) => setTimeout(end, LONGEST_WAIT));
      return Promise.race([sending, timeout.then(() => unsentFailure())]);
    };
    // `sendNext` is not called if the user has signed out. The promise then resolves to a failure.
    runInSequence(`chat ${ownerId}`, sendNext).then(resolve);
  });

/** Holds messages from the press on "Send" until the back end has stored them. */
export function useOutbox(people: People, newest: Feed['newest'], onDelivered: () => void) {
  const { run } = useWriteRequest();
  const [localMessages, setLocalMessages] = useState<readonly PendingChatMessage[]>([]);
  const sent = useRef(0);
  const latestNewest = useRef(newest);
  latestNewest.current = newest;
  const { ownerId, viewer } = people;

  const deliver = useCallback(
    ({ row, sentAfter }: PendingChatMessage) => {
      const { id, message = '', type = '' } = row;
      run(() => sendInOrder(ownerId, () => InsightActionCreators.sendMessage(ownerId, message, type)), {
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
      const pending = { row: { ...row, failed: false }, sentAfter: latestNewest.current.map(({ id }) => id) };
      setLocalMessages((all) => [pending, ...all.filter((each) => each.row.id !== row.id)]);
      deliver(pending);
    },
    [deliver],
  );

  const failedCounts = useRef(new Map<string, number>());
  const updateCount = useCallback(
    async ({ id, type }: ChatItem) => {
      const lost = failedCounts.current.get(id);
      failedCounts.current.delete(id);
      const count = await updateUnreadCount(ownerId, type === 'message', lost);
      if (count) failedCounts.current.set(id, count);
    },
    [ownerId],
  );
  /**
   * If the device was offline, the update of the coach's unread count failed together with the message. Without another
   * try, the coach would not notice the message.
   */
  const retryCountUpdate = useCallback(
    (row: ChatItem) => failedCounts.current.has(row.id) && updateCount(row),
    [updateCount],
  );
  const retrySendMessage = useCallback(
    (row: ChatItem) => {
      post(row);
      retryCountUpdate(row);
    },
    [post, retryCountUpdate],
  );

  // Pending or failed messages that a poll has returned as stored. A poll can be faster than the response to the send
  // request, and that response can get lost.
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
  // A poll may return a message with the same text as a failed one. It is either the failed message itself or another
  // message. So the failed one is sent again with its idempotency key: if it is already stored, the back end returns it and
  // stores no second one.
  useEffect(() => {
    const sentAfter = newest.map(({ id }) => id);
    for (const { row } of arrived) {
      if (!row.failed) continue;
      // If a retry would get a new idempotency key, the message could be stored twice. In this case, it is not sent again,
      // and only its row is removed.
      if (isRetryOfLostWrite({ message: row.message })) {
        // While it is pending, it must not count as failed: the next poll would remove it, and a new message with the same
        // text would not be sent.
        const pending = { ...row, failed: false };
        setLocalMessages((all) => all.map((each) => (each.row.id === row.id ? { ...each, row: pending } : each)));
        deliver({ row, sentAfter });
      } else setLocalMessages((all) => all.filter((each) => each.row.id !== row.id));
      retryCountUpdate(row);
    }
  }, [arrived, newest, deliver, retryCountUpdate]);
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
    /** If the text equals that of a failed message, that message is sent again. */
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
      if (failed) retryCountUpdate(row);
      else updateCount(row);
    },
  };
}
