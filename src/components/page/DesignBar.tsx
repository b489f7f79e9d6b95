import type { ReactNode } from 'react';
import { commonImages } from '#/assets/images/common';
import { deletion, useAction } from '#/components/requests/useAction';
import { BarAction } from './BarAction';
import { BottomBar } from './BottomBar';

type Props = {
  isEnabled: boolean;
  onSwitched: (isEnabled: boolean) => void;
  edit: () => void;
  enable: () => Promise<unknown>;
  disable: () => Promise<unknown>;
  remove: () => Promise<unknown>;
  /** What else can be done with it. */
  children?: ReactNode;
};

/** Stands under the preview of a form that the school has designed. */
export function DesignBar({ isEnabled, onSwitched, edit, enable, disable, remove, children }: Props) {
  const enabling = useAction(enable, { success: '启用成功', next: () => onSwitched(true) });
  const disabling = useAction(disable, { success: '禁用成功', next: () => onSwitched(false) });
  const removal = useAction(remove, { asks: deletion, success: '删除成功', closes: true });
  return (
    <BottomBar>
      <BarAction title="编辑" icon={commonImages.editIcon} onPress={edit} />
      {isEnabled ? (
        <BarAction key="disable" title="停用" icon={commonImages.disableIcon} onPress={disabling.run} />
      ) : (
        <BarAction key="enable" title="启用" icon={commonImages.enableIcon} onPress={enabling.run} />
      )}
      <BarAction title="删除" icon={commonImages.deleteIcon} onPress={removal.run} />
      {children}
    </BottomBar>
  );
}
