import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { PersonRow } from '#/components/school/PersonRow';
import { Arrow, Avatar, Card, Empty, ListSection, Pressable, ScrollView, Text } from '#/kit';
import { CallButton } from '#/screens/contactList/CallButton';
import { relationsOf } from '#/screens/contactList/fields/relations';
import { hasPermission } from '#/services/host';
import { getStudentDetail, type StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { dayOf, getAge } from '#/utils/dates';
import { ChildActions } from './ChildActions';

/** A child with its family, and the staff's buttons for the child. */
export function StudentParentListScreen({ route, navigation }: ScreenProps<'ContactStack', { id: Id }>) {
  const { id = '' } = route.params ?? {};
  const student = useRequest(getStudentDetail, [id]);

  const addRelative = () =>
    student.data &&
    navigation.navigate('AddParentScreen', {
      id,
      studentName: student.data.name,
      relationIds: relationsOf(student.data),
    });
  const canAdd = student.data && hasPermission('student_add');
  useHeaderButton(canAdd ? '添加家长' : undefined, addRelative, { icon: commonImages.addPeopleIcon });

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={student}>
        {(record) => (
          <ScrollView contentContainerStyle={styles.page}>
            <Card style={styles.card}>
              <ChildHead student={record} />
              <ChildActions student={record} />
            </Card>
            <Family student={record} />
          </ScrollView>
        )}
      </Loaded>
    </Container>
  );
}

function ChildHead({ student: { id, name, avatar, birthday } }: { student: StudentDetail }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  return (
    <Pressable style={styles.head} onPress={() => navigation.navigate('StudentDetailScreen', { studentId: id })}>
      <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} size={px(60)} />
      <View style={styles.texts}>
        <Text variant="h1" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="p3" color="gray300">
          {getAge(dayOf(birthday))}
        </Text>
      </View>
      <Arrow />
    </Pressable>
  );
}

function Family({ student }: { student: StudentDetail }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  if (!student.parentList?.length) return <Empty />;
  return (
    <ListSection>
      {student.parentList.map((member) => (
        <PersonRow
          key={member.id}
          person={member}
          fallback={commonImages.babyHeaderIcon}
          right={
            <CallButton person={member}>
              {member.isActivated === 0 && (
                <Text variant="p2" color="dangerColor">
                  未激活
                </Text>
              )}
            </CallButton>
          }
          hasArrow
          onPress={() =>
            navigation.navigate('StudentParentDetailScreen', {
              id: member.id,
              studentId: student.id,
              relationIds: relationsOf(student),
            })
          }
        />
      ))}
    </ListSection>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: px(12) },
  card: { margin: px(12), marginBottom: 0, padding: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12), padding: px(16) },
  texts: { flex: 1, gap: px(4) },
});
