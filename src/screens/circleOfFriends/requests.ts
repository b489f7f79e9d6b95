import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import type { StudentDetail } from '#/services/requests/school';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** A child with its family group: the relatives whose accounts are linked to it. */
export const childInfo = question(
  (params: { id: Id }) => ({ url: eduUrl`/v1/contact/students/${params.id}`, method: 'get', params }),
  nonEmpty<StudentDetail>,
);

/** The relations for which a child has no relative yet; `sid` is the child's id. */
export const getParentUnActive = question(
  (params: { sid: Id; instId: Id }) => ({
    url: eduUrl`/v1/contact/family_group/uninvited/notoken`,
    method: 'get',
    params,
  }),
  listOf<number>,
);

/** The result of the invitation for one relative. */
export type FamilyInviteResult = {
  relation: number;
  mobile: string;
  /** Why the relative was not added; empty or missing if the relative was added. */
  reason?: string;
  /** The password, if an account was created for the relative. */
  pwd?: string;
};

/**
 * `sid` and `name` are the child's; `source` 4 means that the family invites. Resolves even if some relatives were not added:
 * see `reason` in the results.
 */
export const batchParent = (data: {
  sid: Id;
  name: string;
  parentList: { mobile: string; relation: number }[];
  source: 4;
}) =>
  requestClient<{ resList?: FamilyInviteResult[] | null } | null>({
    url: eduUrl`/v1/contact/family_group/parents`,
    method: 'post',
    data,
  }).then((answer) => answer?.resList ?? []);

/** Takes a relative out of a child's family; `sid` is the child's id. */
export const relieveFamilyRelation = (params: { id: Id; sid: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/parent`, method: 'delete', params });
