import type { StoreApi, UseBoundStore } from 'zustand';
import { accountBalance } from '#/services/requests/wallet';
import { convertPriceFromCentToYuan } from '#/utils/money';
import { userStore as account, type UserState } from './userStore';

type Wallet = {
  /** Loads the school wallet's `balance`, and resolves with it in fen. */
  getAccountBalance(): Promise<number | string>;
};

/**
 * The user store with the one action that sends a request. `userStore.ts` can't contain it: requests import that file to read
 * their headers, so it can't import requests.
 */
export const userStore = account as UseBoundStore<StoreApi<UserState & Wallet>>;

userStore.setState({
  async getAccountBalance() {
    const { balance } = await accountBalance();
    account.setState({ balance: balance === undefined ? '0.00' : convertPriceFromCentToYuan(balance) });
    return balance ?? '0';
  },
});
