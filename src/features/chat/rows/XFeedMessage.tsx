/*
 * Renders one chat item as a row with an avatar at its side. Goals get a layout of their own, with
 * question and answer. Any other item is first turned into a description by `describeItem`, and
 * the fields of that description decide which parts are stacked: photo, video, bubble, link
 * button, food, sport or academy card, and the line with the time. One press handler from the
 * description is shared by these parts, while a failed message gets a separate press that sends it
 * again.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, medium, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Button, Touchable } from '@/shared/ui';
import { AcademyCard, ChatPhoto, ChatVideoMessage, MealStrip } from './attachments';
import { XFeedMeditationBadge, XFeedMoodBadge } from './badges';
import { type ChatInfo, type ChatItem, describeItem, describeTime, isMine, type RowDescription } from './describe';
import { SportCard } from './SportCard';

/**
 * Items of these types show the logo. This is tested before the author, so it does not matter
 * whose id they carry.
 */
const FROM_THE_APP = ['healthscore', 'invite', 'coach_select'];
/**
 * In characters: a text of 120 keeps the normal style, one of 121 gets `longText`. The style of a
 * tone comes later in the list, so a long link stays blue.
 */
const LONG_TEXT = 120;

interface Props {
  item: ChatItem;
  chat: ChatInfo;
}

function avatarOf({ item, chat }: Props) {
  if (FROM_THE_APP.includes(item.type ?? '')) return 'logo.png';
  const ofCoach = { uri: TextUtils.getCoachAvatar(item.authorId) };
  // Whoever is not the owner gets the coach avatar for their id, even if that is the viewer.
  if (item.authorId !== chat.ownerId) return ofCoach;
  if (isMine(item, chat)) return { uri: chat.viewer.photoUrl };
  // The owner's record can be empty. Without an id in it there is no photo to use, and the avatar
  // is looked up by the author's id instead.
  return chat.owner.id ? { uri: chat.owner.photoUrl } : ofCoach;
}

/**
 * `memo` compares `item` and `chat` by reference. A changed item must be a new object, or its row
 * is not drawn again, and a new `chat` object redraws all rows.
 */
export const XFeedMessage = memo(function XFeedMessage({ item, chat }: Props) {
  const styles = useSheet(sheet);
  // `describeItem` has no rule for goals and would show just their message, so they must branch
  // off before it.
  if (item.type === 'goal') return <GoalAnswer item={item} chat={chat} />;
  const row = describeItem(item, chat);
  if (!row) return null;
  const { text, photo, video, food, sport, academy, press } = row;
  const hasMedia = Boolean(photo || video);
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <FallbackImage source={avatarOf({ item, chat })} style={styles.avatar} />
      </View>
      <View style={styles.content}>
        {photo ? <ChatPhoto address={photo} onPress={press} /> : null}
        {video ? <ChatVideoMessage video={video} /> : null}
        {(text || !hasMedia) && <Bubble item={item} chat={chat} row={hasMedia ? { text } : row} />}
        {row.tone === 'link' && (
          <Button small kind="secondary" label="Open Link" onPress={press} style={styles.hugging} />
        )}
        {food?.length ? <MealStrip food={food} timeDiff={chat.timeDiff} onPress={press} /> : null}
        {sport && <SportCard {...sport} owner={chat.owner} timeDiff={chat.timeDiff} onPress={press} />}
        {academy && <AcademyCard {...academy} onPress={press} />}
        {item.failed && (
          <Touchable
            label="Failed to send message, tap here to retry"
            hitSlop={10}
            onPress={() => chat.retrySendMessage(item)}
          >
            <Text style={styles.failed}>Failed to send message, tap here to retry</Text>
          </Touchable>
        )}
        {!row.timeless && <Text style={styles.time}>{item.local ? 'Sending...' : describeTime(item, row, chat)}</Text>}
      </View>
    </View>
  );
});

/**
 * The picture at the end depends on the tone: "done" has a check mark in place of the arrow, even
 * if a press opens something, and "quiet" can be pressed but shows no arrow.
 */
