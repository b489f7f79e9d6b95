import { useEffect, useState } from 'react';
import { toast } from '#/kit';
import { ownStorage } from '#/store/ownStorage';
import { userStore } from '#/store/userStore';
import type { TaskForm } from './taskForm';

const NAME = 'BabyTaskDraft';

/** The one unfinished task that a teacher keeps on the device. */
export function useTaskDraft() {
  const user = userStore();
  const [storage] = useState(() => ownStorage(user));
  const [found, setFound] = useState<TaskForm>();
  useEffect(() => {
    storage.getItem(NAME).then(
      (text) => text && setFound(JSON.parse(text)),
      () => {}, // there is nothing to go on with then
    );
  }, [storage]);

  return {
    found,
    /** Takes the place of an earlier one; answers whether the device has taken it. */
    save: (task: TaskForm) =>
      storage.setItem(NAME, JSON.stringify(task)).then(
        () => true,
        () => {
          toast.middle('保存失败，请检查手机存储空间');
          return false;
        },
      ),
    remove: async () => {
      setFound(undefined);
      await storage.removeItem(NAME);
    },
  };
}
