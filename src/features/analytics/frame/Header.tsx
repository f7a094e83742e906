/*
 * Renders the top of an analytics page: a back button, an optional add button, an icon with the
 * title, and a line naming the owner when the data belongs to someone else. `getHeading` chooses
 * the texts from `section` and `subsection`, and `TextUtils.getDataImage` the icon. The component
 * keeps no state; presses go straight to the handlers it is given.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { useInsets } from '@/platform/insets';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  fill,
  iconStyle,
  ifSmall,
  lazySheet,
  medium,
  paleBlue,
  system,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { IconButton } from '@/shared/ui';
import { getHeading } from './heading';

interface Props {
  /**
   * This is a key for looking up the heading and the icon, but it is also shown itself: in
   * capitals in the "WHY TRACK" label and as it stands in the line about the guest.
   */
  section: string;
  /** The type of workout, if the page shows only one. */
  subsection?: string;
  /** The owner of the data, if that isn't the viewer. */
  guest?: Pick<User, 'photoUrl' | 'firstName'>;
  handleBackPress: () => void;
  /**
   * Without this handler the add button is left out. The back button stays on the left, since
   * `space-between` puts a single child at the start.
   */
  handleAddPress?: () => void;
}

/** The title of the page, a back button, and a button that adds an entry. */
export const Header = memo(function Header({ section, subsection, guest, handleBackPress, handleAddPress }: Props) {
  // The inset becomes padding inside the header, not a margin around it, so the background also
  // fills the area behind the status bar.
  const { top } = useInsets();
  // `why` adds the label below the title, and `smaller` shrinks the icon to 48 by 48 points.
  const { title, subtitle, why, smaller } = getHeading(section, subsection);
  // The order of the children is the order of painting, so the gradient comes first and the
  // slanted edge last. The edge ignores touches because it lies over the header. The back handler
  // is wrapped so that it receives no arguments from the button. An empty `subsection` falls back
  // to the icon of the section, as `||` is used. For a guest, 'nutritionist' is shown as "food",
  // and a missing first name leaves a blank instead of the word "undefined".
  return (
    <>
      <View style={[styles.screenHeader, { paddingTop: top }]}>
        <View style={styles.screenHeaderBackground}>
          <Picture
            name="gradients/gradient_radial_top.png"
            style={[styles.screenHeaderGradient, styles.sectionGrey]}
            fit="stretch"
          />
        </View>
        <View style={styles.buttons}>
          <IconButton
            label="Back"
            icon="arrows/arrow_left.png"
            onPress={() => handleBackPress()}
            style={styles.button}
          />
          {handleAddPress && (
            <IconButton label="Add" icon="controls/add.png" onPress={handleAddPress} style={styles.button} />
          )}
        </View>
        <View style={styles.heading}>
          <View style={styles.screenHeaderIcon}>
            <Picture
              name={TextUtils.getDataImage(subsection || section)}
              style={[styles.screenHeaderIconImage, smaller && styles.screenHeaderIconImageSmaller]}
            />
          </View>
          <View style={styles.screenHeaderContentColumn}>
            <Text role="heading" style={styles.screenHeaderTitle}>
              {title}
            </Text>
            {why ? (
              <View style={styles.screenHeaderSubtitleLabel}>
                <Text style={styles.screenHeaderSubtitleLabelText}>{`WHY TRACK ${section.toUpperCase()}?`}</Text>
              </View>
            ) : null}
            {subtitle ? <Text style={styles.screenHeaderSubtitle}>{subtitle}</Text> : null}
          </View>
        </View>
        <View style={styles.bottomSlant} pointerEvents="none">
          <Picture name="backgrounds/slant_left.png" style={styles.bottomSlantImage} fit="stretch" />
        </View>
      </View>
      {guest && (
        <View style={styles.guestUserInfo}>
          <FallbackImage source={{ uri: guest.photoUrl }} style={styles.guestUserIcon} />
          <Text style={styles.guestUserInfoText}>
            {`Viewing ${section === 'nutritionist' ? 'food' : section} for ${guest.firstName ?? ''}`}
          </Text>
        </View>
      )}
    </>
  );
});

/**
 * The slanted picture is 48 points high and reaches 1 point below the header, where `overflow:
 * 'hidden'` cuts it off, so no strip of the header's colour remains under it. The bottom padding
 * of 56 in `heading` keeps the icon and the texts above the slant; change the two heights
 * together.
 */
const styles = lazySheet({
  screenHeader: { overflow: 'hidden', backgroundColor: '#171e30' },
  screenHeaderBackground: fill,
  screenHeaderGradient: { width: '100%', height: '100%', resizeMode: 'stretch' },
  sectionGrey: { backgroundColor: '#3a415e', tintColor: '#586789' },
  bottomSlant: { position: 'absolute', left: 0, right: 0, bottom: -1 },
  bottomSlantImage: { width: '100%', height: 48, resizeMode: 'stretch', tintColor: '#000' },
  screenHeaderContentColumn: { flex: 1, justifyContent: 'center' },
  screenHeaderIcon: { width: 80, height: 80, marginRight: 12, alignItems: 'center', justifyContent: 'center' },
  screenHeaderIconImage: iconStyle(68),
  screenHeaderIconImageSmaller: { width: 48, height: 48 },
  screenHeaderTitle: {
    fontFamily: bold,
    ...ifSmall(textSize(22, 28), textSize(28, 32)),
    color: '#fff',
    ...textShadow(0.25),
  },
  screenHeaderSubtitle: {
    fontFamily: system,
    fontWeight: '500',
    ...ifSmall(textSize(10, 12), textSize(11.5, 16)),
    color: paleBlue(0.88),
    marginTop: 4,
  },
  screenHeaderSubtitleLabel: {
    alignSelf: 'flex-start',
    borderRadius: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    marginTop: 6,
    backgroundColor: 'rgba(0,0,0,0.24)',
  },
  screenHeaderSubtitleLabelText: { ...textStyle(system, 8, paleBlue(0.88), 11), fontWeight: '800', letterSpacing: 0.8 },
  guestUserInfo: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, paddingVertical: 8 },
  guestUserIcon: { ...circle(32), marginRight: 10 },
  guestUserInfoText: textStyle(medium, 15, paleBlue(0.88)),
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 12, paddingBottom: 10 },
  button: { backgroundColor: 'rgba(0,0,0,0.24)' },
  heading: { flexDirection: 'row', paddingLeft: 12, paddingRight: 20, paddingBottom: 56 },
});
