import type { ScreenProps } from '#/components/navigation/routes';
import { PeopleSearch } from '#/components/school/PeopleSearch';
import { PersonRow } from '#/components/school/PersonRow';

/** Finds children (`type` is the number 1) or staff by name. */
export function SearchScreen({ route, navigation }: ScreenProps<'ContactStack', { type: number }>) {
  const isForStudents = route.params?.type === 1;
  return (
    <PeopleSearch
      isForStudents={isForStudents}
      placeholder="请输入要搜索人员"
      renderPerson={(person) => (
        <PersonRow
          person={person}
          description={isForStudents ? '学生' : person.roleName}
          onPress={() =>
            navigation.navigate(isForStudents ? 'StudentParentListScreen' : 'TeacherDetailScreen', { id: person.id })
          }
        />
      )}
    />
  );
}
