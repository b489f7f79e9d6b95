import { type ReactElement, useCallback, useMemo, useRef } from 'react';
import { type FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { type LetterRow, type LetterSection, layOutSections } from './letterSections';

/** How an item is drawn: exactly as high as the list was told. Keep it the same function from one drawing to the next. */
export type RenderItem<Item> = (row: { item: Item; isLast: boolean }) => ReactElement;

/** Thousands of people under the letters of their names: what a list is given to draw them, and to jump to a letter. */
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
  // Known places make a jump land exactly, also among rows that were never drawn.
  const placeOf = useCallback(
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
      getItemLayout: placeOf,
      stickyHeaderIndices: letters,
      initialNumToRender: 16,
      maxToRenderPerBatch: 5, // small steps leave a slow phone time for the finger
    },
    jump: useCallback(
      (letter: string) => {
        const offset = tops[rows.findIndex((row) => row.letter === letter)];
        // A list that runs there passes thousands of rows, and is white until it has drawn the last ones.
        if (offset !== undefined) listRef.current?.scrollToOffset({ offset, animated: false });
      },
      [rows, tops],
    ),
    /** The letter under which the list stands when it is scrolled that far. */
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
