import type { ReactNode } from 'react';
import { BottomBar } from '#/components/page/BottomBar';
import { Button } from '#/kit';
import type { RequestState } from './useRequest';

type Props<Answer> = { request: RequestState<Answer>; children: (answer: Answer) => ReactNode };

/** The bar under a hosted page, where an answer decides what can be done. After a failure it offers to try again. */
export function LoadedBar<Answer>({ request, children }: Props<Answer>) {
  const { data, isLoading, hasFailed, reload } = request;
  if (data !== undefined) return children(data);
  if (!hasFailed) return null;
  return (
    <BottomBar>
      <Button type="secondary" size="large" title="操作加载失败，点击重试" loading={isLoading} onPress={reload} />
    </BottomBar>
  );
}
