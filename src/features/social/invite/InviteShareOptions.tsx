/*
 * Offers invitations by text message, email and Twitter, and hands the actual sending to the share
 * helpers. Copying the link and opening the referral screen have no button here; a parent triggers
 * them through the ref. The viewer's username and the origin of the visit go along with the
 * invitations, so both must be current when a press happens.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { User } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { analytics } from '@/platform/analytics';
import { clipboard } from '@/platform/clipboard';
import { canOpenUrl } from '@/platform/openUrl';
import { isIos } from '@/platform/os';
import { settings } from '@/settings';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { inviteLink, ShareHelpers } from '@/shared/share';
import { defineSheet, GUTTER, ifSmall, square, useSheet, useTheme } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props {
  viewer?: User;
  from: string;
  /** Lets the parent offer two more ways to invite, for which it has its own buttons. */
  ref?: Ref<{ handleCopyPress(): void; handleReferralPress(): void }>;
}

export function InviteShareOptions({ viewer, from, ref }: Props) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  // A viewer who is not loaded or has no username is reported as 'guest' in the events and to the
  // share helpers.
  const username = viewer?.username ?? 'guest';
  // Starts as false, so the Twitter option appears only after the check below has confirmed that
  // its app link can be opened.
  const [hasTwitter, setHasTwitter] = useState(false);
  useEffect(() => {
    canOpenUrl(`twitter://user?screen_name=${settings.follow.twitter.handle}`).then(setHasTwitter);
  }, []);

  // There is no dependency list, so the handle is rebuilt after every render. A list that left out
  // `from` or `username` would make the copy event report old values.
  useImperativeHandle(ref, () => ({
    handleCopyPress() {
      clipboard.copy(`Try out Quorvel and see what your days are made of — ${inviteLink()} ⚡\uFE0F`);
      // One copy is logged under two event names. The first has a `type` for the way of inviting,
      // the second is specific to copying.
      analytics.logEvent('Start_Invite', { type: 'clipboard', from, username });
      analytics.logEvent('invite_Copy', { from, username });
    },
    handleReferralPress: () => navigate('Referral', { from: 'invite' }),
  }));

  return (
    <View style={styles.options}>
      <Option
        label="Message to a friend"
        icon={isIos ? 'social/sms.png' : 'social/sms_android.png'}
        onPress={() => ShareHelpers.inviteViaSms(from, username)}
      />
      <Option
        label="Share app with email"
        icon={isIos ? 'social/email.png' : 'social/email_android.png'}
        onPress={() => ShareHelpers.inviteViaEmail(from, username)}
      />
      {hasTwitter && (
        <Option
          label="Share on Twitter"
          icon="social/twitter.png"
          onPress={() => ShareHelpers.inviteViaTwitter(from, username)}
        />
      )}
    </View>
  );
}

/**
 * The pressed colour is a prop of the touchable and not a style, so it is read from the theme
 * directly.
 */
function Option({ label, icon, onPress }: { label: string; icon: PictureName; onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} underlay={colors.pressed} onPress={onPress} style={styles.option}>
      <Picture name={icon} style={styles.icon} />
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  options: { gap: 8, paddingHorizontal: GUTTER },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 12,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  icon: square(getSizes().shortPhone ? 32 : 36),
  label: { ...text.label, fontSize: ifSmall(15, 17) },
}));
