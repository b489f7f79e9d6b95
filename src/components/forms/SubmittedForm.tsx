import type { ReactNode } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { useReturn } from '#/components/navigation/useReturn';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import type { RequestState } from '#/components/requests/useRequest';
import { Button } from '#/kit';

type Props<Detail> = {
  /** The page that shows it. */
  link: string;
  request: RequestState<Detail>;
  /** The bar with what the user may do with it. */
  children: (detail: Detail) => ReactNode;
};

/** A form or an application that was handed in, as the mobile site shows it. */
export function SubmittedForm<Detail>({ link, request, children }: Props<Detail>) {
  const { data, refusal, isLoading, hasFailed, reload } = request;
  useReturn(reload);
  const page = usePage();
  return (
    <Container>
      <HostedPage link={link} token="address" objection={refusal} onMessage={({ goBack }) => goBack && page.close()} />
      {data !== undefined && children(data)}
      {data === undefined && hasFailed && refusal === undefined && (
        <BottomBar>
          <Button type="secondary" size="large" title="操作加载失败，点击重试" loading={isLoading} onPress={reload} />
        </BottomBar>
      )}
    </Container>
  );
}
