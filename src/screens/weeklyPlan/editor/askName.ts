import { prompt, toast } from '#/kit';

/** Asks for the name of an activity. The dialog stays open until there is a name or the user cancels. */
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
