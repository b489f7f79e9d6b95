import { expect, it, vi } from 'vitest';
import { accountBalance } from '#/services/requests/wallet';
import { userStore } from './userWallet';

vi.mock('#/services/requests/wallet', () => ({ accountBalance: vi.fn() }));

const load = () => userStore.getState().getAccountBalance();

it('stores the balance in yuan and returns it in fen', async () => {
  const ask = vi.mocked(accountBalance).mockResolvedValueOnce({ balance: 12_345, totalAmount: 0, frozenMoney: 0 });
  expect(await load()).toBe(12_345);
  expect(userStore.getState().balance).toBe('123.45');

  ask.mockRejectedValueOnce(new Error('no network'));
  await expect(load()).rejects.toThrow('no network');
  expect(userStore.getState().balance).toBe('123.45');

  ask.mockResolvedValueOnce({ totalAmount: 0, frozenMoney: 0 });
  expect(await load()).toBe('0');
  expect(userStore.getState().balance).toBe('0.00');
});
