import { expect, it, vi } from 'vitest';
import { sent } from '#/services/__mocks__/requestClient';
import { getGradeClassList } from './school';
import { getParentOrderDetail, parentOrderCreate } from './videoService';

vi.mock('#/services/requestClient');

const API = 'http://localhost:8080/api';

it('asks for the plain or the full class tree', async () => {
  await getGradeClassList();
  await getGradeClassList(true, { show_stu_card_stat: 1 });
  expect(sent.splice(0)).toEqual([
    { url: `${API}/v1/contact/school/departments`, method: 'get', params: {} },
    { url: `${API}/v1/contact/school/full-departments`, method: 'get', params: { show_stu_card_stat: 1 } },
  ]);
});

it('sends the id of an order in the path and in the query, and orders the video alone or with the membership', async () => {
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
