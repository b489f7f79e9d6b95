import { type ReactElement, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { createStore } from 'zustand';
import { RefreshListView, RefreshState } from '#/components/requests/RefreshListView';
import { Empty, toast } from '#/kit';
import { LetterIndex } from './LetterIndex';
import type { LetterSection } from './letterSections';
import { type RenderItem, useLetterRows } from './useLetterRows';

type Props<Item> = {
  data: readonly LetterSection<Item>[];
  /** All rows have this height. */
  itemHeight: number;
  renderItem: RenderItem<Item>;
  /** Shown if there are no rows. */
  empty?: ReactElement;
};

/** People grouped by the first letters of their names, with an index of these letters that follows the scrolling. */
export function AlphabetFlatList<Item extends object>({
  data,
  itemHeight,
  renderItem,
  empty = <Empty />,
}: Props<Item>) {
  const { list, jump, letterAt } = useLetterRows(data, itemHeight, renderItem);
  const [current] = useState(() => createStore(() => ''));
  const chosenAt = useRef(Number.NEGATIVE_INFINITY);

  const choose = (letter: string) => {
    chosenAt.current = performance.now();
    jump(letter);
    toast.hide();
    toast.middle(letter);
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Not right after a choice: the last sections may be too short to reach the top, and another letter would be marked.
    if (performance.now() - chosenAt.current > 500) current.setState(letterAt(nativeEvent.contentOffset.y) ?? '', true);
  };

  return (
    <View style={styles.area}>
      <RefreshListView
        {...list}
        refreshState={RefreshState.Idle}
        ListEmptyComponent={empty}
        onScroll={handleScroll}
        scrollEventThrottle={50}
      />
      <LetterIndex letters={data.map(({ title }) => title)} current={current} onSelect={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
