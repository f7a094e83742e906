/*
 * Shows a dark modal with the chat owner's photo and name, links to sections of their data, and
 * their latest insight and experiment when there are any. Everything comes from `people`, and the
 * caller holds the open state. Presses on the links only navigate; just the close button and the
 * modal itself call `onClose`. Most links carry the owner's id, so a coach lands on the member's
 * data and not on their own.
 */
import { ScrollView, Text, View } from 'react-native';
import type { Experiment } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { windowSize } from '@/platform/window';
import { FallbackImage } from '@/shared/image';
import { ModalPanel } from '@/shared/modal';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, ThemeProvider } from '@/shared/styling';
import { BackButton, Button, Touchable } from '@/shared/ui';
import type { People } from './people';

/**
 * `opens` is spread into the parameters of the `Analytics` screen, so its keys must be ones that
 * screen accepts. The labels double as React keys and have to stay unique.
 */
const SECTIONS: readonly { label: string; icon: PictureName; opens: { section: string; skipQuiz?: true } }[] = [
  { label: 'Weight', icon: 'icons/icon_scale.png', opens: { section: 'weight' } },
  { label: 'Sleep', icon: 'icons/icon_sleep.png', opens: { section: 'sleep', skipQuiz: true } },
  { label: 'Exercise', icon: 'icons/icon_gym.png', opens: { section: 'exercise', skipQuiz: true } },
  { label: 'Nutrition', icon: 'icons/icon_food.png', opens: { section: 'food' } },
  { label: 'Computer', icon: 'icons/icon_computer.png', opens: { section: 'computer', skipQuiz: true } },
];

/**
 * Gives undefined unless both ends are known, and `Latest` then leaves out the line. The year is
 * not shown: a span reads like "From March 3 to April 2".
 */
const spanOf = ({ startTime, endTime }: Experiment) =>
  startTime && endTime ? `From\u00a0${startTime.format('MMMM D')}\u00a0to\u00a0${endTime.format('MMMM D')}` : undefined;

/** The owner of the chat, with links to their data. */
export function ChatOwnerPanel({ people, open, onClose }: { people: People; open: boolean; onClose: () => void }) {
  const styles = sheet(false);
  const { navigate } = useNavigation();
  // The id is renamed to `userId` because the screens opened from here take it under that name.
  const { owner, ownerId: userId, self, insight, experiment } = people;
  // `BackButton` comes after the `ScrollView` and outside it, so it is drawn on top and stays put
  // while the content scrolls. The experiment card needs an id to link to, while an insight is
  // shown even without one. "Your Goals" passes no user id and appears only to the owner.
  return (
    <ThemeProvider light={false}>
      <ModalPanel useScaleAnimation isVisible={open} close={onClose} style={styles.panel}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.person}>
            <FallbackImage source={{ uri: owner.photoUrl }} style={styles.photo} />
            <Text role="heading" style={styles.name}>
              {owner.name}
            </Text>
          </View>
          <View style={styles.sections}>
            {SECTIONS.map(({ label, icon, opens }) => (
              <Touchable
                key={label}
                label={label}
                onPress={() => navigate('Analytics', { userId, ...opens, from: 'x' })}
                style={styles.section}
              >
                <View style={styles.disc}>
                  <Picture name={icon} style={styles.icon} />
                </View>
                <Text style={styles.sectionLabel}>{label}</Text>
              </Touchable>
            ))}
          </View>
          {insight && (
            <Latest
              heading="LATEST INSIGHT"
              title={insight.title}
              text={insight.recommendation}
              onPress={() => navigate('Insight', { userId, insightId: insight.id ?? '' })}
            />
          )}
          {experiment?.id ? (
            <Latest
              heading="LATEST EXPERIMENT"
              title={[experiment.habit?.icon, experiment.habit?.title].filter(Boolean).join(' ')}
              text={spanOf(experiment)}
              onPress={() => navigate('LabsExperiment', { userId, id: experiment.id ?? '' })}
            />
          ) : null}
          {self && (
            <Button kind="secondary" label="Your Goals" icon="goals/icon.png" onPress={() => navigate('Waitlist')} />
          )}
        </ScrollView>
        <BackButton close onPress={onClose} style={styles.close} />
      </ModalPanel>
    </ThemeProvider>
  );
}

/**
 * The card shared by the latest insight and the latest experiment.
 */
function Latest({
  heading,
  title,
  text,
  onPress,
}: {
  heading: string;
  /**
   * An experiment without a habit gives an empty title; the accessibility label is then the
   * heading alone, with no dangling colon.
   */
  title?: string;
  text?: string;
  onPress: () => void;
}) {
  // Called with the same argument as in the panel, so that the card matches the dark surface
  // around it.
  const styles = sheet(false);
  return (
    <Touchable label={title ? `${heading}: ${title}` : heading} onPress={onPress} style={styles.card}>
      <Text style={styles.overline}>{heading}</Text>
      <Text style={styles.cardTitle}>{title}</Text>
      {text ? <Text style={styles.cardText}>{text}</Text> : null}
    </Touchable>
  );
}

/**
 * `maxHeight` caps the panel at 84% of the window, about 672 in a window 800 high, and longer
 * content scrolls inside it. In `content`, `paddingTop` overrides `padding` for the top edge only.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: {
    width: '92%',
    maxHeight: windowSize().height * 0.84,
    overflow: 'hidden',
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.backgroundRaised,
  },
  content: { gap: 12, padding: GUTTER - 4, paddingTop: 28 },
  close: { position: 'absolute', top: 12, right: 12 },
  person: { alignItems: 'center', gap: 12 },
  photo: circle(80),
  name: { ...text.value, textAlign: 'center' },
  sections: { flexDirection: 'row', marginVertical: 10 },
  section: { flex: 1, alignItems: 'center', gap: 6 },
  disc: {
    ...circle(ifSmall(44, 52)),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.panelSoft,
  },
  icon: iconStyle(26, colors.textSoft),
  sectionLabel: { ...text.caption, fontSize: ifSmall(11, 13), color: colors.textMuted },
  card: { gap: 4, padding: 16, borderRadius: 16, backgroundColor: colors.card },
  overline: text.overline,
  cardTitle: text.label,
  cardText: text.detail,
}));
