import { useEffect, useRef, useState } from 'react';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { webUrl } from '#/services/serviceAddresses';
import type { NoticePreviewMessage } from './pageMessages';

type Props = {
  /** The content of the page; each change is sent to the page. */
  message?: NoticePreviewMessage;
  /** The URL of a notice that is a link: it is shown instead of the page for notices. */
  link?: string;
  /** Called with true once the page has loaded, and with false when it fails or is reloaded. */
  onReadable?: (isReadable: boolean) => void;
};

/** A notice as its readers see it. */
export function NoticePage({ message, link, onReadable }: Props) {
  const page = useRef<HostedPageHandle>(null);
  /** The message that the page has got since its last load; undefined until it has loaded once. */
  const [sentMessage, setSentMessage] = useState<NoticePreviewMessage>();

  useEffect(() => {
    if (!sentMessage || !message) return;
    const changes = Object.entries(message).filter(
      ([key, value]) => sentMessage[key as keyof NoticePreviewMessage] !== value,
    );
    if (changes.length === 0) return;
    page.current?.post(Object.fromEntries(changes));
    setSentMessage(message);
  }, [sentMessage, message]);

  const onMessage = ({ loaded }: Record<string, unknown>) => {
    if (loaded !== true) return;
    setSentMessage({});
    onReadable?.(true);
  };

  return (
    <HostedPage
      ref={page}
      link={link ?? webUrl`/notice/preview`}
      isFilled={link === undefined}
      onMessage={onMessage}
      onFail={() => onReadable?.(false)}
      onRetry={() => onReadable?.(false)}
    />
  );
}
