import { deletion, useAction } from '#/components/requests/useAction';
import { NoticeBar } from '#/kit';
import { platformTime } from '#/services/platformTime';
import { renewed, type TaskForm } from './taskForm';
import type { useTaskDraft } from './useTaskDraft';

type Props = { draft: ReturnType<typeof useTaskDraft>; onRestore: (task: TaskForm) => void };

/** Offers to go on with the task that was left unfinished. */
export function DraftBanner({ draft: { found, remove }, onRestore }: Props) {
  const removal = useAction(remove, { asks: deletion });
  if (!found) return null;
  const restore = () => {
    onRestore(renewed(found, platformTime()));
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
