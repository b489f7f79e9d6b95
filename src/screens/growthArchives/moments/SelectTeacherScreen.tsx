import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { ListRow } from '#/kit';
import { getStaffList } from '#/screens/growthArchives/requests/moments';
import type { Id } from '#/services/serviceAddresses';

type Params = { deptId: Id; callback: (staffId: Id, name: string) => void };

/** Chooses who has published a moment. */
export function SelectTeacherScreen({ route }: ScreenProps<'GrowthArchivesStack', Params>) {
  const { deptId = '', callback } = route.params ?? {};
  const staff = useRequest(getStaffList, [{ deptId }]);
  const choosing = useAction(async (staffId: Id, name: string) => void callback?.(staffId, name), { closes: true });
  return (
    <Container>
      <PagedList
        request={staff}
        keyExtractor={({ staffId }) => String(staffId)}
        renderItem={({ item: { staffId, name } }) => (
          <ListRow title={name} hasArrow={false} onPress={() => choosing.run(staffId, name)} />
        )}
      />
    </Container>
  );
}
