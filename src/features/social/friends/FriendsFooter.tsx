/*
 * Ends the friends screen with rows that invite friends, open the social accounts and lead to the
 * photo upload, followed by a button for adding friends. The rows share the `Promotion` layout and
 * differ in their texts, picture and press handler. All data comes from the `viewer` prop, and
 * nothing is kept here.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { User } from '@/core/user/records';
import { composeMessage } from '@/platform/sharing';
import { followUs } from '@/shared/follow';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { inviteLink } from '@/shared/share';
import { defineSheet, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';

/**
 * Used for the pictures and for the avatar alike, so that the texts of all rows start at the same
 * distance from the left.
 */
const ICON = ifSmall(38, 44);

/**
 * Hands a prepared text to the message composer and returns without waiting for it. The promise is
 * therefore caught here: a failure is only logged, and would otherwise be an unhandled rejection.
 */
function inviteBySms(username = ''): void {
  composeMessage(
    `Join me on Quorvel, the new app to track your health & longevity. You can log your mood, food, fasting and other metrics for free, or upgrade for advanced trackers and insights so we can compete. Add me as a friend, I’m @${username}\n\n ${inviteLink()}`,
  ).catch((error) => console.log('The invitation was not sent', error));
}

/** The end of the friends screen: ways to find more people, and to be found. */
export const FriendsFooter = memo(function FriendsFooter({ viewer }: { viewer: User }) {
  // Because of `memo`, a new render of the screen reaches this component only when `viewer` is a
  // different object.
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  return (
    <View style={styles.promotions}>
      <Promotion
        title={'Invite your friends to\u00a0Quorvel'}
        subtitle="The app is more fun with your friends & family! Keep your loved ones healthy and compete with each other at the same time"
        onPress={() => inviteBySms(viewer.username)}
      >
        <Picture name="social/sms.png" style={styles.icon} />
      </Promotion>
      <Promotion
        title={'Follow Quorvel on\u00a0Instagram'}
        subtitle="Check out the latest guides, labs and other helpful resources"
        onPress={() => followUs('instagram')}
      >
        <Picture name="social/instagram.png" style={styles.icon} />
      </Promotion>
      <Promotion
        title={'Follow Quorvel on\u00a0Twitter'}
        subtitle={'Get the latest updates & behind\u00a0the scenes of new features'}
        onPress={() => followUs('twitter')}
      >
        <Picture name="social/twitter.png" style={styles.icon} />
      </Promotion>
      <Promotion
        title="Upload your photo"
        subtitle="Add a photo of your face to personalize your account and to show up in the leaderboard/chat"
        onPress={() => navigate('AvatarUpload')}
      >
        <Avatar uri={viewer.photoUrl} size={ICON} />
      </Promotion>
      <Button
        label="Add friends on Quorvel"
        onPress={() => navigate('Invite', { from: 'multiplayer' })}
        style={styles.invite}
      />
    </View>
  );
});

interface PromotionProps {
  title: string;
  subtitle: string;
  onPress: () => void;
  /** The picture beside the texts. */
  children: ReactNode;
}

/**
 * The picture comes first in the row and so stands to the left of the texts. The title is also the
 * label of the whole touchable area.
 */
function Promotion({ title, subtitle, onPress, children }: PromotionProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={title} onPress={onPress} style={styles.row}>
      {children}
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
    </Touchable>
  );
}

/**
 * `words` takes the width that the picture leaves, so long subtitles wrap inside the row. Each row
 * draws only its top border, which separates the rows without doubled lines and leaves none
 * between the last row and the button.
 */
const sheet = defineSheet(({ colors, text }) => ({
  promotions: { marginTop: 32, paddingHorizontal: GUTTER, paddingBottom: 64 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  icon: square(ICON),
  words: { flex: 1, gap: 2 },
  title: { ...text.label, fontSize: ifSmall(15, 17) },
  subtitle: { ...text.detail, fontSize: ifSmall(13, 14), lineHeight: 19 },
  invite: { marginTop: 12 },
}));
