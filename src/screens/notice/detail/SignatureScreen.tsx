import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { Landscape } from '#/components/page/Landscape';
import { checkUnchanged } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { noticeDetail, noticeSignReport } from '#/screens/notice/requests/notices';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { textOf } from './textOf';

/** `signedText`: what the user has read and now signs. */
type Params = { noticeId: Id; signedText: ReturnType<typeof textOf> };

/** Signs a notice by hand. The web page uploads the signature and posts its URL. A new signature replaces the old one. */
export function SignatureScreen({ route }: ScreenProps<'NoticeStack', Params>) {
  const { noticeId = '', signedText } = route.params ?? {};
  const page = usePage();
  const { fetchAnswer } = useAnswerCache();
  const sign = async (signUrl: string) => {
    if (signedText)
      await checkUnchanged(
        { data: signedText, reload: async () => textOf(await fetchAnswer(noticeDetail, noticeId)) },
        textOf,
      );
    await noticeSignReport(noticeId, { noticeId, signUrl });
  };
  const signing = useAction(sign, { success: '提交成功', closes: true });

  const onMessage = async ({ url }: Record<string, unknown>) => {
    if (typeof url !== 'string' || !url) return;
    // After a refusal, goes back to the notice, which shows its current text if it still exists.
    if ((await signing.run(url)) === undefined) page.close();
  };
  return (
    <Container>
      <Landscape>
        <HostedPage link={webUrl`/notice/signature`} token="header" onMessage={onMessage} />
      </Landscape>
    </Container>
  );
}
