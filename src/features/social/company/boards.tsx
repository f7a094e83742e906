import { memo } from 'react';
import { View } from 'react-native';
import type { CompanyLeaderboardRow } from '@/core/company/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { inBrowser } from '@/platform/os';
import { useNavigation } from '@/shared/navigation';
import { type BarScale, StepCountBar, stepCountBarLength } from '@/shared/stepBar';
import { defineSheet, ifSmall, useSheet } from '@/shared/styling';
import type { ContentBlock } from '@/shared/ui';
import { Heading } from '../parts/people';
import { stepsNote } from './companyState';

interface Board {
  title: string;
  rows: CompanyLeaderboardRow[];
  scale: BarScale;
  /** If passed, members in other time zones than the viewer's are marked. */
  viewer?: User;
}

/**
 * The number of bars in one row of the screen's list, which renders only the rows near the visible part, one after another.
 * With a row for each bar, fast scrolling would show gaps.
 */
const BARS_PER_BLOCK = 20;

export function boardBlocks({ title, ...board }: Board): ContentBlock[] {
  const blocks = [<Heading key={title} title={title} icon="icons/icon_steps.png" />];
  for (let from = 0; from < board.rows.length; from += BARS_PER_BLOCK)
    blocks.push(<Bars key={`${title} ${from}`} {...board} from={from} />);
  return blocks;
}

const Bars = memo(function Bars({ rows, scale, viewer, from }: Omit<Board, 'title'> & { from: number }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const [first, last] = [rows[0]?.steps.count, rows.at(-1)?.steps.count];
  return (
    <View style={styles.bars}>
      {rows
        .slice(from, from + BARS_PER_BLOCK)
        .filter(({ person }) => person.username && person.name)
        .map(({ person, steps }, place) => (
          <StepCountBar
            // If an element moved with its person, browsers would scroll along with it. On phones, an element that is reused for
            // another person would keep the old photo if the new one can't be loaded.
            key={inBrowser ? place : person.id}
            person={person}
            steps={steps.count}
            length={stepCountBarLength(steps.count, first, last, scale)}
            height={ifSmall(36, 40)}
            figure={`${TextUtils.stepCountFormat(steps.count)} steps`}
            note={stepsNote({ person, steps }, viewer)}
            noteGraded
            onPress={() => push('Profile', { from: 'multiplayer', userId: person.id })}
          />
        ))}
    </View>
  );
});

const sheet = defineSheet(() => ({ bars: { gap: 2, paddingTop: 2 } }));
