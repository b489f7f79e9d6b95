import { nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { ClassInfo, FamilyMember } from '#/services/requests/school';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// `reCode` is the country code of the mobile number.

export type NewFamilyMember = {
  name: string;
  relation: Id;
  mobile: string;
  reCode: '86';
  isFirst: number;
};

/** A relative in a form with several rows; `cid` is the row's key. */
export type ParentDraft = NewFamilyMember & { cid: number };

export const getParentDetail = question(
  ({ id, studentId }: { id: Id; studentId: Id }) => ({
    url: eduUrl`/v1/contact/parents/${id}/sid/${studentId}`,
    method: 'get',
  }),
  nonEmpty<FamilyMember & { classInfo: ClassInfo }>,
);

export const updateParent = (data: NewFamilyMember & { id: Id; stuId: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/parents/${data.id}`, method: 'put', data });

export const editParentInfo = (data: { id: Id; name: string; avatar: string }) =>
  requestClient({ url: eduUrl`/v1/contact/parent/${data.id}/base`, method: 'patch', data });

/** `sid` and `name` are the child's. Succeeds even if the platform refuses some relatives, and returns those. */
export const batchAddParentInfo = (data: { sid: Id; name: string; parentList: ParentDraft[]; source: 3 }) =>
  requestClient<{ failList?: { mobile: string; reason: string }[] | null } | null>({
    url: eduUrl`/v1/contact/parent/batch`,
    method: 'post',
    data,
  }).then((answer) => answer?.failList ?? []);
