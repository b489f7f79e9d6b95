import { expect, it, vi } from 'vitest';
import { getGradeClassList } from './common';
import { editParentInfo, getParentDetail, getStudentDetail } from './contacts';
import { weeklySignIn } from './points';
import { delAddress, getAddressDetail } from './shop/addresses';
import { getParentOrderDetail, parentOrderCreate } from './videoService';
import { delBank } from './wallet';

const sent = vi.hoisted(() => [] as { url: string; method: string; params?: object; data?: unknown }[]);
vi.mock('#/services/requestClient', () => ({
  requestClient: async (request: (typeof sent)[0]) => {
    sent.push(request);
    return { data: { data: { id: 1 } } };
  },
}));

const API = 'http://localhost:8080/api';

it('keeps ids in their place of the path', async () => {
  await getStudentDetail('../staff');
  await getParentDetail({ id: 'a/b', studentId: 7 });
  await editParentInfo({ id: '7?x=1', name: '', avatar: '' });
  await delBank({ bankId: 5 });
  expect(sent.splice(0).map(({ url }) => url)).toEqual([
    `${API}/v1/contact/students/..%2Fstaff`,
    `${API}/v1/contact/parents/a%2Fb/sid/7`,
    `${API}/v1/contact/parent/7%3Fx%3D1/base`,
    `${API}/v1/base/account/bank/5`,
  ]);
});

it('asks the device shop through the relay', async () => {
  await delAddress({ id: 3 });
  await getAddressDetail({}, '../order');
  expect(sent.splice(0)).toMatchObject([
    {
      url: `${API}/v1/crm/query`,
      method: 'post',
      data: { param: { id: 3 }, method: 'delete', url: '/api/hw/address' },
    },
    {
      url: `${API}/v1/crm/query`,
      method: 'post',
      data: { param: {}, method: 'get', url: '/api/hw/address/..%2Forder' },
    },
  ]);
  await expect(getAddressDetail({}, '..')).rejects.toThrow();
});

it('asks for the plain or the full class tree', async () => {
  await getGradeClassList();
  await getGradeClassList(true, { show_stu_card_stat: 1 });
  expect(sent.splice(0)).toEqual([
    { url: `${API}/v1/contact/school/departments`, method: 'get', params: {} },
    { url: `${API}/v1/contact/school/full-departments`, method: 'get', params: { show_stu_card_stat: 1 } },
  ]);
});

it('names an order in the address and beside it, and buys the video alone or with the membership', async () => {
  const order = { packageId: 1, payMethod: 2, openUser: [7], chargeType: 2 };
  await getParentOrderDetail({ orderId: 5 });
  await parentOrderCreate(order);
  await parentOrderCreate(order, 1);
  expect(sent.splice(0)).toMatchObject([
    { url: `${API}/v1/base/order/parents/5`, method: 'get', params: { orderId: 5 } },
    { url: `${API}/v1/base/order/babyline/create`, method: 'post', data: order },
    { url: `${API}/v1/base/babyline/joint/create`, method: 'post', data: order },
  ]);
});

it('takes a sign-in week that is no list for an empty one', async () => {
  expect(await weeklySignIn()).toEqual([]);
});
