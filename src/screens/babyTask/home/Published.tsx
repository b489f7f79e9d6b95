/*
 * Lists published tasks in pages of 15, with a search button and a class filter above them. The
 * chosen class lives in `filter`, which feeds the request, the label of the filter button and the
 * picker's preselection, so the three agree. The picker is opened through its ref and reports back
 * through `onConfirm`.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import type { SheetHandle } from '#/kit';
import { TeacherPublishList } from '#/screens/babyTask/requests/tasks';
import { SearchFilterRow } from '#/screens/babyTask/SearchFilterRow';
import { Analytics } from '#/services/analytics/Analytics';
import { unitWidth } from '#/theme';
import { PublishedRow } from './PublishedRow';
import { TaskLine } from './TaskRow';

/** The tasks that staff have published, for all classes or for one. Coming back to the page resets the filter. */
export function Published() {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  // Undefined means all classes; the request then sends the class id '0' and the button reads
  // "全班级".
  const [filter, setFilter] = useState<GradeClassChoice>();
  const picker = useRef<SheetHandle>(null);
  const list = usePaging(TeacherPublishList, (page) => [{ ...page, deptId: filter?.class.id ?? '0' }], {
    pageSize: 15,
  });
  // `useCallback` is needed: `useFocusEffect` runs again whenever it gets a new function while the
  // page has focus. An inline one would be new at each render and clear a filter as soon as it was
  // chosen.
  useFocusEffect(useCallback(() => setFilter(undefined), []));

  return (
    <View style={styles.page}>
      <View style={styles.tools}>
        <SearchFilterRow
          filter={filter?.class.name ?? '全班级'}
          onSearch={() => navigate('SearchTaskScreen')}
          onFilter={() => picker.current?.show()}
        />
      </View>
      <PagedList
        request={list}
        initialNumToRender={15}
        keyExtractor={({ taskId }) => String(taskId)}
        renderItem={({ item }) => <PublishedRow task={item} onOpen={trackOpening} />}
        ItemSeparatorComponent={TaskLine}
        emptyDataText="暂无数据"
      />
      <GradeClassPicker
        ref={picker}
        id="publishSelectClassDialog"
        title="选择一个班级"
        echoData={filter}
        // Ignores a grade without a class.
        onConfirm={(choice) => choice.class.id !== '' && setFilter(choice)}
      />
    </View>
  );
}

/**
 * Passed to the rows as `onOpen`, so it counts only taps that open a task, not withdrawals.
 */
const trackOpening = () => Analytics.track('homework_released_details');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  tools: { paddingHorizontal: 30 * unitWidth },
});
