/*
 * Shows the photo and name at the top of a profile, or nothing while the name is unknown. The
 * image reports whether it could load, and on the viewer's own profile a failure puts a hint to
 * add a photo over it.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import type { User } from '@/core/user/records';
import { FallbackImage } from '@/shared/image';
import { bold, circle, defineSheet, fill, GUTTER, ifSmall, textStyle, useSheet } from '@/shared/styling';

/**
 * Doubles as the default for an unknown account age. As 6 < 6 is false, such an account shows no
 * hint about setting up.
 */
const SETTING_UP_DAYS = 6;

interface Props {
  /** The owner of the profile, who may be another user than the signed-in one. */
  viewer: User;
  isSelf?: boolean;
  /** Shows only the first name, because the signed-in user may be a stranger to the owner of the profile. */
  fromPublic?: boolean;
}

export const ProfileHeader = memo(function ProfileHeader({ viewer, isSelf, fromPublic }: Props) {
  const styles = useSheet(sheet);
  // The image is keyed by its address, so a new photo mounts a fresh image, whose success or
  // failure then updates this flag.
  const [imageMissing, setImageMissing] = useState(false);
  const { name, firstName, photoUrl, daysSinceSignup = SETTING_UP_DAYS } = viewer;
  if (!name) return null;
  // A full name of 16 characters or more gets the smaller type, while one of 15 keeps the normal
  // size.
  return (
    <View style={styles.header}>
      <View>
        <FallbackImage
          key={photoUrl}
          source={{ uri: photoUrl }}
          style={styles.avatar}
          onError={() => setImageMissing(true)}
          onSuccess={() => setImageMissing(false)}
        />
        {imageMissing && isSelf && (
          <View style={styles.over}>
            <Text style={styles.add}>Add your photo</Text>
          </View>
        )}
      </View>
      <View style={styles.words}>
        <Text role="heading" style={[styles.name, !fromPublic && name.length > 15 && styles.longName]}>
          {(fromPublic && firstName) || name}
        </Text>
        {daysSinceSignup < SETTING_UP_DAYS && <Text style={styles.subtitle}>Set up your account</Text>}
      </View>
    </View>
  );
});

/**
 * `longName` comes after `name` in the style array, so its size and line height win.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: GUTTER, paddingBottom: 20 },
  avatar: circle(ifSmall(70, 80)),
  over: { ...fill, justifyContent: 'center' },
  add: { ...textStyle(bold, 10), paddingVertical: 3, textAlign: 'center', backgroundColor: colors.scrim },
  words: { flex: 1 },
  name: { ...text.title, fontSize: ifSmall(24, 28) },
  longName: { fontSize: ifSmall(19, 23), lineHeight: 28 },
  subtitle: { ...text.detail, color: colors.textSoft },
}));
