import { filled, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { ClassInfo, FamilyMember } from '#/services/requests/school';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Mobile numbers go with the country code `reCode`.

export type NewFamilyMember = {
  name: string;
  relation: Id;
  mobile: string;
  reCode: '86';
  isFirst: number;
};

/** One who is typed in with others; `cid` counts them. */
export type ParentDraft = NewFamilyMember & { cid: number };

export const getParentDetail = question(
  ({ id, studentId }: { id: Id; studentId: Id }) => ({
    url: eduUrl`/v1/contact/parents/${id}/sid/${studentId}`,
    method: 'get',
  }),
  filled<FamilyMember & { classInfo: ClassInfo }>,
);

export const updateParent = (data: NewFamilyMember & { id: Id; stuId: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/parents/${data.id}`, method: 'put', data });

export const editParentInfo = (data: { id: Id; name: string; avatar: string }) =>
  requestClient({ url: eduUrl`/v1/contact/parent/${data.id}/base`, method: 'patch', data });

/** `sid` and `name` are the child's. Succeeds even when some were refused: the answer tells which. */
export const batchAddParentInfo = (data: { sid: Id; name: string; parentList: ParentDraft[]; source: 3 }) =>
  requestClient<{ failList?: { mobile: string; reason: string }[] | null } | null>({
    url: eduUrl`/v1/contact/parent/batch`,
    method: 'post',
    data,
  }).then((answer) => answer?.failList ?? []);
