import { type Ref, useImperativeHandle, useRef } from 'react';
import type { SheetHandle } from './sheets';

/** The sheet of a component whose opener has it by `ref`, and which closes it as well. */
export function useSheet(ref: Ref<SheetHandle> | undefined) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);
  return sheet;
}
