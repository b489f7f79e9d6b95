import { useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { HostedPage } from '#/components/page/HostedPage';
import { confirm, KeyboardArea } from '#/kit';
import { type Id, webUrl } from '#/services/serviceAddresses';

/** Sets who approves a business process, and on which conditions. The web page says whether it has unsaved changes. */
export function BusinessProcessScreen({ route }: ScreenProps<'WorkflowStack', { modelId: Id }>) {
  const { modelId = '' } = route.params ?? {};
  const [isChanged, setIsChanged] = useState(false);
  useUnsavedChanges(isChanged, (signal) =>
    confirm({ title: '确认离开？', content: '当前修改尚未保存，离开后将丢失。', signal }),
  );
  const onMessage = ({ businessProcessDirty }: Record<string, unknown>) => {
    if (typeof businessProcessDirty === 'boolean') setIsChanged(businessProcessDirty);
  };
  return (
    <Container>
      <KeyboardArea>
        <HostedPage
          link={webUrl`/workflow/business-process?modelId=${modelId}`}
          token="address"
          failure="业务流程页面加载失败"
          onMessage={onMessage}
        />
      </KeyboardArea>
    </Container>
  );
}
