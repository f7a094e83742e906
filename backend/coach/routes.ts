/*
 * Registers the routes for scores, food analytics, insights, the chat and the list of clients.
 * Sign-in and a first check of topics happen in `requireSignIn`; the handlers then narrow the
 * result with `sees` or check `mayWrite` before they change something for another member. Changes
 * to insights go through `written.change`. New chat messages and videos first pass `chatOwner`,
 * which decides whose chat it is, and then `write`, which stores the item.
 */
import { randomUUID } from 'node:crypto';
import { saveAttribute } from '../account/attributes';
import type { Person } from '../account/person';
import { samplePerson } from '../account/samplePeople';
import { type Sport, type SportKind, withoutHiddenFields } from '../days/sports';
import { type DataTopic, mayWrite } from '../gate';
import {
  goneError,
  numberFromBody,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  textFromBody,
} from '../http';
import { formatUtc } from '../life';
import { topicOfMeasure } from '../measures';
import { deleteStoredResponses } from '../store/responses';
import { absoluteUrl } from '../store/uploads';
import { newRecordId } from '../written';
import { chatOfDays, messagesOfLastYear } from './chat';
import { attributeValueOf, clientsOf } from './clients';
import { type ChatItem, consultationGreeting, topicsOfItem } from './conversation';
import { type Insight, insightsOf } from './insights';
import { foodAnalytics } from './mealScores';
import { dataReview } from './review';
import { addSampleHistory } from './sampleMembers';
import { latestScore } from './score';

/** The item as it is sent in responses. */
const itemFor = (item: ChatItem, origin: string): ChatItem =>
  item.video_link ? { ...item, video_link: absoluteUrl(item.video_link, origin) } : item;

/**
 * Missing and empty texts are skipped, so a first reply doesn't start with a blank line.
 */
const paragraphs = (...texts: (string | undefined)[]): string => texts.filter(Boolean).join('\n\n');

/**
 * Adds a coach's reply to an insight. If the member has asked questions, the reply is added to the answer to the last one,
 * otherwise to the coach's feedback.
 */
function answered({ questions, feedback }: Insight, coach: Person, reply: string): Partial<Insight> {
  const last = questions.at(-1);
  if (!last) return { feedback: paragraphs(feedback, reply) };
  const answer = paragraphs(last.answer, reply);
  // Builds a new list with a changed copy of the last question, and leaves the insight that was
  // passed in as it is. `trainer_id` names the coach who replied last.
  return { questions: [...questions.slice(0, -1), { ...last, answer, trainer_id: coach.id }] };
}

/**
 * Matches the first bytes of videos that phones and browsers can play: WebM, MP4 and QuickTime. Photos and sounds in the
 * same container formats don't match.
 */
const VIDEO_HEADER = /^(.{4}(ftyp(?!hei|mif1|avif|M4A)|moov|mdat|wide|free|skip)|.E\xdf\xa3)/s;

/** The app declares every file as an MP4, so only the content shows whether it is a video. */
const isVideo = async (file: File): Promise<boolean> =>
  VIDEO_HEADER.test(Buffer.from(await file.slice(0, 12).arrayBuffer()).toString('latin1'));

