/*
 * Lays out the mind tab: a heading, the list of moods and notes, the input for a new note and the
 * buttons that start one or a mood check. Data and draft belong to the parent, and presses and
 * edits go back to it through the handlers. The one thing held here is a ref to the scroll view,
 * shared by the scrolling to a new note and the keyboard handling.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { XFeedItem } from '@/core/insights/records';
import type { MoodScore } from '@/core/mood/records';
import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';
import { useKeyboardPadding } from '@/platform/useKeyboardPadding';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { LoadFailure, Touchable } from '@/shared/ui';
import type { Guest } from '../../data';
import { DAY_TAB_BAR_ROOM } from '../../tabbar';
import { DayJournalList } from './DayJournalList';
import { NoteInput } from './NoteInput';

export interface DayMindTabProps {
  /**
   * Shows the input, and makes the page scroll to its end whenever the content changes its size.
   */
  writingPost: boolean;
  compose: string;
  savingJournal: boolean;
  /**
   * Used just for the weekday in the text of an empty day.
   */
  date: DateTime;
  isToday: boolean;
  /** Oldest first. */
  moods: readonly MoodScore[];
  /**
   * One entry is enough for the input to be told that the next note is `another`.
   */
  journalItems: readonly XFeedItem[];
  /** The result of the request for moods and notes. */
  request?: { answered: boolean; why?: string };
  /**
   * Passed to the failure message alone, which can ask for the data again.
   */
  refreshing: boolean;
  /** Another user, whose day is read-only. */
  guest?: Guest;
  light?: boolean;
  handleMoodPress: () => void;
  handleJournalAddPress: () => void;
  handleComposeChange: (text: string) => void;
  handleJournalSubmitPress: () => void;
  handleRefresh: () => void;
}

/** The day as a small diary, with its moods and notes. */
export function DayMindTab(props: DayMindTabProps) {
  const { date, isToday, moods, journalItems, request, guest, light, writingPost } = props;
  const styles = sheet(light);
  // Moods and notes count alike, so a day with either one gets the undimmed heading.
  const empty = !moods.length && !journalItems.length;
  const page = useRef<ScrollView>(null);
  // The hook gets a function instead of the view, because the ref is still null during the first
  // render. `room` has to stay the last child of the page, and the remaining props go to the
  // scroll view.
  const { room, ...focus } = useKeyboardPadding(() => page.current);
  // The heading has three cases. Today, or a day with entries, asks the question. An empty past
  // day shows the failure if its request wasn't answered, and otherwise a line such as "No mood
  // checked Tuesday", which stays blank until there is a request. Persisting handled taps lets a
  // button react to the first tap while the keyboard is open.
  return (
    <ScrollView
      ref={page}
      // With many notes, the one that is being written would be below the screen.
      onContentSizeChange={() => writingPost && page.current?.scrollToEnd()}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      {...focus}
      contentContainerStyle={styles.page}
    >
      {!empty || isToday ? (
        <Text style={[styles.title, empty && styles.dimmed]}>What’s on your mind?</Text>
      ) : request?.answered === false ? (
        <LoadFailure isFetching={props.refreshing} reason={request.why} refetch={props.handleRefresh} />
      ) : (
        <Text style={[styles.title, styles.dimmed]}>{request && `No mood checked ${date.format('dddd')}`}</Text>
      )}
      <DayJournalList moods={moods} journals={journalItems} />
      {writingPost && (
        <NoteInput
          compose={props.compose}
          savingJournal={props.savingJournal}
          another={journalItems.length > 0}
          handleComposeChange={props.handleComposeChange}
          handleJournalSubmitPress={props.handleJournalSubmitPress}
        />
      )}
      {!guest && (
        <View style={styles.buttons}>
          <RoundButton
            caption="Check mood now"
            icon="icons/icon_brain.png"
            light={light}
            onPress={props.handleMoodPress}
          />
          {isToday && (
            <RoundButton
              caption="Add journal"
              icon="icons/icon_chat.png"
              light={light}
              onPress={props.handleJournalAddPress}
            />
          )}
        </View>
      )}
      {room}
    </ScrollView>
  );
}

interface RoundButtonProps {
  caption: string;
  icon: PictureName;
  light?: boolean;
  onPress: () => void;
}

/**
 * Circle and caption are one touch target, and the caption is its label too.
 */
function RoundButton({ caption, icon, light, onPress }: RoundButtonProps) {
  const styles = sheet(light);
  return (
    <Touchable label={caption} onPress={onPress} style={styles.button}>
      <View style={styles.circle}>
        <Picture name={icon} style={styles.icon} />
      </View>
      <Text style={styles.caption}>{caption}</Text>
    </Touchable>
  );
}

/**
 * Two buttons of 124 and the gap of 28 take 276, which fits side by side on a screen 320 wide. The
 * page's bottom padding lets the last content scroll clear of the tab bar.
 */
const sheet = defineSheet(({ colors }) => ({
  page: { paddingTop: 24, paddingBottom: DAY_TAB_BAR_ROOM + 42 },
  title: {
    marginHorizontal: 20,
    marginBottom: 20,
    fontFamily: fonts.medium,
    fontSize: ifSmall(22, 26),
    textAlign: 'center',
    color: colors.text,
  },
  dimmed: { opacity: 0.44 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 28, marginTop: 18 },
  button: { width: 124, alignItems: 'center' },

  circle: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    borderWidth: StyleSheet.hairlineWidth,
    backgroundColor: colors.panel,
    borderColor: colors.hairline,
  },
  icon: { width: 40, height: 40, tintColor: colors.selected },
  caption: { marginTop: 8, fontFamily: fonts.medium, fontSize: 14, color: colors.textSoft },
}));
