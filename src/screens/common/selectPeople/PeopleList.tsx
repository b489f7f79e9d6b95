import { memo, useCallback, useMemo, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { CHECK_ROW_HEIGHT } from '#/screens/common/picker/CheckRow';
import { px, themeColors } from '#/theme';
import { LetterList } from './LetterList';
import { type LetterSection, layOutSections, type PickerPerson } from './letterSections';
import { PersonCheckItem } from './PersonCheckItem';
import type { PeopleChoiceStore } from './peopleChoice';

type Props = {
  request: RequestState<unknown>;
  sections: readonly LetterSection[];
  choice: PeopleChoiceStore;
  onPress: (person: PickerPerson) => void;
};

/** Thousands of people under the letters of their names, and an index that jumps to a letter. */
export const PeopleList = memo(function PeopleList({ request, sections, choice, onPress }: Props) {
  const list = useRef<FlatList<string | PickerPerson>>(null);
  const { rows, tops, headings } = useMemo(
    () => layOutSections(sections, { heading: HEADING_HEIGHT, person: CHECK_ROW_HEIGHT }),
    [sections],
  );

  const renderRow = useCallback(
    ({ item }: { item: string | PickerPerson }) =>
      typeof item === 'string' ? (
        <Heading letter={item} />
      ) : (
        <PersonCheckItem person={item} choice={choice} onPress={onPress} />
      ),
    [choice, onPress],
  );
  // Known places make a jump land exactly, also among rows that were never drawn.
  const placeOf = useCallback(
    (_: unknown, index: number) => ({
      index,
      offset: tops[index] ?? 0,
      length: typeof rows[index] === 'string' ? HEADING_HEIGHT : CHECK_ROW_HEIGHT,
    }),
    [rows, tops],
  );
  const jump = useCallback(
    (letter: string) => {
      const offset = tops[rows.indexOf(letter)];
      // A list that runs there passes thousands of rows, and is white until it has drawn the last ones.
      if (offset !== undefined) list.current?.scrollToOffset({ offset, animated: false });
    },
    [rows, tops],
  );

  return (
    <View style={styles.area}>
      <PagedList
        listRef={list}
        request={request}
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        getItemLayout={placeOf}
        stickyHeaderIndices={headings}
        initialNumToRender={16}
        maxToRenderPerBatch={5} // small steps leave a slow phone time for the finger
      />
      {rows.length > 0 && <LetterList onSelectPress={jump} />}
    </View>
  );
});

const Heading = memo(function Heading({ letter }: { letter: string }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" variant="p3" color="gray400">
        {letter}
      </Text>
    </View>
  );
});

const keyOf = (row: string | PickerPerson) => (typeof row === 'string' ? `letter ${row}` : String(row.id));

const HEADING_HEIGHT = px(28);

const styles = StyleSheet.create({
  area: { flex: 1 },
  heading: {
    height: HEADING_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: px(16),
    backgroundColor: themeColors.gray50,
  },
});
