import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { type ClassRow, classRows, useGradeClasses } from '#/components/school/useGradeClasses';
import { Button } from '#/kit';
import { RosterHead } from '#/screens/contactList/RosterHead';
import { getStudentActivate } from '#/screens/contactList/requests/students';
import { hasPermission } from '#/services/host';
import { px, themeColors } from '#/theme';
import { ClassCard } from './ClassCard';

/** The school's classes, and how many of their families use the app. */
export function StudentContactScreen() {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const count = useRequest(getStudentActivate, []);
  const school = useGradeClasses();
  const reload = () => Promise.all([count.reload(), school.reload()]);
  const classes = classRows(school.data);
  const canAdd = hasPermission('student_add');
  const canChangeMany = hasPermission('student_batch_oper');

  return (
    <Container backgroundColor={themeColors.gray50}>
      <PagedList
        request={{ ...school, reload }}
        data={classes}
        keyExtractor={({ classId }) => String(classId)}
        renderItem={renderClass}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: px(12) }}
        _ListHeaderComponent={
          <RosterHead title="学生app激活率" count={count.data} colors={['#B0F3BD', '#5CC871']} searchType={1} />
        }
      />
      {classes.length > 0 && (canAdd || canChangeMany) && (
        <BottomBar>
          {canAdd && (
            <Button size="large" title="添加学生" onPress={() => navigation.navigate('AddEditStudentScreen')} />
          )}
          {canChangeMany && (
            <Button
              type="secondary"
              size="large"
              title="批量操作"
              onPress={() => navigation.navigate('BatchOperationStudentScreen')}
            />
          )}
        </BottomBar>
      )}
    </Container>
  );
}

const renderClass = ({ item }: { item: ClassRow }) => <ClassCard row={item} />;
