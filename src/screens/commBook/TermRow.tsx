import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapped } from '#/components/requests/useRequest';
import { TermPicker } from '#/components/school/TermPicker';
import { Text } from '#/kit';
import { useCommunicationBook } from '#/store/useCommunicationBook';
import { px } from '#/theme';
import { optionOf, type useTerm } from './useTerm';

type Props = { term: ReturnType<typeof useTerm>; children?: ReactNode };

/** Says which term a page shows, and lets the user choose another for all pages. */
export function TermRow({ term: { terms, semesterId, semesterName }, children }: Props) {
  return (
    <View style={styles.row}>
      <Text variant="p2" color="gray300">
        学期
      </Text>
      <TermPicker
        terms={mapped(terms, (all) => all.map(optionOf))}
        value={semesterId}
        name={semesterName}
        onChoose={({ value, label }) => useCommunicationBook.getState().setSemester(String(value), label)}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: px(8),
    minHeight: px(48),
    paddingVertical: px(4),
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
});
