import { expect, it, vi } from 'vitest';
import { sent } from '#/services/__mocks__/requestClient';
import { delAddress, getAddressDetail } from './requests';

vi.mock('#/services/requestClient');

const API = 'http://localhost:8080/api';

it('sends requests for the device shop to the platform, which forwards them', async () => {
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
