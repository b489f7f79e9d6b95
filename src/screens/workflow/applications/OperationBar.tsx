import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button } from '#/kit';
import { type ApprovalInstanceDetail, cancelApproval } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';
import { operationsOf } from './operations';

type Props = {
  detail: ApprovalInstanceDetail;
  instanceId: Id;
  taskId: Id;
  type: number;
};

/** The buttons of an application: its applicant can withdraw it, its approver can decide on it. */
export function OperationBar({ detail, instanceId, taskId, type }: Props) {
  const { replace } = useNavigation<Navigation<'WorkflowStack'>>();
  const { cancel, refuse, agree, isSignature, nodeType } = operationsOf(detail, { taskId, type });
  const withdrawal = useAction(() => cancelApproval(taskId), {
    confirms: { title: '提示', content: '是否确认撤回该审批申请？' },
    success: '撤回成功',
    closes: true,
    closeAfter: 500,
  });

  if (!cancel && !refuse && !agree) return null;
  return (
    <BottomBar>
      {cancel && <Button type="secondary" size="large" title={cancel} onPress={withdrawal.run} />}
      {refuse && (
        <Button
          type="secondary"
          size="large"
          title={refuse}
          onPress={() => replace('ApprovalScreen', { instanceId, taskId, type: 'reject' })}
        />
      )}
      {agree && (
        <Button
          size="large"
          title={agree}
          onPress={() => replace('ApprovalScreen', { instanceId, taskId, type: 'agree', isSignature, nodeType })}
        />
      )}
    </BottomBar>
  );
}
