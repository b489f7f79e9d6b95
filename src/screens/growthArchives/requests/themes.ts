import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { ClassKey } from './archives';

export type ArchiveTheme = {
  id: Id;
  name: string;
  intro: string;
  labelInfo?: { labelId: Id; labelName: string }[] | null;
};

/** The themes of a class, in their order. */
export const subjectList = question(
  (params: ClassKey) => ({
    url: eduUrl`/v1/archives/growthRecord/subjectList`,
    method: 'get',
    params,
  }),
  listOf<ArchiveTheme>,
);

/** `label` holds the ids of its labels. */
type ThemeForm = { name: string; intro: string; label: Id[] };

export const subjectAdd = (data: ThemeForm & ClassKey) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/subjectAdd`, method: 'post', data });

export const subjectEdit = (data: ThemeForm & { id: Id }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/subjectEdit`, method: 'patch', data });

export const subjectDel = (params: { id: Id }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/subjectDel`, method: 'delete', params });

/** All themes of the class in their new order. */
export const subjectSort = (data: { subIds: Id[] }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/subjectSort`, method: 'post', data });

/** `type`: 1 recommended, 2 the school's own. */
export type ArchiveLabel = { labelId: Id; name: string; type: number };

export const archivesLabelList = question(
  () => ({ url: eduUrl`/v1/moment/labels`, method: 'get' }),
  listOf<ArchiveLabel>,
);
