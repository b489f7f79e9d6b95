import { expect, it, vi } from 'vitest';
import { weeklySignIn } from './requests';

vi.mock('#/services/requestClient');

it('treats a sign-in week that isn’t a list as empty', async () => {
  expect(await weeklySignIn()).toEqual([]);
});
