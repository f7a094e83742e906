/*
 * Registers the routes of the feeds and of the cards that users share. The automated feeds collect
 * cards from the functions that make them, for the owner of the requested feed. The other routes
 * act for the signed-in viewer and go through one shared `PostedCards`, which looks up, adds to
 * and removes posts. Requests that name a card by its id first pass through `found`, so likes,
 * comments and deletions reach only cards that the viewer may see.
 */
import { randomUUID } from 'node:crypto';
import { cardPicturesOf, picturePath } from '../cards/renderedCards';
import {
  goneError,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  signedInPersonOrDemo,
  textFromBody,
} from '../http';
import { addDays, type Day, daysFrom, formatUtc } from '../life';
import { NO_DAY, newRecordId } from '../written';
import { type Card, card, type FeedContext } from './card';
import { dayCards } from './dayCards';
import { goalCards } from './goalCards';
import { latestData } from './latest';
import { type PostedCard, PostedCards } from './postedCards';
import { promptCards } from './prompts';
import { lastMonthReport, monthAndYearReports, weekReports } from './reports';
import { socialCards } from './socialCards';
import { strengthCard } from './strength';
import { fastingCard, meditationCard, programmeCards, scoreCard, weightCard } from './todayCards';

/** New users get a card that offers a tour. */
function greeting({ owner }: FeedContext): Card[] {
  const joined = Date.parse(owner.user.created_time);
  // The limit is 72 hours after joining, not the end of a calendar day. The card is dated now, so
  // its time moves on with each request.
  return owner.life.now() - joined < 3 * 86_400_000
    ? [card('tour', owner.life.today(), owner.life.now(), { interestingness: 0, title: 'Welcome' })]
    : [];
}

