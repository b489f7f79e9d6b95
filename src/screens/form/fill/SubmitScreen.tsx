import { useEffect, useEffectEvent } from 'react';
import { FormPage } from '#/components/designedForms/FormPage';
import type { ScreenProps } from '#/components/navigation/routes';
import { useInFront } from '#/components/navigation/useInFront';
import { usePage } from '#/components/navigation/usePage';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { ErrorBlock, NO_DATA } from '#/kit';
import { type FormInfo, type FormSubmitStatus, getFormInfo, getSubmitStatus } from '#/screens/form/requests';
import { Analytics } from '#/services/analytics/Analytics';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';

/** Fills in a form, or changes a submission, on a web page; the web page sends it by itself. */
export function SubmitScreen({ route, navigation }: ScreenProps<'FormStack', { instanceId: Id; submitId: Id }>) {
  const { instanceId = '', submitId = '' } = route.params ?? {};
  const hasId = instanceId !== '';
  const isNew = hasId && submitId === '';
  const info = useRequest(getFormInfo, [instanceId], { when: hasId });
  const status = useRequest(getSubmitStatus, [instanceId], { when: isNew });
  const reload = () => {
    if (hasId) void info.reload();
    if (isNew) void status.reload();
  };
  useTitle(info.data?.instanceName);
  const page = usePage();
  useEffect(() => Analytics.track('ledger_detailsPage'), []);

  // Waits for fresh answers: a cached one may be from before the school allowed to submit the form again.
  const isDone = !info.isLoading && !status.isLoading && info.data?.isRepeat === 0 && status.data?.isSubmit === 1;
  const showSubmission = useEffectEvent(() =>
    page.close(() => navigation.replace('SubmitSuccessScreen', { instanceId })),
  );
  const isInFront = useInFront();
  useEffect(() => {
    if (isDone && isInFront) showSubmission();
  }, [isDone, isInFront]);

  const onMessage = ({ goBack }: Record<string, unknown>) => {
    // If a scanned code has opened the form, the list replaces it: the user can't go back to it and submit it again.
    if (goBack) page.close(() => navigation.popTo('HomeTabStack', { screen: 'SubmitListScreen' }));
    Analytics.track('ledger_ListSubmitted_submit');
  };
  // The form may have been deleted while its printed code is still in use.
  const refusal = info.refusal === '' ? NO_DATA : info.refusal;
  const blockedMessage = useBlockedMessage(info.data, status.data) ?? refusal;
  // Only before the first answer. Later, the message covers the form, so that the user's input isn't lost.
  const isRefusedAtOnce = refusal !== undefined && info.answeredAt === 0;
  if (isRefusedAtOnce) {
    return (
      <Container>
        <ErrorBlock text={refusal} onRetry={reload} />
      </Container>
    );
  }
  return (
    <Container>
      <FormPage
        link={webUrl`/form/submit?instanceId=${instanceId}&submitId=${submitId}`}
        unsaved={refusal === undefined ? '台账可能尚未提交' : undefined}
        blockedMessage={blockedMessage}
        onRetry={reload}
        onMessage={onMessage}
      />
    </Container>
  );
}

/** Returns why the form can't be filled in now, or undefined if it can. */
function useBlockedMessage(info?: FormInfo, status?: FormSubmitStatus) {
  const { endTime = 0 } = info ?? {};
  const isExpired = useTime((now) => endTime > 0 && now > endTime * 1000);
  if (status?.isSubmit === -1) return '当前无需提交';
  if (isExpired) return '当前表单已过期';
  return info?.status === 0 ? '当前表单已停用' : undefined;
}
