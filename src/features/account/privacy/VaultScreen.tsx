/*
 * Presents the private area of the account: a privacy card that opens a modal, notices about data
 * that users hide from themselves, and links to mood, DNA and health tracking. Everything is drawn
 * from the viewer, who may be null, so each part copes with missing data. The screen holds only
 * one piece of state, whether the modal is open. Changes made in the modal come back through the
 * viewer and update the chips on the privacy card.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import type { User, VaultConfiguration } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { SlantView } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, fill, GUTTER, iconStyle, ifSmall, pillShape, textSize, useSheet } from '@/shared/styling';
import { BackButton, Button, Page, Screen, Touchable } from '@/shared/ui';
import { refreshViewer, useViewer } from '../parts/viewer';
import { PrivacyPanel } from './PrivacyPanel';

const GREY = '#1a222b';
/**
 * The slanted divider and the lower half must share this colour, or the slant would stand out as a
 * separate strip.
 */
const BLUE = '#0c3558';

export default function VaultScreen({ navigation: { navigate } }: ScreenProps<'Vuvid'>) {
  const styles = sheet();
  const { top, bottom } = useInsets();
  const viewer = useViewer();
  const [modal, setModal] = useState(false);
  // The refresh brings in changes made on other devices. Without a viewer it does nothing, and the
  // event is left out as well when there is no username.
  useOnOpened(() => {
    refreshViewer();
    if (viewer?.username) analytics.logEvent('View_Vault');
  });
  // These two flags hide data from the users themselves. The vault configuration has flags of the
  // same names that hide data from friends; the two records are independent and must not be mixed
  // up.
  const { hideWeight, hideAge } = viewer?.displayPreferences ?? {};

  // The period tracker is left out only for the gender "male", so it also shows when the gender is
  // unknown or there is no viewer. The mood card needs a user id and ignores taps without one.
  // With edges set to "none", the colours run to the screen's edges, and the insets return as
  // padding above and below. The privacy panel stands outside the page, so that it does not scroll
  // with it.
  return (
    <Screen background={GREY} edges="none">
      <Page bounces={false}>
        <View style={[styles.upper, { paddingTop: top + 28 }]}>
          <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
          <View style={styles.header}>
            <View style={styles.lock}>
              <Picture name="account/lock.png" style={iconStyle(32)} />
            </View>
            <Text role="heading" style={styles.title}>
              YOUR VAULT
            </Text>
            <Text style={styles.subtitle}>For Extremely Private Data</Text>
            <Text style={styles.promise}>Friends on Quorvel will not be able to see any data in your Vuvid!</Text>
          </View>
          <BackButton style={[styles.back, { top: top + 12 }]} />

          <VaultCard title="Custom Privacy" icon="account/vault.png" onPress={() => setModal(true)}>
            <Chips viewer={viewer} />
          </VaultCard>
          {hideWeight && (
            <SelfHiding
              label="You are hiding weight from yourself"
              onPress={() => navigate('Customize', { from: 'vault' })}
            />
          )}
          {hideAge && (
            <SelfHiding
              label="You are hiding age from yourself"
              onPress={() => navigate('Settings', { from: 'vault' })}
            />
          )}
          <VaultCard
            title="Mood Tracking"
            subtitle="How are you feeling?"
            icon="icons/icon_mood.png"
            onPress={() => viewer && navigate('Analytics', { section: 'mood', userId: viewer.id })}
          />
        </View>

        <SlantView height={36} color={BLUE} style={styles.slant} />
        <View style={[styles.lower, { paddingBottom: bottom + 32 }]}>
          <Text role="heading" style={styles.advanced}>
            ADVANCED TRACKING
          </Text>
          <VaultCard
            title="Your DNA"
            subtitle="Import from 23&me"
            icon="icons/icon_dna.png"
            onPress={() => navigate('DNA')}
          />
          <View style={styles.trackers}>
            <Tracker emoji="💉" label="Blood level tracking" onPress={() => navigate('BloodHistory')} />
            <Tracker
              emoji={isIos ? '🤒' : '😷'}
              label={'Symptoms &\u00a0injuries'}
              onPress={() => navigate('SicknessHistory')}
            />
            {viewer?.gender !== 'male' && (
              <Tracker emoji="📅" label="Period tracking" onPress={() => alert('Coming soon')} />
            )}
          </View>
        </View>
      </Page>
      <PrivacyPanel isVisible={modal} vault={viewer?.vaultConfiguration} close={() => setModal(false)} />
    </Screen>
  );
}

/**
 * The subtitle and the children are independent: the privacy card has only children, the other
 * cards only a subtitle.
 */
interface CardProps {
  title: string;
  subtitle?: string;
  icon: PictureName;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * The texts take all the width between the icon and the arrow, so the arrows of all cards line up
 * at the right. An empty subtitle leaves no blank line.
 */
function VaultCard({ title, subtitle, icon, onPress, children }: CardProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={title} onPress={onPress} style={styles.card}>
      <Picture name={icon} style={styles.cardIcon} />
      <View style={styles.cardTexts}>
        <Text style={styles.cardTitle}>{title}</Text>
        {subtitle ? <Text style={styles.cardDetail}>{subtitle}</Text> : null}
        {children}
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.arrow} />
    </Touchable>
  );
}

