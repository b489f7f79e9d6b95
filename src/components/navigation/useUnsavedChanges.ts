import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { confirm, isCurrentRoot, useRootView } from '#/kit';
import { guardClosing } from '#/services/host';

/**
 * What is unsaved, such as "地址尚未保存"; or a function that asks in its own way, as `askToSaveDraft` does, and returns whether to
 * leave. Its signal aborts once nothing is unsaved any more: the question should close then.
 */
export type LeavingQuestion = string | ((signal: AbortSignal) => Promise<boolean>);

/**
 * Asks the user before a screen with unsaved changes closes, whatever closes it: the back button, Android's back key, a swipe,
 * a stack that is replaced, or the host, which closes the root view when its first screen is left. `useRecordForm` does this
 * by itself.
 */
export function useUnsavedChanges(isChanged: boolean, question: LeavingQuestion) {
  const navigation = useNavigation();
  const root = useRootView();
  const asking = useRef<AbortController>(undefined);

  const askBeforeLeaving = useEffectEvent((leave: () => void) => {
    if (!isChanged || (leaving && leaving.root === root)) return false;
    if (!asking.current) void ask(leave);
    return true;
  });
  const ask = async (leave: () => void) => {
    asking.current = new AbortController();
    const { signal } = asking.current;
    try {
      if (await (typeof question === 'string' ? askToLeave(question, signal) : question(signal))) leave();
    } finally {
      asking.current = undefined;
    }
  };
  // A web page on the screen can save while the question is open: then the question closes.
  useEffect(() => (isChanged ? () => asking.current?.abort() : undefined), [isChanged]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Of several forms on one screen, the first one asks for all.
        if (!event.defaultPrevented && askBeforeLeaving(() => navigation.dispatch(event.data.action)))
          event.preventDefault();
      }),
    [navigation],
  );
  useEffect(() => guardClosing((close) => isCurrentRoot(root) && askBeforeLeaving(close)), [root]);
}

export const askToLeave = (unsaved: string, signal?: AbortSignal) =>
  confirm({ title: '提示', content: `${unsaved}，确定离开吗？`, confirmText: '离开', cancelText: '继续填写', signal });

/** The root view whose pages may close without a question, because their work is done. */
let leaving: { root: symbol | undefined } | undefined;

/** Closes pages of one root view without a question: what was typed there has been saved. */
export function leaveWithoutAsking(root: symbol | undefined, leave: () => void) {
  leaving = { root };
  try {
    leave();
  } finally {
    leaving = undefined;
  }
}
