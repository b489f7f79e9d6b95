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
  /** What has been sent to the page since its last load; undefined before the first one. */
  const [told, setTold] = useState<NoticePreviewMessage>();

  useEffect(() => {
    if (!told || !message) return;
    const news = Object.entries(message).filter(([key, value]) => told[key as keyof NoticePreviewMessage] !== value);
    if (news.length === 0) return;
    page.current?.post(Object.fromEntries(news));
    setTold(message);
  }, [told, message]);

  const hear = ({ loaded }: Record<string, unknown>) => {
    if (loaded !== true) return;
    setTold({});
    onReadable?.(true);
  };

  return (
    <HostedPage
      ref={page}
      link={link ?? webUrl`/notice/preview`}
      isFilled={link === undefined}
      onMessage={hear}
      onFail={() => onReadable?.(false)}
      onRetry={() => onReadable?.(false)}
    />
  );
}
