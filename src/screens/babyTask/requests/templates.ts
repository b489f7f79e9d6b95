import type { MediaResource } from '#/components/media/mediaResource';
import { listOf, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type TemplateRow = {
  templateId: Id;
  title: string;
  cover: string;
  templateCateName: string;
  /** How many have used it. */
  useNum: number;
};

/** `templateCate` 0: all categories; `scope`: 0 all grades, 1 托幼 to 4 大班. A search by `keyword` returns all results at once. */
export const TemplateList = question(
  (params: { page: number; pageSize: number; templateCate: Id; scope: number } | { keyword: string }) => ({
    url: eduUrl`/v1/interaction/familyTask/template/list`,
    method: 'get',
    params,
  }),
  listOf<TemplateRow>,
);

/** The most used first. */
export const TemplateTop = question(
  (params: { page: number; pageSize: number; templateCate?: 0 }) => ({
    url: eduUrl`/v1/interaction/familyTask/template/top`,
    method: 'get',
    params,
  }),
  listOf<TemplateRow>,
);

export type TemplateCategory = { id: Id; title: string };

export const TemplateCate = question(
  () => ({ url: eduUrl`/v1/interaction/familyTask/template/cate`, method: 'get' }),
  listOf<TemplateCategory>,
);

export type BabyTaskTemplate = {
  title: string;
  cover: string;
  background: string;
  /** Plain text, or HTML. */
  content: string;
  templateCate: Id;
  templateCateName: string;
  /** In days. */
  taskCycle: number;
  /** How often each child has to check in. */
  clockinNum: number;
  resource?: MediaResource[];
};

export const templateDetailApi = question(
  (params: { templateId: Id }) => ({
    url: eduUrl`/v1/interaction/familyTask/template/info`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ data }: { data: BabyTaskTemplate }) => data,
);
