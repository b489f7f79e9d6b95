import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Button, ListSection, ScrollView } from '#/kit';
import { RosterHead } from '#/screens/contactList/RosterHead';
import { getTeacherActivate } from '#/screens/contactList/requests/staff';
import { hasPermission, reportUMeng } from '#/services/host';
import { px, themeColors } from '#/theme';
import { DepartmentRow } from './DepartmentRow';
import { useDepartments } from './useDepartments';

/** The school's departments, and how many of its staff use the app. */
export function TeacherContactScreen() {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const count = useRequest(getTeacherActivate, []);
  const departments = useDepartments();

  const reload = () => Promise.all([count.reload(), departments.reload()]);

  return (
    <Container backgroundColor={themeColors.gray50}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom: px(12) }}>
        <RosterHead title="老师app激活率" count={count.data} searchType={2}>
          <Button
            type="secondary"
            size="small"
            title="未激活查看"
            onPress={() => navigation.navigate('NoActiveTeacherScreen')}
          />
        </RosterHead>
        <View style={{ flexGrow: 1 }}>
          <Loaded request={{ ...departments, reload }}>
            {(list) => (
              <ListSection>
                {list.map((department) => (
                  <DepartmentRow key={department.id} department={department} />
                ))}
              </ListSection>
            )}
          </Loaded>
        </View>
      </ScrollView>
      <Actions />
    </Container>
  );
}

/** The buttons for what the user is permitted to do. */
function Actions() {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const canInvite = hasPermission('invite_teacher');
  const canAdd = hasPermission('teacher_add');
  const canChangeMany = hasPermission('teacher_batch_oper') || hasPermission('teach_batch_oper');
  if (!canInvite && !canAdd && !canChangeMany) return null;

  const invite = () => {
    navigation.navigate('InviteScreen', { type: 'teacher' });
    reportUMeng('studentManagement_Invite');
  };
  return (
    <BottomBar>
      {canInvite && <Button size="large" width="100%" title="邀请老师" onPress={invite} />}
      {canAdd && (
        <Button
          type="secondary"
          size="large"
          width="100%"
          title="添加老师"
          onPress={() => navigation.navigate('AddEditTeacherScreen')}
        />
      )}
      {canChangeMany && (
        <Button
          type="secondary"
          size="large"
          width="100%"
          title="批量操作"
          onPress={() => navigation.navigate('BatchOperationTeacherScreen')}
        />
      )}
    </BottomBar>
  );
}
