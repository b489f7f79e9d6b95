import { commonImages } from '#/assets/images/common';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useAction } from '#/components/requests/useAction';
import { actionSheet } from '#/kit';
import { type BabyTask, deleteTask } from '#/screens/babyTask/requests/tasks';
import { Analytics } from '#/services/analytics/Analytics';
import { reportUMeng, share } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { isPrincipal, isStaffMember, userStore } from '#/store/userStore';

/** The menu in the header: everybody can share a task, its publisher and the principal can delete it. */
export function TaskMenu({ task }: { task: BabyTask }) {
  const { id: taskId, title, content, cover, staffId } = task;
  const user = userStore();
  const isOwn = isStaffMember(staffId)(user);

  const removal = useAction(() => deleteTask({ taskId }), {
    confirms: { content: '确定删除该任务吗?' },
    success: '删除成功',
    closes: true,
  });
  const shareTask = () => {
    Analytics.track('homework_details_share_click');
    const url = webUrl`/babyTask/taskDetail?taskId=${taskId}`;
    share({ type: 0, title, description: content?.slice(0, 100) ?? '', thumbImage: cover, url });
    reportUMeng('homework_details');
  };
  const entries = [{ text: '分享', onPress: shareTask }];
  const deletion = { text: '删除', isDanger: true, onPress: () => void removal.run() };
  const open = () => actionSheet({ entries: isOwn || isPrincipal(user) ? [...entries, deletion] : entries });
  useHeaderButton('更多', open, { icon: commonImages.moreIcon });
  return null;
}
