/*
 * Styles two cards: a challenge, centred around the sender's avatar, and a leaderboard of steps
 * with an invite button. Several sizes depend on each other. The avatar's 78 points and a border
 * of 3 on both sides make up the 84 of its frame, and a leaderboard row is 6 points taller than
 * its bar at either `step` size, so a centred bar keeps 3 points free above and below.
 * `leaderboardAction` only makes the button's holder absolute; `leaderboardActionCorner` or
 * `leaderboardActionBottom` has to be added to place it.
 */
import { bold, button, circle, entries, fill, glyph, medium, pale, step, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

/**
 * One text style for the plus sign and the label of the invite button, so that they match. The
 * plus entry copies it and adds a margin, while the label entry is this very object. The `Big`
 * variants give just a size and a line height, so they must come after their base, from which the
 * font and colour still come.
 */
const inviteText = words(bold, 13);

/** A challenge to send to friends, and the day's steps of everybody. */
export const friends = entries({
  challengeCard: { ...fill, alignItems: 'center', justifyContent: 'center', padding: 24 },
  challengeImageBackground: { ...fill, opacity: 0.5 },
  challengeUserInfo: { alignItems: 'center', marginBottom: 14 },
  challengeUserAvatarView: { ...circle(84), borderWidth: 3, borderColor: '#fff', overflow: 'hidden' },
  challengeUserAvatar: circle(78),
  challengeTitle: { ...words(bold, step(20, 24)), textAlign: 'center', ...textShadow(0.4, 2, 8) },
  challengeSubtitle: { ...words(medium, step(13, 15), pale(0.9)), textAlign: 'center', marginTop: 8 },
  challengeBottomAction: { marginTop: 18 },
  challengeUrlButton: button('#0b6be3'),
  challengeUrlButtonText: words(bold, 14),

  leaderboardCard: fill,
  leaderboardTitle: { position: 'absolute', top: step(12, 18), left: step(14, 20), right: 60, flexDirection: 'row' },
  leaderboardTitleIcon: { ...glyph(36), marginRight: 10 },
  leaderboardTitleWrap: { flex: 1 },
  leaderboardTitleText: words(bold, step(18, 22)),
  leaderboardSubtitleText: words(medium, 12, pale(0.7)),
  leaderboardList: { ...band(0.2 * S), bottom: 8, paddingHorizontal: 12 },
  leaderboardAction: { position: 'absolute' },
  leaderboardActionCorner: { right: 12, bottom: 12 },
  leaderboardActionBottom: { left: 0, right: 0, bottom: 0.1 * S, alignItems: 'center' },
  leaderboardInviteButton: button(pale(0.16)),
  leaderboardInviteButtonWrap: { flexDirection: 'row', alignItems: 'center' },
  leaderboardInviteButtonPlusText: { ...inviteText, marginRight: 6 },
  leaderboardInviteButtonPlusTextBig: { fontSize: 22, lineHeight: 26 },
  leaderboardInviteButtonText: inviteText,
  leaderboardInviteButtonTextBig: { fontSize: 17, lineHeight: 22 },
  loadingLeaderboard: { ...fill, alignItems: 'center', justifyContent: 'center' },
  leaderboardListItem: { height: step(38, 44), justifyContent: 'center' },
  leaderboardListItemButton: { borderRadius: 8 },
  leaderboardListBar: {
    height: step(32, 38),
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
  },
  leaderboardUserInfo: { flex: 1 },
  leaderboardUserInfoNameText: { ...words(bold, 14, '#fff', 17), ...textShadow(0.25) },
  leaderboardUserInfoUsernameText: words(medium, 10, 'rgba(255,255,255,0.75)', 12),
  leaderboardUserInfoUsernameTextLong: { fontSize: 8.5 },
  leaderboardListItemAvatar: { ...circle(step(24, 28)), marginRight: 5 },
  leaderboardListRightsideInfo: { paddingLeft: 8 },
  leaderboardUserInfoStepsText: words(bold, 12, '#fff', 14),
  leaderboardUserInfoStepsSourceText: words(medium, 8, pale(0.5), 10),
  leaderboardUserInfoTzWarningText: { ...words(medium, 8, '#fff', 10), opacity: 0.8 },
});
