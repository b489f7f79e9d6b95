import { type Ref, useImperativeHandle, useRef } from 'react';
import type { SheetHandle } from './sheets';

/** For a component that renders a `Sheet`: the parent opens the sheet by `ref`, and the component can close it, too. */
export function useSheet(ref: Ref<SheetHandle> | undefined) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);
  return sheet;
}
