import { type ReactElement, useCallback, useMemo, useRef } from 'react';
import { type FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { type LetterRow, type LetterSection, layOutSections } from './letterSections';

/** Renders an item, exactly as high as the list's `itemHeight`. It must be the same function at each render. */
export type RenderItem<Item> = (row: { item: Item; isLast: boolean }) => ReactElement;

/** The props of a list that shows thousands of people under the letters of their names, and functions to jump to a letter. */
export function useLetterRows<Item extends object>(
  sections: readonly LetterSection<Item>[],
  itemHeight: number,
  renderItem: RenderItem<Item>,
) {
  const listRef = useRef<FlatList<LetterRow<Item>>>(null);
  const { rows, tops, letters } = useMemo(
    () => layOutSections(sections, { letter: HEADING_HEIGHT, item: itemHeight }),
    [sections, itemHeight],
  );

  const renderRow = useCallback(
    ({ item: row }: ListRenderItemInfo<LetterRow<Item>>) =>
      row.letter === undefined ? renderItem(row) : <Heading letter={row.letter} />,
    [renderItem],
  );
  // With known positions a jump lands exactly, even among rows that were never rendered.
  const getRowLayout = useCallback(
    (_: unknown, index: number) => ({
      index,
      offset: tops[index] ?? 0,
      length: rows[index]?.letter === undefined ? itemHeight : HEADING_HEIGHT,
    }),
    [rows, tops, itemHeight],
  );

  return {
    list: {
      listRef,
      data: rows,
      keyExtractor: keyOf,
      renderItem: renderRow,
      getItemLayout: getRowLayout,
      stickyHeaderIndices: letters,
      initialNumToRender: 16,
      maxToRenderPerBatch: 5, // with small batches a slow phone still responds to touches
    },
    jump: useCallback(
      (letter: string) => {
        const offset = tops[rows.findIndex((row) => row.letter === letter)];
        // Not animated: the list would scroll past thousands of rows, and stay white until the last ones are rendered.
        if (offset !== undefined) listRef.current?.scrollToOffset({ offset, animated: false });
      },
      [rows, tops],
    ),
    /** The letter of the section at the top when the list is scrolled to `offset`. */
    letterAt: useCallback(
      (offset: number) => rows[letters.findLast((row) => (tops[row] ?? 0) <= offset + 1) ?? 0]?.letter,
      [rows, tops, letters],
    ),
  };
}

function Heading({ letter }: { letter: string }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" variant="p3" color="gray400">
        {letter}
      </Text>
    </View>
  );
}

const keyOf = ({ key }: { key: string }) => key;

const HEADING_HEIGHT = px(28);

const styles = StyleSheet.create({
  heading: {
    height: HEADING_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: px(16),
    backgroundColor: themeColors.gray50,
  },
});
