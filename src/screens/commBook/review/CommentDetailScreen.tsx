import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { kinds } from '#/screens/commBook/kinds';
import { CommentDetail } from './CommentDetail';
import { type ReviewPageParams, useReviewPage } from './useReviewPage';

/** A child's two reviews of a period. */
export function CommentDetailScreen({ route }: ScreenProps<'CommBookStack', ReviewPageParams>) {
  const { child, initialTab } = useReviewPage(route.params);
  return (
    <Container>
      <TabView
        routes={kinds}
        initialTab={initialTab}
        swipeEnabled={false}
        renderScene={({ key }) => <CommentDetail {...child} behaveType={Number(key)} />}
      />
    </Container>
  );
}
