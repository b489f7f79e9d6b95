import { useLayoutEffect, useRef, useState } from 'react';
import { toast } from '#/kit';
import { draftOf, isSameNotice, startNotice } from '#/screens/notice/noticeForm';
import type { NoticeForm } from '#/screens/notice/requests/notices';
import { useNoticeStore } from '#/store/useNoticeStore';
import { randomStr } from '#/utils/text';

/** The form of a notice, and its draft, which can't be saved while a file is uploading. */
export function useNoticeForm(type: number, record: Partial<NoticeForm> | undefined, isUploading: boolean) {
  const [initialForm] = useState(() => startNotice(type, record));
  const [form, setForm] = useState(initialForm);
  /** The form when it was last saved, or at the start. */
  const [savedForm, setSavedForm] = useState(form);
  const addDraft = useNoticeStore((store) => store.addDraftItem);
  const [newDraftId] = useState(() => randomStr(8));
  const change = (edit: Partial<NoticeForm>) => setForm((before) => ({ ...before, ...edit }));

  // An upload may finish while the dialog asks whether to save.
  const latest = useRef({ form, isUploading });
  useLayoutEffect(() => {
    latest.current = { form, isUploading };
  });

  /** Returns whether the draft was saved. A notice has one draft at most: the next save replaces it. */
  const saveDraft = async () => {
    const { form, isUploading } = latest.current;
    const refuse = (reason: string) => {
      toast.middle(reason);
      return false;
    };
    if (!form.title) return refuse('请填写标题');
    if (isUploading) return refuse('文件正在上传，请稍候');
    const { draftId = newDraftId } = form;
    if (!(await addDraft(draftOf(form, draftId)))) return refuse('保存失败，请检查手机存储空间');
    change({ draftId });
    setSavedForm({ ...form, draftId });
    toast.middle('保存成功');
    return true;
  };

  return { initialForm, form, change, saveDraft, isChanged: !isSameNotice(form, savedForm) };
}
