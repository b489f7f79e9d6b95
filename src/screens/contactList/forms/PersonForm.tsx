import type { ReactNode } from 'react';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { KeyboardScrollView } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  title?: string;
  /** What `useRecordForm` returns. */
  form: { record: RequestState<unknown>; submit: () => void; isBusy: boolean };
  children: ReactNode;
};

/** The form of a child, a parent or a colleague, saved from the header. */
export function PersonForm({ title, form, children }: Props) {
  useTitle(title);
  useHeaderButton('保存', form.submit, { disabled: form.isBusy });
  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={form.record}>
        {() => <KeyboardScrollView contentContainerStyle={{ paddingBottom: px(32) }}>{children}</KeyboardScrollView>}
      </Loaded>
    </Container>
  );
}
