import { useEffect, useRef, useState } from 'react';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { webUrl } from '#/services/serviceAddresses';
import type { NoticePreviewMessage } from './pageMessages';

type Props = {
  /** What the page shows; each change of it reaches the page. */
  message?: NoticePreviewMessage;
  /** A link notice shows its own page in place of the notices' page. */
  link?: string;
  /** Hears whether it can be read: not before the page has been told what it shows. */
  onReadable?: (isReadable: boolean) => void;
};

/** A notice as its readers see it. */
export function NoticePage({ message, link, onReadable }: Props) {
  const page = useRef<HostedPageHandle>(null);
  /** What the page has been told since it loaded last; nothing before that. */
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
