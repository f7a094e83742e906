/*
 * Shows a company's dashboard, from the invitation and the join requests down to the step boards,
 * workouts and shared reports. buildCompanyState derives the data from the company stores, and the
 * screen turns it into one flat list of blocks. Loading takes two steps: the company itself is
 * requested if it is unknown, and its content once its id is there. Answers to join requests are
 * sent from here too, and the roster is then loaded again so that the boards can follow.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, type Outcome, path } from '@/core/api';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import type { CompanyJoinRequest, CompanyRecord } from '@/core/company/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { User } from '@/core/user/records';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { RemoteImage } from '@/platform/RemoteImage';
import { composeMessage } from '@/platform/sharing';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { openMailDraft } from '@/shared/share';
import { defineSheet, fill, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import {
  BackButton,
  Button,
  Card,
  type ContentBlock,
  ContentBlockList,
  EmptyState,
  Screen,
  ScreenHeader,
} from '@/shared/ui';
import { REPLY_NOT_SENT, RequestCard } from '../parts/people';
import { STEP_SCALES } from '../parts/stepScales';
import { Mvps, sharedReportBlocks, workoutBlocks } from './activity';
import { boardBlocks } from './boards';
import { buildCompanyState, COMPANY_STORES, loadContent } from './companyState';

/**
 * Read once when the module loads, so the sizes derived from them do not follow a later change of
 * the window.
 */
const { windowWidth, ipx, bigPhone } = getSizes();
/**
 * In milliseconds, because it is compared with differences of Date.now().
 */
const FRESH_FOR = 60_000;

export default function CompanyScreen() {
  const timers = useTimers();
  const state = useStableStores(COMPANY_STORES, buildCompanyState, []);
  const { viewer, company, members, leaderboardYesterday } = state;

  // The time of the last load. As a ref it causes no redraw, and it starts empty whenever the
  // screen is mounted, so the first load is not held back.
  const loaded = useRef<number>(undefined);
  // Does nothing without a company, or if the last load is at most a minute old and `force` is not
  // set. A refresh 40 seconds after a load is skipped; one after 61 seconds goes through. The time
  // is noted when the requests are sent, without waiting for the answers.
  const load = (force: boolean) => {
    if (!company?.id || (!force && loaded.current && Date.now() - loaded.current <= FRESH_FOR)) return;
    // Join requests are asked for only if the viewer is the owner.
    loadContent(company.id, { withRequests: state.isOwner });
    loaded.current = Date.now();
  };
  useDelayedFetches([[0, load]], { when: Boolean(company?.id) });
  const request = useRequest((force) => CompanyActionCreators.fetchCompany(force));
  // Runs only while no company is known. Once one appears in the state, the condition of the fetch
  // above becomes true, so the content follows without the two being chained.
  useDelayedFetches([[0, request.refetch]], { when: !company });
  const [refreshing, setRefreshing] = useState(false);
  // The indicator is switched off by a timer after 680 ms, whatever the requests are doing. It
  // therefore also appears for a refresh that `load` skips because the content is still fresh.
  // Without a company the request is forced, since there is no content to be fresh.
  const refresh = () => {
    setRefreshing(true);
    timers.after(680, () => setRefreshing(false));
    if (company) load(false);
    else request.refetch(true);
  };

  // The order here is the order on the screen. Entries may be false or undefined, which lets
  // conditions stand inline, and the keys must be unique across the blocks of all helpers because
  // they end up in one list. Yesterday's board is left out entirely when it has no rows, and the
  // MVPS need at least three members.
  const blocks: ContentBlock[] = [
    company && state.invites && <InvitePanel key="invite" slug={company.slug} />,
    <JoinRequests key="requests" requests={state.requests} companyId={company?.id} />,
    ...boardBlocks({ title: 'STEPS TODAY', rows: state.leaderboardToday, scale: STEP_SCALES.today, viewer }),
    ...(leaderboardYesterday.length
      ? boardBlocks({ title: 'STEPS YESTERDAY', rows: leaderboardYesterday, scale: STEP_SCALES.yesterday })
      : []),
    members.length >= 3 && <Mvps key="mvps" stepsMvp={state.stepsMvp} workoutsMvp={state.workoutsMvp} />,
    !company && (
      <EmptyState
        key="none"
        request={request}
        icon="team/star.png"
        title="No team yet"
        message="Once you have joined your company, its steps and workouts show up here."
      />
    ),
    ...workoutBlocks(state),
    ...sharedReportBlocks(state),
  ];
  // With a company, the header picture reaches under the status bar and CompanyHeader adds the
  // inset itself, so the screen must not add it again. Without one, the screen keeps the top edge
  // clear.
  return (
    <Screen light={false} background="#000" edges={company ? 'none' : 'top'}>
      <ContentBlockList
        header={company ? <CompanyHeader company={company} members={members} /> : <ScreenHeader />}
        blocks={blocks}
        onRefresh={refresh}
        refreshing={refreshing}
        fromTop={!!company}
      />
    </Screen>
  );
}

function CompanyHeader({ company: { name, slug }, members }: { company: CompanyRecord; members: User[] }) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  // Tested before the host is put in front of it, because the joined address would no longer tell
  // whether there is a logo path.
  const logo = path`images/company/logos/${slug}.png`;
  return (
    <View style={[styles.header, { paddingTop: top + 16 }]}>
      <Picture name="social/company_header.jpg" style={fill} />
      {logo ? (
        <RemoteImage source={{ uri: settings.mediaHost + logo }} resizeMode="contain" style={styles.logo} />
      ) : null}
      <Text role="heading" style={[styles.name, (name?.length ?? 0) < 12 && styles.shortName]}>
        {name}
      </Text>
      <Text style={styles.subtitle}>TEAM DASHBOARD</Text>
      <View style={styles.divider} />
      <View style={styles.faces}>
        {members.slice(0, 10).map(({ id, photoUrl }, place) => (
          <Avatar key={id ?? place} uri={photoUrl} size={0.06 * windowWidth} />
        ))}
      </View>
      <BackButton style={[styles.back, { top: top + 12 }]} />
    </View>
  );
}

