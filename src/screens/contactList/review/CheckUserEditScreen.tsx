import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import type { Id } from '#/services/serviceAddresses';
import { themeColors } from '#/theme';
import { ChildReview } from './ChildReview';
import { StaffReview } from './StaffReview';

/** `type` 1: staff, else a child. */
type Params = { bizId: Id; type: number | string };

/** The review of an application to join: staff correct and complete it, then admit or reject the applicant. */
export function CheckUserEditScreen({ route }: ScreenProps<'ContactStack', Params>) {
  const { bizId = '', type } = route.params ?? {};
  const isStaff = Number(type) === 1;
  useTitle(isStaff ? '老师信息' : '学生信息');
  return (
    <Container backgroundColor={themeColors.gray50}>
      {isStaff ? <StaffReview bizId={bizId} /> : <ChildReview bizId={bizId} />}
    </Container>
  );
}
