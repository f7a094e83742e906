/*
 * Draws the top of an analytics page: icon, title, subtitle, back button and, on some pages, an
 * add button. The section name drives nearly everything, from the heading texts to the handler
 * behind the "+". When the data belongs to somebody else, the add button disappears and a line
 * below names the person.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { AnalyticsStyles as styles } from './AnalyticsStyles';
import { getHeading } from './heading';

/**
 * The handlers for adding entries are all required, although a page uses at most one of them. The
 * section decides which.
 */
export interface HeaderProps {
  section: string;
  /** One kind of workout, on an exercise page. */
  subsection?: string;
  /**
   * Goes to `getHeading`, and the subtitle that comes back from there is what is shown.
   */
  subtitle?: string;
  /** The data is another person's. */
  guest?: boolean;
  /**
   * Matters just for guests: without it, the line that names the person is left out.
   */
  user?: Pick<User, 'photoUrl' | 'firstName'> | null;
  handleBackPress: () => void;
  handleMeditationAddPress: () => void;
  handleMoodPress: () => void;
  handleSleepAddPress: () => void;
}

/**
 * Sections other than these three give undefined, and the header then has no add button.
 */
function addPressOf({ section, ...props }: HeaderProps): (() => void) | undefined {
  if (section === 'meditation') return props.handleMeditationAddPress;
  if (section === 'mood') return props.handleMoodPress;
  return section === 'sleep' ? props.handleSleepAddPress : undefined;
}

/**
 * A subsection replaces the section when the icon is chosen, but the "WHY TRACK" label still names
 * the section.
 */
function Heading({ section, subsection, subtitle: given }: Pick<HeaderProps, 'section' | 'subsection' | 'subtitle'>) {
  // `why` has an effect only together with a subtitle, since the label introduces that text.
  const { title, subtitle, why, smaller } = getHeading(section, subsection, given);
  return (
    <View style={styles.screenHeaderContentAcross}>
      <View style={styles.screenHeaderIcon}>
        <Picture
          name={TextUtils.getDataImage(subsection || section)}
          style={[styles.screenHeaderIconImage, smaller && styles.screenHeaderIconImageSmaller]}
        />
      </View>
      <View style={styles.screenHeaderContentColumn}>
        <Text style={styles.screenHeaderTitle}>{title}</Text>
        {why && subtitle ? (
          <View style={styles.screenHeaderSubtitleLabel}>
            <Text style={styles.screenHeaderSubtitleLabelText}>{`WHY TRACK ${section.toUpperCase()}?`}</Text>
          </View>
        ) : null}
        {subtitle ? <Text style={styles.screenHeaderSubtitle}>{subtitle}</Text> : null}
      </View>
    </View>
  );
}

/** What the page is about, the way back, and a way to add an entry of one's own. */
export const Header = memo(function Header(props: HeaderProps) {
  const { section, subsection, subtitle, guest, user, handleBackPress } = props;
  // On another person's page there is no handler, even for sleep, mood or meditation, so nobody
  // adds an entry from there. Further down, the slanted picture is drawn after the buttons and
  // ignores touches, so that it cannot block them. The guest line calls the section "nutritionist"
  // "food", and a missing first name leaves its place empty.
  const handleAddPress = guest ? undefined : addPressOf(props);
  return (
    <>
      <View style={styles.screenHeader}>
        <View style={styles.screenHeaderBackground}>
          <Picture
            name="gradients/gradient_radial_top.png"
            style={[styles.screenHeaderGradient, styles.sectionGrey]}
            fit="stretch"
          />
        </View>
        <View style={styles.screenHeaderContent}>
          <Heading section={section} subsection={subsection} subtitle={subtitle} />
        </View>
        <Touchable label="Back" style={styles.backButton} underlay="rgba(0,0,0,0.08)" onPress={handleBackPress}>
          <Picture name="arrows/arrow_left_white.png" style={styles.backArrow} />
        </Touchable>
        {handleAddPress && (
          <Touchable label="Add" style={styles.addButton} underlay="rgba(0,0,0,0.08)" onPress={handleAddPress}>
            <Text style={styles.addButtonText}>+</Text>
          </Touchable>
        )}
        <View style={styles.bottomSlant} pointerEvents="none">
          <Picture name="backgrounds/slant_left.png" style={styles.bottomSlantImage} fit="stretch" />
        </View>
      </View>
      {guest && user ? (
        <View style={styles.guestUserInfo}>
          <FallbackImage source={{ uri: user.photoUrl }} style={styles.guestUserIcon} />
          <Text style={styles.guestUserInfoText}>
            {`Viewing ${section === 'nutritionist' ? 'food' : section} for ${user.firstName ?? ''}`}
          </Text>
        </View>
      ) : null}
    </>
  );
});
