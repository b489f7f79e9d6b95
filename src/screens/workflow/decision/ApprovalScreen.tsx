import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import type { ScreenProps } from '#/components/navigation/routes';
import { useInFront } from '#/components/navigation/useInFront';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { Button, confirm, KeyboardScrollView, Text, TextArea } from '#/kit';
import { operationsOf } from '#/screens/workflow/applications/operations';
import { approvalLists } from '#/screens/workflow/list/approvalItem';
import { agreeApproval, getApprovalDetail, rejectApproval } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { ApprovalAttachments } from './ApprovalAttachments';
import { bodyOf, emptyDecision } from './decision';
import { SignatureField } from './SignatureField';

type Params = {
  instanceId: Id;
  taskId: Id;
  type: 'agree' | 'reject';
  /** Agreeing needs a signature by hand. */
  isSignature: boolean;
  /** "TASK": it is to be handled, not only approved. */
  nodeType: string;
};

/** Where an approver agrees to an application or refuses it, with a comment, attachments and a signature. */
export function ApprovalScreen({ route, navigation }: ScreenProps<'WorkflowStack', Params>) {
  const { instanceId = '', taskId = '', type, isSignature, nodeType } = route.params ?? {};
  const action = nodeType === 'TASK' ? '办理' : '审批';
  useTitle(type !== 'agree' ? '拒绝' : nodeType === 'TASK' ? '办理' : '同意');

  const page = usePage();
  const detail = useRequest(getApprovalDetail, [instanceId, taskId], { when: instanceId !== '' });
  const showApplication = () =>
    navigation.replace('SubmitDetailScreen', { instanceId, taskId, type: approvalLists.done });
  // The application may have been withdrawn or decided meanwhile, even by an attempt whose answer was lost: then leave.
  const { agree, refuse } = detail.data ? operationsOf(detail.data, { taskId, type: approvalLists.toDo }) : {};
  const isDecided = detail.data !== undefined && !agree && !refuse;

  const upload = useUploadFile({ module: 'workflow' });
  const { form, change, submit, isBusy } = useRecordForm({
    empty: emptyDecision,
    save: (decision) => (type === 'agree' ? agreeApproval : rejectApproval)(bodyOf(decision, taskId)),
    unsaved: '审批尚未提交',
    isUploading: upload.isUploading,
    success: '操作成功',
    creates: false, // sending it twice is harmless: an application is decided only once
    closes: showApplication,
  });
  const leave = useEffectEvent(() => page.close(showApplication));
  const isInFront = useInFront();
  useEffect(() => {
    if (isDecided && !isBusy && isInFront) leave();
  }, [isDecided, isBusy, isInFront]);
  const [isScrolling, setIsScrolling] = useState(true);

  const { pending, isIncomplete } = form.signature;
  const send = async () => {
    if (!isIncomplete || (await confirm(incompleteSignature))) submit();
  };

  return (
    <Container>
      <KeyboardScrollView scrollEnabled={isScrolling} contentContainerStyle={styles.page}>
        <View style={styles.opinion}>
          <Text variant="h2">{action}意见</Text>
          <TextArea
            value={form.comment}
            onChangeText={(comment) => change({ comment })}
            placeholder={`请输入${action}意见(非必填)`}
            maxLength={500}
            counter
            boxed
          />
        </View>
        <ApprovalAttachments {...form} upload={upload} change={change} />
        {isSignature && (
          <SignatureField
            signature={form.signature}
            change={(edit) => change(({ signature }) => ({ signature: edit(signature) }))}
            onScrollable={setIsScrolling}
          />
        )}
      </KeyboardScrollView>
      <BottomBar>
        <Button size="large" title="提交" loading={isBusy || upload.isUploading || pending > 0} onPress={send} />
      </BottomBar>
    </Container>
  );
}

const incompleteSignature = {
  title: '提示',
  content: '签名可能没有保存完整，仍要提交吗？',
  confirmText: '提交',
  cancelText: '重新签名',
};

const styles = StyleSheet.create({
  page: { gap: px(16), paddingVertical: px(16) },
  opinion: { gap: px(8), marginHorizontal: px(16) },
});
