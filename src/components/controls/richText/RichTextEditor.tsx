import { useEffect, useRef, useState } from 'react';
import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import { HostedPage, type HostedPageHandle } from '#/components/page/HostedPage';
import { toast } from '#/kit';
import { webUrl } from '#/services/serviceAddresses';
import { type MediaRequest, refusalOf } from './mediaLimits';

type Props = {
  /** The HTML to edit. The page gets it when it has loaded, and again after each reload. */
  value: string;
  /** Called with the whole text after each change, but not when the text becomes empty. */
  onChange: (html: string) => void;
  /** The heading above the text. */
  title?: string;
  /** Uploads the pictures and videos. It belongs to the screen, which must wait for the uploads before it sends the text. */
  media: ReturnType<typeof useUploadFile>;
};

/** An editor for a text with pictures and videos: a page of the mobile site, for which the app picks and uploads the files. */
export function RichTextEditor({ value, onChange, title, media }: Props) {
  const page = useRef<HostedPageHandle>(null);
  const hasText = useRef(false); // before the page has got the text, it posts an empty one of its own

  // The page can't be reached while another screen covers this one: files uploaded meanwhile are inserted afterwards.
  const [pendingFiles, setPendingFiles] = useState<object[]>([]);
  useEffect(() => {
    for (const file of pendingFiles) page.current?.post(file);
    if (pendingFiles.length > 0) setPendingFiles([]);
  }, [pendingFiles]);
  const insert = (file: object) => setPendingFiles((before) => [...before, file]);

  const pick = (action: MediaRequest, html: string) => {
    const refusal = refusalOf(action, html);
    if (refusal) toast.middle(refusal);
    else if (action === 'imageUpload') void media.handleImagePicker(1, ({ url }) => insert({ imageUrl: url }), true);
    else void media.handleVideoPicker(({ url }) => insert({ videoUrl: url }));
  };
  const handleMessage = ({ loaded, data, action }: Record<string, unknown>) => {
    const newHtml = hasText.current && typeof data === 'string' ? data : '';
    if (loaded === true) {
      page.current?.post({ title, htmlContent: value });
      hasText.current = true;
    }
    if (newHtml) onChange(newHtml);
    if (action === 'imageUpload' || action === 'videoUpload') pick(action, newHtml || value);
  };
  const handleRetry = () => {
    hasText.current = false;
  };
  return (
    <HostedPage
      ref={page}
      link={webUrl`/notice/editor`}
      isFilled
      onMessage={handleMessage}
      onRetry={handleRetry}
      isEditor
    />
  );
}
