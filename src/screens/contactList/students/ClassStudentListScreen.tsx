import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { PersonRow } from '#/components/school/PersonRow';
import { useClassName } from '#/components/school/useName';
import { Text } from '#/kit';
import { type EnrolledStudent, getStudentList } from '#/services/requests/school';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { px } from '#/theme';

export function ClassStudentListScreen({ route }: ScreenProps<'ContactStack', SelectedClass>) {
  const { classId = '', className } = route.params ?? {};
  useTitle(useClassName(classId, className));
  const students = useRequest(getStudentList, [{ classId }]);
  return (
    <Container>
      <PagedList
        request={students}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderStudent}
        initialNumToRender={20}
        getItemLayout={(_, index) => ({ index, offset: index * ROW_HEIGHT, length: ROW_HEIGHT })}
      />
    </Container>
  );
}

const ROW_HEIGHT = px(44) + 2 * px(8);

const renderStudent = ({ item }: { item: EnrolledStudent }) => <StudentRow student={item} />;

const StudentRow = memo(function StudentRow({ student }: { student: EnrolledStudent }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { id, parentCount, activateStatus } = student;
  return (
    <PersonRow
      person={student}
      value={
        <Text variant="p1" color="gray400">
          {parentCount}个家人
          {activateStatus === 0 && (
            <Text variant="p2" color="dangerColor">
              {'　未激活'}
            </Text>
          )}
        </Text>
      }
      onPress={() => navigation.navigate('StudentParentListScreen', { id })}
    />
  );
});
