import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

/** Designs an approval: the model that is named, else a new one, from a template or blank. */
export function ApprovalDesignScreen({
  route,
  navigation,
}: ScreenProps<'WorkflowStack', { modelId: Id; templateId: Id }>) {
  const page = usePage();
  // 1: the page has been left; 2: the approval has been published.
  const hear = ({ goBack, from }: Record<string, unknown>) => {
    if (goBack === 1) page.close();
    if (goBack !== 2) return;
    page.close(() => navigation.popTo('HomeTabStack'));
    reportUMeng(
      from === 'template' ? 'examination_manage_build_template_publish' : 'examination_manage_build_newBuild_publish',
    );
  };
  return (
    <Container hasHeader={false}>
      <HostedPage
        link={linkOf(route.params)}
        token="address"
        hasOwnHeader
        cached
        unsaved="审批尚未发布"
        onMessage={hear}
      />
    </Container>
  );
}

function linkOf({ modelId, templateId }: { modelId?: Id; templateId?: Id } = {}) {
  if (modelId) return webUrl`/workflow/create?modelId=${modelId}`;
  return templateId ? webUrl`/workflow/create?templateId=${templateId}` : webUrl`/workflow/create`;
}
