import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import type { DepartmentNode, StaffRow } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { DepartmentRow } from './DepartmentRow';
import { findDepartment } from './departments';
import { StaffListRow } from './StaffListRow';
import { useDepartments } from './useDepartments';

type Params = { parentId: Id; departmentName: string };
type Row = StaffRow | DepartmentNode;
const isMember = (row: Row): row is StaffRow => 'mobile' in row;

/** The staff of one department, and the departments below it. */
export function DepartmentDetailScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { parentId = '', departmentName } = route.params ?? {};
  const departments = useDepartments();
  const { name = departmentName, staffList = [], children = [] } = findDepartment(departments.data, parentId) ?? {};
  useTitle(name);
  return (
    <Container>
      <PagedList
        request={departments}
        data={[...staffList, ...children]}
        keyExtractor={(row) => `${isMember(row) ? 'member' : 'department'} ${row.id}`}
        renderItem={({ item, index }) =>
          isMember(item) ? (
            <StaffListRow member={item} />
          ) : (
            <View style={index > 0 && index === staffList.length && styles.belowStaff}>
              <DepartmentRow department={item} />
            </View>
          )
        }
      />
    </Container>
  );
}

const styles = StyleSheet.create({ belowStaff: { borderTopWidth: px(12), borderColor: themeColors.gray50 } });
