import { expect, test } from 'vitest';
import { approvalCapabilities, buildApprovalListQuery } from './listQuery';

const model = { modelId: ' m1 ', modelKind: 'CUSTOM', processId: ' p1 ' } as const;

test.each([
  [{ createId: [], startTime: 0, endTime: 0, userName: '  ', processId: '' }, false, {}],
  [
    { createId: [402], startTime: 0, endTime: 99, userName: ' 张 ' },
    false,
    { createId: [402], endTime: 99, userName: '张' },
  ],
  [model, false, { processId: 'p1' }],
  [model, true, { includeBusiness: true, modelId: 'm1', modelKind: 'CUSTOM' }],
])('the filter %o, with unified lists: %s, sends the query %o', (filter, unifiedLists, fields) => {
  const query = buildApprovalListQuery(filter, 2, { ...approvalCapabilities, unifiedLists });
  expect(query).toEqual({ page: 2, perPage: 10, ...fields });
});
