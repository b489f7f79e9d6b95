import type { ScreenProps } from '#/components/navigation/routes';
import { HostedPage } from '#/components/page/HostedPage';
import { Sideways } from '#/components/page/Sideways';
import { useAction } from '#/components/requests/useAction';
import { noticeSignReport } from '#/screens/notice/requests/notices';
import { type Id, webUrl } from '#/services/serviceAddresses';

/** Signing a notice by hand: the page stores the picture and tells its address. A new signature replaces the old one. */
export function SignatureScreen({ route }: ScreenProps<'NoticeStack', { noticeId: Id }>) {
  const { noticeId = '' } = route.params ?? {};
  const signing = useAction((signUrl: string) => noticeSignReport(noticeId, { noticeId, signUrl }), {
    success: '提交成功',
    closes: true,
  });
  const hear = ({ url }: Record<string, unknown>) => {
    if (typeof url === 'string' && url) void signing.run(url);
  };
  return (
    <Sideways>
      <HostedPage link={webUrl`/notice/signature`} token="header" onMessage={hear} />
    </Sideways>
  );
}
