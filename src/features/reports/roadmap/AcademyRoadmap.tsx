/*
 * Shows a user's way through the academy: two starting chapters as tiles, then the coach's roadmap
 * as a list of rows. Progress isn't stored here but derived from the user's attributes, where
 * `<slug>_finished` holds a finish time and `roadmap_chapter` names the chapter under way. Tiles
 * reduce that to one of four states, while rows combine it with the flags on the coach's own
 * entries. Presses on both end in one handler that navigates to the chapter, unless a row answers
 * with an alert instead.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { fromUnix } from '@/core/time';
import type { AcademyChapter, Attribute, Roadmap, RoadmapEntry, Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { useInsets } from '@/platform/insets';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { IconButton, Page, Touchable } from '@/shared/ui';
import { AcademyRoadmapStyles as sheet } from './AcademyRoadmapStyles';

/**
 * Keyed by attribute slug. The undefined in the type makes callers allow for attributes that the
 * user doesn't have.
 */
type Attributes = Record<string, Attribute | undefined>;
/**
 * Tiles pass flags that match their state. Roadmap rows pass none, and the chapter route then gets
 * undefined for both.
 */
type OpenChapter = (slug: string, flags?: { tryToStart: boolean; locked?: boolean }) => void;

export interface AcademyRoadmapProps {
  viewer: Viewer;
  navigate: Navigation['navigate'];
  /** If missing, there is no back button. */
  handleBackPress?: () => void;
  attributes: Attributes;
  academy: readonly AcademyChapter[];
  currentChapter: AcademyChapter;
  roadmap: Roadmap | undefined;
  /** The id of the user's coach. Undefined while the automated coach replies. */
  coach: string | undefined;
}

/**
 * Joins "& guides for every" in the header's subtitle, so that a line can't break inside that
 * phrase.
 */
const NBSP = '\u00a0';
/**
 * Sets the order of the tiles. The slugs also serve to find the chapter and its attributes, so
 * they must match both.
 */
const FIRST_CHAPTERS = ['goals', 'baseline'];

/** The academy's first two chapters, and the chapters that the coach has laid out. Always dark. */
export const AcademyRoadmap = memo(function AcademyRoadmap(props: AcademyRoadmapProps) {
  const { viewer, navigate, handleBackPress, attributes, academy, currentChapter, roadmap, coach } = props;
  const styles = sheet();
  const handleChapterPress: OpenChapter = (chapter, flags) =>
    navigate('Chapter', { chapter, userId: viewer.id, tryToStart: flags?.tryToStart, locked: flags?.locked });
  // A current chapter without a slug, such as an empty object, means that none is under way, and
  // only then does the header show its title. The invitation also needs a non-empty academy and an
  // unfinished baseline, so it doesn't appear before there are chapters.
  const titled = !currentChapter.slug;
  // If a slug occurs twice in the academy, findLast takes the later chapter. If it doesn't occur,
  // the tile is still drawn, without an icon or title and with the slug as its label. A missing
  // roadmap leaves its box with just the title and the coach line.
  return (
    <Page style={styles.list} contentContainerStyle={styles.content}>
      <AcademyRoadmapHeader
        titled={titled}
        inviting={titled && academy.length > 0 && !attributes.baseline_finished?.value}
        handleBackPress={handleBackPress}
      />
      <Box title="Getting Started">
        <View style={styles.tiles}>
          {FIRST_CHAPTERS.map((slug) => (
            <ChapterTile
              key={slug}
              slug={slug}
              chapter={academy.findLast((chapter) => chapter.slug === slug)}
              attributes={attributes}
              onOpen={handleChapterPress}
            />
          ))}
        </View>
      </Box>
      <Box title="Your Roadmap" titleStyle={styles.boxTitleBright}>
        <Text style={styles.boxSubtitle}>Guided by your coach {TextUtils.getCoachName(coach, true)}</Text>
        {roadmap?.chapters.map((entry) => (
          <RoadmapRow key={entry.n} entry={entry} attributes={attributes} onOpen={handleChapterPress} />
        ))}
      </Box>
    </Page>
  );
});

