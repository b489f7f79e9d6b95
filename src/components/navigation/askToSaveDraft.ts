import { alert } from '#/kit';

type Options = {
  question?: string;
  /** What else "不保存" does, such as deleting an earlier draft. */
  discard?: () => void;
};

/** A `LeavingQuestion` for a page whose content can be kept as a draft: asks the user, and returns whether to leave. */
export const askToSaveDraft = (
  saveDraft: () => Promise<boolean>,
  { question = '是否保存为草稿？', discard }: Options = {},
) =>
  new Promise<boolean>((leave) =>
    alert({
      title: '提示',
      content: question,
      actions: [
        { text: '取消', isQuiet: true, onPress: () => leave(false) },
        {
          text: '不保存',
          onPress: () => {
            discard?.();
            leave(true);
          },
        },
        { text: '保存', onPress: () => leave(saveDraft()) },
      ],
    }),
  );
