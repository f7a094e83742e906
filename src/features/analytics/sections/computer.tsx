/*
 * Defines the section about the time that a user spends on their computer. The request and the
 * state cover the same 30 days: the answer reaches the store, from which `buildState` reads the
 * list of apps. That list then decides what the tabs show, either the apps themselves or the steps
 * to connect a source for them.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { defineSheet, textSize, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { Panel } from '../parts/Panel';
import { defineSection, instructionsBlock, timeSelectorBlock, trendCards } from './section';

/**
 * Used both to request and to read the days. The title of the panel in `ComputerApps` also names
 * 30 days and must be changed with it.
 */
const DAYS_TO_GET_COMPUTER = 30;

export const computerSection = defineSection({
  tabs: ['data', 'trends', 'analytics'],
  totals: ['analytics'],
  // Falls back to an empty list, so the blocks and `isEmpty` can use `length` without a check.
  buildState: ({ userId }) =>
    TarrowStore.getTotalRawComputerActivityForDays(userId, getLastDays(DAYS_TO_GET_COMPUTER))?.apps ?? [],
  fetch({ userId, finish, finishAfter }) {
    const answered = TarrowActionCreators.fetchRawComputer(
      userId,
      dayKeyDaysAgo(DAYS_TO_GET_COMPUTER),
      dayKeyDaysAgo(0),
    );
    answered.then(finish);
    // Called as soon as the request has started, without waiting for its answer, so finishing
    // doesn't hang on the request alone.
    finishAfter(2000);
    return answered;
  },
  isEmpty: (apps) => !apps.length,
  blocks: {
    // Without apps, the tab explains how to set up the tracking. The handler is passed on only on
    // the user's own page, so somebody who looks at another person's data sees the text without a
    // button.
    data: (apps, page) => [
      apps.length ? (
        instructionsBlock(page)
      ) : (
        <RescuetimeSetup
          key="rescuetime_instructions"
          onConnect={page.isSelf ? page.handleRescueTimePress : undefined}
        />
      ),
    ],
    // Ignores the apps, because the cards are built from the page.
    trends: (_, page) => [timeSelectorBlock(page), ...trendCards(page, 'computer', 'focus')],
    analytics: (apps) => [<ComputerApps key="apps" apps={apps} />],
  },
});

const RescuetimeSetup = memo(function RescuetimeSetup({ onConnect }: { onConnect?: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Panel centred title="0 hours tracked online today" style={styles.setup}>
      <Text style={styles.paragraph}>
        Quorvel will show you analytics for the time you spend on your computer — how productive you are, which apps
        you’re using, how much time you spend online, and much more!
      </Text>
      <Text style={styles.paragraph}>
        Use this analysis to keep an eye on how focused you are, how time on social media can affect your mood, and even
        to make your sleep tracking more accurate.
      </Text>
      <Text style={styles.smallPrint}>
        To set this up, install the free RescueTime app on your computer and connect the integration to Quorvel! Note
        that this app tracking only works on your computer, and isn’t possible on the iPhone.
      </Text>
      {onConnect && <Button label="Connect RescueTime Integration" onPress={onConnect} />}
    </Panel>
  );
});

/**
 * `activity` is the key of a row, so an app may occur only once in the list.
 */
const ComputerApps = memo(function ComputerApps({ apps }: { apps: readonly AppUse[] }) {
  const styles = useSheet(sheet);
  // Takes the first app as the longest, so the list must be sorted by time, longest first;
  // otherwise a bar would be wider than its room. With 7200 seconds first, an app with 1800 gets
  // 25%. The 1 avoids a division by zero if the first app has no seconds.
  const longest = apps[0]?.seconds || 1;
  return (
    <Panel title="Top apps in last 30 days" subtitle={!apps.length && 'No computer time was tracked.'}>
      {apps.map(({ activity, seconds, productivity }) => (
        <View key={activity} style={styles.app}>
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.name}>
              {TextUtils.filteredAppName(activity)}
            </Text>
            <Text style={styles.time}>{TextUtils.durationFormat(seconds, false, true)}</Text>
          </View>
          <View style={styles.room}>
            <View
              style={[
                styles.bar,
                (productivity ?? 0) < 0 && styles.distracting,
                { width: `${(100 * seconds) / longest}%` },
              ]}
            />
          </View>
        </View>
      ))}
    </Panel>
  );
});

/**
 * `distracting` only replaces the colour of `bar`, so it must follow it in the style array. It
 * applies to a negative productivity; a missing one counts as 0 and keeps the green.
 */
const sheet = defineSheet(({ colors, text }) => ({
  setup: { gap: 14, padding: 20 },
  paragraph: { ...text.detail, textAlign: 'center' },
  smallPrint: { ...text.caption, textAlign: 'center' },
  app: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 14 },
  words: { width: '42%' },
  name: { ...text.label, ...textSize(16, 20) },
  time: { ...text.caption, color: colors.textMuted },
  room: { flex: 1 },
  bar: { height: 2, borderRadius: 1, backgroundColor: '#2daa6a' },
  distracting: { backgroundColor: '#d73856' },
}));
