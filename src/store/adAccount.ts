import type { UserState } from './userStore';

export type AdAccount = Pick<UserState, 'Env' | 'appType' | 'userId'>;

/** For whom the discover feed's ad rules hold; "" when nobody is known. */
export function getDiscoverAdAccountKey({ Env, appType, userId }: AdAccount) {
  const id = userId.trim();
  const isKnown = Env !== '' && Number.isInteger(appType) && appType > 0 && id !== '' && id !== '0';
  return isKnown ? JSON.stringify([Env, String(appType), id]) : '';
}

/** For whom the ad SDK runs; "" for those who see no ads. */
export const getAdAccountKey = (account: AdAccount & Pick<UserState, 'isAuditAccount'>) =>
  account.isAuditAccount === false ? getDiscoverAdAccountKey(account) : '';
