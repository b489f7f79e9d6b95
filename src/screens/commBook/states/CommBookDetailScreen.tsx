import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { kinds } from '#/screens/commBook/kinds';
import type { Id } from '#/services/serviceAddresses';
import { PerformanceInSchool } from './PerformanceInSchool';

/** The state of a class's reviews in one period: those by the teachers, and the families' answers. */
export function CommBookDetailScreen({ route }: ScreenProps<'CommBookStack', { name: string; periodId: Id }>) {
  const { name, periodId = '' } = route.params ?? {};
  useTitle(name);
  return (
    <Container>
      <TabView
        routes={kinds}
        swipeEnabled={false}
        renderScene={({ key }) => <PerformanceInSchool periodId={periodId} behaveType={Number(key)} />}
      />
    </Container>
  );
}
