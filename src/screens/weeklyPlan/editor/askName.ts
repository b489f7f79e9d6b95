import { prompt, toast } from '#/kit';

/** Asks what an activity is called, until there is a name or the user gives up. */
export const askName = (title: string, maxLength?: number) =>
  prompt({
    title,
    placeholder: '请输入新名称',
    maxLength,
    onConfirm: (name) => {
      if (!name) toast.middle('请输入名称');
      return name !== '';
    },
  });