/**
 * Offers two ways to share the same link to the company's page. Both open a draft for the user to
 * send.
 */
function InvitePanel({ slug }: { slug?: string }) {
  const styles = useSheet(sheet);
  const link = ApiClient.getWebviewBase() + path`co/${slug}/`;
  const handleMessageSend = () => {
    // A rejection is only logged; the catch keeps it from becoming an unhandled one.
    composeMessage(`Join the company on Quorvel! ${link}`).catch((error) =>
      console.log('The invitation was not sent', error),
    );
    // Logged without waiting for the composer, so the event counts taps on the button and not
    // messages sent.
    analytics.logEvent('invite_SMS');
  };
  // U+FE0F after the building asks for its emoji form, as that character is plain text by default.
  // The space after the link keeps the pointing hand from running into it.
  const handleEmailPress = () =>
    openMailDraft(
      'Join our new Quorvel company dashboard! 🏛\uFE0F',
      `I just installed Quorvel and it automatically tracks all my steps, workouts and other activity!\n\n${link} 👈`,
    );
  return (
    <Card style={styles.invite}>
      <Text style={styles.inviteTitle}>Invite more coworkers!</Text>
      <View style={styles.ways}>
        <Button
          kind="secondary"
          label="Message"
          icon={<Picture name="social/sms.png" style={styles.wayIcon} />}
          onPress={handleMessageSend}
          style={styles.way}
        />
        <Button
          kind="secondary"
          label="Email"
          icon={<Picture name="social/email.png" style={styles.wayIcon} />}
          onPress={handleEmailPress}
          style={styles.way}
        />
      </View>
    </Card>
  );
}

/**
 * Keyed by the status of a request, where no status means open. The texts start with a space
 * because they continue the invitee's name.
 */
const REQUEST_TEXTS = {
  open: ' wants to join',
  accepted: ' has been added!\u00a0\u00a0\u00a0🎉',
  rejected: ' was not accepted\u00a0\u00a0\u00a0😬',
};

/**
 * The buttons are shown only while a request has no status. An answered one stays in the list with
 * the text of its outcome.
 */
function JoinRequests({ requests, companyId }: { requests: CompanyJoinRequest[]; companyId?: string }) {
  const styles = useSheet(sheet);
  const timers = useTimers();
  const write = useWriteRequest();
  // Fetches the members and their steps, so that a new member appears on the boards, even one who was accepted on another
  // device. Does not fetch the requests, so that the one that was just answered stays visible.
  const refetchRoster = () => timers.after(1200, () => companyId && loadContent(companyId, {}));
  // Builds the props for one button of a request. `onPress` comes after the spread so that it wins
  // over a handler from buttonProps. Accepting passes `onStored`, because it changes the roster;
  // denying does not. A failure reloads the roster for either button.
  const reply = (button: string, id = '', send: (id: string) => Promise<Outcome>, onStored?: () => void) => ({
    ...write.buttonProps(button, id),
    // A request without an id cannot be answered, so the press is ignored. Both buttons use the
    // request's id as key and differ by `button`.
    onPress: () =>
      id && write.run(() => send(id), { key: id, button, alert: REPLY_NOT_SENT, onStored, onFailed: refetchRoster }),
  });
  return requests.map(({ id, invitee, status }, place) => (
    <RequestCard
      key={id ?? place}
      name={invitee?.name}
      photoUrl={invitee?.photoUrl}
      wish={REQUEST_TEXTS[status ?? 'open']}
    >
      {!status && (
        <>
          <Button
            small
            title="Accept"
            label={`Accept ${invitee?.name ?? 'request'}`}
            {...reply('accept', id, CompanyActionCreators.acceptRequest, refetchRoster)}
            style={styles.accept}
          />
          <Button
            small
            kind="danger"
            title="Deny"
            label={`Deny ${invitee?.name ?? 'request'}`}
            {...reply('deny', id, CompanyActionCreators.rejectRequest)}
          />
        </>
      )}
    </RequestCard>
  ));
}

/**
 * `faces` has a fixed height so that the header does not grow when the members arrive. Ten faces
 * fit in one row: in a window 400 wide each is 24, and 10 * 24 + 9 * 5 = 285. `back` gets its top
 * from the component, since that depends on the inset.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { alignItems: 'center', justifyContent: 'center', minHeight: ipx ? 260 : 240, marginBottom: 16, padding: 16 },
  back: { position: 'absolute', left: GUTTER, backgroundColor: colors.scrim },
  logo: { ...square(64), marginBottom: 10, borderRadius: 16 },
  name: { ...text.title, fontSize: ifSmall(22, bigPhone ? 24 : 26), textAlign: 'center' },
  shortName: { fontSize: ifSmall(28, bigPhone ? 30 : 32), lineHeight: 38 },
  subtitle: { ...text.overline, marginTop: 2 },
  divider: { width: 48, height: 1, marginVertical: 14, backgroundColor: colors.textSoft, opacity: 0.4 },
  faces: { flexDirection: 'row', gap: 5, height: 0.06 * windowWidth },
  invite: { gap: 12, marginHorizontal: GUTTER, marginBottom: 8, padding: 14 },
  inviteTitle: { ...text.label, textAlign: 'center' },
  ways: { flexDirection: 'row', gap: 8 },
  way: { flex: 1, minHeight: 44, paddingHorizontal: 8 },
  wayIcon: square(24),
  accept: { backgroundColor: colors.good },
}));
