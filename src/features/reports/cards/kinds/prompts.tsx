/*
 * Defines the cards that ask for an action or show something shared, along with the title-only
 * kind that other cards fall back to. Small kinds are made by `prompt` or by spreading
 * `titleOnlyKind` and adding a `tap`. Where `periodFirst` is set, a "weekly" or "monthly" press
 * wins over that `tap`. `archives` relies on this: its own `tap` is empty, so it opens a period or
 * nothing.
 */
import type { AlgoFeedItem } from '@/core/feed/records';
import type { PictureName } from '@/pictures';
import { composeMessage } from '@/platform/sharing';
import { followUs } from '@/shared/follow';
import { inviteLink } from '@/shared/share/addresses';
import { PromptBody, SocialCardBody } from '../bodies/social';
import type { KindDefinition, KindDefinitions } from '../cardKind';
import { CardBody, FakeButton, TitleRow } from '../parts';
import { openCreateGoal, openWeight, type TapHandler } from './targets';

/** Draws a card with only a title and a subtitle. Used for items that have no kind of their own. */
export const titleOnlyKind: KindDefinition<AlgoFeedItem> = {
  // An item without a title gives no card, so an unknown kind cannot leave an empty frame in the
  // feed. There is no `tap` either, so such cards open their period or day.
  draw: ({ title, subtitle }) =>
    title
      ? {
          body: (
            <CardBody>
              <TitleRow title={title} subtitle={subtitle} sign="arrow" />
            </CardBody>
          ),
        }
      : null,
};

/**
 * Makes a card with a picture and a fixed action. Because `tap` is set and `periodFirst` is not,
 * the action always wins over the card's `press`.
 */
const prompt = (picture: PictureName, tap: TapHandler): KindDefinition<AlgoFeedItem> => ({
  draw: ({ title, subtitle }) => ({
    color: 'dark',
    flush: true,
    body: <PromptBody picture={picture} title={title} subtitle={subtitle} />,
  }),
  tap,
});

/**
 * A failure to send is caught and logged here, because the tap handler's caller does not wait for
 * the promise.
 */
const inviteByText: TapHandler = (_, { viewer }) =>
  composeMessage(
    `Join me on the Quorvel app, the best way to track your health. You can log your mood, food, fasting and other metrics for free. Add me as a friend, I’m @${viewer.username}\n\n ${inviteLink()}`,
  ).catch((error) => console.log('The invitation was not sent', error));

/** Cards that ask the user to do something, and cards that friends have shared. */
export const promptKinds = {
  tour: {
    // `FakeButton` gets no handler, here or in the next kind. The tap on the card itself does the
    // work.
    draw: (_, { viewer }) => ({
      label: 'Start the tour',
      color: 'dark',
      size: 'auto',
      gradient: true,
      body: (
        <CardBody>
          <TitleRow
            title={`Welcome to Quorvel, ${viewer.firstName ?? ''}!`}
            subtitle="This is your new Reports tab. It always has your recent daily reports, and the newest data to review each day."
          />
          <FakeButton text="Start the tour" />
        </CardBody>
      ),
    }),
    tap: (_, { handleTourStartPress }) => handleTourStartPress(),
    periodFirst: true,
  },

  todo_day_empty: {
    draw: ({ title, subtitle }) => ({
      label: 'Add new goal',
      color: 'blue',
      size: 'auto',
      body: (
        <CardBody>
          <TitleRow title={title} subtitle={subtitle} vivid />
          <FakeButton text="Add new goal" inverse />
        </CardBody>
      ),
    }),
    tap: openCreateGoal,
    periodFirst: true,
  },

  social_card: {
    // The picture needs both an id and an address. The avatar is the viewer's own photo for a card
    // that they shared, and otherwise the photo sent with the card.
    draw: ({ title, data }, { viewer }) =>
      data?.image?.id && data.image.uri
        ? {
            color: 'black',
            size: 'auto',
            body: <SocialCardBody title={title} card={data} avatar={data.self ? viewer.photoUrl : data.photoUrl} />,
          }
        : null,
    // Opens the feed item by `data.id`, which is not the picture's id that `draw` tests. A card
    // can therefore be visible and still open nothing.
    tap({ data }, { navigate }) {
      if (data?.id) navigate('FeedItem', { feedItemId: data.id, from: 'algo' });
    },
    periodFirst: true,
  },

  instagram: prompt('algo/follow_photos.png', () => followUs('instagram')),
  twitter: prompt('algo/follow_news.png', () => followUs('twitter')),
  sms: prompt('algo/text_message.png', inviteByText),

  changelog: {
    ...titleOnlyKind,
    // Without an address the tap does nothing. It does not open the day, because that is only for
    // kinds without a `tap`.
    tap({ data }, { navigate }) {
      if (data?.url) navigate('Content', { url: data.url, title: 'What’s New' });
    },
  },
  health_score: { ...titleOnlyKind, tap: (_, { navigate }) => navigate('HealthScore') },
  weight_missing: { ...titleOnlyKind, tap: openWeight },
  archives: { ...titleOnlyKind, tap() {}, periodFirst: true },
} satisfies KindDefinitions;
