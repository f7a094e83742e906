/*
 * Draws the card of the week's goals. Without goals it invites the user to set one; otherwise it
 * lists them below a title and the time remaining. The rows are laid out at their natural height
 * first, measured, and then scaled to the room available. The measured height is the only state
 * kept here.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { now } from '@/core/time';
import { GoalHelpers } from '@/shared/goals';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { lazySheet, square } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import type { Card, LayoutGroup } from '../layoutGroup';
import { CardButton } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt } from '../parts/measures';
import { getTickingTimePrecision, NBSP } from '../texts/figures';

const LIST_WIDTH = CARD_SIZE - pt(20);
const LIST_ROOM = pt(256);

function Goals({ goals = [], title = '', viewer, sharing }: Card) {
  const { navigate } = useNavigation();
  // The picture gets smaller from the fourth goal on, which leaves more room for the list.
  const icon = <Picture name="goals/icon.png" style={square(pt(goals.length > 3 ? 36 : 56))} />;
  if (!goals.length)
    return (
      <View style={[styles.page, styles.invitation]}>
        {icon}
        <CardText kind="title" centered>{`What do you want to achieve this${NBSP}week?`}</CardText>
        <CardText quiet centered>
          {`Set an easy goal for yourself and make some big${NBSP}improvements by the end of the week.`}
        </CardText>
        <CardButton
          title="Set a goal for this week"
          onPress={() => navigate('CreateGoal', { stage: 'type', from: 'card' })}
        />
      </View>
    );
  // The end of the first goal stands for the whole list. Once it has passed, the next render
  // leaves out the remaining time.
  const end = goals[0]?.endTime;
  return (
    <View style={styles.page}>
      {icon}
      <CardText kind="title" size={21} lines="fit" style={styles.title}>{`Your goals ${title.toLowerCase()}`}</CardText>
      {end && !now().isAfter(end) && (
        <CardText color={textColors.ice}>
          <TickingTime
            until={end}
            unit="day"
            precision={getTickingTimePrecision({ sharing })}
            running
            suffix="remaining"
          />
        </CardText>
      )}
      <ShrunkToFit>
        {goals.map((goal) => (
          <View key={goal.id}>
            {GoalHelpers.renderGoal(goal, viewer, (goalId) => navigate('Goal', { goalId }), sharing)}
          </View>
        ))}
      </ShrunkToFit>
    </View>
  );
}

/** Scales the rows down if they don't fit, because the picture of a card can't scroll. They still fill the width. */
function ShrunkToFit({ children }: { children: ReactNode }) {
  // Stays 0 until the first layout, so the list takes up no height in the first frame. The
  // reported height is the one before the transform, so the scale isn't applied twice.
  const [height, setHeight] = useState(0);
  // `|| 1` avoids a division by zero before the measurement. If pt(1) is 1 and the room is 256,
  // rows 320 high get the scale 0.8, and rows 200 high keep 1.
  const scale = Math.min(pt(1), LIST_ROOM / (height || 1));
  // A transform doesn't change the space a view takes up, so the outer view is given the scaled
  // height itself. The inner width is divided by the scale and is therefore LIST_WIDTH again once
  // scaled.
  return (
    <View style={[styles.list, { height: height * scale }]}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.rows, { width: LIST_WIDTH / scale, transform: [{ scale }] }]}
      >
        {children}
      </View>
    </View>
  );
}

export const goalLayouts: LayoutGroup<'goals'> = { drawings: { goals: { Foreground: Goals } } };

/**
 * The rows are positioned absolutely so that the outer height can't squeeze them while they are
 * measured. Without the origin at the top left, scaling would pull them towards their centre and
 * away from the list's corner.
 */
const styles = lazySheet({
  page: { ...absoluteFromTop(0, CARD_SIZE, pt(10)), alignItems: 'center', justifyContent: 'center' },
  invitation: { gap: pt(14), paddingHorizontal: pt(32) },
  title: { marginTop: pt(6), maxWidth: CARD_SIZE - pt(130) },
  list: { width: LIST_WIDTH, marginTop: pt(8) },
  rows: { position: 'absolute', transformOrigin: 'top left' },
});
