/*
 * Draws the top of the account screen: cover photo, avatar, name and age, then a grid of profile
 * facts and a column of wide buttons. What it shows comes from the viewer record and the props
 * that AccountScreen passes, and nothing is edited in place: tiles and buttons lead to other
 * screens. Tile and WideButton only lay out what they are given, and AccountHeader decides which
 * of them appear and where they go.
 */
import { Text, View } from 'react-native';
import type { Units, Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { useInsets } from '@/platform/insets';
import { settings } from '@/settings';
import { Avatar, SlantView } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, textSize, useSheet } from '@/shared/styling';
import { ageInYears, TickingAge } from '@/shared/ticking';
import { BackButton, Touchable } from '@/shared/ui';
import { CoverPhoto } from '../parts/CoverPhoto';

/**
 * Units without an entry here, including undefined, read 'Miles & pounds' at the lookup. The key
 * type includes undefined so that a missing preference can be looked up directly.
 */
const UNITS_LABELS = new Map<Units | undefined, string>([
  ['metric', 'Meters & kilograms'],
  ['canada', 'Meters & pounds'],
  ['british', 'Miles & kilograms'],
]);

interface Props {
  viewer: Viewer;
  /**
   * Expected between 0 and 100: it becomes both the width of the progress bar and its announced
   * value, with no clamping on the way.
   */
  goalsPercent: number;
  /**
   * Passed to the age counter as `running`. AccountScreen switches it off before it navigates
   * back.
   */
  ticking: boolean;
  /**
   * Used instead of navigating from here, because the owner has to stop its animations first.
   */
  onBack: () => void;
}

export function AccountHeader({ viewer, goalsPercent, ticking, onBack }: Props) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  const { navigate } = useNavigation();
  // A viewer without display preferences gets undefined for all three: the age may show, neither
  // 'NOT SHOWING' tile appears and the units use the fallback label.
  const { units, hideAge, hideWeight } = viewer.displayPreferences ?? {};
  // Both limits are exclusive: an age of exactly 10 or 60 hides the counter, while 11 or 59 shows
  // it unless the viewer has hidden it.
  const age = ageInYears(viewer);
  const openSettings = () => navigate('Settings');
  // The path is appended directly to the setting, so `mediaStorage` has to end with a slash.
  const openTour = () =>
    navigate('Content', {
      tour: true,
      title: 'App',
      video: `${settings.mediaStorage}content/app/v510_smaller.mp4`,
      tall: true,
    });

  // The inset is padding inside the header, so the dark background reaches the top edge while the
  // content starts below the inset. The back button is positioned absolutely and ignores that
  // padding, so it adds the inset itself: with an inset of 47 it sits at 59. In the grid, a
  // visibility other than 'public' reads 'Friends only', including a missing one.
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <CoverPhoto viewer={viewer} blur={12} opacity={0.32} />
      <View style={styles.person}>
        <Avatar uri={viewer.photoUrl} size={ifSmall(48, 64)} />
        <Text role="heading" style={styles.name}>
          {viewer.name}
        </Text>
        {!hideAge && age > 10 && age < 60 && (
          <TickingAge viewer={viewer} running={ticking} suffix="years old" style={styles.age} />
        )}
      </View>
      <BackButton onPress={onBack} style={[styles.back, { top: top + 12 }]} />

      <View style={styles.grid}>
        <Tile title="USERNAME" value={viewer.username} onPress={openSettings} />
        <Tile
          title="PRIVACY"
          value={viewer.visibility === 'public' ? 'Public' : 'Friends only'}
          onPress={openSettings}
        />
        {viewer.birthday && <Tile title="BORN" value={viewer.birthday.format('MMMM D')} onPress={openSettings} />}
        <Tile
          title="UNITS"
          value={UNITS_LABELS.get(units) ?? 'Miles & pounds'}
          onPress={() => navigate('Customize', { from: 'account' })}
        />
        {hideAge && <Tile title="NOT SHOWING" value="Age counters" onPress={openSettings} />}
        {hideWeight && <Tile title="NOT SHOWING" value="Weight & bodyfat" onPress={openSettings} />}
      </View>

      <View style={styles.buttons}>
        <WideButton label="Take a tour of the new app" icon="account/play.png" onPress={openTour} />
        {!viewer.photoUrl && (
          <WideButton label="Upload a profile photo" icon="camera.png" onPress={() => navigate('AvatarUpload')} />
        )}
        <WideButton
          label="Set Goals & Targets"
          icon="account/target.png"
          percent={goalsPercent}
          onPress={() => navigate('Attributes')}
        />
      </View>
      <SlantView height={36} style={styles.slant} />
    </View>
  );
}

/**
 * The default keeps the word 'undefined' out of the label when a value such as the username is
 * missing; the tile still shows its title and can be pressed.
 */
function Tile({ title, value = '', onPress }: { title: string; value?: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={`${title}: ${value}`} onPress={onPress} style={styles.tile}>
      <View style={styles.tileTop}>
        <Text style={styles.tileTitle}>{title}</Text>
        <Picture name="arrows/arrow_right.png" style={styles.tileArrow} />
      </View>
      <FittedText style={styles.tileValue}>{value}</FittedText>
    </Touchable>
  );
}

interface WideProps {
  label: string;
  icon: PictureName;
  /**
   * Leave it out for a button without a bar. The check is for undefined, so 0 still draws an empty
   * bar.
   */
  percent?: number;
  onPress: () => void;
}

function WideButton({ label, icon, percent, onPress }: WideProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} pressedOpacity={0.8} style={styles.wide}>
      <Picture name={icon} style={iconStyle(22)} />
      <Text style={styles.wideLabel}>{label}</Text>
      {percent !== undefined && (
        <View
          role="progressbar"
          aria-label="Questions answered"
          aria-valuenow={percent}
          aria-valuemin={0}
          aria-valuemax={100}
          style={styles.bar}
        >
          <View style={[styles.fill, { width: `${percent}%` }]} />
        </View>
      )}
    </Touchable>
  );
}

/**
 * Two tiles fit in a row because 40% + 40% leaves room for the gap, while a third would need 120%
 * and wraps. Both then grow to fill the row, and a last tile on its own takes the full width. The
 * slant's bottom margin of -1 lets it run one point past the header, where `overflow: 'hidden'`
 * cuts it off.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { overflow: 'hidden', backgroundColor: '#0a1826' },
  back: { position: 'absolute', left: GUTTER },
  person: { alignItems: 'center', paddingTop: 28, paddingHorizontal: GUTTER },
  name: { ...text.title, ...ifSmall(textSize(22, 28), textSize(28, 34)), marginTop: 10, textAlign: 'center' },
  age: { ...text.detail, fontSize: ifSmall(13, 15), color: colors.textSoft },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, margin: GUTTER, marginTop: 24, marginBottom: 10 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 0,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  tileTop: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  tileTitle: text.overline,
  tileArrow: iconStyle(13, colors.textSoft),
  tileValue: { ...text.heading, fontSize: ifSmall(16, 19), marginTop: 2 },
  buttons: { gap: 8, paddingHorizontal: GUTTER },
  wide: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: '#1273b5',
  },
  wideLabel: { ...text.label, flexShrink: 1, fontSize: ifSmall(15, 17) },
  bar: { flex: 1, minWidth: 36, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(0,20,40,0.4)' },
  fill: { height: 6, borderRadius: 3, backgroundColor: colors.text },
  slant: { marginTop: 18, marginBottom: -1 },
}));
