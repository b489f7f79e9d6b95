import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickMonth } from '#/components/controls/picker/pickDay';
import { usePaging } from '#/components/requests/usePaging';
import { pickOptions } from '#/kit';
import { FilterBox } from '#/screens/attendance/filter/FilterBox';
import { approvalList } from '#/screens/attendance/requests/applications';
import { ApplicationList } from './ApplicationList';

/** A family's own applications, filtered by kind and month. */
export function ParentApplyList() {
  const [kind, setKind] = useState({ label: '全部类型', value: 0 });
  const [month, setMonth] = useState('');
  const list = usePaging(approvalList, (page) => [
    'myApply' as const,
    { applyDate: month, approvalType: kind.value, ...page },
  ]);

  const chooseKind = async () => {
    const [chosen] = (await pickOptions({ title: '选择请假类型', options: kindOptions, value: [kind.value] })) ?? [];
    if (chosen) setKind(chosen);
  };
  const chooseMonth = async () => setMonth((await pickMonth(month)) ?? month);
  return (
    <>
      <View style={styles.bar}>
        <FilterBox text={kind.label} onPress={chooseKind} />
        <FilterBox text={month || '全部时间'} onPress={chooseMonth} onClear={month ? () => setMonth('') : undefined} />
      </View>
      <ApplicationList request={list} />
    </>
  );
}

const kindOptions = [
  { label: '全部', value: 0 },
  { label: '请假', value: 1 },
  { label: '补卡', value: 2 },
];

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-around', backgroundColor: '#fff' },
});
