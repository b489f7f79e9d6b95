import { listOf, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** How many items a grade is rated on, in the kindergarten and at home, and how often (see `frequencyMap`). */
export type GradeReviewSetting = {
  grade_id: Id;
  grade_name: string;
  school_behave: number;
  home_behave: number;
  frequency: number;
};

export const getGradeSettingList = question(
  () => ({ url: eduUrl`/app/v1/commBook/items-statistics`, method: 'get' }),
  listOf<GradeReviewSetting>,
);

/** `frequency` is the code as a text. */
export const updateGradeSettingFrequency = (data: { gradeId: Id; frequency: string }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/items-frequency`, method: 'put', data });

/**
 * An item that children are rated on; `type` is its domain, such as health. If neither `is_system` nor `is_base` is set, the
 * school has written the item itself.
 */
export type ReviewItem = {
  code: Id;
  name: string;
  type: Id;
  type_name: string;
  is_chose: number;
  is_system: number;
  is_base: number;
};

/** `gradeType`: 1 to 3 for a template, 0 for the template that the grade uses (`grade_real_type` in the answer). */
export const getGradeSetting = question(
  (params: { gradeId: Id; gradeType: number; behaveType: number }) => ({
    url: eduUrl`/app/v1/commBook/items`,
    method: 'get',
    params,
  }),
  // An answer without `list` counts as failed: saved again, it would remove all items of the grade.
  ({ grade_real_type, list }: { grade_real_type?: number; list?: ReviewItem[] }) =>
    grade_real_type && list ? { template: Number(grade_real_type), items: list } : undefined,
);

/** `codeStr`: the codes of all chosen items, joined by ",". */
export const updateGradeSetting = (data: { gradeId: Id; gradeRealType: number; behaveType: number; codeStr: string }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/items-set`, method: 'put', data });

export const createAssessmentsItem = (data: { name: string; type: Id; gradeRealType: number; behaveType: number }) =>
  requestClient<{ code: Id }>({ url: eduUrl`/app/v1/commBook/items`, method: 'post', data });

export const deleteAssessmentsItem = (params: { code: Id }) =>
  requestClient({ url: eduUrl`/app/v1/commBook/items`, method: 'delete', params });
