import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** Takes a relative out of a child's family; `sid` is the child's id. */
export const relieveFamilyRelation = (params: { id: Id; sid: Id }) =>
  requestClient({ url: eduUrl`/v1/contact/parent`, method: 'delete', params });
