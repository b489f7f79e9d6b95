import { useLayoutEffect, useRef, useState } from 'react';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { walletStorage } from '#/store/walletStorage';
import type { Kind, WithdrawalAttachments } from './attachments';

const MAX_PICTURES = 4;

/** The documents of a withdrawal, until they are saved. The letter that was uploaded last is there from the start. */
export function useAttachments() {
  const { entrustedLetter, setEntrustedLetter } = walletStorage();
  const [edits, setEdits] = useState<Partial<WithdrawalAttachments>>({});
  const documents: WithdrawalAttachments = { withdrawal: [], bill: [], entrustedLetter, ...edits };
  // An upload can take long: other pictures may have been removed by its end.
  const current = useRef(documents);
  useLayoutEffect(() => {
    current.current = documents;
  });

  const change = (kind: Kind, pictures: readonly string[]) => {
    current.current = { ...current.current, [kind]: pictures };
    setEdits((before) => ({ ...before, [kind]: pictures }));
  };
  const addPicture =
    (kind: Kind) =>
    ({ url }: UploadedFile) => {
      const pictures = [...current.current[kind], url];
      change(kind, pictures);
      if (kind === 'entrustedLetter') setEntrustedLetter(pictures);
    };

  const uploads = {
    withdrawal: useUploadFile({ module: 'wallet' }),
    bill: useUploadFile({ module: 'wallet' }),
    entrustedLetter: useUploadFile({ module: 'wallet' }),
  };
  return {
    documents,
    isChanged: Object.keys(edits).length > 0,
    isUploading: Object.values(uploads).some(({ isUploading }) => isUploading),
    /** The state and the actions for one kind of documents. */
    of: (kind: Kind) => ({
      hasRoom: documents[kind].length < MAX_PICTURES,
      isUploading: uploads[kind].isUploading,
      add: () => uploads[kind].handleImagePicker(MAX_PICTURES - documents[kind].length, addPicture(kind)),
      remove: (index: number) =>
        change(
          kind,
          documents[kind].filter((_, place) => place !== index),
        ),
    }),
  };
}
