import { StudentTickList } from '#/components/choosing/StudentTickList';
import { useStudentTicks } from '#/components/choosing/useStudentTicks';
import { Container } from '#/components/page/Container';
import { TeacherBatchAction } from './TeacherBatchAction';

/** The children of all classes, to tick several of them for one action. */
export function BatchOperationStudentScreen() {
  const choice = useStudentTicks();
  return (
    <Container>
      <StudentTickList choice={choice} />
      <TeacherBatchAction ticks={choice.ticks} onSuccess={choice.reset} />
    </Container>
  );
}