function Bubble({ item, chat, row: { title, text, tone, press } }: Props & { row: RowDescription }) {
  const styles = useSheet(sheet);
  const { type, data, local } = item;
  const mine = isMine(item, chat);
  // Later styles win over the grey of `bubble`. The viewer's own items of other types stay grey,
  // and a message that is not stored yet is faded on top of its colour.
  const ground = [
    styles.bubble,
    mine && type === 'message' && styles.toCoach,
    mine && type === 'support_message' && styles.toSupport,
    (tone === 'news' || tone === 'done') && styles.green,
    local && styles.pending,
  ];
  return (
    <Pressed label={[title, text].filter(Boolean).join(': ')} onPress={press} style={ground}>
      <View style={styles.words}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {text ? (
          <Text
            selectable
            // Only an address on its own is cut off. Words after it may be a question.
            numberOfLines={tone === 'link' && !/\s\S/.test(text) ? 3 : undefined}
            style={[styles.text, text.length > LONG_TEXT && styles.longText, tone && styles[tone]]}
          >
            {text}
          </Text>
        ) : null}
        {type === 'mood' && data?.mood ? <XFeedMoodBadge mood={data.mood} /> : null}
        {type === 'meditation' && data?.meditation?.id ? <XFeedMeditationBadge meditation={data.meditation} /> : null}
      </View>
      {tone === 'done' ? (
        <Picture name="controls/check.png" style={styles.check} />
      ) : (
        press && tone !== 'quiet' && <Picture name="arrows/arrow_right.png" style={styles.arrow} />
      )}
    </Pressed>
  );
}

/** A button if a press opens something, and otherwise a plain view. */
function Pressed(props: { label: string; onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return props.onPress ? <Touchable {...props} /> : <View style={props.style}>{props.children}</View>;
}

/** A question that the app has asked, with the owner's answer. Only the owner can press it, to change the answer. */
function GoalAnswer({ item, chat: { viewer, owner, ownerId, navigate } }: Props) {
  const styles = useSheet(sheet);
  const { title, value, createdTime } = item.data?.attribute ?? {};
  // A goal without an attribute also ends here, thanks to the empty object above, so a question is
  // not shown without its answer.
  if (!value) return null;
  return (
    <Pressed
      label={title ? `${title} ${value}` : value}
      onPress={ownerId === viewer.id ? () => navigate('Attributes') : undefined}
    >
      <View style={styles.row}>
        <View style={styles.side}>
          <Picture name="logo.png" style={styles.avatar} />
        </View>
        <View style={[styles.bubble, styles.words]}>
          <Text style={[styles.text, styles.words]}>{title}</Text>
        </View>
      </View>
      <View style={[styles.row, styles.answerRow]}>
        <View style={[styles.words, styles.answerSide]}>
          <Text style={[styles.text, styles.answer]}>{value}</Text>
          <Text style={styles.time}>
            <TimeAgo time={createdTime} />
          </Text>
        </View>
        <FallbackImage source={{ uri: owner.photoUrl }} style={styles.avatar} />
      </View>
    </Pressed>
  );
}

/** The theme's blue is too faint on the grey bubble. */
const BLUE = '#055f96';
/**
 * Width of the avatar column. The answer row has it as left padding too, so a long answer starts
 * no further left than the question's bubble.
 */
const SIDE = ifSmall(44, 72);

/**
 * `Bubble` looks up a text style by the name of the tone, so each tone needs an entry here. The
 * one for "news" is empty because that tone changes just the ground.
 */
const sheet = defineSheet(({ colors, text }) => {
  const padded = { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 };
  return {
    row: { flexDirection: 'row', paddingVertical: 7, paddingRight: ifSmall(12, 18) },
    side: { width: SIDE, alignItems: 'center' },
    avatar: { ...circle(ifSmall(32, 42)), overflow: 'hidden' },
    content: { flex: 1, gap: 6 },
    hugging: { alignSelf: 'flex-start' },
    bubble: {
      ...padded,
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      maxWidth: '100%',
      borderTopLeftRadius: 6,
      backgroundColor: '#e8ebec',
    },
    toCoach: { backgroundColor: '#d8edf8' },
    toSupport: { backgroundColor: '#ebe5fb' },
    green: { backgroundColor: '#e7f7e7' },
    pending: { opacity: 0.6 },
    words: { flexShrink: 1, gap: 2 },
    title: { ...text.caption, fontFamily: medium, color: BLUE },
    text: { ...text.body, fontFamily: medium, lineHeight: 22 },
    longText: { ...text.detail, color: colors.text },
    news: {},
    done: { color: '#1d7a35' },
    quiet: { ...text.body, color: colors.textMuted },
    link: { color: BLUE, textDecorationLine: 'underline' },
    arrow: iconStyle(14, colors.textQuiet),
    check: iconStyle(18, colors.good),
    time: { ...text.caption, fontSize: 12, marginHorizontal: 4 },
    failed: { ...text.caption, fontFamily: medium, fontSize: 12, marginHorizontal: 4, color: colors.bad },
    answerRow: { justifyContent: 'flex-end', gap: 10, paddingLeft: SIDE },
    answerSide: { alignItems: 'flex-end', gap: 6 },
    answer: { ...padded, overflow: 'hidden', color: colors.onSelected, backgroundColor: colors.selected },
  };
});
