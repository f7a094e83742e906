/*
 * Shows picture tiles in three columns: the tools first, then the years that the viewer qualifies
 * for. Both come from tables, which the component filters, the tools by platform and the years by
 * days since signup, before turning each remaining row into the same kind of Tile. Pressing a tool
 * runs its own `open`, while the years share one handler that picks the destination.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import type { Navigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, ifSmall, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

type Navigate = Navigation['navigate'];

interface Tool {
  label: string;
  picture: PictureName;
  /**
   * When left out, the tool shows on all platforms.
   */
  iosOnly?: boolean;
  /**
   * Receives `navigate` as an argument because the table is built at module level, outside any
   * component.
   */
  open(navigate: Navigate): void;
}

const TOOLS: Tool[] = [
  { label: 'Health Sync', picture: 'account/health_sync.jpg', iosOnly: true, open: (navigate) => navigate('Sync') },
  { label: 'Places', picture: 'account/places.jpg', open: (navigate) => navigate('Places', { from: 'pro' }) },
  {
    label: 'City Map',
    picture: 'account/city_map.jpg',
    iosOnly: true,
    // Works out the range at the press, so it stays current however long the app has been running.
    // It covers whole days: on 31 March of a common year it starts on 30 January at 00:00 and ends
    // with that same 31 March.
    open: (navigate) =>
      navigate('CitiesMap', {
        start: now().subtract(60, 'days').startOf('day'),
        end: now().endOf('day'),
        startRange: 7,
      }),
  },
  { label: 'Symptoms', picture: 'account/symptoms.jpg', open: (navigate) => navigate('SicknessHistory') },
  { label: 'Blood Levels', picture: 'account/blood.jpg', open: (navigate) => navigate('BloodHistory') },
];

/** The tile of a year shows only to users who signed up more than `afterDays` days ago. */
const YEARS: [year: number, kind: 'Preview' | 'Report', color: string, afterDays?: number][] = [
  [2022, 'Preview', '#29befc'],
  [2021, 'Report', '#3ddcb0', 300],
  [2020, 'Report', '#a6dd4f', 400],
  [2019, 'Report', '#f5d547', 600],
  [2018, 'Report', '#ff9f43', 1095],
  [2017, 'Report', '#ff6f91', 1460],
  [2016, 'Report', '#c58bff', 1825],
  [2015, 'Report', '#7f9cff', 2190],
];

/** The only year with a report of its own. The tile of any other year opens the cards of that year. */
const WRITTEN_REPORT = 2021;

export function AccountToolsGrid({ viewer, navigate }: { viewer: Viewer; navigate: Navigate }) {
  const styles = useSheet(sheet);
  // The limit is exclusive: 2021 is hidden at 300 days and shown at 301. A viewer at 500 days sees
  // 2022, 2021 and 2020. A missing signup age counts as 0, which leaves just the year without a
  // limit.
  const years = YEARS.filter(([, , , afterDays]) => !afterDays || (viewer.daysSinceSignup ?? 0) > afterDays);
  const openYear = (year: number) => {
    // With the present table, pressing 2021 opens the viewer's written report, while 2022 and the
    // years before 2021 go on to the overview for the whole year.
    if (year === WRITTEN_REPORT) return navigate('Report', { type: 'year', year, userId: viewer.id });
    const date = DateTime.local(year, 0, 1);
    navigate('Details', { section: 'overview', period: 'year', date, end: date.endOf('year') });
  };

  return (
    <View style={styles.grid}>
      {TOOLS.filter(({ iosOnly }) => isIos || !iosOnly).map(({ label, picture, open }) => (
        <Tile key={label} label={label} picture={picture} onPress={() => open(navigate)} />
      ))}
      {years.map(([year, kind, color]) => (
        <Tile
          key={year}
          label={`${year} ${kind}`}
          picture="account/year.jpg"
          tint={color}
          year={year}
          onPress={() => openYear(year)}
        />
      ))}
    </View>
  );
}

interface TileProps {
  label: string;
  picture: PictureName;
  tint?: string;
  /**
   * Printed over the picture at a fixed font scale, so it stays inside the frame. Tools leave it
   * out and show the picture alone.
   */
  year?: number;
  onPress: () => void;
}

function Tile({ label, picture, tint, year, onPress }: TileProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} onPress={onPress} style={styles.tile}>
      <View style={styles.frame}>
        <Picture name={picture} tint={tint} style={styles.picture} />
        {year ? (
          <Text allowFontScaling={false} style={styles.year}>
            {year}
          </Text>
        ) : null}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

/**
 * Each tile has 5 points of side padding, and the grid's margin of -5 cancels it at the outer
 * edges, so the pictures line up with the content above. The frame is 28% of the window's width,
 * up to 100: a window of 320 gives 89.6, while 375 would give 105 and is capped.
 */
const sheet = defineSheet(({ colors, text }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, marginHorizontal: -5 },
  tile: { width: '33.33%', paddingHorizontal: 5, gap: 7 },
  frame: { height: Math.min(100, 0.28 * getSizes().windowWidth), alignItems: 'center', justifyContent: 'center' },
  picture: { ...fill, borderRadius: 16 },
  year: { ...text.value, fontSize: ifSmall(19, 22) },
  label: { ...text.label, ...textSize(14, 18), textAlign: 'center', color: colors.textMuted },
}));
