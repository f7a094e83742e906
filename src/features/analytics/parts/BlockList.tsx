import { type ReactElement, useMemo } from 'react';
import { useInsets } from '@/platform/insets';
import { List } from '@/shared/ui';

/** An element with a key, or nothing where a condition leaves it out. */
export type Block = ReactElement | false | undefined;

interface Props {
  header: ReactElement;
  blocks: readonly Block[];
  indicatorStyle?: 'black' | 'white';
}

const keyOf = ({ key }: ReactElement) => String(key);
const draw = ({ item }: { item: ReactElement }) => item;

/** A page of very different rows. Only those within two screens are mounted: a history has hundreds. */
export function BlockList({ header, blocks, indicatorStyle = 'white' }: Props) {
  const { bottom } = useInsets();
  const data = useMemo(() => blocks.filter((block) => typeof block === 'object'), [blocks]);
  return (
    <List
      data={data}
      keyExtractor={keyOf}
      renderItem={draw}
      ListHeaderComponent={header}
      initialNumToRender={3}
      windowSize={5}
      indicatorStyle={indicatorStyle}
      contentContainerStyle={{ paddingBottom: 64 + bottom }}
    />
  );
}
