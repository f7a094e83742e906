import { useEffect, useState } from 'react';
import type { Outcome } from '@/core/api';
import { useStores } from '@/core/flux';
import { runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { usePreventReload } from '@/platform/frame/preventReload';
import { type ChoiceWriteRequest, useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { getDrafts } from '@/shared/hooks/useDraft';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { useWriteRequest, type WriteRequest } from '@/shared/hooks/useWriteRequest';
import { joinTileKeys, parseTileKeys, type TileSet } from './choices';

/** Taps that follow each other within this time, in milliseconds, are stored with one write. */
const GATHERING = 64;
const NOT_SAVED = 'Your answer was not saved';
const STORES = [UserStore];

const viewerId = () => UserStore.getViewer()?.id ?? '';
const storedValue = (slug: string) => UserStore.getAttributesForUser(viewerId())[slug]?.value;

/** A typed answer that is not saved. */
interface AnswerDraft {
  text: string;
  /** The stored answer when the user typed, or null if the stored answers had not arrived yet. */
  stored?: string | null;
}

const draftKey = (slug: string) => `answer ${slug}`;

/** Tiles that were tapped and are not stored yet, and whether each is now on. */
type Taps = ReadonlyMap<string, boolean>;

const withTaps = ({ slug, storedOrder }: TileSet, taps?: Taps): string[] => {
  const stored = parseTileKeys(storedValue(slug));
  return storedOrder.filter((key) => taps?.get(key) ?? stored.includes(key));
};

/** Stores the answers of one open questionnaire. The object stays the same at every render. */
export class Answers {
  /** Contains the typed answers that were neither saved nor cancelled, even after the questionnaire has closed. */
  private readonly drafts = getDrafts();
  /** The slugs of the drafts that were typed since the questionnaire was opened. */
  private readonly typed = new Set<string>();
  private readonly taps = new Map<TileSet, Taps>();
  private readonly waiting = new Map<TileSet, ReturnType<typeof setTimeout>>();
  private writes = 0;

  constructor(
    private readonly run: WriteRequest['run'],
    private readonly choose: ChoiceWriteRequest['choose'],
    private readonly rerender: () => void,
  ) {}

  /**
   * Resolves to whether the answer was stored. Ignores an answer that is being stored already, but accepts a different one.
   */
  async store(slug: string, title: string, value: string): Promise<boolean> {
    const send = () => UserActionCreators.setAttribute(viewerId(), slug, title, value);
    const outcome = await this.choose(slug, value, send, { alert: NOT_SAVED });
    return outcome?.ok ?? false;
  }

  private findDraft(slug: string): AnswerDraft | undefined {
    return this.drafts.get(draftKey(slug))?.value as AnswerDraft | undefined;
  }

  /**
   * Returns the unsaved text. Ignores a text from before the questionnaire was last closed, if the stored answer has changed
   * since, for example on another device.
   */
  draftOf(slug: string): string | undefined {
    const draft = this.findDraft(slug);
    const isCurrent = this.typed.has(slug) || draft?.stored === null || draft?.stored === storedValue(slug);
    return isCurrent ? draft?.text : undefined;
  }

  setDraft(slug: string, text?: string): void {
    const had = this.hasDrafts();
    if (text === undefined) {
      this.typed.delete(slug);
      this.drafts.delete(draftKey(slug));
    } else {
      const stored = UserStore.hasAttributesOf(viewerId()) ? storedValue(slug) : null;
      this.typed.add(slug);
      this.drafts.set(draftKey(slug), { value: { text, stored } });
    }
    if (this.hasDrafts() !== had) this.rerender();
  }

  /** Removes a text that was stored. If the user has typed another one meanwhile, that one stays. */
  removeStoredDraft(slug: string, text: string): void {
    const draft = this.findDraft(slug);
    if (draft?.text === text) this.setDraft(slug);
    else if (draft) draft.stored = text;
  }

  hasDrafts(): boolean {
    return this.typed.size > 0;
  }

  chosenOf(set: TileSet): string[] {
    return withTaps(set, this.taps.get(set));
  }

  toggle(set: TileSet, key: string): void {
    this.taps.set(set, new Map(this.taps.get(set)).set(key, !this.chosenOf(set).includes(key)));
    clearTimeout(this.waiting.get(set));
    this.waiting.set(
      set,
      setTimeout(() => this.storeTiles(set), GATHERING),
    );
    this.rerender();
  }

  /** Stores the latest taps at once, so that a tap just before the screen closes counts, too. Typed answers are kept. */
  close(): void {
    for (const slug of this.typed) {
      const draft = this.findDraft(slug);
      // An emptied answer would otherwise replace the stored one later.
      if (!draft?.text.trim() || draft.text === draft.stored) this.drafts.delete(draftKey(slug));
    }
    this.typed.clear();
    for (const set of [...this.waiting.keys()]) this.storeTiles(set);
  }

  private async storeTiles(set: TileSet): Promise<void> {
    clearTimeout(this.waiting.get(set));
    this.waiting.delete(set);
    const [userId, taps] = [viewerId(), this.taps.get(set)];
    if (!userId) return;
    const send = async (): Promise<Outcome> => {
      // All tiles are stored as one text, so a write that doesn't know the stored ones would delete them. Another device
      // may have changed them since they were last fetched.
      const answered = await UserActionCreators.getAttributesForUser(userId, true);
      if (!answered || !UserStore.hasAttributesOf(userId)) return { ok: false, reason: 'lost' };
      const value = joinTileKeys(set, withTaps(set, this.taps.get(set) ?? taps));
      return UserActionCreators.setAttribute(userId, set.slug, set.title, value);
    };
    await this.run(() => runInSequence(`tiles ${set.slug}`, send), { key: String(++this.writes), alert: NOT_SAVED });
    if (this.taps.get(set) !== taps) return;
    this.taps.delete(set);
    this.rerender();
  }
}

/** Fetches the viewer's stored answers. Returns `storedValue` to read them, and `answers` to store new ones. */
export function useQuestionnaire() {
  const { run } = useWriteRequest();
  const { choose } = useChoiceWriteRequest();
  const [, setRenders] = useState(0);
  const [answers] = useState(() => new Answers(run, choose, () => setRenders((renders) => renders + 1)));
  usePreventReload(answers.hasDrafts());
  const viewer = useStores(STORES, () => UserStore.getViewer(), []);
  const userId = viewer?.id;
  useEffect(() => {
    if (userId) UserActionCreators.getAttributesForUser(userId);
  }, [userId]);
  useRefetchWhenStale(() => userId && UserActionCreators.getAttributesForUser(userId, true));
  useEffect(() => () => answers.close(), [answers]);
  return { viewer, answers, storedValue };
}
