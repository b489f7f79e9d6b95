import { startTransition, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { settings } from '#/settings';
import { fitText, isPinyin } from './fitText';

type Input = Pick<TextInputProps, 'value' | 'defaultValue' | 'onChangeText' | 'maxLength' | 'keyboardType'>;

/**
 * Stops the typing at `maxLength`. A text set by code may be longer: it is shown in full, and can only get shorter.
 *
 * Workaround: on an iPhone, React Native counts the letters of unfinished pinyin for `maxLength`, and refuses the last character. So
 * `fitText` shortens the text instead. Remove it when React Native no longer counts them.
 */
export function useTextLimit({ value, defaultValue = '', onChangeText, maxLength, keyboardType }: Input) {
  const [typed, setTyped] = useState(defaultValue);
  // The parent's value before a change, until the parent has re-rendered. In an overlay that takes one render more: a field
  // that showed the old text meanwhile would lose the cursor and the unfinished pinyin.
  const [outdatedValue, setOutdatedValue] = useState<string>();
  const [composing, setComposing] = useState<{ text: string; shown: string }>();
  const text = value === undefined || value === outdatedValue ? typed : (value ?? ''); // a stored record may hold null
  const limit = maxLength === undefined ? undefined : Math.max(maxLength, text.length);
  const hasPinyinKeyboard = settings.os === 'ios' && keyboardType === undefined;

  const change = (next: string) => {
    const isOver = limit !== undefined && next.length > limit;
    const fitting = isOver ? fitText(text, next, limit) : next;
    setComposing(isOver && isPinyin(text, next) ? { text: fitting, shown: next } : undefined);
    setTyped(fitting);
    setOutdatedValue(value);
    startTransition(() => setOutdatedValue(undefined)); // rendered after the parent, which may have refused the change
    if (!isOver || fitting !== text) onChangeText?.(fitting);
  };

  return {
    text,
    limited: {
      value: composing?.text === text ? composing.shown : text,
      onChangeText: change,
      maxLength: hasPinyinKeyboard ? undefined : limit,
    },
    endComposing: () => setComposing(undefined),
  };
}
