import type { ComponentProps } from 'react';
import { ReasonDialog } from './ReasonDialog';

type Props = Pick<ComponentProps<typeof ReasonDialog>, 'isOpen' | 'isBusy' | 'onCancel' | 'onConfirm'>;

/** Asks why children leave the kindergarten. */
export const LeaveSchoolModal = (props: Props) => (
  <ReasonDialog
    {...props}
    title="请选择离园原因"
    warning="离园后，该宝贝将会被移除本幼儿园，家长不能查看班级及幼儿园的信息"
    reasons={['毕业离园', '其他原因']}
    placeholder="请输入离园原因"
    maxLength={50}
  />
);
