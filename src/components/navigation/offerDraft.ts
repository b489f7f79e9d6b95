import { alert } from '#/kit';

/** For `useUnsavedChanges`, where a page can be left with a draft: answers whether to leave. */
export const offerDraft = (saveDraft: () => Promise<boolean>) =>
  new Promise<boolean>((leave) =>
    alert({
      title: '提示',
      content: '是否保存为草稿？',
      actions: [
        { text: '取消', isQuiet: true, onPress: () => leave(false) },
        { text: '不保存', onPress: () => leave(true) },
        { text: '保存', onPress: () => leave(saveDraft()) },
      ],
    }),
  );
