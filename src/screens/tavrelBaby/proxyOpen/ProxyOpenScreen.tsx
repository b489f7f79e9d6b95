import { useCallback, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CHECK_ROW_HEIGHT } from '#/components/choosing/CheckRow';
import { createTicks } from '#/components/choosing/ticks';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import { ListRow, type SheetHandle } from '#/kit';
import { px } from '#/theme';
import { openedFor } from '#/utils/codeTables';
import { ChoiceBar } from './ChoiceBar';
import { type Line, linesOf } from './lines';
import { PersonLine } from './PersonLine';
import { useServiceList } from './useServiceList';

const noStudents: never[] = [];

/** Where staff choose for whom to open the video service: for children or for parents, depending on the school. */
export function ProxyOpenScreen({ navigation }: ScreenProps<'TavrelStack'>) {
  const { openType, choice, choose, students = noStudents, request, warningFor } = useServiceList();
  const search = useSearchText(0);
  const { keyword } = search;
  const [ticks, setTicks] = useState(createTicks);
  const picker = useRef<SheetHandle>(null);

  const families = useMemo(
    () =>
      students.map((student) => ({
        name: student.studentName,
        lines: linesOf(student, openType === openedFor.children),
      })),
    [students, openType],
  );
  const lines = useMemo(() => families.flatMap((family) => family.lines), [families]);
  const shown = useMemo(
    () => (keyword ? families.filter(({ name }) => name.includes(keyword)).flatMap((family) => family.lines) : lines),
    [families, lines, keyword],
  );
  const renderLine = useCallback(({ item }: { item: Line }) => <PersonLine line={item} ticks={ticks} />, [ticks]);

  const changeClass = (next: GradeClassChoice) => {
    if (next.class.id === choice?.class.id && next.grade.id === choice.grade.id) return;
    choose(next);
    setTicks(createTicks());
    search.submit('');
  };
  return (
    <Container>
      <ListRow
        title={`${choice?.grade.name ?? '请选择年级'}-${choice?.class.name ?? '班级'}`}
        onPress={() => picker.current?.show()}
      />
      <View style={styles.search}>
        <SearchBarComponent
          placeholder="请输入学生姓名"
          cancelTitle="取消"
          value={search.text}
          onChangeText={search.type}
          onSubmitEditing={search.submit}
        />
      </View>
      <PagedList
        request={request}
        data={shown}
        keyExtractor={(_, place) => String(place)}
        renderItem={renderLine}
        getItemLayout={placeOf}
        initialNumToRender={16}
        emptyDataText="暂无数据"
        keyboardShouldPersistTaps="handled"
      />
      <ChoiceBar
        lines={lines}
        shown={shown}
        ticks={ticks}
        onNext={(selectData) =>
          navigation.navigate('ProxyOpenPayScreen', { selectData, openType, getWarning: warningFor(selectData) })
        }
      />
      <GradeClassPicker
        ref={picker}
        id="proxySelectClassDialog"
        title="选择班级"
        echoData={choice}
        onConfirm={changeClass}
      />
    </Container>
  );
}

const placeOf = (_: unknown, index: number) => ({
  index,
  offset: index * CHECK_ROW_HEIGHT,
  length: CHECK_ROW_HEIGHT,
});

const styles = StyleSheet.create({ search: { paddingHorizontal: px(16), paddingVertical: px(8) } });
