import { SubmittedForm } from '#/components/designedForms/SubmittedForm';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { useRequest } from '#/components/requests/useRequest';
import { getApprovalDetail } from '#/screens/workflow/requests/applications';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { OperationBar } from './OperationBar';

type Params = {
  instanceId: Id;
  /** The user's own task in the application, if there is one. */
  taskId: Id;
  /** The list from which it was opened (see `approvalLists`), 0 for elsewhere. */
  type: number;
};

/** One application, with the buttons for what the user may do. */
export function SubmitDetailScreen({ route }: ScreenProps<'WorkflowStack', Params>) {
  const { instanceId = '', taskId = '', type = 0 } = route.params ?? {};
  const detail = useRequest(getApprovalDetail, [instanceId, taskId], { when: instanceId !== '' });
  useTitle(detail.data?.modelName);

  const link = taskId
    ? webUrl`/workflow/detail?instanceId=${instanceId}&taskId=${taskId}`
    : webUrl`/workflow/detail?instanceId=${instanceId}`;
  return (
    <SubmittedForm link={link} request={detail}>
      {(answer) => <OperationBar detail={answer} instanceId={instanceId} taskId={taskId} type={type} />}
    </SubmittedForm>
  );
}
