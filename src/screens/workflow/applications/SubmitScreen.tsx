import { useEffect, useRef } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { Analytics } from '#/services/analytics/Analytics';
import { reportUMeng } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';

/** Filling in an application. The page hands it in by itself. */
export function SubmitScreen({ route, navigation }: ScreenProps<'WorkflowStack', { modelId: Id; title: string }>) {
  const { modelId = '', title } = route.params ?? {};
  const page = useRef<HostedPageHandle>(null);
  useTitle(title);
  useEffect(() => Analytics.track('examination_initiateDetails'), []);

  const hear = ({ loaded, goBack }: Record<string, unknown>) => {
    if (loaded) page.current?.post({});
    if (!goBack) return;
    navigation.popTo('HomeTabStack', { screen: 'ApprovalCenterScreen', params: { activeTab: 3 } });
    reportUMeng('examination_initiate_details_submit');
  };
  return (
    <Container>
      <HostedPage ref={page} link={webUrl`/workflow/submit?modelId=${modelId}`} token="address" onMessage={hear} />
    </Container>
  );
}
