import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { confirm, isCurrentRoot, useRootView } from '#/kit';
import { guardClosing } from '#/services/host';

/**
 * Holds the screen back while it has unsaved changes, whatever is about to remove it: the back button, Android's back
 * key, a swipe, a stack that is replaced, or the host, which closes the root view when its first screen is left.
 * `question` says what is unsaved, such as "地址尚未保存"; or it asks in its own way, as `offerDraft` does, and answers
 * whether to leave after all.
 */
export function useUnsavedChanges(isChanged: boolean, question: string | (() => Promise<boolean>)) {
  const navigation = useNavigation();
  const root = useRootView();
  const isAsking = useRef(false);

  const hold = useEffectEvent((leave: () => void) => {
    if (!isChanged || (leaving && leaving.root === root)) return false;
    if (!isAsking.current) void decide(leave);
    return true;
  });
  const decide = async (leave: () => void) => {
    isAsking.current = true;
    try {
      if (await (typeof question === 'string' ? askToLeave(question) : question())) leave();
    } finally {
      isAsking.current = false;
    }
  };

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Of several forms on one screen, the first one asks for all.
        if (!event.defaultPrevented && hold(() => navigation.dispatch(event.data.action))) event.preventDefault();
      }),
    [navigation],
  );
  useEffect(() => guardClosing((close) => isCurrentRoot(root) && hold(close)), [root]);
}

const askToLeave = (unsaved: string) =>
  confirm({ title: '提示', content: `${unsaved}，确定离开吗？`, confirmText: '离开', cancelText: '继续填写' });

/** The root view in which pages are being closed because their work is done. */
let leaving: { root: symbol | undefined } | undefined;

/** Closes pages of one root view without a question: what was typed there has been saved. */
export function leaveFreely(root: symbol | undefined, leave: () => void) {
  leaving = { root };
  try {
    leave();
  } finally {
    leaving = undefined;
  }
}
