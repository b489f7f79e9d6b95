import { expect, it, vi } from 'vitest';
import { weeklySignIn } from './requests';

vi.mock('#/services/requestClient', () => ({ requestClient: async () => ({ data: { data: { id: 1 } } }) }));

it('takes a sign-in week that is no list for an empty one', async () => {
  expect(await weeklySignIn()).toEqual([]);
});
