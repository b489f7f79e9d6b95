import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { type NoticeForm, noticeCreate, noticeEdit } from '#/screens/notice/requests/notices';
import { reportUMeng } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import { useNoticeStore } from '#/store/useNoticeStore';

const HOME = 'TeacherIndexScreen';

/** Publishes a notice, or changes a published one, and goes to the notices' home. */
export function usePublishing(navigation: Navigation<'NoticeStack'>) {
  const removeDraft = useNoticeStore((store) => store.removeDraftItem);
  const create = async (form: NoticeForm) => {
    await noticeCreate(form);
    if (form.draftId) removeDraft(form.draftId);
    return form;
  };
  const creating = useAction(create, {
    success: '发布成功',
    closes: () => navigation.reset({ index: 0, routes: [{ name: HOME }] }),
    next: (form) => {
      reportTask('send_notify');
      reportUMeng(eventOf(form));
    },
  });
  const editing = useAction(noticeEdit, {
    success: '编辑成功',
    closes: () => {
      navigation.pop(2); // the editor has done its work too
      navigation.navigate(HOME, undefined, { pop: true });
    },
  });
  return (form: NoticeForm) => (form.noticeId ? editing.run(form) : creating.run(form));
}

/** The host's statistics know these events under names that read the other way round. */
function eventOf({ type, templateId }: NoticeForm) {
  if (type === 2) return 'notice_template_link_success';
  return String(templateId) === '0' ? 'notice_template_details_use_success' : 'notice_template_blank_success';
}
