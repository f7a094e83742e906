import { removeReshareSuffix } from '../../src/core/stats/reshareSuffix';
import { type Person, publicUserFields } from '../account/person';
import type { Backend } from '../backend';
import { picturePath, type RenderedCard, sampleRenderedCards } from '../cards/renderedCards';
import { maySee } from '../gate';
import { formatUtc, seededId, seededRandom } from '../life';
import type { Table } from '../store/store';
import { deleteUnusedFile } from '../store/uploads';
import { NO_DAY } from '../written';

interface Comment {
  id: string;
  feed_item_id: string;
  user_id: string;
  comment: string;
  created_time: string;
}

/** A card that a user has posted to the feed. */
export interface PostedCard {
  id: string;
  user_id: string;
  slug: string;
  render_image_id: string;
  created_time: string;
}

const remarks: Record<RenderedCard['layout'], readonly string[]> = {
  runmap: ['Strong! Where’s that trail?', 'I would have needed a break halfway.', 'Take me with you next time!'],
  map1: ['You get around!', 'Was the market open?', 'I know that corner.'],
  steps2: [
    'My phone says 4,000. No comment.',
    'Wow, did you walk home?',
    'You beat me by a hundred steps. Just wait until tomorrow!',
  ],
  sleep: ['Teach me how.', 'So jealous.', 'That’s what weekends are for.'],
  heart: ['You can see the hill!', 'That peak looks painful.'],
};

/** The cards that users share, with their likes and comments. */
export class PostedCards {
  /** The generated likes and comments, by the id of the card. */
  private readonly reactions = new Map<string, { fans: string[]; comments: Comment[] }>();
  /**
   * By card id, then by user id: whether the user likes the card. False means that the user has removed their like, which
   * may have been a generated one.
   */
  private readonly likes: Table<Record<string, boolean>>;
  /** The comments that users have written. The key is the writer's id followed by the comment's id. */
  private readonly comments: Table<Comment>;

  constructor(private readonly backend: Backend) {
    this.likes = backend.store.table('likes');
    this.comments = backend.store.table('comments');
  }

  /**
   * A user's posts. Sample people have posted about two thirds of their cards, and always have one left that can still be
   * posted.
   */
  of(owner: Person): PostedCard[] {
    const drawn = sampleRenderedCards(owner);
    const [, left] = drawn.filter(({ day }) => day < owner.life.referenceDay);
    const shared = drawn
      .filter((card) => card !== left && seededRandom(card.id, 'shared').chance(0.66))
      .map(({ day, layout, slug, render_image_id, updated_time }): PostedCard => {
        const id = seededId(day, owner.id, 'feeditem');
        this.generateReactions(owner, id, layout, Date.parse(updated_time));
        return { id, user_id: owner.id, slug, render_image_id, created_time: updated_time };
      });
    return this.backend.written.recordsOn(owner, 'feeditem', NO_DAY, shared);
  }

  /** A user's posts of one card. There is at most one, except in older data. */
  postsOf(owner: Person, slug: string): PostedCard[] {
    return this.of(owner).filter((card) => removeReshareSuffix(card.slug) === removeReshareSuffix(slug));
  }

  /**
   * Deletes the posts of a card, except `kept`. Also deletes their pictures, unless another record of the owner still uses
   * them.
   */
  withdraw(owner: Person, slug: string, kept?: PostedCard): void {
    for (const { id, render_image_id } of this.postsOf(owner, slug)) {
      if (id === kept?.id) continue;
      this.backend.written.delete(owner, id);
      deleteUnusedFile(this.backend, owner, picturePath(owner, render_image_id));
    }
  }

  /** Generates the likes and comments of a sample card. */
  private generateReactions(owner: Person, id: string, layout: RenderedCard['layout'], shared: number): void {
    if (this.reactions.has(id)) return;
    const chance = seededRandom(id, 'reactions');
    const { people } = this.backend;
    const friends = people.sampleFriendsOf(owner);
    const readers = friends.length
      ? friends
      : people.all().filter((person) => person !== owner && person.user.visibility === 'public');
    const fans = chance.some(readers, chance.whole(0, Math.min(5, readers.length))).map((reader) => reader.id);
    const words = chance.some(remarks[layout], chance.whole(0, 2));
    const comments = chance.some(readers, words.length).flatMap((reader, i): Comment[] => {
      const time = Math.min(shared + (i + 1) * 2_400_000, this.backend.now());
      const comment = words[i] ?? '';
      const day = reader.life.dayAt(time);
      return [
        {
          id: seededId(day, id, 'comment', i),
          feed_item_id: id,
          user_id: reader.id,
          comment,
          created_time: formatUtc(time),
        },
      ];
    });
    this.reactions.set(id, { fans, comments });
  }

  /** Finds a card and its owner, if the reader may see it. */
  find(reader: Person, id: string): { card: PostedCard; owner: Person } | undefined {
    const { people } = this.backend;
    for (const owner of people.all().filter((person) => maySee(this.backend, reader, person, 'activity'))) {
      const card = this.of(owner).find((one) => one.id === id);
      if (card) return { card, owner };
    }
    return undefined;
  }

  like(reader: Person, id: string, likes: boolean): void {
    this.likes.set(id, { ...this.likes.get(id), [reader.id]: likes });
  }

  comment(comment: Comment): Comment {
    this.backend.store.added.add(comment.id);
    return this.comments.set(`${comment.user_id} ${comment.id}`, comment);
  }

  /** The card as it is sent in responses. */
  for(reader: Person, { card, owner }: { card: PostedCard; owner: Person }, origin: string) {
    const { name, photo_url } = publicUserFields(owner, origin);
    const { people } = this.backend;
    const sample = this.reactions.get(card.id) ?? { fans: [], comments: [] };
    const likes = this.likes.get(card.id) ?? {};
    // Likes and comments of deleted accounts don't count.
    const fans = new Set(
      [...sample.fans, ...Object.keys(likes)].filter((id) => likes[id] !== false && people.byId(id)),
    );
    const comments = [...sample.comments, ...this.comments.values()].filter(
      ({ feed_item_id, user_id }) => feed_item_id === card.id && people.byId(user_id),
    );
    const isOwn = owner === reader;
    const friend = people.areFriends(owner, reader);
    return {
      ...card,
      name,
      photo_url,
      image: { id: card.render_image_id, uri: `${origin}storage/${picturePath(owner, card.render_image_id)}` },
      likes: fans.size,
      liked: fans.has(reader.id),
      comments,
      self: isOwn,
      you: isOwn,
      friend,
      sample: !isOwn && !friend && this.reactions.has(card.id) && seededRandom(card.id, 'sample').chance(0.25),
    };
  }

  /** The cards of several users, newest first. */
  feed(reader: Person, owners: readonly Person[], origin: string) {
    return owners
      .flatMap((owner) => this.of(owner).map((card) => this.for(reader, { card, owner }, origin)))
      .sort((a, b) => Date.parse(b.created_time) - Date.parse(a.created_time));
  }
}
