import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DesignedForm } from '#/components/forms/DesignedForm';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import {
  type ApprovalModel,
  deleteApproval,
  disableApproval,
  enableApproval,
  getApproval,
} from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

type Params = { modelId: Id; status: number };

/** Shows what an approval of the school's own asks, to be changed, switched off or deleted. */
export function ApprovalDetailScreen({ route, navigation }: ScreenProps<'WorkflowStack', Params>) {
  const { modelId = '' } = route.params ?? {};
  // Colleagues switch it as well, and only the list of all says how it stands.
  const models = useRequest(getApproval, []);
  useReturn(models.reload);
  const isShown = (model: ApprovalModel) => String(model.modelId) === String(modelId);
  const { status } = models.data?.find(isShown) ?? { ...route.params };
  const takeOver = (status: 0 | 1) => {
    navigation.setParams({ status });
    models.correct((all) => all.map((model) => (isShown(model) ? { ...model, status } : model)));
  };
  useFocusEffect(useCallback(() => reportUMeng('examination_initiate_details'), []));
  return (
    <Container>
      <DesignedForm
        link={webUrl`/workflow/preview?modelId=${modelId}`}
        status={status}
        onSwitched={takeOver}
        edit={() => navigation.navigate('ApprovalDesignScreen', { modelId })}
        enable={() => enableApproval(modelId)}
        disable={() => disableApproval(modelId)}
        remove={() => deleteApproval(modelId)}
      />
    </Container>
  );
}
