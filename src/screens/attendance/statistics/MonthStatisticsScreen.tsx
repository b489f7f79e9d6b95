import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickPastMonth } from '#/components/controls/picker/pickDay';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { pickOptions } from '#/kit';
import { FilterBox } from '#/screens/attendance/filter/FilterBox';
import { getMonthAttendanceStat } from '#/screens/attendance/requests/statistics';
import type { Role } from '#/screens/attendance/requests/types';
import type { ClassInfo } from '#/services/requests/school';
import { useMonth } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { MonthStatisticsItem, ROW_STEP } from './MonthStatisticsItem';

type Params = { type: Role; date: string; classInfo: Partial<ClassInfo> };

/** A month's attendance of the staff, or of the children of one class or of all classes. */
export function MonthStatisticsScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { type = 2, date, classInfo = {} } = route.params ?? {};
  const [month, setMonth] = useMonth(date);
  const [chosen, setChosen] = useState(classInfo);
  const search = useSearchText();
  const keyword = search.keyword || undefined;
  const people = useRequest(
    getMonthAttendanceStat,
    type === 1
      ? ['staffStat', { isDay: 0, date: month, keyword }]
      : ['classStudentMonth', { month, classId: chosen.classId, keyword }],
  );

  const chooseMonth = async () => setMonth((await pickPastMonth(month)) ?? month);
  return (
    <Container backgroundColor={themeColors.gray50}>
      <View style={styles.head}>
        <SearchBarComponent
          placeholder="按姓名搜索"
          cancelTitle="取消"
          value={search.text}
          onChangeText={search.type}
          onSubmitEditing={search.submit}
        />
        <View style={styles.filter}>
          {type !== 1 && <ClassBox chosen={chosen} onChoose={setChosen} />}
          <FilterBox text={month} onPress={chooseMonth} />
        </View>
      </View>
      <PagedList
        request={{ ...people, hasMore: false }}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <MonthStatisticsItem row={item} type={type} month={month} />}
        emptyDataText="暂时没有相关数据"
        initialNumToRender={20}
        getItemLayout={(_, index) => ({ index, offset: PADDING + index * ROW_STEP, length: ROW_STEP })}
        contentContainerStyle={{ flexGrow: 1, padding: PADDING }}
      />
    </Container>
  );
}

type ClassBoxProps = { chosen: Partial<ClassInfo>; onChoose: (chosen: ClassInfo) => void };

function ClassBox({ chosen, onChoose }: ClassBoxProps) {
  const { gradeId = '', gradeName = '', classId = '', className = '' } = chosen;
  const school = useGradeClasses();
  const choose = async () => {
    if (!school.data) return school.isLoading ? undefined : void school.reload();
    const options = (school.data.children ?? [])
      .filter(({ children }) => children?.length > 0)
      .map(({ id, name, children }) => ({
        value: id,
        label: name,
        children: children.map((one) => ({ value: one.id, label: one.name })),
      }));
    const [grade, one] =
      (options.length > 0 && (await pickOptions({ title: '选择班级', options, value: [gradeId, classId] }))) || [];
    if (grade && one)
      onChoose({ gradeId: grade.value, gradeName: grade.label, classId: one.value, className: one.label });
  };
  return <FilterBox text={gradeName + className || '请选择班级'} onPress={choose} />;
}

const PADDING = px(12);

const styles = StyleSheet.create({
  head: { paddingTop: px(8), paddingHorizontal: px(16), backgroundColor: '#fff' },
  filter: { flexDirection: 'row', justifyContent: 'space-around' },
});
