import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { encodeAddress } from '#/utils/address';
import { isDebug, isToviBaby } from '#/utils/build';

/** The id of a record: some servers send numbers, others strings. */
export type Id = string | number;

/** An address of the school platform's API. Each value becomes one segment, so that no id can change the path. */
export const eduUrl = (path: TemplateStringsArray, ...values: Id[]) => bases().api + encodeAddress(path, values);

/** An address of the brand's mobile site. */
export const webUrl = (path: TemplateStringsArray, ...values: Id[]) => bases().site + encodeAddress(path, values);

/** Whether the user's headers are sent to this address: only to the API, the brand's mobile site and the PDF service. */
export const needsUserHeaders = (address: string) =>
  [...Object.values(bases()), settings.batchExportUrl].some((base) => address.startsWith(`${base}/`));

/** Adds a login to the address of a page of the mobile site, which then acts for that user. Default: the current login. */
export const withLogin = (link: string, login = userStore.getState().Authorization) =>
  `${link}${link.includes('?') ? '&' : '?'}authorization=${encodeURIComponent(login)}`;

/** The environment, with which the keys of uploaded files begin. */
export function getEnv() {
  const { api } = bases();
  return ['test', 'beta'].find((word) => api.includes(word)) ?? 'prod';
}

let chosen: { api: string; site: string } | undefined;

/** Chosen at the first use and kept: one process never sends requests to two environments. */
function bases() {
  if (chosen) return chosen;
  const { Env } = userStore.getState();
  const env = Env === 'test' || (Env !== 'prod' && isDebug) ? 'test' : 'prod';
  const site = isToviBaby ? settings.siteUrl.brand2 : settings.siteUrl.brand1;
  chosen = { api: settings.apiUrl[env], site: site[env] };
  return chosen;
}
