import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { AT_HOME, IN_SCHOOL, kinds } from '#/screens/commBook/kinds';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, userStore } from '#/store/userStore';
import { CommentDetail } from './CommentDetail';
import { CommentEdit } from './CommentEdit';
import { useChild } from './useChild';

type Params = {
  periodId: Id;
  studentId: Id;
  studentName: string;
  /** Changes a review that is kept. */
  isEdit: boolean;
  /** 0 in the kindergarten, 1 at home. */
  initialPage: number;
};

/** A child's two reviews of a period: one's own to be written, the other to be read. */
export function CommentEditScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { periodId = '', studentName = '', isEdit, initialPage = 0 } = route.params ?? {};
  const ownKind = userStore(isStaff) ? IN_SCHOOL : AT_HOME;
  const studentId = useChild(route.params?.studentId);
  useTitle(studentName && `${studentName}点评`);
  return (
    <Container>
      <TabView
        routes={kinds}
        initialTab={kinds[initialPage]?.key}
        swipeEnabled={false}
        renderScene={({ key }) => {
          const behaveType = Number(key);
          if (behaveType === ownKind)
            return <CommentEdit periodId={periodId} studentIds={[studentId]} behaveType={behaveType} isEdit={isEdit} />;
          return <CommentDetail {...{ periodId, studentId, studentName, behaveType }} />;
        }}
      />
    </Container>
  );
}
