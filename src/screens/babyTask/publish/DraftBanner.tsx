import { deletion, useAction } from '#/components/requests/useAction';
import { confirm, NoticeBar } from '#/kit';
import { platformTime } from '#/utils/platformTime';
import { renewedDraft, type TaskForm } from './taskForm';
import type { useTaskDraft } from './useTaskDraft';

type Props = {
  draft: ReturnType<typeof useTaskDraft>;
  /** Whether the user has already typed something, which the draft would replace. */
  isChanged: boolean;
  onRestore: (task: TaskForm) => void;
};

/** Offers to restore the draft of a task that wasn't published. */
export function DraftBanner({ draft: { storedDraft, remove }, isChanged, onRestore }: Props) {
  const removal = useAction(remove, { confirms: deletion });
  if (!storedDraft) return null;
  const restore = async () => {
    if (isChanged && !(await confirm(replacement))) return;
    onRestore(renewedDraft(storedDraft, platformTime()));
    void remove();
  };
  return (
    <NoticeBar
      text="发现上次未发布任务"
      action={{ text: '点击恢复', onPress: restore }}
      close={{ label: '删除草稿', onPress: removal.run }}
    />
  );
}

const replacement = { title: '提示', content: '草稿会替换已填写的内容，确定恢复吗？' };
