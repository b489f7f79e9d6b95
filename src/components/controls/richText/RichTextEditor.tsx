import { useEffect, useRef, useState } from 'react';
import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { toast } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { type MediaRequest, refusalOf } from './mediaLimits';

type Props = {
  /** The HTML that the page starts with, and gets again whenever it has to load anew. */
  value: string;
  /** Hears the whole text after each change, but not that it was emptied. */
  onChange: (html: string) => void;
  /** What the text stands under. */
  title?: string;
  /** Stores what is inserted. It is the screen's, which has to wait for it before it sends the text. */
  media: ReturnType<typeof useUploadFile>;
};

/** Writes a text with pictures and videos, on a page of the mobile site; what is inserted is picked and stored here. */
export function RichTextEditor({ value, onChange, title, media }: Props) {
  const page = useRef<HostedPageHandle>(null);
  const hasText = useRef(false); // what the page says before it has been given the text is its own blank

  // The page can't be reached while another screen covers this one: what is stored meanwhile goes in afterwards.
  const [stored, setStored] = useState<object[]>([]);
  useEffect(() => {
    for (const medium of stored) page.current?.post(medium);
    if (stored.length > 0) setStored([]);
  }, [stored]);
  const insert = (medium: object) => setStored((before) => [...before, medium]);

  const pick = (action: MediaRequest, html: string) => {
    const refusal = refusalOf(action, html);
    if (refusal) toast.middle(refusal);
    else if (action === 'imageUpload') void media.handleImagePicker(1, ({ url }) => insert({ imageUrl: url }), true);
    else void media.handleVideoPicker(({ url }) => insert({ videoUrl: url }));
  };
  const hear = ({ loaded, data, action }: Record<string, unknown>) => {
    const changed = hasText.current && typeof data === 'string' ? data : '';
    if (loaded === true) {
      page.current?.post({ title, htmlContent: value });
      hasText.current = true;
    }
    if (changed) onChange(changed);
    if (action === 'imageUpload' || action === 'videoUpload') pick(action, changed || value);
  };
  const startAnew = () => {
    hasText.current = false;
  };
  return <HostedPage ref={page} link={webUrl`/notice/editor`} isFilled onMessage={hear} onRetry={startAnew} isEditor />;
}
