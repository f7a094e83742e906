import { ScrollView, View } from 'react-native';
import type { DailyTodos } from '@/core/goals/records';
import type { Weight } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';
import { GoalHelpers, type TodoDay } from '@/shared/goals';
import type { Navigation } from '@/shared/navigation';
import { lazySheet } from '@/shared/styling';
import { Button, LoadFailure } from '@/shared/ui';
import type { DayUserState, Guest } from '../../data';
import type { HabitSlot } from '../../handlers/habits';
import { DAY_TAB_BAR_ROOM } from '../../tabbar';
import { HabitRow } from './HabitRow';
import { HabitSection } from './HabitSection';

export interface DayHabitsTabProps {
  /** The day's data, which decide which targets are reached. */
  reached: TodoDay;
  /** Whether these data have arrived. */
  isComplete: boolean;
  date: DateTime;
  isToday: boolean;
  daysAgo: number;
  goalTodos: Partial<DailyTodos>;
  weight: Weight | null;
  attributes: Record<string, Attribute>;
  habitLogs: DayUserState['habitLogs'];
  foodTrackingStrategy: string;
  viewer: User | null;
  /** Set if the day belongs to another user. The tab is then empty. */
  guest?: Guest;
  light?: boolean;
  /** The data that decide which targets are reached could not be loaded. */
  isError: boolean;
  refreshing: boolean;
  navigation: Pick<Navigation, 'navigate'>;
  handleRefresh: () => void;
  handleGoalCreatePress: () => void;
  handleLabsPress: () => void;
  logHabitPress: (name: string, slot: HabitSlot) => void;
}

const SLOTS: readonly HabitSlot[] = [1, 2, 3];
/** If the day has fewer targets than this, the list also contains the meals to log, for users who track their food. */
const ENOUGH = 2;

/** The day's targets for the week's goals, and the habits to repeat. */
export function DayHabitsTab(props: DayHabitsTabProps) {
  const { date, daysAgo, goalTodos, guest, light, attributes, foodTrackingStrategy } = props;
  const userId = props.viewer?.id;
  if (guest || !userId) return null;

  const todos = { totalCount: 0, ...goalTodos };
  // Without the day's data, a meal that was logged on another device would seem to be missing.
  const withMeals = props.isComplete && !['', 'off'].includes(foodTrackingStrategy) && todos.totalCount < ENOUGH;
  const recent = daysAgo < 2;
  const nameOf = (slot: HabitSlot) => attributes[`habit${slot}`]?.title;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <HabitSection
        title="Weekly Goals"
        icon="goals/icon.png"
        light={light}
        add={recent ? { label: 'Set a goal', onPress: props.handleGoalCreatePress } : undefined}
      >
        {props.isError ? (
          <LoadFailure isFetching={props.refreshing} refetch={props.handleRefresh} />
        ) : (
          GoalHelpers.renderDayTodos(
            props.reached,
            light,
            todos,
            props.weight,
            props.navigation.navigate,
            withMeals,
            date,
            userId,
            recent,
            props.viewer,
          )
        )}
      </HabitSection>
      <HabitSection
        title="Habits to Repeat"
        icon="icons/icon_labs.png"
        light={light}
        add={{ label: 'Add a habit', onPress: props.handleLabsPress }}
      >
        <View>
          {SLOTS.filter((slot) => slot === 1 || nameOf(slot)).map((slot) => (
            <HabitRow
              key={slot}
              slot={slot}
              name={nameOf(slot)}
              logged={!!props.habitLogs[`habit${slot}`]?.id}
              isToday={props.isToday}
              light={light}
              logHabitPress={props.logHabitPress}
            />
          ))}
        </View>
        {!SLOTS.some(nameOf) && (
          <Button
            label="Install a habit"
            onPress={props.handleLabsPress}
            style={styles.install}
            textStyle={styles.installText}
          />
        )}
      </HabitSection>
    </ScrollView>
  );
}

const styles = lazySheet({
  page: { gap: 28, paddingTop: 24, paddingBottom: DAY_TAB_BAR_ROOM + 42 },
  install: { marginTop: 10, backgroundColor: '#095df7' },
  installText: { color: '#ffffff' },
});
