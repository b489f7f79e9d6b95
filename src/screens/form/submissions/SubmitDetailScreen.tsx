import { StyleSheet, View } from 'react-native';
import { SubmittedForm } from '#/components/designedForms/SubmittedForm';
import type { ScreenProps } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { deletion, useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button } from '#/kit';
import { cancelSubmit, getSubmitDetail } from '#/screens/form/requests';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { PdfButton } from './PdfButton';

type Params = {
  instanceId: Id;
  submitId: Id;
  /** Hides the buttons to delete and edit the submission. */
  isPreview: boolean;
};

/** One submission of a form. */
export function SubmitDetailScreen({ route, navigation }: ScreenProps<'FormStack', Params>) {
  const { instanceId = '', submitId = '', isPreview = false } = route.params ?? {};
  const detail = useRequest(getSubmitDetail, [submitId], { when: submitId !== '' });
  const removal = useAction(() => cancelSubmit(submitId), {
    confirms: deletion,
    success: '删除成功',
    closes: true,
    closeAfter: 500,
  });
  const edit = () => navigation.replace('SubmitScreen', { instanceId, submitId });

  return (
    <SubmittedForm link={webUrl`/form/detail?instanceId=${instanceId}&submitId=${submitId}`} request={detail}>
      {() => (
        <BottomBar>
          <View style={styles.buttons}>
            {!isPreview && (
              <Button
                type="secondary"
                title="删除本次提交"
                width={px(120)}
                loading={removal.isBusy}
                onPress={removal.run}
              />
            )}
            {!isPreview && <Button type="secondary" title="编辑" width={px(80)} onPress={edit} />}
            <PdfButton submitId={submitId} />
          </View>
        </BottomBar>
      )}
    </SubmittedForm>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', justifyContent: 'space-evenly' } });
