import type { ReactNode } from 'react';
import { BottomBar } from '#/components/page/BottomBar';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { Button, KeyboardScrollView } from '#/kit';
import { px } from '#/theme';

type Props = {
  review: { record: RequestState<unknown>; submit: () => void; reject: () => void; isBusy: boolean };
  children: ReactNode;
};

/** The page of an application. The buttons to admit or reject appear only once it has loaded. */
export function ReviewPage({ review: { record, submit, reject, isBusy }, children }: Props) {
  return (
    <Loaded request={record}>
      {() => (
        <>
          <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(16) }}>{children}</KeyboardScrollView>
          <BottomBar>
            <Button size="large" type="secondary" title="审核不通过" onPress={reject} />
            <Button size="large" title="同意入园" loading={isBusy} onPress={submit} />
          </BottomBar>
        </>
      )}
    </Loaded>
  );
}
