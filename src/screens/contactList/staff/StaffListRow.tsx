import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { PersonRow } from '#/components/school/PersonRow';
import { CallButton } from '#/screens/contactList/CallButton';
import type { StaffRow } from '#/services/requests/school';

/** A member of staff: a tap opens their page, the phone icon calls them. */
export const StaffListRow = memo(function StaffListRow({ member }: { member: StaffRow }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  return (
    <PersonRow
      person={member}
      description={member.roleName}
      right={<CallButton person={member} />}
      onPress={() => navigation.navigate('TeacherDetailScreen', { id: member.id })}
    />
  );
});
