import { expect, it, vi } from 'vitest';
import { sent } from '#/services/__mocks__/requestClient';
import { getStudentDetail } from '#/services/requests/school';
import { editParentInfo, getParentDetail } from './parents';

vi.mock('#/services/requestClient');

const API = 'http://localhost:8080/api';

it('escapes ids in the path of a request', async () => {
  await getStudentDetail('../staff');
  await getParentDetail({ id: 'a/b', studentId: 7 });
  await editParentInfo({ id: '7?x=1', name: '', avatar: '' });
  expect(sent.splice(0).map(({ url }) => url)).toEqual([
    `${API}/v1/contact/students/..%2Fstaff`,
    `${API}/v1/contact/parents/a%2Fb/sid/7`,
    `${API}/v1/contact/parent/7%3Fx%3D1/base`,
  ]);
});
