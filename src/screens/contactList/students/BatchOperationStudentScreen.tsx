import { StudentTickList } from '#/components/choosing/StudentTickList';
import { useStudentTicks } from '#/components/choosing/useStudentTicks';
import { Container } from '#/components/page/Container';
import { TeacherBatchAction } from './TeacherBatchAction';

/** Ticks children of any class, for what is done with them together. */
export function BatchOperationStudentScreen() {
  const choice = useStudentTicks();
  return (
    <Container>
      <StudentTickList choice={choice} />
      <TeacherBatchAction ticks={choice.ticks} onSuccess={choice.startAgain} />
    </Container>
  );
}
