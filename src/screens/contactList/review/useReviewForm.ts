import { useRecordForm } from '#/components/requests/useRecordForm';
import { useReview } from '#/components/requests/useReview';
import { approval } from '#/screens/approval/requests';
import type { ReviewedApplication } from '#/screens/contactList/requests/applicants';
import type { Question } from '#/services/question';
import type { Id } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';

type Options<Form extends object, Args extends unknown[], Applicant> = {
  empty: Form;
  record: {
    question: Question<Args, Applicant>;
    args: NoInfer<Args>;
    read: (applicant: NoInfer<Applicant>) => Partial<Form>;
  };
  check: (form: Form) => Partial<Record<keyof Form, string>>;
  /** Admits the applicant. */
  save: (form: Form & Pick<ReviewedApplication, 'instId' | 'bizId'>) => Promise<unknown>;
};

/** After either decision: shows a message, then closes the page. */
const afterDecision = { success: '审核完成', closes: true, closeAfter: 500 };

/** The form of an application under review, with the actions to admit and to reject. */
export function useReviewForm<Form extends object, Args extends unknown[], Applicant>(
  bizId: Id,
  { save, ...options }: Options<Form, Args, Applicant>,
) {
  const instId = userStore((user) => user.instId);
  const form = useRecordForm({
    ...options,
    ...afterDecision,
    isDecision: true,
    save: (fields) => save({ ...fields, instId, bizId }),
    unsaved: '审核信息尚未提交',
  });
  const reject = async (status: 1 | 2, remark: string) => {
    await form.checkUnchanged();
    await approval({ bizIds: [bizId], status, remark });
  };
  const rejection = useReview(reject, afterDecision);
  return { ...form, reject: () => void rejection.reject() };
}
