import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { AT_HOME, IN_SCHOOL, kinds } from '#/screens/commBook/kinds';
import { isStaff, userStore } from '#/store/userStore';
import { CommentDetail } from './CommentDetail';
import { CommentEdit } from './CommentEdit';
import { type ReviewPageParams, useReviewPage } from './useReviewPage';

/** `isEdit`: change a stored review instead of writing a new one. */
type Params = ReviewPageParams & { isEdit: boolean };

/** A child's two reviews of a period: the user edits their own kind, and can read the other. */
export function CommentEditScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { child, initialTab } = useReviewPage(route.params);
  const ownKind = userStore(isStaff) ? IN_SCHOOL : AT_HOME;
  return (
    <Container>
      <TabView
        routes={kinds}
        initialTab={initialTab}
        swipeEnabled={false}
        renderScene={({ key }) => {
          const behaveType = Number(key);
          if (behaveType !== ownKind) return <CommentDetail {...child} behaveType={behaveType} />;
          const { periodId, studentId } = child;
          return (
            <CommentEdit
              periodId={periodId}
              behaveType={behaveType}
              studentIds={[studentId]}
              isEdit={route.params?.isEdit}
            />
          );
        }}
      />
    </Container>
  );
}
