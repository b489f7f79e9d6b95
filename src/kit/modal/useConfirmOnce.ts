import { useRef, useState } from 'react';

/** What the confirm button of a modal does. The modal stays open if it fails or returns false. */
export type OnConfirm<Value> = (value: Value) => unknown;

/**
 * For a modal that closes when its confirmed action has finished. `confirm` calls `onConfirm`, then `onDone`. Further taps do
 * nothing until the action has failed. `isBusy`: the action is running.
 */
export function useConfirmOnce<Value>(onConfirm: OnConfirm<Value> | undefined, onDone: (value: Value) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false); // a second tap can come before the first one has re-rendered the modal

  const keepOpen = () => {
    isRunning.current = false;
    setIsBusy(false);
  };
  const confirm = async (value: Value) => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      let result = onConfirm?.(value);
      if (result instanceof Promise) {
        setIsBusy(true);
        result = await result;
      }
      if (result === false) keepOpen();
      else onDone(value);
    } catch (error) {
      keepOpen();
      throw error;
    }
  };
  return { isBusy, confirm };
}
