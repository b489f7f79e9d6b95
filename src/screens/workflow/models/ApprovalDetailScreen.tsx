import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FormPage } from '#/components/forms/FormPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { useReturn } from '#/components/navigation/useReturn';
import { Container } from '#/components/page/Container';
import { DesignBar } from '#/components/page/DesignBar';
import { deleteApproval, disableApproval, enableApproval } from '#/screens/workflow/requests/models';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

/** Shows what an approval of the school's own asks, to be changed, switched off or deleted. `status` 1: it is in use. */
export function ApprovalDetailScreen({
  route,
  navigation,
}: ScreenProps<'WorkflowStack', { modelId: Id; status: number }>) {
  const { modelId = '', status } = route.params ?? {};
  const [isEnabled, setIsEnabled] = useState(status === 1);
  useFocusEffect(useCallback(() => reportUMeng('examination_initiate_details'), []));
  // The designer may have changed it.
  const [visit, setVisit] = useState(0);
  useReturn(() => setVisit(visit + 1));

  return (
    <Container>
      <FormPage key={visit} link={webUrl`/workflow/preview?modelId=${modelId}`} />
      <DesignBar
        isEnabled={isEnabled}
        onSwitched={setIsEnabled}
        edit={() => navigation.navigate('ApprovalDesignScreen', { modelId })}
        enable={() => enableApproval(modelId)}
        disable={() => disableApproval(modelId)}
        remove={() => deleteApproval(modelId)}
      />
    </Container>
  );
}
