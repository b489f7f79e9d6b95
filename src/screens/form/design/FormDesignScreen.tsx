import { DesignPage } from '#/components/designedForms/DesignPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { Analytics } from '#/services/analytics/Analytics';
import { type Id, webUrl } from '#/services/serviceAddresses';

type Params = { instanceId: Id; templateId: Id };

/** Edits the form `instanceId`; without it, creates a new form, from a template or blank. */
export function FormDesignScreen({ route, navigation }: ScreenProps<'FormStack', Params>) {
  return (
    <DesignPage
      link={linkOf(route.params)}
      unsaved="台账可能尚未发布"
      goHome={() => navigation.popTo('HomeTabStack')}
      onMessage={() => Analytics.track('ledger_create_success')}
    />
  );
}

function linkOf({ instanceId, templateId }: Partial<Params> = {}) {
  if (instanceId) return webUrl`/form/create?instanceId=${instanceId}`;
  return templateId ? webUrl`/form/create?templateId=${templateId}` : webUrl`/form/create`;
}
