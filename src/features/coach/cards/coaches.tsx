/*
 * Presents the people behind the coaching: the coaches on offer, the one the user has chosen, and
 * the nutrition team. Coaches are passed around as ids, and `TextUtils` turns an id into a name, a
 * photo or an availability. The choice itself isn't stored here; presses hand the id, or a wish to
 * switch, to the caller.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { mediaAddress } from '@/core/text/tables/media';
import { Avatar } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { HeadedBox, MARGIN, PADDING, Panel } from './boxes';
import { NUTRITION_TEAM, OFFERED_COACHES } from './people';

/**
 * Gets the id of the coach whose profile should open, whichever component the press comes from.
 */
type OpenProfile = (coachId: string) => void;

/**
 * The id may be left out. It is then passed on as undefined, and `getCoachAvatar` decides which
 * address comes back.
 */
export function CoachPhoto({ coachId, size }: { coachId?: string; size: number }) {
  return <Avatar uri={TextUtils.getCoachAvatar(coachId)} size={size} />;
}

/**
 * Keeps the order of `OFFERED_COACHES` and leaves out coaches who aren't available.
 * `getCoachAvailable` is handed to `filter` bare, so it is called without its `this` and also gets
 * the index and the array. Giving it a second parameter, as `getCoachName` has, would make the
 * index count as that argument.
 */
export function CoachList({ onPress }: { onPress: OpenProfile }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.list}>
      {OFFERED_COACHES.filter(TextUtils.getCoachAvailable).map((id) => (
        <Touchable
          key={id}
          label={`See Profile of ${TextUtils.getCoachName(id)}`}
          onPress={() => onPress(id)}
          style={[styles.row, styles.candidate]}
        >
          <CoachPhoto coachId={id} size={56} />
          <View style={styles.grow}>
            <Text style={styles.candidateName}>{TextUtils.getCoachName(id)}</Text>
            <Text style={styles.seeProfile}>See Profile</Text>
          </View>
          <Picture name="arrows/arrow_white.png" style={square(22)} />
        </Touchable>
      ))}
    </View>
  );
}

export function YourCoachPod({ coachId, onPress }: { coachId: string; onPress: OpenProfile }) {
  const styles = useSheet(sheet);
  // The non-breaking spaces hold "as your coach!" together when the line wraps. The same text is
  // the label of the touchable, so a screen reader hears the whole sentence.
  const line = `You selected ${TextUtils.getCoachName(coachId)} as\u00a0your\u00a0coach!`;
  return (
    <Panel style={styles.pod}>
      <Touchable label={line} onPress={() => onPress(coachId)} style={styles.row}>
        <CoachPhoto coachId={coachId} size={68} />
        <View style={styles.grow}>
          <Text style={styles.name}>Your Coach</Text>
          <Text style={styles.paragraph}>{line}</Text>
        </View>
      </Touchable>
    </Panel>
  );
}

interface InfoProps {
  coachId: string;
  onProfile: OpenProfile;
  /**
   * Takes no id, unlike `onProfile`, so the caller must already know which coach is being left.
   */
  onSwitch: () => void;
}

export function YourCoachInfo({ coachId, onProfile, onSwitch }: InfoProps) {
  const styles = useSheet(sheet);
  // The second argument asks for another form of the name, which is used inside the sentences. The
  // portrait above them shows the name from the plain call.
  const short = TextUtils.getCoachName(coachId, true);
  return (
    <View style={styles.info}>
      <View style={styles.portrait}>
        <CoachPhoto coachId={coachId} size={112} />
        <Text style={styles.name}>{TextUtils.getCoachName(coachId)}</Text>
      </View>
      <Text style={styles.paragraph}>
        {`You selected ${short} as your coach. Excellent choice! Your coach will create your personal roadmap and guide you through it with tailored insights. They will give you insights & keep you accountable with your nutrition, sleep, exercise, and other aspects of your health`}
      </Text>
      <Text style={styles.paragraph}>
        {`Your membership includes one video call with ${short} every quarter. The first one is to get to know each other and make your personalized roadmap, and then review your progress and keep updating your roadmap. You can also talk to\u00a0${short}\u00a0any time in the app to ask questions or get additional advice.`}
      </Text>
      <Button label="Read their profile" onPress={() => onProfile(coachId)} style={styles.firstButton} />
      <Button label="Request to switch coaches" kind="secondary" onPress={onSwitch} style={styles.button} />
    </View>
  );
}

/**
 * There are no props, so with `memo` a render of the parent doesn't reach this box. Each slug does
 * three jobs: it is the key, the file name of the photo and, through `titleCase`, the name on
 * screen. A slug must therefore be unique and match its image.
 */
export const NutritionTeam = memo(function NutritionTeam() {
  const styles = useSheet(sheet);
  return (
    <HeadedBox
      icon="coach/food_analysis.png"
      title="Your Nutrition Team"
      text="With Food DUZER, your nutrition team will analyze all your meals to provide accurate data and insights"
    >
      <View style={styles.team}>
        {NUTRITION_TEAM.map((slug) => (
          <View key={slug} style={styles.member}>
            <Avatar uri={mediaAddress(`images/team/${slug}.jpg`)} size={ifSmall(40, 48)} />
            <Text numberOfLines={1} style={styles.memberName}>
              {TextUtils.titleCase(slug)}
            </Text>
          </View>
        ))}
      </View>
    </HeadedBox>
  );
});

/**
 * Five members of 20% fill a row exactly. That is why `team` sets only a `rowGap`: a gap between
 * columns as well would push the fifth member onto the next line. `row` serves both the list and
 * the chosen coach, and `candidate` adds the coloured background for the list alone. `pod` takes
 * away the top margin that `Panel` would otherwise give.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  list: { gap: 10, marginHorizontal: MARGIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: PADDING, paddingVertical: 14 },
  candidate: { borderRadius: 20, backgroundColor: pick('#11304f', '#1470b8') },
  candidateName: { ...text.heading, color: '#fff' },
  seeProfile: { ...text.detail, color: pick('#bfe3f7', '#fff') },
  grow: { flex: 1 },
  pod: { marginTop: 0 },
  name: text.heading,
  paragraph: text.detail,
  info: { gap: 12 },
  portrait: { alignItems: 'center', gap: 10, marginTop: 4 },
  firstButton: { marginTop: 6 },
  button: { paddingHorizontal: 12, backgroundColor: colors.panel },
  team: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  member: { width: '20%', alignItems: 'center', gap: 4 },
  memberName: { ...text.caption, fontSize: ifSmall(11, 12), color: colors.textMuted },
}));
