import { useEffect, useRef, useState } from 'react';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { webUrl } from '#/services/serviceAddresses';
import type { NoticePreviewMessage } from './pageMessages';

type Props = {
  /** What the page shows; each change of it reaches the page. */
  message?: NoticePreviewMessage;
  /** A link notice shows its own page in place of the notices' page. */
  link?: string;
  /** Hears whether it can be read: false where the page can't be loaded. */
  onReadable?: (isReadable: boolean) => void;
};

/** A notice as its readers see it. */
export function NoticePage({ message, link = webUrl`/notice/preview`, onReadable }: Props) {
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

  return (
    <HostedPage
      ref={page}
      link={link}
      onMessage={({ loaded }) => loaded === true && setTold({})}
      onFail={() => onReadable?.(false)}
      onRetry={() => onReadable?.(true)}
    />
  );
}
