import { expect, test } from 'vitest';
import { businessDesign, getCustomOnlyApprovalModels } from './modelLists';

const business = { modelId: 3, modelName: '退费', businessCode: 'REFUND', version: 2, status: 1 };

test('business processes are left out of the approvals that the school designed', () => {
  const models = [
    { modelId: 1, modelName: '采购', status: 1 },
    { modelId: 2, modelName: '请假', modelKind: 'BUSINESS', status: 1 },
    { modelId: 3, modelName: '退费', modelKind: 'CUSTOM', status: 1 },
  ] as const;
  expect(getCustomOnlyApprovalModels(models, [business]).map(({ modelId }) => modelId)).toEqual([1]);
});

test.each([
  [1, undefined, '待配置'],
  [1, 'PUBLISHED', '已配置'],
  [0, 'PUBLISHED', '已停用'],
])('a business process with status %s and configuration status %s is %s', (status, configStatus, state) => {
  expect(businessDesign({ ...business, status, configStatus }).state).toBe(state);
});
