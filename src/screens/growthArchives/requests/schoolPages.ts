import { listOf, nonEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** The content of the page about the school (with an `image`), or about its principal (with an `avatar`). */
export type PageProfile = { name: string; describe: string; image?: string; avatar?: string };

/** A page that all archives share; `display` 1: it is shown in them. Types 1 and 8 have a profile. */
export type CommonPage = { type: number; display: number; title: string; profile?: PageProfile };

const listPages = (params: { semesterId: Id }) => ({
  url: eduUrl`/v1/archives/growthRecord/instPageInfo`,
  method: 'get',
  params,
});

export const instPageInfo = question(listPages, listOf<CommonPage>);

/** For a form that edits a page. An empty list counts as a failure: a form based on it would overwrite the stored page. */
export const instPagesToEdit = question(listPages, ({ data }: { data: CommonPage[] }) => nonEmpty(data));

export const instPageEnable = (data: { semesterId: Id; type: number; enable: 0 | 1 }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/instPageEnable`, method: 'patch', data });

export const updateCommonPage = (data: { semesterId: Id; type: number; title: string; profile?: object }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/instPageUpdate`, method: 'patch', data });

/** The covers that a grade can have; `checked` 1 marks the chosen one. */
export type GradeCovers = {
  gradeId: Id;
  gradeName: string;
  coverInfo?: { themeId: Id; url: string; checked: number }[] | null;
};

export const getCover = question(
  (params: { semesterId: Id }) => ({ url: eduUrl`/v1/archives/growthRecord/instCoverInfo`, method: 'get', params }),
  listOf<GradeCovers>,
);

export const setCover = (data: { semesterId: Id; gradeId: Id; themeId: Id }) =>
  requestClient({ url: eduUrl`/v1/archives/growthRecord/instCoverSet`, method: 'patch', data });
