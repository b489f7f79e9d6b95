import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { useAction } from '#/components/requests/useAction';
import { KeyboardArea } from '#/kit';
import { cancelAutoRenewal } from '#/screens/member/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import { webUrl } from '#/services/serviceAddresses';

/** Asks why the user cancels the automatic renewal. Answering and skipping both cancel it. */
export function QuestionnaireScreen({ route }: ScreenProps<'MemberStack', { title: string }>) {
  const { title } = route.params ?? {};
  const page = usePage();
  const { run, isBusy } = useAction(cancelAutoRenewal, {
    success: '取消自动续费成功',
    next: () => Analytics.track('vip_center_managerenew_cancel_click'),
  });
  useTitle(title);
  useHeaderButton(title && '直接跳过', async () => void ((await run()) && page.close()), { disabled: isBusy });

  const onMessage = ({ type }: Record<string, unknown>) => {
    if (type === 'goBackApp') page.close();
    else if (type === 'cancelSurvey') void run(); // the web page sends "goBackApp" when it is done
  };
  return (
    <Container>
      <KeyboardArea>
        <HostedPage link={webUrl`/activity/questionnaire`} onMessage={onMessage} />
      </KeyboardArea>
    </Container>
  );
}
