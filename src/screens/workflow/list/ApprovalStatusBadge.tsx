import { Tag } from '#/kit';

/** The status of an application, in the upper corner of its card. */
export function ApprovalStatusBadge({ status }: { status: number }) {
  const state = states[status];
  return state && <Tag {...state} corner="right" />;
}

const states: Record<number, { text: string; kind: 'warning' | 'success' | 'danger' | 'grey' }> = {
  1: { text: '审批中', kind: 'warning' },
  2: { text: '已通过', kind: 'success' },
  3: { text: '已拒绝', kind: 'danger' },
  4: { text: '已撤回', kind: 'grey' },
};
