import type { ScreenProps } from '#/components/navigation/routes';
import { useReturnResult } from '#/components/navigation/useReturnResult';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow } from '#/kit';
import { getStaffList } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';

type Params = { deptId: Id; callback: (staffId: Id, name: string) => void };

/** Chooses the member of staff whose moments are shown. */
export function SelectTeacherScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { deptId = '', callback } = route.params ?? {};
  const staff = useRequest(getStaffList, [{ deptId }]);
  const returnResult = useReturnResult(callback);
  return (
    <Container>
      <PagedList
        request={staff}
        keyExtractor={({ staffId }) => String(staffId)}
        renderItem={({ item: { staffId, name } }) => (
          <ListRow title={name} hasArrow={false} onPress={() => returnResult.run(staffId, name)} />
        )}
      />
    </Container>
  );
}
