import { type ReactNode, useState } from 'react';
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
  /** The bar with what the user may do with it. `renew` reads the form again. */
  children: (detail: Detail, renew: () => void) => ReactNode;
};

/** A form or an application that was handed in, as the mobile site shows it. */
export function SubmittedForm<Detail>({ link, request, children }: Props<Detail>) {
  const { data, refusal, isLoading, hasFailed, reload } = request;
  // Others may have changed it: the page, too, is then as old as what is read again. Without a connection it stays.
  const [edition, setEdition] = useState(0);
  const renew = async () => {
    if ((await reload()) !== undefined) setEdition((before) => before + 1);
  };
  useReturn(renew);
  const page = usePage();
  return (
    <Container>
      <HostedPage
        key={edition}
        link={link}
        token="address"
        objection={refusal}
        onRetry={reload}
        onMessage={({ goBack }) => goBack && page.close()}
      />
      {data !== undefined && children(data, renew)}
      {data === undefined && hasFailed && refusal === undefined && (
        <BottomBar>
          <Button type="secondary" size="large" title="操作加载失败，点击重试" loading={isLoading} onPress={reload} />
        </BottomBar>
      )}
    </Container>
  );
}
