import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { GroupRow } from '#/components/school/GroupRow';
import type { DepartmentNode } from '#/services/requests/school';
import { headCount } from './departments';

/** A department; a tap opens the list of its staff. */
export function DepartmentRow({ department }: { department: DepartmentNode }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { id, name } = department;
  return (
    <GroupRow
      name={name}
      headCount={headCount(department)}
      onPress={() => navigation.push('DepartmentDetailScreen', { parentId: id, departmentName: name })}
    />
  );
}
