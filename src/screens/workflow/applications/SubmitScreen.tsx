import { useEffect } from 'react';
import { FormPage } from '#/components/designedForms/FormPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { getMyApproval } from '#/screens/workflow/requests/models';
import { Analytics } from '#/services/analytics/Analytics';
import { reportUMeng } from '#/services/host';
import { quiet } from '#/services/question';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { type Guess, readName } from '#/utils/links';

/** `title` is the model's name. */
type Params = { modelId: Id; title: string | Guess };

const quietModels = quiet(getMyApproval);

/** Fills in an application on a web page, which sends it by itself. */
export function SubmitScreen({ route, navigation }: ScreenProps<'WorkflowStack', Params>) {
  const { modelId = '', title } = route.params ?? {};
  const { known, guess } = readName(title);
  const models = useRequest(quietModels, [], { when: !known }).data?.flatMap(({ items }) => items);
  useTitle(known || models?.find((model) => String(model.modelId) === String(modelId))?.modelName || guess);
  const page = usePage();
  useEffect(() => Analytics.track('examination_initiateDetails'), []);

  const onMessage = ({ goBack }: Record<string, unknown>) => {
    if (!goBack) return;
    page.close(() => navigation.popTo('HomeTabStack', { screen: 'ApprovalCenterScreen', params: { activeTab: 3 } }));
    reportUMeng('examination_initiate_details_submit');
  };
  return (
    <Container>
      <FormPage link={webUrl`/workflow/submit?modelId=${modelId}`} unsaved="申请可能尚未提交" onMessage={onMessage} />
    </Container>
  );
}