/**
 * Lists what is hidden from friends, inside the privacy card. The colour of a chip tells whether
 * the user hides the same thing from themselves too.
 */
function Chips({ viewer }: { viewer: User | null }) {
  const styles = useSheet(sheet);
  const own = viewer?.displayPreferences;
  // Only weight and age have a counterpart in the display preferences; for the other two the third
  // entry stays undefined, which gives the ordinary colour.
  const all: [label: string, flag: keyof VaultConfiguration, hiddenFromSelf?: boolean][] = [
    ['Weight', 'hideWeight', own?.hideWeight],
    ['Location', 'hideVisit'],
    ['Age', 'hideAge', own?.hideAge],
    ['Computer activity', 'hideComputer'],
  ];
  // The friends' flag alone decides whether there is a chip. If age is hidden from friends and
  // from the user, and weight only from the user, the result is one chip, "Age", in #ff6b8b;
  // weight appears just as a notice below the card.
  const chips = all.filter(([, flag]) => viewer?.vaultConfiguration?.[flag]);
  // Returning here also drops the sentence "No one can see your:", which would otherwise end in
  // nothing.
  if (!chips.length) return null;
  return (
    <>
      <Text style={styles.cardDetail}>No one can see your:</Text>
      <View style={styles.chips}>
        {chips.map(([label, , hiddenFromSelf]) => (
          <View key={label} style={pillShape(hiddenFromSelf ? '#ff6b8b' : '#ff9f43')}>
            <Text style={styles.chip}>{label}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * A reminder that is also the way to the screen the caller chooses, so that a missing weight or
 * age does not puzzle the user.
 */
function SelfHiding({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Button
      small
      icon="account/hidden.png"
      label={label}
      onPress={onPress}
      style={styles.notice}
      textStyle={styles.noticeText}
    />
  );
}

/**
 * Trackers share their row equally, so two of them grow wider when the third is left out.
 */
function Tracker({ emoji, label, onPress }: { emoji: string; label: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} style={styles.tracker}>
      <Text style={styles.emoji}>{emoji}</Text>
      <Text style={styles.trackerLabel}>{label}</Text>
    </Touchable>
  );
}

/**
 * White at 8 percent opacity lets the ground show through, so the same cards suit both the grey
 * and the blue half.
 */
const glass = { borderRadius: 18, backgroundColor: 'rgba(255,255,255,0.08)' };

/**
 * The slant's bottom margin of -1 makes it overlap the lower half, which avoids a hairline gap
 * between them. The lower half grows to fill a page that is taller than its content, so no grey
 * shows beneath it. In the lock, circle(68) is spread after glass so that its values win over the
 * card's radius of 18.
 */
const sheet = defineSheet(({ colors, text }) => ({
  upper: { gap: 10, paddingHorizontal: GUTTER },
  glow: { ...fill, tintColor: '#56687a' },
  back: { position: 'absolute', left: GUTTER, backgroundColor: 'rgba(0,0,0,0.25)' },
  header: { alignItems: 'center', gap: 4, marginBottom: 14 },
  lock: { ...glass, ...circle(68), alignItems: 'center', justifyContent: 'center', marginBottom: 8 },
  title: { ...text.title, fontSize: ifSmall(24, 30), letterSpacing: 2 },
  subtitle: { ...text.label, color: colors.textSoft },
  promise: { ...text.detail, maxWidth: 280, marginTop: 4, textAlign: 'center' },
  card: { ...glass, flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: ifSmall(90, 140), padding: 18 },
  cardIcon: iconStyle(ifSmall(36, 52), colors.textSoft),
  cardTexts: { flex: 1, gap: 2 },
  cardTitle: { ...text.value, fontSize: ifSmall(19, 24) },
  cardDetail: text.detail,
  arrow: iconStyle(20, colors.textMuted),
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  chip: { ...text.label, ...textSize(13, 17), color: colors.onSelected },
  notice: { minHeight: 44, borderRadius: 14, backgroundColor: '#b8303a' },
  noticeText: { color: colors.text },
  slant: { marginTop: 18, marginBottom: -1 },
  lower: { flexGrow: 1, gap: 10, paddingTop: 10, paddingHorizontal: GUTTER, backgroundColor: BLUE },
  advanced: { ...text.overline, marginBottom: 4, textAlign: 'center' },
  trackers: { flexDirection: 'row', gap: 10 },
  tracker: { ...glass, flex: 1, alignItems: 'center', gap: 6, paddingVertical: 14, paddingHorizontal: 8 },
  emoji: textSize(26, 32),
  trackerLabel: { ...text.label, ...ifSmall(textSize(13, 16), textSize(14, 18)), textAlign: 'center' },
}));
