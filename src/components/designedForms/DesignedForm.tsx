import { useRef, useState } from 'react';
import { commonImages } from '#/assets/images/common';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { deletion, useAction } from '#/components/requests/useAction';
import { Empty } from '#/kit';
import { FormPage } from './FormPage';

type Props = {
  /** The address of the page that shows the form. */
  link: string;
  /** 1: it is in use. */
  status?: number;
  /** A colleague has deleted it. */
  isDeleted: boolean;
  edit: () => void;
  enable: () => Promise<unknown>;
  disable: () => Promise<unknown>;
  remove: () => Promise<unknown>;
  /** Only an enabled form can be shared. */
  share?: () => void;
};

/** A form that the school has designed, as its users see it, with buttons to edit, enable, disable, delete or share it. */
export function DesignedForm(props: Props) {
  const { link, status, isDeleted, edit, enable, disable, remove, share } = props;
  const isEnabled = status === 1;
  const enabling = useAction(enable, { success: '启用成功' });
  const disabling = useAction(disable, { success: '禁用成功' });
  const switching = isEnabled ? disabling : enabling;
  const removal = useAction(remove, { confirms: deletion, success: '删除成功', closes: true });
  // Loads the form again after the user has edited it.
  const [version, setVersion] = useState(0);
  const hasOpenedDesigner = useRef(false);
  useOnReturn(() => {
    if (hasOpenedDesigner.current) setVersion(version + 1);
    hasOpenedDesigner.current = false;
  });
  const openDesigner = () => {
    hasOpenedDesigner.current = true;
    edit();
  };

  // After the user's own deletion the page closes soon: until then it stays as it was.
  if (isDeleted && !removal.isBusy) return <Empty emptyText="当前表单已删除" />;
  return (
    <>
      <FormPage key={version} link={link} />
      <BottomBar>
        <BarAction title="编辑" icon={commonImages.editIcon} onPress={openDesigner} />
        <BarAction
          key={isEnabled ? '停用' : '启用'}
          title={isEnabled ? '停用' : '启用'}
          icon={isEnabled ? commonImages.disableIcon : commonImages.enableIcon}
          isBusy={switching.isBusy}
          onPress={switching.run}
        />
        <BarAction title="删除" icon={commonImages.deleteIcon} onPress={removal.run} />
        {isEnabled && share && <BarAction title="分享" icon={commonImages.shareIcon} onPress={share} />}
      </BottomBar>
    </>
  );
}
