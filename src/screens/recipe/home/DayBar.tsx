import { commonImages } from '#/assets/images/common';
import { Button } from '#/components/controls/Button';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import type { usePermissions } from './usePermissions';

type Props = {
  may: ReturnType<typeof usePermissions>;
  isEditing: boolean;
  isPublishing: boolean;
  on: Record<'publish' | 'edit' | 'remove' | 'copy' | 'share', () => void>;
};

/** The staff's buttons below a day. While it is edited there is only "发布"; staff who may not publish keep the other buttons. */
export function DayBar({ may, isEditing, isPublishing, on }: Props) {
  if (isEditing && may.publish)
    return (
      <BottomBar>
        <Button title="发布" disabled={isPublishing} onPress={on.publish} />
      </BottomBar>
    );
  return (
    <BottomBar>
      {may.edit && <BarAction icon={commonImages.editIcon} title="编辑" onPress={on.edit} />}
      {may.remove && <BarAction icon={commonImages.deleteIcon} title="刪除" onPress={on.remove} />}
      {may.copy && <BarAction icon={commonImages.copyIcon} title="复制" onPress={on.copy} />}
      <BarAction icon={commonImages.shareIcon} title="分享" onPress={on.share} />
    </BottomBar>
  );
}
