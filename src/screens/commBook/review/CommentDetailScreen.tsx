import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { kinds } from '#/screens/commBook/kinds';
import type { Id } from '#/services/serviceAddresses';
import { CommentDetail } from './CommentDetail';
import { useChild } from './useChild';

/** `initialPage`: 0 in the kindergarten, 1 at home. */
type Params = { periodId: Id; studentId: Id; studentName: string; initialPage: number };

/** A child's two reviews of a period. */
export function CommentDetailScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { periodId = '', studentName = '', initialPage = 0 } = route.params ?? {};
  const studentId = useChild(route.params?.studentId);
  useTitle(studentName && `${studentName}点评`);
  return (
    <Container>
      <TabView
        routes={kinds}
        initialTab={kinds[initialPage]?.key}
        swipeEnabled={false}
        renderScene={({ key }) => <CommentDetail {...{ periodId, studentId, studentName }} behaveType={Number(key)} />}
      />
    </Container>
  );
}
