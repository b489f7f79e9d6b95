import { useState } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { changesTo, mergeChanges } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { confirm } from '#/kit';
import { startNotice } from '#/screens/notice/noticeForm';
import { type NoticeForm, noticeCreate, noticeDetail, noticeEdit } from '#/screens/notice/requests/notices';
import { reportUMeng } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import { useNoticeStore } from '#/store/useNoticeStore';

const HOME = 'TeacherIndexScreen';

/**
 * Publishes a notice, or changes a published one, and goes to the notices' home. `initialForm`: the form when the editor
 * opened.
 */
export function usePublishing(navigation: Navigation<'NoticeStack'>, initialForm?: NoticeForm) {
  const removeDraft = useNoticeStore((store) => store.removeDraftItem);
  const { fetchAnswer } = useAnswerCache();
  // Each preview can send the notice once: after a refusal, the user corrects it in the editor.
  const [wasSent, setWasSent] = useState(false);

  const create = async (form: NoticeForm) => {
    setWasSent(true);
    await noticeCreate(form);
    if (form.draftId) removeDraft(form.draftId);
    return form;
  };
  const creating = useAction(create, {
    success: '发布成功',
    creates: initialForm ?? true, // another preview of the same editor sends the same notice
    closes: () => navigation.reset({ index: 0, routes: [{ name: HOME }] }),
    next: (form) => {
      void reportTask('send_notify');
      reportUMeng(eventOf(form));
    },
  });

  const edit = async (form: NoticeForm) => {
    const latest = startNotice(form.type, await fetchAnswer(noticeDetail, form.noticeId));
    const before = initialForm ?? latest;
    const merged = mergeChanges(before, changesTo(before, form), latest);
    if (merged.conflicts.length > 0 && !(await confirm(overwriteQuestion))) return false;
    setWasSent(true);
    await noticeEdit(merged.form);
  };
  const editing = useAction(edit, {
    success: '编辑成功',
    closes: () => {
      navigation.pop(2); // closes the editor too
      navigation.navigate(HOME, undefined, { pop: true });
    },
  });
  return { publish: (form: NoticeForm) => (form.noticeId ? editing.run(form) : creating.run(form)), wasSent };
}

/** The names look swapped, but the host's statistics expect them like this. */
function eventOf({ type, templateId }: NoticeForm) {
  if (type === 2) return 'notice_template_link_success';
  return String(templateId) === '0' ? 'notice_template_details_use_success' : 'notice_template_blank_success';
}