function AcademyRoadmapHeader(props: { titled: boolean; inviting: boolean; handleBackPress?: () => void }) {
  const { titled, inviting, handleBackPress } = props;
  const styles = sheet();
  // The back button is placed 12 below the top inset, so an inset of 47 puts it at 59.
  const { top } = useInsets();
  return (
    <View style={styles.header}>
      <Picture name="icons/icon_academy.png" style={styles.headerIcon} />
      {titled && (
        <Text role="heading" style={styles.headerTitle}>
          Academy
        </Text>
      )}
      {inviting && (
        <Text style={styles.headerSubtitle}>
          {`Start your health journey with coaching &${NBSP}guides${NBSP}for${NBSP}every step along the way`}
        </Text>
      )}
      {handleBackPress && (
        <IconButton
          label="Back"
          icon="arrows/arrow_left_white.png"
          tint="rgba(255,255,255,0.64)"
          hitSlop={12}
          onPress={() => handleBackPress()}
          style={[styles.back, { top: top + 12 }]}
        />
      )}
    </View>
  );
}

/**
 * `titleStyle` comes after the default title style and therefore overrides it where both set a
 * property.
 */
function Box({
  title,
  titleStyle,
  children,
}: {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  children: ReactNode;
}) {
  const styles = sheet();
  return (
    <View style={styles.box}>
      <Picture name="gradients/gradient_radial_top.png" style={styles.boxGradient} />
      <Text role="heading" style={[styles.boxTitle, titleStyle]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * Derives a chapter's progress from the attributes. `inProgress` and `finished` are independent
 * and can both be true, so callers have to decide which one wins.
 */
function progressOf(slug: string | undefined, attributes: Attributes) {
  // For 'goals' this reads `goals_finished`. Without a slug, the lookup is skipped and the chapter
  // counts as unfinished.
  const finishTime = slug && attributes[`${slug}_finished`]?.value;
  // The check on `slug` matters: without it, an entry with no chapter would equal a missing
  // `roadmap_chapter`, undefined on both sides, and appear to be in progress. The finish time is
  // converted with Number because fromUnix is given a numeric timestamp.
  return {
    inProgress: Boolean(slug) && slug === attributes.roadmap_chapter?.value,
    finished: Boolean(finishTime),
    finishedWhen: finishTime ? TextUtils.measureTimestamp(fromUnix(Number(finishTime))) : '',
  };
}

/**
 * The goals chapter is open from the start. Any other slug opens once a finish attribute for goals
 * or baseline exists; its presence is enough, whatever its value.
 */
const isUnlocked = (slug: string, attributes: Attributes): boolean =>
  slug === 'goals' || Boolean(attributes.goals_finished ?? attributes.baseline_finished);

/**
 * Links each state to a ring style and to the flags for opening the chapter. Only an open chapter
 * asks to be started, and only a locked one is opened as locked. `as const` keeps the ring names
 * literal, so they can index the stylesheet with type checking.
 */
const TILE_STATES = {
  locked: { ring: 'ringLocked', flags: { tryToStart: false, locked: true } },
  open: { ring: 'ringOpen', flags: { tryToStart: true } },
  inProgress: { ring: 'ringInProgress', flags: { tryToStart: false, locked: false } },
  finished: { ring: 'ringFinished', flags: { tryToStart: false, locked: false } },
} as const;

/**
 * The order of the checks sets the priority. Finished wins over in progress, and the lock is
 * considered last, so a chapter that was begun or finished never looks locked. With
 * `goals_finished` set and `roadmap_chapter` at 'baseline', the tiles show finished and
 * inProgress.
 */
function tileState(slug: string, attributes: Attributes): keyof typeof TILE_STATES {
  const { inProgress, finished } = progressOf(slug, attributes);
  if (finished) return 'finished';
  if (inProgress) return 'inProgress';
  return isUnlocked(slug, attributes) ? 'open' : 'locked';
}

interface TileProps {
  slug: string;
  chapter?: AcademyChapter;
  attributes: Attributes;
  onOpen: OpenChapter;
}

function ChapterTile({ slug, chapter, attributes, onOpen }: TileProps) {
  const styles = sheet();
  // These flags are needed besides the state, because a chapter that is finished and also under
  // way has the state 'finished'. Such a tile gets the check mark but neither the IN PROGRESS
  // label nor the finish time.
  const { inProgress, finished, finishedWhen } = progressOf(slug, attributes);
  const state = tileState(slug, attributes);
  const { ring, flags } = TILE_STATES[state];
  const icon = state === 'locked' ? chapter?.iconImageGrey : chapter?.iconImage;
  // A locked tile can still be pressed: it opens the chapter with `locked: true` and leaves it to
  // that screen to deal with the lock.
  return (
    <Touchable label={chapter?.title || slug} onPress={() => onOpen(slug, flags)} style={styles.tile}>
      <View style={[styles.tileCircle, inProgress && styles.opaque]}>
        {icon && <Picture name={icon} style={[styles.tileIcon, state === 'locked' && styles.dim]} />}
        <View style={[styles.ring, styles[ring]]} />
        {state === 'locked' && <Picture name="lock.png" accessibilityLabel="Locked" style={styles.lock} />}
      </View>
      <View style={styles.titleRow}>
        <Text style={styles.tileTitle}>{chapter?.title}</Text>
        {finished && <Check />}
      </View>
      {state === 'open' && <Text style={[styles.label, styles.labelStart]}>START</Text>}
      {state === 'inProgress' && <Text style={[styles.label, styles.labelInProgress]}>IN PROGRESS</Text>}
      {finished && !inProgress && <Text style={[styles.label, styles.labelTime]}>{finishedWhen.toUpperCase()}</Text>}
    </Touchable>
  );
}

const Check = () => <Picture name="check.png" accessibilityLabel="Finished" style={sheet().check} />;

function RoadmapRow({
  entry,
  attributes,
  onOpen,
}: {
  entry: RoadmapEntry;
  attributes: Attributes;
  onOpen: OpenChapter;
}) {
  const styles = sheet();
  // An entry carries its own `finished` flag, separate from the one derived from the attributes.
  // Either colours the circle, but the check mark follows the entry's flag and the "Finished" pill
  // follows the attributes.
  const { n, icon, section, description, current, academyChapter } = entry;
  // An entry without an academy chapter gives an undefined slug, for which progressOf reports
  // neither progress nor a finish.
  const { slug, insights } = academyChapter || {};
  const { inProgress, finished, finishedWhen } = progressOf(slug, attributes);
  const title = entry.title || entry.rawTitle;

  // Without a slug there is no chapter to open, so the press explains that the coach delivers the
  // content. A finished chapter that is still the current focus points to the coach for the next
  // step. Anything else opens, including a finished chapter that is no longer current.
  const handlePress = () => {
    if (!slug)
      alert(
        'The insights in this chapter will be custom designed and delivered by your coach',
        'Check your coach chat for the latest updates',
      );
    else if (current && finished)
      alert(
        'Great job finishing this chapter!',
        'Message your coach to review what you learned and continue to next chapter...',
      );
    else onOpen(slug);
  };

  // Entries without a chapter keep full opacity when pressed, although the press still brings up
  // the alert. "Continue" appears only on a current entry whose chapter is neither under way nor
  // finished, so it never stands beside the "Finished" pill. On a current entry, the words CURRENT
  // FOCUS replace the section's name, and an entry without an icon shows its number.
  return (
    <Touchable
      label={title}
      onPress={handlePress}
      pressedOpacity={academyChapter ? 0.8 : 1}
      style={[styles.row, current && styles.rowCurrent, current && finished && styles.rowDone]}
    >
      <View
        style={[
          styles.rowCircle,
          (current || inProgress) && styles.rowCircleCurrent,
          (entry.finished || finished) && styles.rowCircleFinished,
        ]}
      >
        <Text allowFontScaling={false} style={styles.rowIcon}>
          {icon || n}
        </Text>
      </View>
      <View style={styles.rowTexts}>
        {section ? (
          <Text style={[styles.section, current && styles.sectionCurrent]}>
            {current ? 'CURRENT FOCUS' : `${section.toUpperCase()} COACHING`}
          </Text>
        ) : null}
        {academyChapter && <Text style={styles.section}>ACADEMY CHAPTER</Text>}
        <View style={styles.titleRow}>
          <Text style={styles.rowTitle}>{title}</Text>
          {entry.finished && <Check />}
        </View>
        {description ? (
          <Text style={styles.description}>
            {description} {insights ? `· with ${insights.length} insights` : ''}
          </Text>
        ) : null}
        {current && slug && !inProgress && !finished ? (
          <Text style={[styles.pill, styles.continue]}>Continue</Text>
        ) : null}
        {finished && !inProgress && <Text style={[styles.pill, styles.finished]}>Finished {finishedWhen}</Text>}
      </View>
    </Touchable>
  );
}
