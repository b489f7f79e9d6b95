import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Empty, ListRow, ListSection, ScrollView } from '#/kit';
import type { StaffDetail } from '#/services/requests/school';
import { themeColors } from '#/theme';

type Params = Pick<StaffDetail, 'deptList'> & { teacherName: string };

export function TeacherDepartmentScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { deptList, teacherName } = route.params ?? {};
  useTitle(teacherName && `${teacherName}所在部门`);
  if (!deptList?.length) return <Empty />;
  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView>
        <ListSection>
          {deptList.map(({ id, name }) => (
            <ListRow key={id} title={name} />
          ))}
        </ListSection>
      </ScrollView>
    </Container>
  );
}
