import { ScrollView, Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { usePull } from '@/shared/ui';
import { WhileShowing } from '@/shared/WhileShowing';
import { DayPhotos } from '../../helix';
import { RowButton, SleepButtons } from '../RowButton';
import { valueSize } from './look';
import { rowsOf, type SimpleRow } from './rows';
import { StatRow } from './StatRow';
import { StepChart } from './StepChart';
import { getRenderStats, type SimpleDayProps } from './stats';
import { Workouts } from './Workouts';

/** One day as a list of figures. */
export function DaySimple(props: SimpleDayProps) {
  const { guest, light, photos } = props;
  const styles = sheet(light);
  const refreshControl = usePull({ onRefresh: () => props.handleRefresh?.() });
  const stats = getRenderStats(props);
  return (
    <WhileShowing showing={props.showing}>
      <ScrollView bounces={!guest} refreshControl={isIos ? refreshControl : undefined}>
        {props.fullscreen && props.header?.()}
        {props.renderParagraph?.()}
        {renderTip(props)}
        <View style={[styles.column, stats.statsCount < 3 && styles.short]}>
          {rowsOf(props, stats).map((row) => (
            <StatRow
              key={row.title}
              row={row}
              fontSize={valueSize(row, stats)}
              light={light}
              handleDayPress={guest ? undefined : props.handleDayPress}
            >
              {renderExtra(row, props)}
            </StatRow>
          ))}
        </View>
        {props.renderObjectives?.()}
        <Workouts
          runs={props.runs}
          bikes={props.bikes}
          gyms={props.gyms}
          viewer={props.viewer}
          handleWorkoutPress={props.handleWorkoutPress}
        />
        {props.renderMeals?.()}
        {photos && photos.length > 0 && (
          <View style={styles.photos}>
            <DayPhotos photos={photos} light={light} />
          </View>
        )}
        {props.renderOverlay?.()}
        {props.renderBottomButtons?.()}
      </ScrollView>
    </WhileShowing>
  );
}

function renderExtra({ extra, value }: SimpleRow, props: SimpleDayProps) {
  const styles = sheet(props.light);
  switch (extra) {
    case 'saveSleep':
      return (
        <View style={styles.buttons}>
          <SleepButtons
            startedSleepSave={props.startedSleepSave}
            handleSleepSave={props.handleSleepSave}
            handlePredictedSleepEdit={props.handlePredictedSleepEdit}
          />
        </View>
      );
    case 'checkMood':
      return (
        <View style={styles.buttons}>
          <RowButton text={value ? 'Track again' : 'Track your mood'} onPress={props.handleMoodPress} />
        </View>
      );
    case 'stepChart':
      return <StepChart chunks={props.stepChunks} date={props.date} light={props.light} />;
    default:
      return null;
  }
}

/** Newcomers are told how to see their latest data. */
function renderTip({ fullscreen, guest, hasRefreshedBefore, title, viewer, light }: SimpleDayProps) {
  const styles = sheet(light);
  const days = viewer.daysSinceSignup ?? Number.POSITIVE_INFINITY;
  if (!isIos || fullscreen || guest || hasRefreshedBefore || title !== 'today' || days >= 7) return null;
  return (
    <Text style={styles.tip}>
      {days < 3 ? 'TIP: Pull down to refresh and see latest data!' : 'TIP: You can pull to refresh any tab in the app'}
    </Text>
  );
}

const sheet = defineSheet(({ colors }) => ({
  column: { alignSelf: 'center', width: '100%', maxWidth: 560 },
  short: { marginTop: ifSmall(0, 24) },
  buttons: { flexDirection: 'row', marginTop: 8 },
  photos: { marginTop: 20 },
  tip: {
    alignSelf: 'center',
    marginVertical: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    fontSize: 13,
    color: colors.textSoft,
    backgroundColor: colors.panelSoft,
  },
}));
