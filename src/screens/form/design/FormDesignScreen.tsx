import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { Analytics } from '#/services/analytics/Analytics';
import { type Id, webUrl } from '#/services/serviceAddresses';

type Params = { instanceId: Id; templateId: Id };

/** Designs a form: the one that is named, else a new one, from a template or blank. */
export function FormDesignScreen({ route, navigation }: ScreenProps<'FormStack', Params>) {
  const page = usePage();
  // The page says how many screens to go back: to the one that opened it, or past that to the forms of the school.
  const hear = ({ goBack }: Record<string, unknown>) => {
    if (goBack === 1) page.close();
    if (goBack === 2) page.close(() => navigation.popTo('HomeTabStack'));
    Analytics.track('ledger_create_success');
  };
  return (
    <Container hasHeader={false}>
      <HostedPage
        link={linkOf(route.params)}
        token="address"
        hasOwnHeader
        cached
        unsaved="台账尚未发布"
        onMessage={hear}
      />
    </Container>
  );
}

function linkOf({ instanceId, templateId }: Partial<Params> = {}) {
  if (instanceId) return webUrl`/form/create?instanceId=${instanceId}`;
  return templateId ? webUrl`/form/create?templateId=${templateId}` : webUrl`/form/create`;
}
