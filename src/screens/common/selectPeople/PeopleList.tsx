import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { CHECK_ROW_HEIGHT } from '#/components/choosing/CheckRow';
import { TickRow } from '#/components/choosing/TickRow';
import type { TickStore } from '#/components/choosing/ticks';
import { LETTERS_WIDTH, LetterIndex } from '#/components/letters/LetterIndex';
import type { LetterSection } from '#/components/letters/letterSections';
import { useLetterRows } from '#/components/letters/useLetterRows';
import { PagedList } from '#/components/requests/PagedList';
import type { RequestState } from '#/components/requests/useRequest';
import { letterKeyArr } from '#/utils/optionTables';
import type { PickerPerson } from './peopleSections';

type Props = {
  request: RequestState<unknown>;
  sections: readonly LetterSection<PickerPerson>[];
  ticks: TickStore;
  /** One person only. */
  alone?: boolean;
};

/** The people of a picker, with a letter index that highlights the letter chosen last. */
export const PeopleList = memo(function PeopleList({ request, sections, ticks, alone }: Props) {
  const renderPerson = useCallback(
    ({ item: { id, name } }: { item: PickerPerson }) => (
      <TickRow
        id={String(id)}
        ticks={ticks}
        alone={alone}
        title={name}
        picture={commonImages.babyHeaderIcon}
        style={besideLetters}
      />
    ),
    [ticks, alone],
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

const besideLetters = { paddingRight: LETTERS_WIDTH };

const styles = StyleSheet.create({ area: { flex: 1 } });
