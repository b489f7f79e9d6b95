import { expect, it, vi } from 'vitest';
import { weeklySignIn } from './requests';

vi.mock('#/services/requestClient');

it('takes a sign-in week that is no list for an empty one', async () => {
  expect(await weeklySignIn()).toEqual([]);
});
