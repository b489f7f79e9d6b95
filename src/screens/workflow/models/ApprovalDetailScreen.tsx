import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DesignedForm } from '#/components/designedForms/DesignedForm';
import { useDesign } from '#/components/designedForms/useDesign';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { deleteApproval, disableApproval, enableApproval, getApproval } from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

type Params = { modelId: Id; status: number };

/** The preview of an approval that the school has designed, with buttons to edit, switch off or delete it. */
export function ApprovalDetailScreen({ route, navigation }: ScreenProps<'WorkflowStack', Params>) {
  const { modelId = '' } = route.params ?? {};
  const { design, ...state } = useDesign(getApproval, [], {
    isShown: (model) => String(model.modelId) === String(modelId),
    initial: route.params,
  });
  useFocusEffect(useCallback(() => reportUMeng('examination_initiate_details'), []));
  return (
    <Container>
      <DesignedForm
        link={webUrl`/workflow/preview?modelId=${modelId}`}
        status={design.status}
        {...state}
        edit={() => navigation.navigate('ApprovalDesignScreen', { modelId })}
        enable={() => enableApproval(modelId)}
        disable={() => disableApproval(modelId)}
        remove={() => deleteApproval(modelId)}
      />
    </Container>
  );
}
