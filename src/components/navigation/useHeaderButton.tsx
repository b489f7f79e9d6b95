import type { ComponentProps } from 'react';
import { HeaderButton } from '#/kit';
import { useHeaderRight } from './useHeaderRight';
import { useReturnResult } from './useReturnResult';

type Look = Pick<ComponentProps<typeof HeaderButton>, 'disabled' | 'icon' | 'type'>;

/** Puts a button at the right of the screen's header; without a title there is none. */
export const useHeaderButton = (title: string | undefined, onPress: () => void, look: Look = {}) =>
  useHeaderRight(title && <HeaderButton {...look} title={title} onPress={onPress} />, look.icon ? 48 : 100);

/** Puts a button at the right of a picker's header, which calls `receive` and closes the picker. */
export function useConfirmButton(title: string, receive: () => void, look?: Look) {
  const returnResult = useReturnResult(receive);
  useHeaderButton(title, () => void returnResult.run(), look);
}
