/*
 * Renders the bar above a chat: back button, name or logo, optional menu button, and the row of
 * tabs. It holds no state of its own; the open tab comes in as a prop, and presses go out through
 * the callbacks. `people` decides what is shown: a coach sees the owner's name, others see the
 * logo, and a selected AI removes the coach tab.
 */
import { Text, View } from 'react-native';
import type { User } from '@/core/user/records';
import { useInsets } from '@/platform/insets';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, GUTTER, iconStyle, square, ThemeProvider, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { BackButton, IconButton, Touchable } from '@/shared/ui';
import type { ChatTab, People } from './people';

/**
 * In characters. A name of 15 is shown whole; from 16 on, the first name takes its place.
 */
const LONGEST_NAME = 15;
/**
 * The order here is the order on screen. Titles are trimmed for the accessibility label only.
 */
const TABS: readonly { tab: ChatTab; title: string }[] = [
  { tab: 'coach', title: 'Your Coach' },
  { tab: 'support', title: ' Chat' },
  { tab: 'everything', title: 'History' },
];

const shortName = ({ name, firstName }: User) =>
  (name && name.length > LONGEST_NAME ? firstName : name) || 'Loading...';

interface Props {
  people: People;
  tab: ChatTab;
  /**
   * Also called when the tab that is already open is pressed.
   */
  onTab: (tab: ChatTab) => void;
  onBack: () => void;
  /**
   * Without it, an empty square takes the button's place, so that the middle of the line stays
   * centred.
   */
  onMenu?: () => void;
}

/** Always dark, although the conversation below it is always light. */
export function ChatHeader({
  people: { viewer, owner, asCoach, selectedAI },
  tab: current,
  onTab,
  onBack,
  onMenu,
}: Props) {
  // Picks the dark styles directly, because the `ThemeProvider` below reaches only the components
  // inside it, not this one.
  const styles = sheet(false);
  const { top } = useInsets();
  // An unknown signup day becomes NaN, which is not below 7, so the menu icon stays muted. Day 6
  // still highlights it, day 7 does not.
  const newcomer = (viewer.daysSinceSignup ?? Number.NaN) < 7;
  return (
    <ThemeProvider light={false}>
      <View style={[styles.header, { paddingTop: top + 12 }]}>
        <StatusBarStyle />
        <View style={styles.line}>
          <BackButton onPress={onBack} />
          <View style={styles.middle}>
            {!asCoach && <Picture name="watermark.png" style={styles.mark} />}
            <Text role="heading" numberOfLines={1} style={asCoach ? styles.name : styles.logotype}>
              {asCoach ? shortName(owner) : 'QUORVEL'}
            </Text>
          </View>
          {onMenu ? (
            <IconButton
              label="Menu"
              icon="controls/menu.png"
              tint={newcomer ? colors.selected : colors.textMuted}
              onPress={onMenu}
            />
          ) : (
            <View style={styles.noMenu} />
          )}
        </View>
        <View role="tablist" style={styles.tabs}>
          {TABS.filter(({ tab }) => tab !== 'coach' || !selectedAI).map(({ tab, title }) => (
            <Touchable
              key={tab}
              role="tab"
              label={title.trim()}
              aria-selected={tab === current}
              onPress={() => onTab(tab)}
              style={[styles.tab, tab === current && styles.currentTab]}
            >
              <Text numberOfLines={1} style={[styles.tabText, tab === current && styles.currentText]}>
                {title}
              </Text>
            </Touchable>
          ))}
        </View>
      </View>
    </ThemeProvider>
  );
}

/**
 * The corner radii are nested: 17 for a tab plus the padding of 3 gives the 20 of the row around
 * it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { gap: 10, paddingHorizontal: GUTTER, paddingBottom: 12, backgroundColor: colors.backgroundRaised },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 9 },
  mark: iconStyle(22, colors.selected),
  logotype: { ...textStyle(bold, 17), letterSpacing: 3 },
  name: { ...text.heading, flexShrink: 1 },
  noMenu: square(40),
  tabs: { flexDirection: 'row', padding: 3, borderRadius: 20, backgroundColor: colors.card },
  tab: { flex: 1, minHeight: 34, justifyContent: 'center', borderRadius: 17 },
  currentTab: { backgroundColor: colors.selected },
  tabText: { ...text.label, fontSize: 15, textAlign: 'center', color: colors.textMuted },
  currentText: { color: colors.onSelected },
}));
