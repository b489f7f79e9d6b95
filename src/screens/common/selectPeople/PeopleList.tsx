import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore } from 'zustand';
import { LetterIndex } from '#/components/letters/LetterIndex';
import type { LetterSection } from '#/components/letters/letterSections';
import { useLetterRows } from '#/components/letters/useLetterRows';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { CHECK_ROW_HEIGHT } from '#/screens/common/picker/CheckRow';
import { letterKeyArr } from '#/utils/optionTables';
import { PersonCheckItem } from './PersonCheckItem';
import type { PeopleChoiceStore } from './peopleChoice';
import type { PickerPerson } from './peopleSections';

type Props = {
  request: RequestState<unknown>;
  sections: readonly LetterSection<PickerPerson>[];
  choice: PeopleChoiceStore;
  onPress: (person: PickerPerson) => void;
};

/** The people of a picker, with an index of all letters that marks the one chosen last. */
export const PeopleList = memo(function PeopleList({ request, sections, choice, onPress }: Props) {
  const renderPerson = useCallback(
    ({ item }: { item: PickerPerson }) => <PersonCheckItem person={item} choice={choice} onPress={onPress} />,
    [choice, onPress],
  );
  const { list, jump } = useLetterRows(sections, CHECK_ROW_HEIGHT, renderPerson);
  const [current] = useState(() => createStore(() => 'A'));

  return (
    <View style={styles.area}>
      <PagedList {...list} request={request} />
      {list.data.length > 0 && <LetterIndex letters={letterKeyArr} current={current} onSelect={jump} />}
    </View>
  );
});

const styles = StyleSheet.create({ area: { flex: 1 } });
