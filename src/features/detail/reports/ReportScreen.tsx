/*
 * Shows a user's annual report as a list of trend cards between a header and a panel of buttons.
 * The screen reads the viewer and the report's user from `UserStore`: the viewer supplies the
 * photo and the name in the letter, and the user goes to the trend cards and the web link. The
 * year picks the artwork and the links to other years from one table, and the latest year adds a
 * preview title and the letter. A link to another year navigates to this same route with the same
 * user.
 */
import { Text, View } from 'react-native';
import { path } from '@/core/api';
import { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import type { PictureName } from '@/pictures';
import { analytics } from '@/platform/analytics';
import { openWebPage } from '@/platform/openWebPage';
import { settings } from '@/settings';
import { AnalyticsParts } from '@/shared/analytics';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { canBeUserId, useInvalidIdAlert } from '@/shared/hooks/useValidUserId';
import { FallbackImage } from '@/shared/image';
import { type RouteParams, useNavigation, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, ThemeProvider } from '@/shared/styling';
import { BackButton, Button, List, Screen } from '@/shared/ui';

const STORES = [UserStore];
/**
 * Serves as the default year and also turns on the word "PREVIEW" and the letter. A new value
 * therefore changes all three, and needs an entry in `YEARS` to have artwork and links.
 */
const LATEST_YEAR = 2021;
/**
 * The cards appear in this order. Each name is also the key of its row, so it can't occur twice.
 */
const TRENDS = [
  ...['steps', 'weather', 'meditation', 'weight', 'bodyfat', 'workouts'],
  ...['runs', 'hrv', 'computer', 'stress', 'healthscore'],
];

/** The years that have a report, each with its links to other years. */
const YEARS: Record<number, { artwork: PictureName; leadsTo: [label: string, year: number][] } | undefined> = {
  2019: { artwork: 'years/2019.png', leadsTo: [] },
  2020: {
    artwork: 'years/2020.png',
    leadsTo: [
      ['Go forward to 2021', 2021],
      ['Go back to 2019', 2019],
    ],
  },
  2021: { artwork: 'years/2021.png', leadsTo: [['Compare to your 2020', 2020]] },
};

/**
 * Looks a user up only if the id has a valid form. Both an invalid id and an unknown user end as
 * undefined, which the screen treats alike.
 */
function buildState(userId: string) {
  const viewer = UserStore.getViewer();
  const valid = canBeUserId(userId);
  return { viewer, user: valid ? UserStore.getUserById(userId) : undefined };
}

/** A user's year, trend by trend. */
export default function ReportScreen({ userId, year = LATEST_YEAR }: RouteParams['Report']) {
  // The screen itself is dark, so it takes the dark styles here; the light panels below call
  // `sheet(true)` for their own.
  const styles = sheet(false);
  const { viewer, user } = useStableStores(STORES, () => buildState(userId), [userId]);
  // Waits for the viewer: as long as there is none, a missing user may just mean that nothing has
  // loaded yet.
  useInvalidIdAlert(Boolean(viewer && !user), userId);
  useOnOpened(() => analytics.logEvent('New_Screen'));

  // A year without an entry still shows its trends, but no artwork and no links to other years.
  const artwork = YEARS[year]?.artwork;
  return (
    <Screen light={false}>
      <List
        data={TRENDS}
        keyExtractor={(trend) => trend}
        renderItem={({ item }) => <AnalyticsParts.TrendCard data={item} user={user} year={year} />}
        initialNumToRender={2}
        maxToRenderPerBatch={2}
        // With a smaller `windowSize`, a short screen can't be scrolled to the last trend.
        windowSize={11}
        removeClippedSubviews
        ListHeaderComponent={
          <View style={styles.top}>
            <FallbackImage source={{ uri: viewer?.photoUrl }} style={styles.avatar} />
            {artwork && <Picture name={artwork} accessibilityLabel={String(year)} style={styles.artwork} />}
            <Text role="heading" style={styles.title}>{`ANNUAL REPORT ${year === LATEST_YEAR ? 'PREVIEW' : ''}`}</Text>
            {year === LATEST_YEAR && <Letter firstName={viewer?.firstName} />}
            <BackButton style={styles.back} />
          </View>
        }
        ListFooterComponent={<Buttons userId={userId} username={user?.username} year={year} />}
      />
    </Screen>
  );
}

/**
 * The greeting is for the person who reads the report, who needn't be the user it is about.
 */
function Letter({ firstName }: { firstName?: string }) {
  const styles = sheet(true);
  return (
    <View style={styles.panel}>
      <Text style={styles.greeting}>{`Hi ${firstName ?? ''},`}</Text>
      <Text style={styles.paragraph}>Thanks for being a Quorvel member!</Text>
      <Text style={styles.paragraph}>
        As this year comes to an end, let’s review what happened and celebrate all your hard work and achievements.
      </Text>
      <Text style={styles.signature}>{'—\u00A0The Quorvel Team'}</Text>
    </View>
  );
}

/**
 * The username may still be undefined, since the user can be missing from the store.
 */
function Buttons({ userId, username, year }: { userId: string; username?: string; year: number }) {
  const styles = sheet(true);
  const navigation = useNavigation();
  // Month 0 is January, so this is the first day of the year. The cards get it as their start,
  // with the end of the same year as `end`.
  const date = DateTime.local(year, 0);
  // Without a username there is no report address to build, so the button opens the website's base
  // address.
  const handleWebReportPress = () =>
    openWebPage(settings.websiteBase + (username ? path`${username}/reports/${year}/` : ''));
  const handleCardsPress = () =>
    navigation.navigate('Details', { section: 'overview', period: 'year', date, end: date.endOf('year') });
  // The provider gives the buttons inside the light theme, to match the panel's light styles on
  // the dark screen.
  return (
    <ThemeProvider light>
      <View style={styles.panel}>
        <Button label="Full report on Quorvel" onPress={handleWebReportPress} />
        <Button label="Browse Shareable Cards" onPress={handleCardsPress} />
        {YEARS[year]?.leadsTo.map(([label, other]) => (
          <Button
            key={label}
            label={label}
            onPress={() => navigation.navigate('Report', { type: 'year', userId, year: other })}
          />
        ))}
      </View>
    </ThemeProvider>
  );
}

/**
 * The back button is placed absolutely, so it takes no room in the centred column of photo,
 * artwork and title.
 */
const sheet = defineSheet(({ colors, text }) => ({
  top: { alignItems: 'center', paddingTop: 36, paddingBottom: 8 },
  back: { position: 'absolute', top: 12, left: 12 },
  avatar: circle(76),
  artwork: { width: 300, height: 190 },
  title: { ...text.overline, fontSize: 16, lineHeight: 22, letterSpacing: 3, marginVertical: 10 },
  panel: {
    alignSelf: 'stretch',
    gap: 12,
    margin: 14,
    padding: GUTTER,
    borderRadius: 24,
    backgroundColor: colors.backgroundRaised,
  },
  greeting: text.heading,
  paragraph: text.body,
  signature: { ...text.label, color: colors.textSoft },
}));
