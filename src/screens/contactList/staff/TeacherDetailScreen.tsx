import { useNavigation } from '@react-navigation/native';
import { commonImages } from '#/assets/images/common';
import { contactListImages } from '#/assets/images/contactList';
import { call } from '#/components/controls/call';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow, ListSection, ScrollView } from '#/kit';
import { PersonBanner } from '#/screens/contactList/PersonBanner';
import { hasPermission } from '#/services/host';
import { getRolesList, getTeacherInfo, type StaffDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { isTeacher } from '#/utils/build';
import { filterGender } from '#/utils/codeTables';
import { dayOf } from '#/utils/dates';

export function TeacherDetailScreen({ route, navigation }: ScreenProps<'ContactStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const teacher = useRequest(getTeacherInfo, [{ id }]);
  const roles = useRequest(getRolesList, []);

  const admin = roles.data?.find(({ isAdmin }) => isAdmin === 1);
  const isAdmin = admin !== undefined && teacher.data?.role?.id === admin.id;
  const canEdit = teacher.data && roles.data && !isAdmin && hasPermission('teacher_add');
  useHeaderButton(canEdit ? '编辑' : undefined, () => navigation.navigate('AddEditTeacherScreen', { id }), {
    icon: commonImages.editIcon,
  });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={teacher}>
        {(record) => (
          <ScrollView>
            <PersonBanner
              background={contactListImages.teacherBgIcon}
              picture={commonImages.teacherHeaderIcon}
              avatar={record.avatar}
              name={record.name}
              title={record.title}
            />
            <ListSection>
              <ListRow
                title="手机号"
                value={record.mobile}
                valueColor={themeColors.accentText}
                hasArrow={false}
                onPress={() => call(record.mobile)}
              />
              <ListRow title="性别" value={filterGender(record.gender ?? 0)} />
            </ListSection>
            {isTeacher && <Employment teacher={record} />}
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

/** What only colleagues see. */
function Employment({ teacher }: { teacher: StaffDetail }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const { name: teacherName, role, entryDate, deptList, teachList, cardList } = teacher;
  return (
    <ListSection>
      <ListRow title="角色" value={role?.name} />
      <ListRow title="入职日期" value={dayOf(entryDate)} />
      <ListRow
        title="部门"
        value={deptList?.map(({ name }) => name).join(',')}
        onPress={() => navigation.navigate('TeacherDepartmentScreen', { deptList, teacherName })}
      />
      <ListRow
        title="任教班级"
        value={teachList?.map(({ className }) => className).join(',')}
        onPress={() => navigation.navigate('TeacherClassScreen', { teachList, teacherName })}
      />
      <ListRow title="考勤卡号" value={cardList?.join(',') || '未绑定考勤卡'} />
    </ListSection>
  );
}
