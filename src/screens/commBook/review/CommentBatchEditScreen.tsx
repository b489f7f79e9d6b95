import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { IN_SCHOOL } from '#/screens/commBook/kinds';
import { getPeriodDetail } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import { CommentEdit } from './CommentEdit';
import { type StripStudent, StudentStrip } from './StudentStrip';

type Params = { studentList: StripStudent[]; periodId: Id };

/** One review that a teacher writes for several children. */
export function CommentBatchEditScreen({ route }: ScreenProps<'CommBookStack', Params>) {
  const { studentList = [], periodId = '' } = route.params ?? {};
  const [students, setStudents] = useState(studentList);
  const groups = useRequest(getPeriodDetail, [{ periodId, behaveType: IN_SCHOOL }]);
  const reviewed = new Set(
    groups.data?.flatMap(({ type, list }) => (Number(type) === 0 ? [] : list.map(({ student_id }) => student_id))),
  );
  return (
    <Container>
      <StudentStrip
        students={students}
        reviewed={reviewed}
        onRemove={(id) => setStudents((all) => all.filter((student) => student.id !== id))}
      />
      <CommentEdit periodId={periodId} studentIds={students.map(({ id }) => id)} behaveType={IN_SCHOOL} />
    </Container>
  );
}
