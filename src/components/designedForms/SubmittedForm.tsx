import { type ReactNode, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { Loaded } from '#/components/requests/Loaded';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { RequestState } from '#/components/requests/useRequest';
import { Button } from '#/kit';

type Props<Detail> = {
  /** The address of the page that shows the form. */
  link: string;
  request: RequestState<Detail>;
  /** Renders the bar with what the user may do with the form. */
  children: (detail: Detail) => ReactNode;
};

/** A submitted form or application, as the mobile site shows it. */
export function SubmittedForm<Detail>({ link, request, children }: Props<Detail>) {
  const { data, refusal, isLoading, hasFailed, reload } = request;
  // Reloads the page when the form has changed, for example because somebody has approved it.
  // The first answer changes nothing: the page hasn't waited for it, and may have failed already.
  const [shown, setShown] = useState<{ data?: Detail; version: number; hasPageFailed?: boolean }>({ version: 0 });
  if (!isLoading && data !== undefined && data !== shown.data) {
    setShown(shown.data === undefined ? { ...shown, data } : { data, version: shown.version + 1 });
  }
  const page = usePage();
  const answers = useAnswerCache();
  const retry = () => void answers.retry(reload);
  return (
    <Container>
      {refusal === undefined ? (
        <HostedPage
          key={shown.version}
          link={link}
          token="address"
          onFail={() => setShown((before) => ({ ...before, hasPageFailed: true }))}
          onRetry={() => {
            setShown((before) => ({ ...before, hasPageFailed: false }));
            retry();
          }}
          onMessage={({ goBack }) => goBack && page.close()}
        />
      ) : (
        <Loaded request={request}>{children}</Loaded>
      )}
      {/* Hidden after a failed reload, because the data may be stale, and if the page failed: nobody has read the form. */}
      {data !== undefined && !hasFailed && !shown.hasPageFailed && children(data)}
      {hasFailed && refusal === undefined && (
        <BottomBar>
          <Button type="secondary" size="large" title="操作加载失败，点击重试" loading={isLoading} onPress={retry} />
        </BottomBar>
      )}
    </Container>
  );
}
