/*
 * Draws two social cards about steps: a ranking of friends, and a challenge with the viewer's
 * photo, step count and address. The ranking shows its rows, a failure or a spinner, depending on
 * the loading state that arrives with the card. Each bar's length is computed against the first
 * and the last entry, so the order of the list matters. Rows share a fixed height and get thinner
 * as the list grows.
 */
import { ActivityIndicator, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { LeaderboardEntry, User } from '@/core/user/records';
import { settings } from '@/settings';
import { useNavigation } from '@/shared/navigation';
import { StepCountBar, stepCountBarLength } from '@/shared/stepBar';
import { circle, lazySheet, paleBlue, ThemeProvider } from '@/shared/styling';
import { LoadFailure } from '@/shared/ui';
import type { Card } from '../layoutGroup';
import { Backdrop } from '../parts/backgrounds';
import { CardButton, Pill, Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { Portrait } from '../parts/Portrait';
import { formatCount, formatWeekdayAndDate, NBSP } from '../texts/figures';

/** The height between the title and the button in the corner. */
const ROWS_HEIGHT = pt(274);
/**
 * Used both as the gap in the list's style and in the height of a row. If the two differed, a long
 * list would no longer fit ROWS_HEIGHT.
 */
const ROW_GAP = pt(4);
const SCALE = { full: CARD_SIZE - 88, least: 100, topFactor: 0.95 };

/**
 * Returns how far a friend's time zone is ahead or behind. Today's steps are hard to compare without it, because the
 * friend's day began earlier or later. Returns undefined if the time zones are equal, or if one is unknown.
 */
function timeDifference(person: User, viewer: User): string | undefined {
  // An unknown time zone becomes the text "undefined", which parses to NaN, and so does the
  // difference.
  const hours = Number.parseInt(`${person.timezone}`, 10) - Number.parseInt(`${viewer.timezone}`, 10);
  // Catches both 0 and NaN, so equal and unknown time zones end here.
  if (!hours) return undefined;
  // A friend at 2 and a viewer at -5 give 7, "7 hours ahead". A friend at -6 gives -1, "1 hour
  // behind".
  return `${Math.abs(hours)} ${Math.abs(hours) === 1 ? 'hour' : 'hours'} ${hours > 0 ? 'ahead' : 'behind'}`;
}

export function Leaderboard({ leaderboard = [], leaderboardLoaded, leaderboardFailure, ...card }: Card) {
  const { sharing, date, title, viewer } = card;
  const { navigate } = useNavigation();
  // With more than three entries, the invite button shrinks and moves from the centre to the
  // corner, out of the way of the rows.
  const long = leaderboard.length > 3;

  function row({ person, steps = 0, service, you }: LeaderboardEntry) {
    // Friends without steps are skipped, but the viewer's own row stays even at zero. An entry
    // without a name is skipped in either case.
    if (!person?.name || (!steps && !you)) return null;
    const length = stepCountBarLength(steps, leaderboard[0]?.steps, leaderboard.at(-1)?.steps, SCALE);
    // On other days than today the note falls back to the service that counted the steps, if there
    // is one.
    const difference = title === 'today' ? timeDifference(person, viewer) : undefined;
    // Before scaling by `pt`, four entries would get 274 / 4 - 4 = 64.5 each and are capped at 39,
    // while ten get 23.4. The viewer's own row can't be pressed.
    return (
      <StepCountBar
        key={person.id}
        person={person}
        steps={steps}
        length={length}
        height={Math.min(pt(39), ROWS_HEIGHT / leaderboard.length - ROW_GAP)}
        figure={`${formatCount(steps)} steps`}
        note={difference ?? (service && `from ${TextUtils.titleCase(service)}`)}
        noteGraded={Boolean(difference)}
        hidePhoto={length <= 130}
        onPress={you ? undefined : () => navigate('Profile', { from: 'leaderboard', userId: person.id })}
      />
    );
  }

  return (
    <ThemeProvider light={false}>
      <Title icon="icons/icon_steps.png" title="Quorvel Steps">
        <CardText kind="note" size={12.5} lines="fit">{`Your friends · ${formatWeekdayAndDate(date)}`}</CardText>
      </Title>
      {leaderboardLoaded ? (
        <View style={styles.rows}>{leaderboard.map(row)}</View>
      ) : leaderboardFailure ? (
        <LoadFailure {...leaderboardFailure} style={styles.failure} />
      ) : (
        <ActivityIndicator size="small" color="#fff" style={styles.loading} />
      )}
      {leaderboardLoaded && !sharing && (
        <CardButton
          title="+ Add friends"
          label="Add friends"
          size={long ? 12 : 16}
          color={paleBlue(0.16)}
          onPress={() => navigate('Invite', { from: 'leaderboard' })}
          style={long ? styles.inviteInCorner : styles.invite}
        />
      )}
    </ThemeProvider>
  );
}

export const ChallengeBackground = ({ viewer }: Card) => (
  <Backdrop uri={viewer.blurredBackground} blurred opacity={0.6} />
);

export function Challenge({ viewer, steps }: Card) {
  return (
    <View style={styles.challenge}>
      {viewer.photoUrl ? <Portrait uri={viewer.photoUrl} style={styles.portrait} /> : null}
      <CardText kind="title" size={27} centered>
        {`I just logged ${formatCount(steps?.count)} steps with${NBSP}the${NBSP}Quorvel${NBSP}app.`}
      </CardText>
      <CardText size={16} quiet centered>{`Think you can beat my score? Install${NBSP}the app and add me.`}</CardText>
      <Pill
        color="#0b6be3"
        size={15}
        style={styles.address}
      >{`${settings.shortAddress}/${viewer.username ?? ''}`}</Pill>
    </View>
  );
}

/**
 * The spinner's frame covers the whole card, which centres it. The failure's frame starts below
 * the title and is shortened by the same amount, so that it still ends at the card's lower edge.
 */
const styles = lazySheet({
  rows: { ...absoluteFromTop(pt(76)), gap: ROW_GAP },
  loading: absoluteFromTop(0, CARD_SIZE),
  failure: { ...absoluteFromTop(pt(56), CARD_SIZE - pt(56)), paddingVertical: 0 },
  invite: { position: 'absolute', bottom: 0.1 * CARD_SIZE, alignSelf: 'center' },
  inviteInCorner: { position: 'absolute', right: pt(12), bottom: pt(10) },
  challenge: { ...absoluteFromTop(0, CARD_SIZE, pt(40)), alignItems: 'center', justifyContent: 'center', gap: pt(14) },
  portrait: { ...circle(pt(88)), borderWidth: 2, borderColor: '#fff' },
  address: { alignSelf: 'center', paddingHorizontal: pt(18), paddingVertical: pt(8) },
});
