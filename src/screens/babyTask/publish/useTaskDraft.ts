import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { toast } from '#/kit';
import { userStorage } from '#/store/userStorage';
import { userStore } from '#/store/userStore';
import type { TaskForm } from './taskForm';

const NAME = 'BabyTaskDraft';

/** The draft of a task on the device, one for each teacher. `save` stores `task`; `storedDraft` was stored earlier. */
export function useTaskDraft(task: TaskForm, isUploading: boolean) {
  const user = userStore();
  const [storage] = useState(() => userStorage(user));
  const [storedDraft, setStoredDraft] = useState<TaskForm>();
  useEffect(() => {
    storage
      .getItem(NAME)
      .then((text) => text && setStoredDraft(JSON.parse(text)))
      .catch(() => {}); // then there is no draft to restore
  }, [storage]);

  // Uploads may finish while the user is being asked whether to save.
  const latest = useRef({ task, isUploading });
  useLayoutEffect(() => {
    latest.current = { task, isUploading };
  });

  return {
    storedDraft,
    /** Replaces an earlier draft. Returns whether everything has been saved. */
    async save() {
      const showProblem = (reason: string) => {
        toast.top(reason);
        return false;
      };
      if (latest.current.isUploading) return showProblem('文件正在上传，请稍候');
      return storage.setItem(NAME, JSON.stringify(latest.current.task)).then(
        () => true,
        () => showProblem('保存失败，请检查手机存储空间'),
      );
    },
    async remove() {
      setStoredDraft(undefined);
      await storage.removeItem(NAME);
    },
  };
}