export const addFeedRoutes: Routes = (app, backend) => {
  const { people, written, uploads } = backend;
  // All routes must share this instance. It keeps the generated likes and comments in memory, and
  // `for` reads them after a lookup such as `find` or `postsOf` has generated them.
  const postedCards = new PostedCards(backend);

  /** Adds the route of an automated feed, `<username>/ai/feed/…`. */
  const feed = (path: string, make: (feed: FeedContext, days: Day[]) => { items: Card[] }) =>
    app.get(
      `/:username/ai/feed/${path}`,
      requireSignIn(
        backend,
        'account',
        ({ owner, origin, days }) => make({ backend, owner, origin }, days),
        signedInPersonOrDemo,
      ),
    );
  const items = (cards: Card[]) => ({ items: cards });

  feed('latest', (of) => {
    const today = of.owner.life.today();
    return {
      items: [
        ...greeting(of),
        // The app loads earlier days with `days/:from/:to`.
        ...daysFrom(addDays(today, -2), today).flatMap((day) => [...dayCards(of, day), ...goalCards(of, day)]),
        ...fastingCard(of),
        ...meditationCard(of),
        ...weightCard(of),
      ],
      latest_data: latestData(of),
    };
  });
  feed('days/:from/:to', (of, days) => items(days.flatMap((day) => dayCards(of, day))));
  feed('social', (of) => items(socialCards(of, postedCards)));
  feed('streaks', (of) =>
    items([...programmeCards(of), ...strengthCard(of), ...scoreCard(of), ...promptCards(of), ...lastMonthReport(of)]),
  );
  feed('week', (of) => items(weekReports(of, 4)));
  // The first four weeks are the same cards that `week` returns, since both count back from the
  // current Monday.
  feed('history', (of) => items([...monthAndYearReports(of), ...weekReports(of, 26)]));

  const get = (path: string, handle: (request: SignedInRequest) => object) =>
    app.get(path, requireSignIn(backend, 'account', handle));
  // `PostedCards.feed` includes every post of the owners it is given and doesn't check access
  // itself. The choice of owners here decides what the viewer gets.
  get('/:username/feed/public', ({ viewer, origin }) => ({
    feed: postedCards.feed(
      viewer,
      people.all().filter(({ user }) => user.visibility === 'public'),
      origin,
    ),
  }));
  // The viewer is in the list too, so their own posts appear among those of their friends.
  get('/:username/feed/friends', ({ viewer, origin }) => ({
    feed: postedCards.feed(viewer, [viewer, ...people.friendsOf(viewer)], origin),
  }));

  /** Finds a shared card that the viewer may see. */
  function found({ viewer }: SignedInRequest, id: string) {
    const card = postedCards.find(viewer, id);
    // The error is the same for a card that doesn't exist and for one that the viewer may not see,
    // so the answer doesn't tell which it was.
    if (!card) throw goneError('This card is gone');
    return card;
  }
  // Despite its name, `feed_item_id` holds the whole card in this response.
  get('/v1/account/friends/feeditem/id/:item', (request) => ({
    feed_item_id: postedCards.for(request.viewer, found(request, request.param('item')), request.origin),
  }));

  const post = (path: string, handle: (request: SignedInRequest) => object) =>
    app.post(`/v1/data/user/${path}`, requireSignIn(backend, 'account', handle));
  post('create/feeditem', ({ viewer, body, origin }) => {
    const [slug, image] = [textFromBody(body, 'slug'), textFromBody(body, 'image_id')];
    // The picture must be one drawn for the viewer or a file uploaded under the viewer's own path.
    // Both this and the slug are checked before anything is withdrawn, so a refused request leaves
    // an earlier post in place.
    const isDrawn = cardPicturesOf(backend, viewer).some((stat) => stat.render_image_id === image);
    if (!slug) throw new RefusedError('This card has no name');
    if (!isDrawn && !uploads.has(picturePath(viewer, image))) throw goneError('This picture is gone');
    // If the response was lost, the app posts the same picture again, which must not create a second post. Another picture
    // replaces the post.
    const posted = postedCards.postsOf(viewer, slug).find(({ render_image_id }) => render_image_id === image);
    // Has to run before the new post is added. `withdraw` deletes all posts of the card except
    // `posted`, and with a new picture `posted` is undefined, so it would delete the new post as
    // well.
    postedCards.withdraw(viewer, slug, posted);
    if (posted) return { feed_item: postedCards.for(viewer, { card: posted, owner: viewer }, origin) };
    const card: PostedCard = {
      id: newRecordId(viewer.life.today()),
      user_id: viewer.id,
      slug,
      render_image_id: image,
      created_time: formatUtc(backend.now()),
    };
    written.add(viewer, 'feeditem', NO_DAY, card);
    return { feed_item: postedCards.for(viewer, { card, owner: viewer }, origin) };
  });
  post('delete/feeditem', (request) => {
    const { card, owner } = found(request, textFromBody(request.body, 'feed_item_id'));
    // `found` also returns cards of other people that the viewer may see, so ownership needs its
    // own check.
    if (owner !== request.viewer) throw new RefusedError('This is not your card');
    postedCards.withdraw(owner, card.slug);
    return {};
  });
  // Removing a like stores false instead of deleting the entry. Otherwise a generated like of the
  // same user would count again.
  for (const [path, likes] of [
    ['create/feeditem/like', true],
    ['delete/feeditem/like', false],
  ] as const)
    post(path, (request) => {
      postedCards.like(request.viewer, found(request, textFromBody(request.body, 'feed_item_id')).card.id, likes);
      return {};
    });
  post('create/feeditem/comment', (request) => {
    const { card } = found(request, textFromBody(request.body, 'feed_item_id'));
    const comment = textFromBody(request.body, 'comment');
    if (!comment) throw new RefusedError('The comment is empty');
    const [user_id, created_time] = [request.viewer.id, formatUtc(backend.now())];
    // The writer and the time come from the session and the server's clock, not from the body.
    const said = { id: randomUUID(), feed_item_id: card.id, user_id, comment, created_time };
    return { feed_comment: postedCards.comment(said) };
  });
};
