import { type ComponentProps, useRef } from 'react';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { KeyboardArea } from '#/kit';

type Props = Pick<ComponentProps<typeof HostedPage>, 'link' | 'onMessage' | 'unsaved' | 'blockedMessage' | 'onRetry'>;

/** A form on the mobile site, to fill in or to read. Once it has loaded, the page waits for a message from the app. */
export function FormPage({ onMessage, ...options }: Props) {
  const page = useRef<HostedPageHandle>(null);
  const handleMessage = (message: Record<string, unknown>) => {
    if (message.loaded) page.current?.post({});
    onMessage?.(message);
  };
  return (
    <KeyboardArea>
      <HostedPage ref={page} token="address" onMessage={handleMessage} {...options} />
    </KeyboardArea>
  );
}
