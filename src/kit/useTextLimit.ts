import { startTransition, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { settings } from '#/settings';
import { fitText, isPinyin } from './fitText';

type Input = Pick<TextInputProps, 'value' | 'defaultValue' | 'onChangeText' | 'maxLength' | 'keyboardType'>;

/** Stops the typing at `maxLength`. A text that was set by code may be longer: it shows whole, and can only get shorter. */
export function useTextLimit({ value, defaultValue = '', onChangeText, maxLength, keyboardType }: Input) {
  const [typed, setTyped] = useState(defaultValue);
  // What the owner still holds while it hears of a change. Above the screens its answer comes a step later, and a field
  // that drew the old text meanwhile would lose the cursor and the pinyin.
  const [unanswered, setUnanswered] = useState<string>();
  const [composing, setComposing] = useState<{ text: string; shown: string }>();
  const text = value === undefined || value === unanswered ? typed : (value ?? ''); // a stored record may hold null
  const limit = maxLength === undefined ? undefined : Math.max(maxLength, text.length);
  const isComposed = settings.os === 'ios' && keyboardType === undefined;

  const change = (next: string) => {
    const isOver = limit !== undefined && next.length > limit;
    const fitting = isOver ? fitText(text, next, limit) : next;
    setComposing(isOver && isPinyin(text, next) ? { text: fitting, shown: next } : undefined);
    setTyped(fitting);
    setUnanswered(value);
    startTransition(() => setUnanswered(undefined)); // drawn after all answers: the owner may have refused the change
    if (!isOver || fitting !== text) onChangeText?.(fitting);
  };

  return {
    text,
    limited: {
      value: composing?.text === text ? composing.shown : text,
      onChangeText: change,
      maxLength: isComposed ? undefined : limit,
    },
    endComposing: () => setComposing(undefined),
  };
}
