import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { getUnactivated } from '#/screens/contactList/requests/staff';
import type { StaffRow } from '#/services/requests/school';
import { StaffListRow } from './StaffListRow';

/** The staff who have never signed in, with a button to call them. */
export function NoActiveTeacherScreen() {
  const staff = useRequest(getUnactivated, []);
  return (
    <Container>
      <PagedList request={staff} keyExtractor={({ id }) => String(id)} renderItem={renderMember} />
    </Container>
  );
}

const renderMember = ({ item }: { item: StaffRow }) => <StaffListRow member={item} />;
