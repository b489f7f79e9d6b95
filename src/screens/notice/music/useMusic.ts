import { useRequest } from '#/components/requests/useRequest';
import { noticeMusicCategory, noticeMusicList } from '#/screens/notice/requests';
import type { Id } from '#/services/serviceAddresses';

export const useMusicCategories = () =>
  useRequest(['noticeMusicCategory'], async () => (await noticeMusicCategory()).data ?? []);

/** All music of one category. */
export const useMusic = (cateId: Id) =>
  useRequest(['noticeMusicList', cateId], async () => (await noticeMusicList({ cateId })).data ?? []);
