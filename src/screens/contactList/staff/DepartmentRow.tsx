import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { GroupRow } from '#/components/school/GroupRow';
import type { DepartmentNode } from '#/services/requests/school';
import { headCount } from './departments';

/** Leads to the department's staff. */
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
