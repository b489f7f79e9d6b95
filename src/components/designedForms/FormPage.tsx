import { type ComponentProps, useRef } from 'react';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { KeyboardArea } from '#/kit';

type Props = Pick<ComponentProps<typeof HostedPage>, 'link' | 'onMessage' | 'unsaved' | 'objection' | 'onRetry'>;

/** A form on the mobile site, to be filled in or looked at. The page waits for a word from the app. */
export function FormPage({ onMessage, ...options }: Props) {
  const page = useRef<HostedPageHandle>(null);
  const hear = (message: Record<string, unknown>) => {
    if (message.loaded) page.current?.post({});
    onMessage?.(message);
  };
  return (
    <KeyboardArea>
      <HostedPage ref={page} token="address" onMessage={hear} {...options} />
    </KeyboardArea>
  );
}