export const addCoachRoutes: Routes = (app, backend) => {
  const { people, written, uploads } = backend;
  const get = (path: string, topics: DataTopic | readonly DataTopic[], handle: (request: SignedInRequest) => object) =>
    app.get(path, requireSignIn(backend, topics, handle));
  // Every route made with this asks only for the `account` topic, so handlers that touch another
  // member's data must check the right to write themselves.
  const post = (path: string, handle: (request: SignedInRequest) => object) =>
    app.post(path, requireSignIn(backend, 'account', handle));
  addSampleHistory(backend);
  get(
    '/:username/ai/latest/healthscore',
    'coaching',
    ({ owner, sees }) => latestScore(backend, owner, owner.life.today(), sees) ?? {},
  );
  get('/:username/ai/latest/datareview', 'account', ({ owner, origin }) => dataReview(backend, owner, origin));

  get('/:username/analytics/food', 'food', (request) => foodAnalytics(backend, request));

  const ofOwner = (owner: Person): Insight[] => insightsOf(backend, owner);
  // Access to coaching isn't enough for every insight: each one also needs the topic of its
  // category.
  get('/v1/data/user/:user/insights', 'coaching', ({ owner, sees }) => ({
    insights: ofOwner(owner).filter(({ category }) => sees(topicOfMeasure(category))),
  }));

  // Throws instead of returning nothing, so the callers never reach `written.change` without an
  // insight.
  const insightOf = (viewer: Person, suits: (insight: Insight) => boolean): Insight => {
    const insight = ofOwner(viewer).find(suits);
    if (!insight) throw goneError('There is no such insight');
    return insight;
  };
  /** Changes one of the viewer's own insights, whose id is in the body. */
  const change = (path: string, members: (request: SignedInRequest, insight: Insight) => Partial<Insight>) =>
    post(path, (request) => {
      const insight = insightOf(request.viewer, ({ id }) => id === textFromBody(request.body, 'insight_id'));
      // Only the fields that `members` returns are handed over as the change.
      written.change(request.viewer, insight.id, members(request, insight));
      return {};
    });
  change('/v1/data/user/markread/insight', () => ({ read_time: formatUtc(backend.now()) }));
  change('/v1/data/user/set/insight/rating', ({ body }) => ({ rating: numberFromBody(body, 'rating') }));
  // Serves members and coaches alike. Whose insight has the given id decides whether the text is a
  // question or a reply.
  post('/v1/data/user/create/insight/question', ({ viewer, body }) => {
    const said = textFromBody(body, 'question').trim();
    if (!said) throw new RefusedError('What do you want to ask?');
    // The viewer is left out here because the loop puts them first. Only members for whom the
    // viewer may write about coaching are searched, so an insight of anyone else ends in the error
    // below.
    const clients = people.all().filter((one) => one !== viewer && mayWrite(backend, viewer, one, 'coaching'));
    for (const owner of [viewer, ...clients]) {
      const insight = ofOwner(owner).find(({ id }) => id === textFromBody(body, 'insight_id'));
      if (!insight) continue;
      const id = randomUUID();
      const asked = { questions: [...insight.questions, { id, question: said }] };
      // In the viewer's own insight the text becomes a new question at the end. In a client's
      // insight it is added to the last answer or to the feedback.
      written.change(owner, insight.id, owner === viewer ? asked : answered(insight, viewer, said));
      backend.store.added.add(id);
      return {};
    }
    throw goneError('There is no such insight');
  });
  post('/v1/data/user/delete/insight/question', ({ viewer, body }) => {
    const isMeant = ({ id }: { id: string }) => id === textFromBody(body, 'question_id');
    // The body has only the id of the question, so the insight is found through its questions.
    // Only the viewer's own are searched, and an unknown id throws before anything is deleted.
    const insight = insightOf(viewer, ({ questions }) => questions.some(isMeant));
    written.change(viewer, insight.id, { questions: insight.questions.filter((question) => !isMeant(question)) });
    deleteStoredResponses(backend.store, textFromBody(body, 'question_id'));
    return {};
  });

  /**
   * Access to one of these topics is enough to load a chat. `readable` then removes what the viewer may not see:
   * nutritionists get only the meals and the comments on them.
   */
  const talk = ['conversation', 'nutrition'] as const;
  // `flatMap` lets each item be either changed or dropped, by returning an empty list.
  const readable = (request: SignedInRequest, items: ChatItem[]) => ({
    items: items.flatMap((item) => {
      const { insight, run, bike, workout } = (item.data ?? {}) as { insight?: Insight } & Partial<
        Record<SportKind, Sport>
      >;
      const isOpen = topicsOfItem(item.type).some((topic) => request.sees(topic));
      // An item with an insight must pass two checks, its type and the insight's category.
      // Otherwise the chat would show insights that the insights route holds back.
      if (!isOpen || (insight && !request.sees(topicOfMeasure(insight.category)))) return [];
      const sport = run ?? bike ?? workout;
      // For a sport, `data` is rebuilt with that one entry under the item's type, after the fields
      // hidden from the viewer are removed.
      const data = sport ? { [item.type]: withoutHiddenFields(request, request.owner)(sport) } : item.data;
      return itemFor({ ...item, data }, request.origin);
    }),
  });
  get('/v1/data/user/:user/days/:from/:to/xfeed', talk, (request) =>
    readable(request, chatOfDays(backend, request.owner, request.days, request.origin)),
  );
  get('/:username/ai/xmessages', talk, (request) =>
    readable(request, messagesOfLastYear(backend, request.owner, request.origin)),
  );

  /** The owner of the chat to which a message is added: the viewer, or a client of theirs. */
  function chatOwner(viewer: Person, id: string, type: string): Person {
    // An empty id means the viewer's own chat. An unknown id gets the same refusal as a chat the
    // viewer may not write to.
    const owner = id ? people.byId(id) : viewer;
    if (!owner || !topicsOfItem(type).some((topic) => mayWrite(backend, viewer, owner, topic)))
      throw new RefusedError('This is not your chat');
    return owner;
  }
  // Doesn't check any rights, so a caller must have the owner from `chatOwner` first.
  function write(
    viewer: Person,
    owner: Person,
    item: Pick<ChatItem, 'type' | 'message'> & Partial<ChatItem>,
  ): ChatItem {
    // Read once, so that the day and the creation time of the item agree. The day is the owner's,
    // even if somebody else is writing.
    const now = backend.now();
    const day = owner.life.dayAt(now);
    // The back end doesn't know whether the member has the chat open, so it counts every message as unread. The app resets
    // the count.
    if (viewer !== owner) {
      // A missing or unreadable count starts at 0, so the first message stores 1. Messages in
      // one's own chat don't count.
      const unread = Number(attributeValueOf(owner, 'x_unread')) || 0;
      saveAttribute(backend, owner, 'x_unread', 'Unread', String(unread + 1));
    }
    // `item` comes last and could override the id or the author. The callers therefore pass chosen
    // fields, not the whole body.
    return written.add(owner, 'chat', day, {
      id: newRecordId(day),
      author_id: viewer.id,
      created_time: formatUtc(now),
      ...item,
    });
  }
  post('/v1/xfeed/create', ({ viewer, body }) => {
    const message = textFromBody(body, 'message');
    if (!message) throw new RefusedError('The message is empty');
    const subject_id = textFromBody(body, 'subject_id') || undefined;
    const type = textFromBody(body, 'type') || 'message';
    // Gets the same type that is stored below, because the type determines which topics give the
    // right to write.
    const owner = chatOwner(viewer, textFromBody(body, 'owner_id'), type);
    const item = write(viewer, owner, { type, message, subject_id });
    const consultant = item.type === 'consult_start' && samplePerson(people, 'ines');
    // The greeting is stored after the member's message and also raises the unread count if the
    // consultant isn't the owner. The response has only the first item. Without that sample
    // person, no greeting is written.
    if (consultant)
      write(consultant, owner, { type: 'support_message', message: consultationGreeting(owner.user.first_name) });
    return { item };
  });
  app.post(
    '/v1/account/video',
    requireSignIn(backend, 'account', async ({ viewer, origin, c }) => {
      const form = await c.req.parseBody();
      // A form field can also arrive as plain text, which has no content to examine.
      if (!(form.video instanceof File)) throw new RefusedError('The video is missing');
      if (!(await isVideo(form.video))) throw new RefusedError('This is not a video that can be played');
      // Comes before the upload is stored, so a refused video leaves no file behind.
      const owner = chatOwner(viewer, textFromBody(form, 'owner_id'), 'video');
      const path = `video/${owner.id}/${randomUUID()}.mp4`;
      uploads.set(path, { type: form.video.type || 'video/mp4', bytes: await form.video.arrayBuffer() });
      // The stored link is relative. `itemFor` adds the origin for each response, so stored items
      // don't depend on the address at which they were uploaded.
      const item = write(viewer, owner, { type: 'video', message: '', video_link: `storage/${path}` });
      return { item: itemFor(item, origin) };
    }),
  );

  // Uses the viewer and not the owner, so the name in the path doesn't choose whose clients are
  // listed.
  get('/:username/xclients', 'account', ({ viewer, origin }) => clientsOf(backend, viewer, origin));
};
