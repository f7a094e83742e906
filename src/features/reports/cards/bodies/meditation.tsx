/*
 * Draws two feed cards about meditation: one for a session that took place, and one that offers a
 * featured meditation for the day. The session card takes its picture address and both texts from
 * a plain helper, so the component only lays them out. The daily card changes with `info.item`:
 * when it is there, the card shows how long ago the meditation ended, otherwise it shows the
 * description and a "Start Now" button. Both cards use the one style sheet at the end, which
 * builds on the shared card text styles.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, ifSmall, medium, square, textStyle, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { CardBody, CHIP_COLORS, Chip, cardTextStyles, FakeButton, TitleRow } from '../parts';
import type { FeaturedMeditation, MeditationSession } from '../records';

/**
 * The keys are matched against the raw difficulty, in lower case. The chip's text is title-cased
 * separately, so "Simple" is a label but not a key here.
 */
const DIFFICULTY_COLORS = createLookupTable({
  advanced: CHIP_COLORS.red,
  medium: CHIP_COLORS.orange,
  simple: CHIP_COLORS.green,
});
/**
 * Sources whose title ends in "breathwork" instead of "meditation". The match is on the whole
 * string, so a further source needs its own entry.
 */
const BREATHWORK = ['breathwork1', 'breathwork2', 'breathwork3'];

/**
 * Chooses the address and the texts by service. For `x` the title comes from the source and
 * `duration` is ignored; otherwise the title is built from `duration` and the source moves to the
 * subtitle. A missing source or start time becomes an empty string, so the word "undefined" never
 * gets into the subtitle.
 */
function describeSession({ source = '', service, startTime }: MeditationSession, duration?: number) {
  const time = startTime?.format('h:mm a') ?? '';
  if (service === 'x')
    return {
      uri: TextUtils.getMeditationThumbUrl(source),
      title: `${TextUtils.getMeditationTitle(source)} ${BREATHWORK.includes(source) ? 'breathwork' : 'meditation'}`,
      subtitle: `In Quorvel at ${time}`,
    };
  return {
    uri: TextUtils.getMeditationAppUrl(source),
    title: `Meditated for ${TextUtils.durationFormat(duration)}`,
    subtitle: `With ${source} at ${time}`,
  };
}

export function MeditationSessionSummary({
  meditation,
  duration,
}: {
  meditation: MeditationSession;
  duration?: number;
}) {
  const styles = useSheet(sheet);
  const { uri, title, subtitle } = describeSession(meditation, duration);
  return (
    <CardBody style={styles.row}>
      <RemoteImage source={{ uri }} resizeMode="cover" style={styles.logo} />
      <View style={styles.texts}>
        <FittedText style={styles.title}>{title}</FittedText>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
    </CardBody>
  );
}

/**
 * The parts depend on separate fields of `info`: `meditationId` brings the row with the thumbnail,
 * and `item` replaces both the description and the button with the "Completed" line.
 */
export function DailyMeditation({
  title,
  subtitle,
  info,
}: {
  title?: string;
  subtitle?: string;
  info: FeaturedMeditation;
}) {
  const styles = useSheet(sheet);
  return (
    <CardBody>
      <TitleRow icon="icons/icon_heart_single.png" title={title} subtitle={subtitle} dimmed smallSubtitle />
      {info.meditationId ? <FeaturedMeditationInfo info={info} /> : null}
      {!info.item && info.description ? <Text style={styles.subtitle}>{info.description}</Text> : null}
      {info.item ? (
        <View style={styles.line}>
          <Picture name="controls/check.png" style={styles.check} />
          <Text style={styles.completed}>
            Completed <TimeAgo time={info.item.endTime} />
          </Text>
        </View>
      ) : (
        <FakeButton text="Start Now" />
      )}
    </CardBody>
  );
}

/**
 * The layout follows the length of the title. With 8 characters it has the brain icon and the
 * large font, with 9 the icon and the smaller font, with 10 one line without the icon, and from 11
 * on it may take two lines. The duration is in seconds and rounded to minutes: 600 gives "10 min",
 * 90 gives "2 min" and a missing one "0 min".
 */
function FeaturedMeditationInfo({ info }: { info: FeaturedMeditation }) {
  const styles = useSheet(sheet);
  const { meditationId, subtitle, difficulty, duration } = info;
  // The length is read several times below, so a missing title is treated as an empty one.
  const title = info.title ?? '';
  return (
    <View style={styles.row}>
      <RemoteImage
        source={{ uri: TextUtils.getMeditationThumbUrl(meditationId) }}
        resizeMode="cover"
        style={styles.thumbnail}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          {title.length < 10 && <Picture name="icons/icon_brain.png" style={styles.brain} />}
          <FittedText
            numberOfLines={title.length > 10 ? 2 : 1}
            style={[styles.name, title.length > 8 && styles.nameLong]}
          >
            {title}
          </FittedText>
        </View>
        <Text style={styles.caption}>{subtitle?.toUpperCase()}</Text>
        <View style={styles.facts}>
          {difficulty ? (
            <View style={styles.fact}>
              <Text style={styles.caption}>DIFFICULTY</Text>
              <Chip text={TextUtils.titleCase(difficulty)} color={DIFFICULTY_COLORS.get(difficulty)} />
            </View>
          ) : null}
          <View style={styles.fact}>
            <Text style={styles.caption}>TIME</Text>
            <Text style={styles.value}>{Math.round((duration ?? 0) / 60)} min</Text>
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * `nameLong` is applied after `name` and replaces only its font, so `flexShrink` stays and a long
 * title still makes room beside the icon.
 */
const sheet = defineSheet((look) => {
  const { colors } = look;
  const { title, subtitle, caption, value } = cardTextStyles(look);
  return {
    title,
    subtitle,
    caption,
    value,
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    texts: { flex: 1, gap: 2 },
    logo: { ...square(54), borderRadius: 14 },
    thumbnail: { ...square(ifSmall(96, 116)), borderRadius: 18 },
    brain: iconStyle(24, colors.textSoft),
    name: { ...textStyle(bold, ifSmall(22, 28)), flexShrink: 1 },
    nameLong: textStyle(bold, ifSmall(18, 22)),
    facts: { flexDirection: 'row', gap: 20, marginTop: 8 },
    fact: { gap: 2 },
    check: iconStyle(20, colors.good),
    completed: textStyle(medium, 15, colors.good),
  };
});
