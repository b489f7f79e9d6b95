import { DesignPage } from '#/components/designedForms/DesignPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

type Params = { modelId: Id; templateId: Id };

/** Edits the approval model `modelId`; without it, creates a new one, from a template or blank. */
export function ApprovalDesignScreen({ route, navigation }: ScreenProps<'WorkflowStack', Params>) {
  return (
    <DesignPage
      link={linkOf(route.params)}
      unsaved="审批可能尚未发布"
      goHome={() => navigation.popTo('HomeTabStack')}
      onMessage={({ goBack, from }) => {
        if (goBack !== 2) return;
        const origin = from === 'template' ? 'template' : 'newBuild';
        reportUMeng(`examination_manage_build_${origin}_publish`);
      }}
    />
  );
}

function linkOf({ modelId, templateId }: Partial<Params> = {}) {
  if (modelId) return webUrl`/workflow/create?modelId=${modelId}`;
  return templateId ? webUrl`/workflow/create?templateId=${templateId}` : webUrl`/workflow/create`;
}
