import type { UserState } from './userStore';

export type AdAccount = Pick<UserState, 'Env' | 'appType' | 'userId'>;

/** Identifies the account to which the discover feed's ad rules apply; "" while the account isn't known. */
export function getDiscoverAdAccountKey({ Env, appType, userId }: AdAccount) {
  const id = userId.trim();
  const isKnown = Env !== '' && Number.isInteger(appType) && appType > 0 && id !== '' && id !== '0';
  return isKnown ? JSON.stringify([Env, String(appType), id]) : '';
}

/** Identifies the account for which the ad SDK runs; "" for an account that sees no ads. */
export const getAdAccountKey = (account: AdAccount & Pick<UserState, 'isAuditAccount'>) =>
  account.isAuditAccount === false ? getDiscoverAdAccountKey(account) : '';
