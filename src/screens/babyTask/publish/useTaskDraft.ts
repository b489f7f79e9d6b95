import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { toast } from '#/kit';
import { ownStorage } from '#/store/ownStorage';
import { userStore } from '#/store/userStore';
import type { TaskForm } from './taskForm';

const NAME = 'BabyTaskDraft';

/** The one unfinished task that a teacher keeps on the device: `task` is saved, an earlier one found. */
export function useTaskDraft(task: TaskForm, isUploading: boolean) {
  const user = userStore();
  const [storage] = useState(() => ownStorage(user));
  const [found, setFound] = useState<TaskForm>();
  useEffect(() => {
    storage
      .getItem(NAME)
      .then((text) => text && setFound(JSON.parse(text)))
      .catch(() => {}); // there is nothing to go on with then
  }, [storage]);

  // Files can come while the user is asked whether to save.
  const latest = useRef({ task, isUploading });
  useLayoutEffect(() => {
    latest.current = { task, isUploading };
  });

  return {
    found,
    /** Takes the place of an earlier one; returns whether all of it is safe. */
    async save() {
      const refuse = (reason: string) => {
        toast.top(reason);
        return false;
      };
      if (latest.current.isUploading) return refuse('文件正在上传，请稍候');
      return storage.setItem(NAME, JSON.stringify(latest.current.task)).then(
        () => true,
        () => refuse('保存失败，请检查手机存储空间'),
      );
    },
    async remove() {
      setFound(undefined);
      await storage.removeItem(NAME);
    },
  };
}
