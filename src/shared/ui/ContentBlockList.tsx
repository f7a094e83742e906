import { type ComponentProps, type ReactElement, useMemo } from 'react';
import { useInsets } from '@/platform/insets';
import { List } from './scrolling';

/** An element with a key. `false` and `undefined` stand for a block that is left out. */
export type ContentBlock = ReactElement | false | undefined;

interface Props extends Pick<ComponentProps<typeof List>, 'indicatorStyle' | 'onRefresh' | 'refreshing' | 'fromTop'> {
  header: ReactElement;
  blocks: readonly ContentBlock[];
}

const keyOf = ({ key }: ReactElement) => String(key);
const draw = ({ item }: { item: ReactElement }) => item;

/** Mounts only the blocks within two screen heights, and one per batch, because some are slow to render. */
export function ContentBlockList({ header, blocks, ...list }: Props) {
  const { bottom } = useInsets();
  const data = useMemo(() => blocks.filter((block) => typeof block === 'object'), [blocks]);
  return (
    <List
      data={data}
      keyExtractor={keyOf}
      renderItem={draw}
      ListHeaderComponent={header}
      initialNumToRender={3}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={10}
      windowSize={5}
      indicatorStyle="white"
      contentContainerStyle={{ paddingBottom: 64 + bottom }}
      {...list}
    />
  );
}
